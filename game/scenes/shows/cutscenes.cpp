/*
 * Plays the handing over of a parcel during a run. CutscenesControl lays the shared scene at its
 * own place on the road and switches it on. Cutscenes then tests in each late frame whether the
 * runner has passed its lock, trigger and child points. The trigger starts the clips of hero,
 * child and camera in step, and curState goes from -1 for waiting to 0 for playing and 1 for over.
 * When the hero's clip ends, or the run resumes before that, GoOn gives control and camera back.
 */
#include "game/scenes/shows/cutscenes.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/values/player_utils.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(Cutscenes, Component,
         FIELDS(lockTrackPoint, triggerPoint, cameraPoint, playerPoint, childPoint, childAnim,
                cameraStartSpeed, cameraEndSpeed, cameraEndWaitTime, childAddScalePerDistance)
             FIELDS(cameraAnim, curState, cameraPercent, sayGoodByeRatio, missionSucessRatio, thankyouRatio,
                    isThankyou, isSayGoodBye, isMissionSucess, startRot, ground)
                 METHODS(OnStart, GoToNextScnene))
DESCRIBE(CutscenesControl, Component, METHODS(CreateCutscenes))

namespace {

// The hero's animator state. OnStart plays it and IsPlaying asks for it, so both need the same
// name.
constexpr char handover[] = "转场";

PlayerControl& runner() {
    return *PlayerControl::Instance();
}

// How far it lies ahead.
float ahead(const SceneObject& point) {
    const SceneObject& self = *runner().trans;
    // Measured along his forward direction: 5 is in front, -2 is already behind. A sideways offset
    // doesn't count.
    return dot(self.forward(), point.position() - self.position());
}

// It would fly before his face.
void showPet(bool isShown) {
    const Ref<ShipsControl> models = runner().shipsContrl;
    if (models && models->Pet) models->Pet->setActive(isShown);
}

void playFrom(engine::ClipPlayer& player, const std::string& clip, double time) {
    player.play(clip);
    player.state(clip).time = time;
}

}

// ---------------------------------------------------------------- the way there

void CutscenesControl::onEnabled() {
    // Nothing starts while the road's assets are still loading.
    if (!AssetManager::instance || !AssetManager::instance->isLoading) startRoutine("CreateCutscenes");
}

void CutscenesControl::onDisabled() {
    stopRoutines("CreateCutscenes");
}

Routine CutscenesControl::CreateCutscenes() {
    co_await engine::nextFrame();
    const Ref<ShipsControl> models = runner().shipsContrl;
    const Ref<SceneObject> scene = models ? models->cutscenes : nullptr;
    if (!scene) co_return;
    scene->setActive(false); // so that it begins anew
    scene->setPose(object().position(), object().rotation());
    scene->setActive(true);
    const Ref<Ground> road = object().getInParents<Ground>().get();
    // onLateFrame tests the points only while the runner is on this ground.
    if (Cutscenes* show = scene->get<Cutscenes>()) show->SetGround(road);
    if (const Ref<GroundManager> roads = GroundManager::Instance()) roads->parcelRoad = road;
}

void Cutscenes::onEnabled() {
    // Filled anew each time, because onLateFrame removes a test once it has passed.
    actionList = {[this] { return PassLock(); }, [this] { return PassTrigger(); },
                  [this] { return PassChild(); }};
    if (!cameraAnim) cameraAnim = cameraPoint->getInParents<engine::ClipPlayer>().get();
    childAnim->object().setActive(true);
    playFrom(*childAnim, "转场前_小孩", 0);
    // Puts the child into the first pose of the clip, where it waits until PassChild plays it.
    childAnim->sample();
    childAnim->stop();
    curState = -1;
}

bool Cutscenes::PassLock() {
    if (ahead(*lockTrackPoint) > 0) return false;
    runner().TakeOver();
    return true;
}

bool Cutscenes::PassTrigger() {
    const float rest = ahead(*triggerPoint);
    if (rest > 0) return false;
    SceneObject& self = *runner().trans;
    // A frame usually ends a little past the point. With a rest of -0.3 he is set back by 0.3, so
    // the scene starts level with the trigger at any frame rate.
    self.setPosition(self.position() + self.forward() * rest);
    OnStart();
    return true;
}

bool Cutscenes::PassChild() {
    if (ahead(*childPoint) > 0) return false;
    childAnim->play("转场前_小孩");
    childAnim->queue("转场_待机");
    return true;
}

// ---------------------------------------------------------------- the handing over

void Cutscenes::OnStart() {
    PlayerControl& player = runner();
    if (GameHelper::isFromLoading()) {
        GameRunUI::Hide();
        TaskManger::instance().MissionComplete();
    }
    CameraFollow& camera = *CameraFollow::Instance;
    // Kept for GoOn, which hands it to the camera for the way back.
    startRot = camera.tr->rotation();
    const Ref<PlayerModelController> model = player.characterModelCtrl;
    if (model) model->SetPlayerModelNormalScale();
    MusicManager::PlayerSendParcel();
    isMissionSucess = isThankyou = isSayGoodBye = true;
    Master::setGameState(GameState::Cutscenes);
    player.character->isCutscenes = true;
    player.skillControl->ShowShield(false);
    showPet(false);
    if (model) model->ShowPoliceLightEffect(false);
    double played = 0;
    if (AnimatorControl* hero = player.Animator(); hero && hero->animator) {
        hero->Play(handover);
        // An update of no length makes the animator enter the state now, so its time can be read
        // below.
        hero->UpdateAnimator(0);
        // The share played times the length: 0.1 of 4 seconds is 0.4. Child and camera start there
        // to keep step with the hero, or at 0 without one.
        played = hero->animator->normalizedTime() * hero->animator->stateLength();
    }
    playFrom(*childAnim, "转场_xiaohai", played);
    playFrom(*cameraAnim, "转场_cam", played);
    curState = 0;
    cameraPercent = 0;
    camera.cam->near = 0.3f;
    // Undoes the enlarging that onLateFrame did on the way here.
    childAnim->object().setLocalScale(Vector3::one());
    GroundManager::instance->isDelivered = true;
    if (ground && !ground->key.empty()) PlayerUtils::Save(ground->key, 1);
}

// Sets part only when it returns true.
bool Cutscenes::IsPlaying(float& part) const {
    const AnimatorControl* hero = runner().Animator();
    if (!hero || !hero->animator || !hero->animator->isIn(handover)) return false;
    part = hero->animator->normalizedTime();
    return true;
}

void Cutscenes::onLateFrame() {
    float part = 0;
    if (Master::GameState() == GameState::Cutscenes && curState == 0) {
        // The scene also ends if the animator has left the state or there is no hero, so the run
        // can't get stuck here.
        if (IsPlaying(part) && part < 1)
            UpdateCameraPos();
        else
            End();
        Speak();
        return;
    }
    // A pause or a death came between.
    if (Master::IsGameRun() && curState == 0) {
        // Set before GoOn, so the next frame doesn't go on a second time.
        curState = 1;
        GoOn();
    }
    if (!Master::IsGameRun() || runner().curFlyingObject) return;
    // From a rainbow the way there would seem behind him.
    if (GroundManager::instance->curGround == ground)
        std::erase_if(actionList, [](const std::function<bool()>& passed) { return passed(); });
    const float distance = ahead(object());
    // The child looks bigger from afar and shrinks to its own size as he comes near: with 0.01 per
    // unit it is 1.5 times as big at 50.
    if (curState == -1 && distance <= CameraFollow::Instance->cam->far)
        childAnim->object().setLocalScale(Vector3::one() *
                                          (1 + std::max(distance, 0.0f) * childAddScalePerDistance));
}

void Cutscenes::UpdateCameraPos() {
    SceneObject& rig = *CameraFollow::Instance->tr;
    if (cameraPercent < 1) {
        const float way = distance(rig.position(), cameraPoint->position());
        // The share of the way that this frame's step covers: speed 10, 0.02 seconds and 2 units
        // left give 0.1. It grows as the way shrinks. At 1 it stays, and the camera then sticks to
        // its point. No way left counts as 1, which avoids dividing by zero.
        cameraPercent = way > 0 ? std::min(1.0f, cameraStartSpeed * engine::frame::delta() / way) : 1;
    }
    rig.setPose(lerp(rig.position(), cameraPoint->position(), cameraPercent),
                lerp(rig.rotation(), cameraPoint->rotation(), cameraPercent));
}

void Cutscenes::Speak() {
    float part = 0;
    if (!IsPlaying(part)) return;
    const auto isDue = [part](bool& flag, float ratio) {
        // The flag is cleared as soon as its moment has come, so each sound plays once per scene.
        return flag && part > std::clamp(ratio, 0.0f, 1.0f) && std::exchange(flag, false);
    };
    if (isDue(isSayGoodBye, sayGoodByeRatio)) MusicManager::PlayerSendParcelOver();
    if (isDue(isMissionSucess, missionSucessRatio)) MusicManager::PlayMissionSuccess();
    if (isDue(isThankyou, thankyouRatio)) MusicManager::PlayThankyou();
}

void Cutscenes::End() {
    // Comes first, so that onLateFrame doesn't end the scene again.
    curState = 1;
    PlayerControl& player = runner();
    player.trans->setPose(playerPoint->position(), playerPoint->rotation());
    if (AnimatorControl* hero = player.Animator()) {
        hero->playRun(player.characterModelCtrl->GetRunType());
        // Applies the run at once, so the new place and the new pose appear together.
        hero->UpdateAnimator(0);
    }
    GoOn();
}

// Both the normal end and an interrupted scene pass through here.
void Cutscenes::GoOn() {
    GoToNextScnene();
    CharacterState::speedMultiplier = 0.1f;
    CameraFollow::Instance->CutSceneEnd(startRot, cameraEndSpeed, cameraEndWaitTime);
}

void Cutscenes::GoToNextScnene() {
    PlayerControl& player = runner();
    if (GameHelper::isFromLoading()) {
        GameRunUI::Show();
        GameRunUI::instance->ShowSurplusDistance(false); // he has arrived
        KVUIInterface::instance->OnPlayerHurt(player.character->healthy->HealthyValue());
    }
    // From here on this takes back what OnStart set: the flag, the shield, the pet and the game
    // state.
    player.character->isCutscenes = false;
    player.skillControl->ShowShield(true);
    showPet(true);
    Master::setGameState(GameState::Running);
    CameraFollow::Instance->SetCameraOn(true);
}

}
