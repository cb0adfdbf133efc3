#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

// Side roads into other worlds, and changes of the scene within a run.
namespace game {

void GroundManager::TimeTravelStart(int32_t id, Vector3 nextPos, Quaternion nextRot,
                                    TimeTravelExitType exitType) {
    engine::logGame("进入timetravel");
    const Ref<MapRandom> away = subMapRandoms.at(static_cast<size_t>(id));
    away->ResetMapRandom(0, 0);
    if (!isTimeTravel) { // from one world into the next the way home stays
        savedMapRandom = mapRandom;
        savedMapConfig = mapConfig;
        savedGroundType = groundType;
        isRemoveNextGround = curGround->nextGround;
    }
    isTimeTravelEnter = isTimeTravel = true;
    subMapRandomID = sunmapcity = id;
    RemoveNextGround();
    mapRandom = away;
    mapConfig = nullptr; // its own has begun no further round yet
    nextMapPos = nextPos;
    nextMapRot = nextRot;
    curGround->endPos = nextPos;
    if (exitType == TimeTravelExitType::出口在道路尽头) canCreateFlyProp = false;
    groundType = GroundType::Normal;
    timeTravelExitType = exitType;
    timeTravelEndPos = nextPos;
    AddNextRoad(true); // at once: from there on the end of the old road is far away
    MusicManager::PlayAudioNew("TimeTravelStart");
}

void GroundManager::UpdateTimeTravel() {
    if (!isTimeTravelEnter || Master::GameState() != GameState::Running) return;
    if (dot(player->forward(), player->position() - timeTravelEndPos) < 0) return;
    isTimeTravelEnter = false;
    PlayerControl* runner = PlayerControl::Instance();
    LeavePortal();
    runner->character->trackId = 0;
    // He falls on, but steers by the road below him.
    if (const Ref<Ground> next = curGround->nextGround; next && isTimeTravel) {
        next->MoveDirection(player->position(), *trackInfo, true);
        EnterGround(next, true);
    }
    if (subMapRandomID == 6 && runner->bubbleEffect) runner->bubbleEffect->setActive(true);
}

void GroundManager::LeavePortal() {
    PlayerControl* runner = PlayerControl::Instance();
    runner->GiveBack();
    runner->character->isTimeTravel = false;
}

// Who was revived beyond the portal, or was carried over it, travels nowhere.
void GroundManager::CheckMissedPortal() {
    const PlayerControl* runner = PlayerControl::Instance();
    if (isTimeTravelEnter || !runner || !runner->character || !runner->character->isTimeTravel) return;
    LeavePortal();
    runner->character->isHaidi = false;
}

void GroundManager::TimeTravelEnd() {
    engine::logGame("退出timetrave2222222222222222222222222222222");
    if (!isTimeTravel) return;
    isTimeTravel = false;
    isTimeTravelEnd = canCreateFlyProp = true;
    const PlayerControl* runner = PlayerControl::Instance();
    if (runner->character) runner->character->isHaidi = false;
    if (runner->bubbleEffect) runner->bubbleEffect->setActive(false);
    mapRandom = savedMapRandom;
    mapConfig = isRemoveNextGround && savedMapConfig ? savedMapConfig : mapRandom->GetNextMapContent();
    groundType = savedGroundType;
    AddNextRoad(false);
}

// What was laid ahead belongs to the other world, which may not have been run through yet.
void GroundManager::TimeTravelExit(Vector3 nextPos, Quaternion nextRot) {
    engine::logGame("退出timetravel111111111111111111111111111111");
    nextMapPos = nextPos;
    nextMapRot = nextRot;
    timeTravelExitType = TimeTravelExitType::默认;
    isTimeTravelExit = true;
    RemoveNextGround();
    if (isTimeTravel)
        TimeTravelEnd();
    else
        AddNextRoad(true);
    isTimeTravelExit = false;
}

int32_t GroundManager::SubMapcityID() const {
    engine::logGame(engine::str("subMapRandomID", sunmapcity));
    return sunmapcity;
}

void GroundManager::ReadyToNextScene() {
    RemoveAllRoad();
    if (!isToNextScene) AddNextRoad(true);
}

void GroundManager::GoToNextScene() {
    AddNextRoad(false);
    isToNextScene = false;
    if (curGround && curGround != nextMapGround) curGround->SetOldFlag(true);
    curGround = nextMapGround;
}

// Two rainbows under the hero's feet, from a moment after the transformation on.
void GroundManager::UpdateRainbowFeet() {
    const PlayerControl* runner = PlayerControl::Instance();
    Character* character = runner ? runner->character.get() : nullptr;
    if (!character || !character->isRainbowFly || !runner->characterModelCtrl) return;
    SceneObject& hero = runner->characterModelCtrl->object();
    leftfoot = hero.findDepthFirst("leftrainbowfoot");
    rightfoot = hero.findDepthFirst("rightrainbowfoot");
    const AnimatorControl* control = runner->characterModelCtrl->aniControl;
    if (control && control->animator && control->animator->isIn("变形")) {
        aniTime += engine::frame::delta();
        if (aniTime >= 0.15f) {
            aniTime = 0;
            character->canPlayAni = true;
        }
    }
    if (!character->canPlayAni) return;
    for (const Ref<SceneObject>& foot : {leftfoot, rightfoot})
        if (foot) foot->setActive(isEnterFlyScene);
}

}
