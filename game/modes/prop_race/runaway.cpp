/*
 * Runs the fugitive of a CatchNPC level, frame by frame while the game runs. Appear clones him and
 * stores him in CharacterManager as npcControl; from then on the state of that object picks the
 * step: caught leads to GiveUp, teasing to Tease, and otherwise his speed is set from the road's.
 * Being caught is tested before teasing, so a catch cuts the teasing short. This component holds
 * settings only; the progress lives in NPCControl, CharacterManager and the game data.
 */
#include "game/modes/prop_race/runaway.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_level_info.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"

#include "engine/animation/animator.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Runaway, Component, FIELDS(pace, farthest, dawdling, sign, caughtLook, caughtTime))

namespace {

float leadOf(const NPCControl& runaway) {
    return runaway.object().position().z - PlayerControl::Instance()->object().position().z;
}

// Runners don't stay slow by themselves.
void standIfSlow(NPCControl& runaway) {
    if (runaway.currentSpeed <= 0) runaway.StopRun();
}

}

void Runaway::onFrame() {
    if (!runningLevel::is(LevelType::CatchNPC) || !Master::IsGameRun()) return;
    const CharacterManager& level = *CharacterManager::instance;
    const Ref<NPCControl> runaway = level.npcControl;
    if (!runaway) {
        constexpr float early = 80; // before the place where he is to be seen
        const bool isCaught = GameDataManager::getVali(G_DataType::Kill_NPC) > 0;
        // With NPCshowDistance at 300 he is made once the run has passed 220. After he has been
        // caught, the Kill_NPC count keeps another from being made.
        if (!isCaught && level.NPCPrefab && DynamicData::RunDistance() > level.NPCshowDistance - early)
            Appear();
    } else if (runaway->isCatch) {
        GiveUp(*runaway);
    } else if (runaway->isScoffNpc) {
        Tease(*runaway);
    } else if (const Ref<Ground> road = GroundManager::Instance()->curGround) {
        // At a road speed of 10 he runs 9.6 while at most 20 ahead and 5.5 beyond that, so a
        // player at the road's speed gains on him either way.
        runaway->currentSpeed = road->moveSpeed * (leadOf(*runaway) > farthest ? dawdling : pace);
    }
}

// In the next lane, behind the player or far ahead.
void Runaway::Appear() {
    constexpr float behind = -12, ahead = 80, above = 100;
    CharacterManager& level = *CharacterManager::instance;
    const Ref<NpcLevelInfo> info = level.catachNPCLevelInfo;
    const PlayerControl& player = *PlayerControl::Instance();
    const SceneObject& hero = player.object();
    // Lane 0, unless the player is in it, then lane 1. A player in lane 1 gives 0 - 1, which is
    // one roadWidth to his left.
    const int32_t own = player.character->trackId, lane = own == 0 ? 1 : 0;
    Vector3 place = hero.position() + hero.right() * (player.roadWidth * static_cast<float>(lane - own)) +
                    hero.forward() * (info->openType == NpcOpenType::从后方跑出 ? behind : ahead);
    // The ray runs from 100 above the place to 100 below it and sets him on what it hits. Without
    // a hit he keeps the reckoned place.
    engine::physics::Hit hit;
    if (engine::physics::raycast({place + Vector3::up() * above, -Vector3::up()}, 2 * above, hit,
                                 level.layerMask))
        place = hit.point;

    SceneObject& object = clone(*level.NPCPrefab, place, hero.rotation(), &RunScope::things());
    const Ref<NPCControl> runaway = object.getBelow<NPCControl>(true);
    level.npcObj = &object;
    level.npcControl = runaway;
    runaway->Init();
    runaway->character->trackId = lane;
    runaway->npcLevelInfo = info;
    runaway->currentSpeed = player.currentSpeed;
    if (sign) clone(*sign, &object);
    // With isNpcScoffed set he starts running without the teasing.
    if (level.isNpcScoffed) return;
    runaway->scoffPlayer(info);
    standIfSlow(*runaway);
    if (runaway->isStopRun && runaway->npcAnimator) runaway->npcAnimator->setBool("isStand", true);
}

// Takes the states in order, with at most one change a call. Teasing ends by time, when
// curStateTime reaches scoffAniTime; leaving ends by distance, when he is npcEndScoffDistance
// ahead of the player.
void Runaway::Tease(NPCControl& runaway) const {
    enum : int32_t { comes, teases, leaves };
    runaway.curStateTime += engine::frame::delta();
    if (runaway.scoffState == comes && runaway.CheckStartScoff()) {
        runaway.ResetRun();
        runaway.startScoff();
        standIfSlow(runaway);
    } else if (runaway.scoffState == teases && runaway.curStateTime >= runaway.scoffAniTime) {
        runaway.ResetRun();
        runaway.startLeave();
    } else if (runaway.scoffState == leaves &&
               leadOf(runaway) >= runaway.catachNPCLevelInfo->npcEndScoffDistance) {
        runaway.scoffOver();
    }
}

void Runaway::GiveUp(NPCControl& runaway) const {
    // onFrame comes here again during the caughtTime seconds before he is destroyed. isStart lets
    // only the first call through; without it caughtLook would be cloned in each of those frames.
    if (!runaway.isStart) return;
    runaway.isStart = false;
    if (caughtLook) {
        SceneObject& look = clone(*caughtLook, &PlayerControl::Instance()->object());
        destroy(&look, caughtTime);
    }
    destroy(&runaway.object(), caughtTime);
}

}
