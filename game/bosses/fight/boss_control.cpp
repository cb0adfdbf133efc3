/*
 * Sets a boss up from its record, keeps it at a given distance from the runner on the road, and
 * takes the hits that wear its life down. Init ends by starting the movie, and from then on
 * bossState decides what a frame does. OnUpdateMove finds the place on the road, oriPos, to which
 * the fight adds curOffsetPos. The collider is also the flag that OnHurt reads, so SetHittable
 * switches it together with the sighting effect.
 */
#include "game/bosses/fight/boss_control.h"

#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/enemy_clips.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/ui/panels/show.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE_ENUM(BossState, 空, 进入, 正常, 离开, 死亡, 移动到激活距离, 特写镜头, 渐隐消失, 坠落)
DESCRIBE_ENUM(BossControl::BossStageState, 过渡, 做行为)
DESCRIBE_ENUM(BossControl::BossAttackState, 冲过来, 蓄力攻击, 打断, 回去)

DESCRIBE(BossControl, MovementBehaviour,
         FIELDS(anim, showAni, showEffect, showEffectTime, dieAni, sightingEffect, hurtEffect, dieEffect,
                hurtSoundId, startMoveAni, startMoveSpeed, closeUpCam, closeUpAni, closeUpTimescale,
                bossDieFadeTime, fadeShader, smRenderer, dropAcc, buttocksEffect, collider, bossStageCfgs)
             FIELDS(self, bossData, bossLifeCurr, trackInfo, oriPos, curOffsetPos, bossState,
                    showedshowEffect, activeToplayerDistance, bossStageIndex, bossAIEnable,
                    curStageMotionCount, curStageMotionIndex, curBossStageState, idleTime, preMoveOffsetV2,
                    moveOffsetV2, tempMoveOffsetV2, bossMoveDir, bossMoveDis, curMoveDis, isIdleAfterMove,
                    timer, throwNum, hasCreateThrowObjs, hasSummonEnemys, OffsetPosClone, rushOffsetDir,
                    bossAtkState, showWeak, attacked, breakAttack, UIcamera, bossDieFadeTimer, droptargetPos,
                    dropSpeed, curAniName)
                 METHODS(OnHurt, ShowHurtEffect, BreakAttack, HPPercent, ResumeBossAI_EnterStage, BossMoveEnd,
                         BossTipsEnd, CreateBossMovie, SetBossState))

void BossControl::onWake() {
    instance = this;
    self = &object();
}

void BossControl::onRemoved() {
    if (display) display->Hide();
}

// Needs self, which onWake sets, and at least one entry in bossStageCfgs, since Stage() reads it
// with at().
void BossControl::Init(const BossData& bossDataVal) {
    if (closeUpCam) closeUpCam->setEnabled(false);
    // In this state onFrame does nothing for the boss, so it waits until the end of the movie sets
    // another.
    bossState = BossState::空;
    bossData.SetData(bossDataVal);
    bossLifeCurr = bossData.life;
    anim->object().setActive(false);
    OnUpdateMove(bossData.activeDistance);

    bossStageIndex = 0;
    SetHittable(false);
    bossAIEnable = true;
    curStageMotionIndex = 0;
    curStageMotionCount = static_cast<int32_t>(Stage().BossMotions.size());
    for (const BossStageConfig& stage : bossStageCfgs) show(stage.weakObj, false);

    const auto interface = SceneObject::find("UICamera");
    UIcamera = interface ? interface->get<engine::Camera>() : nullptr;
    showedshowEffect = false;
    for (const Ref<SceneObject>& effect : {showEffect, dieEffect}) show(effect, false);
    for (const Ref<SceneObject>& effect : buttocksEffect) effect->setActive(false);
    // Must stay last. It can run straight through to BossMoveEnd, which turns buttocksEffect on,
    // sets the next state and may need UIcamera for the close-up; steps after it would undo that.
    ShowMovie();
}

// ---------------------------------------------------------------- its place

void BossControl::OnUpdateMove(float dis) {
    // A fresh copy of the runner's track info each time, so dis counts from the runner and does
    // not add up from call to call.
    if (const auto& runner = PlayerControl::Instance()->playerTrackInfo) trackInfo = *runner;
    Move(dis);
}

void BossControl::Move(float dis) {
    // The sign picks the side: 30 goes 30 forward from the runner, -5 goes 5 back.
    if (dis > 0)
        MoveForward(trackInfo, dis, true);
    else
        MoveBack(trackInfo, -dis, true);
    self->lookAt(PlayerControl::Instance()->trans->position());
    oriPos = trackInfo.GetCurrentPosition();
    self->setPosition(oriPos);
}

// ---------------------------------------------------------------- hits

void BossControl::SetHittable(bool isHittable) {
    collider->setEnabled(isHittable);
    show(sightingEffect, isHittable);
}

void BossControl::OnHurt(int32_t damage) {
    if (!collider->isEnabled()) return;
    bossLifeCurr = std::max(0.0f, bossLifeCurr - static_cast<float>(damage));
    MusicManager::PlayTouchEnemy(hurtSoundId);
    // Rounded up, so 0.4 of life left still shows as 1 and the bar reads 0 only when the boss
    // falls.
    if (display) display->RefreshBlood(static_cast<int32_t>(std::ceil(bossLifeCurr)));
    // The fall turns the collider off, so later hits return at the top and cannot start it again.
    if (bossLifeCurr <= 0) SetBossState(BossState::坠落);
}

void BossControl::ShowHurtEffect(Vector3 showPos) {
    if (!hurtEffect) return;
    SceneObject& effect = clone(*hurtEffect, &object());
    effect.setPosition(showPos);
    destroy(&effect, 1);
}

// What others put into its way is knocked aside.
void BossControl::onTriggerEnter(engine::Collider& other) {
    if (const auto obstacle = other.object().get<DefendEnemyObstacle>()) obstacle->OnHurt();
}

}
