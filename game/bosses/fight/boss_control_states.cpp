/*
 * Takes a boss from its movie to its removal. After the movie comes the close-up, if there is a
 * camera for it, then the approach, the fight, the fall, the death clip and the fade, after which
 * Leave destroys the boss and releases the runner. SetBossState does what a state needs once on
 * entry, and onFrame calls the update that belongs to the state. These updates decide when the
 * next state begins, except for the fall, which OnHurt starts when life runs out.
 */
#include "game/bosses/fight/boss_control.h"

#include "game/bosses/road/boss_movie.h"
#include "game/core/helper/game_helper.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_manager.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_tips_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/skills/skill_manager.h"
#include "game/ui/panels/show.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

// How a boss comes and how it goes.
namespace game {

using namespace enemyClips;

void BossControl::ShowMovie() {
    // Coming from loading, the movie waits for the white screen to call begin; otherwise it starts
    // within this call.
    const CallBack_Void begin{this, &BossControl::CreateBossMovie};
    GameHelper::isFromLoading() ? UIGameRunWhite::Show(begin) : begin();
}

void BossControl::CreateBossMovie() {
    const auto pattern = engine::resources::loadTemplate("Build/BOSS_MOVIE");
    const auto movie = pattern ? clone(*pattern, &RunScope::things()).get<BossMovie>() : nullptr;
    if (movie) return movie->OnStart(this, {this, &BossControl::BossMoveEnd});
    // Without a movie the model has to be shown here, since Init hid it.
    anim->object().setActive(true);
    BossMoveEnd();
}

void BossControl::BossMoveEnd() {
    for (const Ref<SceneObject>& effect : buttocksEffect) effect->setActive(true);
    SetBossState(closeUpCam ? BossState::特写镜头 : BossState::移动到激活距离);
}

std::string BossControl::GetCurrentPlayingAnimationClip(const Ref<engine::ClipPlayer>& animation) {
    const auto* clip = animation ? animation->playing() : nullptr;
    return clip ? clip->name : "";
}

void BossControl::SetBossState(BossState state) {
    bossState = state;
    switch (state) {
    case BossState::死亡:
        crossFade(anim, dieAni);
        break;
    case BossState::移动到激活距离:
        show(showEffect, false);
        activeToplayerDistance = bossData.activeDistance;
        play(anim, startMoveAni);
        break;
    case BossState::特写镜头:
        RunScope::hold({this, &BossControl::EndCloseUp});
        // Stored before the pause is set, so that onFrame can give the run its former state back.
        Master::setPreGameState(Master::GameState());
        Master::setGameState(GameState::Pause);
        closeUpCam->setEnabled(true);
        closeUpCam->object().send("SetBlurLength", length(closeUpAni));
        if (UIcamera) UIcamera->setEnabled(false);
        play(anim, closeUpAni);
        engine::frame::setTimeScale(closeUpTimescale);
        break;
    case BossState::坠落:
        if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
        SetHittable(false);
        curAniName = GetCurrentPlayingAnimationClip(anim);
        // Freezes the pose; the name is kept so that UpdateFall can set the speed back.
        if (!curAniName.empty()) anim->state(curAniName).speed = 0;
        // Down to the road, but still as far to the side as the last drawn move: with oriPos at x
        // 0 and a drawn x of 3, it lands at 3.
        droptargetPos = oriPos + PlayerControl::Instance()->trans->right() * tempMoveOffsetV2.x;
        show(dieEffect, true);
        dropSpeed = 0;
        break;
    default:
        break;
    }
}

// The close-up pauses the run itself, and who falls keeps his pose.
void BossControl::HoldClips() {
    if (bossState != BossState::空 && bossState != BossState::特写镜头 && bossState != BossState::坠落)
        hold(anim, !Master::IsGameRun());
}

void BossControl::onFrame() {
    HoldClips();
    // The close-up sets the pause itself, so it must go on during it or it would never end.
    if (!Master::IsGameRun() && bossState != BossState::特写镜头) return;
    switch (bossState) {
    case BossState::进入:
        return UpdateEnter();
    case BossState::正常:
        return UpdateFight();
    case BossState::死亡:
        return UpdateDeath();
    case BossState::移动到激活距离:
        return UpdateApproach();
    case BossState::特写镜头:
        if (!isPlaying(anim)) {
            // Has to come before the change of state, because EndCloseUp does nothing outside the
            // close-up.
            EndCloseUp();
            Master::setGameState(Master::PreGameState());
            SetBossState(BossState::移动到激活距离);
        }
        return OnUpdateMove(bossData.activeDistance);
    case BossState::渐隐消失:
        return UpdateFade();
    case BossState::坠落:
        return UpdateFall();
    case BossState::空:
    case BossState::离开:
        return;
    }
}

// Also when the run is left meanwhile.
void BossControl::EndCloseUp() {
    // Called both from onFrame and through the hold on the run; whichever comes after the close-up
    // finds nothing left to do.
    if (bossState != BossState::特写镜头) return;
    closeUpCam->setEnabled(false);
    if (UIcamera) UIcamera->setEnabled(true);
    engine::frame::setTimeScale(1);
}

// ---------------------------------------------------------------- it comes

void BossControl::UpdateEnter() {
    const auto* intro = find(anim, showAni);
    if (isPlaying(anim)) {
        // With 0.9 and an intro of 2 seconds, the effect appears once, at 1.8 seconds.
        if (!showedshowEffect && intro && intro->normalizedTime() >= showEffectTime) {
            showedshowEffect = true;
            show(showEffect, true);
        }
    } else {
        SetBossState(closeUpCam ? BossState::特写镜头 : BossState::移动到激活距离);
    }
    OnUpdateMove(bossData.activeDistance);
}

void BossControl::UpdateApproach() {
    if (SkillManager::isMechSkill) return;
    // Closes the gap from activeDistance to playerDistance at startMoveSpeed. From 60 to 30 at 10
    // a second, the fight begins after about 2.9 seconds, when less than 1 is left.
    activeToplayerDistance = engine::moveTowards(activeToplayerDistance, bossData.playerDistance,
                                                 startMoveSpeed * engine::frame::delta());
    OnUpdateMove(activeToplayerDistance);
    if (std::abs(activeToplayerDistance - bossData.playerDistance) >= 1) return;
    SetBossState(BossState::正常);
    display = GameRunBossUI::OfRun();
    if (display) display->Show(static_cast<int32_t>(bossData.life));
    EnterStage();
}

void BossControl::UpdateFight() {
    // A mech skill halts the whole fight, with its pauses and motions.
    if (SkillManager::isMechSkill) return;
    OnUpdateMove(bossData.playerDistance);
    if (isCalledBack) {
        curOffsetPos =
            engine::moveTowards(curOffsetPos, OffsetPosClone, startMoveSpeed * engine::frame::delta());
        // moveTowards lands exactly on its goal, so the comparison ends the way back.
        isCalledBack = curOffsetPos != OffsetPosClone;
    }
    // The order matters: UpdatePause adds its move to this position, so it must be set anew before
    // the stage is updated.
    self->setPosition(oriPos + curOffsetPos);
    UpdateStage();
}

// ---------------------------------------------------------------- it goes

void BossControl::UpdateFall() {
    dropSpeed += dropAcc * engine::frame::delta();
    self->setPosition(engine::moveTowards(self->position(), droptargetPos, dropSpeed));
    if (distance(self->position(), droptargetPos) >= 0.2f) return;
    // Gives the frozen clip its speed back before the death clip takes over.
    if (!curAniName.empty()) anim->state(curAniName).speed = 1;
    SetBossState(BossState::死亡);
}

void BossControl::UpdateDeath() {
    if (isPlaying(anim)) return;
    bossDieFadeTimer = bossDieFadeTime;
    // The shader goes first, as "_Alpha" belongs to it; 1 starts the fade fully visible.
    smRenderer->material()->setShader(fadeShader);
    smRenderer->material()->setNumber("_Alpha", 1);
    SetBossState(BossState::渐隐消失);
}

void BossControl::UpdateFade() {
    bossDieFadeTimer -= engine::frame::delta();
    // With a fade time of 2 and 0.5 left, alpha is 0.25. A fade time of 0 goes straight to Leave
    // and is never divided by.
    if (bossDieFadeTimer > 0)
        smRenderer->material()->setNumber("_Alpha", bossDieFadeTimer / bossDieFadeTime);
    else
        Leave();
}

void BossControl::Leave() {
    bossDieFadeTimer = 0;
    if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
    PlayerControl& player = *PlayerControl::Instance();
    // The runner may have been stopped during the fight, so the run is set going again and the
    // stop flag cleared.
    if (player.isStopRun) player.ResetRun();
    player.isDefendEnemyStop = false;
    stand(player, false);
    show(dieEffect, false);
    // Nothing of the boss itself is used after this, only the run's own UI.
    destroy(&object());
    if (GameRunUI::instance)
        if (const auto tips = GameRunUI::instance->object().getBelow<GameRunTipsUI>())
            tips->PlayBossBoxAnimation();
}

}
