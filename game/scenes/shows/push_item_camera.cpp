/*
 * Stops the run, shows one offer through a camera of its own and then gives the run back. OnStart
 * stores the offer and halts the runner; ShowWhiteScreen leads to ShowPushCamera, directly or
 * through the white panel, and the routine PlaySelectAni plays the clip picked by id.
 * ShowPushEnemy, ShowStory and ReleaseSkill are there for that clip to call. The player's
 * isPushCameraPlaying is true from OnStart until ReleaseSkill.
 */
#include "game/scenes/shows/push_item_camera.h"

#include "game/core/helper/game_helper_build.h"
#include "game/enemies/enemy_control.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/stories/ui_speak.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(PushItemCamera, Component,
         FIELDS(ani, clips, pushCamera, pushType, id, storyId, pushEnemyList)
             METHODS(ShowWhiteScreen, ChangeWeapon, ShowPushCamera, PlaySelectAni, ShowPushEnemy, ShowStory,
                     ReleaseSkill))

void PushItemCamera::Stand(bool isStanding) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (player->characterModelCtrl)
        player->characterModelCtrl->OnAnimatorEvent(isStanding ? AnimatorEventType::Stand
                                                               : AnimatorEventType::Run);
    // Model controller and animator are told separately, and either may be missing.
    if (AnimatorControl* hero = player->Animator()) hero->SetBool("isStand", isStanding);
}

void PushItemCamera::OnStart(Ref<SceneObject> target, GamePushItem::PushType pushType, int32_t id,
                             int32_t storyId, std::vector<Ref<EnemyControl>> pushEnemyList) {
    // Stays off until ShowPushCamera, so the run's own camera keeps the picture while the white
    // panel comes up.
    pushCamera->object().setActive(false);
    ani->stop();
    target_ = target;
    // Called by hand so that this object stands at the new target at once and not a frame later.
    onLateFrame();
    this->pushType = pushType;
    this->id = id;
    this->storyId = storyId;
    this->pushEnemyList = std::move(pushEnemyList);
    Stand(true);
    PlayerControl::Instance()->StopRun();
    ShowWhiteScreen();
    PlayerControl::Instance()->isPushCameraPlaying = true;
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->setVisibleForGame(false);
    RunScope::hold({this, &PushItemCamera::ReleaseSkill});
}

// The runner needs some steps to come to rest.
void PushItemCamera::onLateFrame() {
    if (target_) object().setPose(target_->position(), target_->rotation());
}

void PushItemCamera::ShowWhiteScreen() {
    ChangeWeapon();
    // With the white panel, the change of cameras waits for its callback; otherwise it happens in
    // this same call.
    if (GameHelper::isFromLoading())
        UIGameRunWhite::Show({this, &PushItemCamera::ShowPushCamera});
    else
        ShowPushCamera();
}

void PushItemCamera::ChangeWeapon() {
    // The show needs a moving hero, and ReleaseSkill ends with a speed of 0.
    if (AnimatorControl* hero = PlayerControl::Instance()->Animator()) hero->setSpeed(1);
}

void PushItemCamera::ShowPushCamera() {
    CameraFollow::Instance->cam->object().setActive(false);
    pushCamera->object().setActive(true);
    startRoutine("PlaySelectAni");
}

Routine PushItemCamera::PlaySelectAni() {
    // at() throws on an id outside the list, so the plain index below is already checked.
    const std::string clip = clips.at(static_cast<size_t>(id))->name();
    if (!ani->has(clip)) ani->add(clips[static_cast<size_t>(id)]);
    ani->play(clip);
    // Holds the clip at its start while the hero's animation runs. If that one takes 2 seconds,
    // the clip moves after about 2.5.
    ani->state(clip).speed = 0;
    co_await engine::seconds(0.5f);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (AnimatorControl* hero = player->Animator(); hero && hero->animator) {
        hero->playSelectRoleAni(player->equipId);
        // A frame passes first, so that stateLength is asked of the state just begun.
        co_await engine::nextFrame();
        co_await engine::seconds(hero->animator->stateLength());
    }
    if (player->characterModelCtrl) player->characterModelCtrl->OnAnimatorEvent(AnimatorEventType::Stand);
    ani->state(clip).speed = 1;
}

void PushItemCamera::ShowPushEnemy() {
    for (const Ref<EnemyControl>& enemy : pushEnemyList)
        if (enemy) enemy->CreateEnemy({});
}

void PushItemCamera::ShowStory() {
    if (GameHelper::isFromLoading()) UISpeak::Show(storyId);
}

void PushItemCamera::ReleaseSkill() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // RunScope holds this method too, so it may be called twice; the flag lets the first call
    // through and stops the second.
    if (!player->isPushCameraPlaying) return;
    object().setActive(false);
    CameraFollow::Instance->cam->object().setActive(true);
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->setVisibleForGame(true);
    if (AnimatorControl* hero = player->Animator()) hero->setSpeed(0);
    const bool isHeld = player->isDefendEnemyStop;
    // A held runner stands and isn't reset. One who isn't held is reset even when isRunAfter makes
    // him stand.
    Stand(isHeld || runningLevel::isRunAfter());
    if (!isHeld) player->ResetRun();
    player->isPushCameraPlaying = false;
}

}
