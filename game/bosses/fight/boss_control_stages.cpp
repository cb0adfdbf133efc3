/*
 * Leads a boss through its stages, each with its own list of motions and with a pause before every
 * motion. EnterStage plays the entry clip with hits and stage logic off, and
 * ResumeBossAI_EnterStage turns both on and starts the first pause. UpdateStage then runs each
 * frame of the fight: it first looks whether life calls for the next stage, then goes on with the
 * pause or the motion. Pauses shift curOffsetPos, which the rush in the motions uses as well.
 */
#include "game/bosses/fight/boss_control.h"

#include "game/enemies/enemy_clips.h"
#include "game/run/player/player_control.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>

// A stage goes: pause, motion, pause, next motion …
namespace game {

using namespace enemyClips;

void BossControl::EnterStage() {
    const ClipRef& clip = Stage().enterClip;
    if (!clip) return ResumeBossAI_EnterStage();
    play(anim, clip);
    SetHittable(false);
    bossAIEnable = false;
    // Leaves only one resume pending. The call is made by name, so the string must follow the
    // method's name.
    cancelCalls("ResumeBossAI_EnterStage");
    callLater("ResumeBossAI_EnterStage", length(clip));
}

void BossControl::ResumeBossAI_EnterStage() {
    bossAIEnable = true;
    SetHittable(true);
    StartStage();
}

void BossControl::StartStage() {
    curStageMotionCount = static_cast<int32_t>(Stage().BossMotions.size());
    curStageMotionIndex = 0;
    BeginPause();
}

void BossControl::UpdateStage() {
    if (!bossAIEnable || bossLifeCurr <= 0) return;
    const bool isLast = static_cast<size_t>(bossStageIndex) + 1 >= bossStageCfgs.size();
    // With a life of 200 and a limit of 0.5, the stage ends once fewer than 100 are left. The last
    // stage has no successor and ignores its limit.
    if (!isLast && HPPercent() < Stage().enterNextStageHpPercent) {
        LeaveMotion();
        ++bossStageIndex;
        return EnterStage();
    }
    // Also keeps NextMotion from dividing by zero.
    if (!curStageMotionCount) return;
    const BossMotion motion = Stage().BossMotions.at(static_cast<size_t>(curStageMotionIndex));
    if (curBossStageState == BossStageState::过渡) {
        if (!UpdatePause()) return;
        curBossStageState = BossStageState::做行为;
        BeginMotion(motion);
    } else if (UpdateMotion(motion)) {
        BeginPause();
        NextMotion();
    }
}

void BossControl::NextMotion() {
    // In order, three motions go 0, 1, 2, 0; at random the same one may come twice running.
    if (curStageMotionCount > 1 && Stage().ExecuteType == BossMotionExecuteType::随机)
        curStageMotionIndex = engine::random::range(0, curStageMotionCount);
    else
        curStageMotionIndex = (curStageMotionIndex + 1) % curStageMotionCount;
}

// ---------------------------------------------------------------- the pause

void BossControl::BeginPause() {
    curBossStageState = BossStageState::过渡;
    const BossStageConfig& stage = Stage();
    if (stage.PassAction == BossMotionPassAction::待机) return BeginIdle();
    play(anim, stage.moveAnim);
    tempMoveOffsetV2.x = engine::random::range(stage.Move_Xrange.x, stage.Move_Xrange.y);
    tempMoveOffsetV2.y = engine::random::range(stage.Move_Yrange.x, stage.Move_Yrange.y);
    // The drawn point is counted from the boss's own place, not from the last point. After x 2, a
    // drawn -1 gives a move of -3, so repeated moves do not wander out of the range.
    moveOffsetV2 = tempMoveOffsetV2 - preMoveOffsetV2;
    preMoveOffsetV2 = tempMoveOffsetV2;
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    bossMoveDir = (runner.up() * moveOffsetV2.y + runner.right() * moveOffsetV2.x).normalized();
    bossMoveDis = moveOffsetV2.length();
    curMoveDis = 0;
    isIdleAfterMove = false;
}

void BossControl::BeginIdle() {
    isIdleAfterMove = true;
    play(anim, Stage().idleAnim);
    idleTime = Stage().idleTime;
}

bool BossControl::UpdatePause() {
    if (isIdleAfterMove) {
        idleTime = std::max(0.0f, idleTime - engine::frame::delta());
        return idleTime <= 0;
    }
    curMoveDis += Stage().moveSpeed * engine::frame::delta();
    // curMoveDis is the whole way since the pause began. That works because UpdateFight has just
    // set the position back to oriPos plus curOffsetPos.
    self->setPosition(self->position() + bossMoveDir * curMoveDis);
    if (curMoveDis >= bossMoveDis) {
        curOffsetPos += bossMoveDir * curMoveDis;
        // The place to return to shifts along, in case the boss is still being called back from a
        // rush.
        OffsetPosClone += bossMoveDir * curMoveDis;
        BeginIdle();
    }
    return false;
}

}
