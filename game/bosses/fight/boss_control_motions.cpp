/*
 * Carries out the three motions of a stage: throwing things, summoning minions and rushing at the
 * runner for a charged attack. BeginMotion resets what the motion needs and starts its clip;
 * UpdateMotion then runs each frame until it returns true, and the stage goes on to its next
 * pause. Throws and summons are timed by timer against the length of their clip, while the rush
 * has its own steps in bossAtkState and moves the boss through curOffsetPos. UpdateFight places
 * the boss before it updates the stage, so a changed offset is seen on the next frame.
 */
#include "game/bosses/fight/boss_control.h"

#include "game/bosses/fight/summoned_enemy.h"
#include "game/bosses/fight/throw_item_fly_to_player.h"
#include "game/bosses/fight/weak_point.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/enemy_clips.h"
#include "game/pickups/spawn_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/ui/panels/show.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

// What a boss does to the runner.
namespace game {

using namespace enemyClips;

namespace {

// Rewinds the clip before playing it, because the charge reads its normalized time and must start
// from 0 even if an earlier attack left the clip halfway.
void playAnew(const Ref<engine::ClipPlayer>& player, const BossControl::ClipRef& clip) {
    if (auto* state = find(player, clip)) state->time = 0;
    play(player, clip);
}

}

void BossControl::BeginMotion(BossMotion motion) {
    const BossStageConfig& stage = Stage();
    timer = 0;
    switch (motion) {
    case BossMotion::扔东西:
        hasCreateThrowObjs = false;
        play(anim, stage.throwClip);
        queue(anim, stage.idleAnim);
        break;
    case BossMotion::召小兵:
        hasSummonEnemys = false;
        play(anim, stage.summonClip);
        queue(anim, stage.idleAnim);
        break;
    case BossMotion::冲过来攻击:
        // Remembers where to return after the attack. If a stage change cut off an earlier rush
        // and the boss is still on its way back, curOffsetPos is only a point in between, so the
        // old OffsetPosClone is kept.
        if (!std::exchange(isCalledBack, false)) OffsetPosClone = curOffsetPos;
        play(anim, stage.rushClip);
        bossAtkState = BossAttackState::冲过来;
        // No hits while it rushes in; UpdateRush allows them again once the charge begins.
        SetHittable(false);
        break;
    }
}

bool BossControl::UpdateMotion(BossMotion motion) {
    switch (motion) {
    case BossMotion::扔东西:
        return UpdateThrow();
    case BossMotion::召小兵:
        return UpdateSummon();
    case BossMotion::冲过来攻击:
        return UpdateRush();
    }
    return false;
}

// Its stage ends in the middle of it.
void BossControl::LeaveMotion() {
    // Must run before bossStageIndex moves on, because the motion and the effects to hide belong
    // to the stage that ends. Only a rush needs undoing, as it alone takes the boss away from its
    // place.
    const BossStageConfig& stage = Stage();
    if (curBossStageState != BossStageState::做行为 ||
        stage.BossMotions.at(static_cast<size_t>(curStageMotionIndex)) != BossMotion::冲过来攻击)
        return;
    // Lets UpdateFight glide the boss back to OffsetPosClone while the new stage is already under
    // way.
    isCalledBack = true;
    showWeak = false;
    for (const Ref<SceneObject>& part : {stage.weakObj, stage.preEffect, stage.breakEffect})
        show(part, false);
}

// ---------------------------------------------------------------- throws, minions

bool BossControl::UpdateThrow() {
    const BossStageConfig& stage = Stage();
    timer += engine::frame::delta();
    // throwTime is a share of the clip: with a clip of 2 seconds and 0.4, the things fly at 0.8
    // seconds. The flag keeps later frames from throwing again.
    if (!hasCreateThrowObjs && timer >= length(stage.throwClip) * stage.throwTime) {
        hasCreateThrowObjs = true;
        // The 1 added lets the upper end come up too: a range of 2 to 4 gives 2, 3 or 4.
        throwNum =
            static_cast<int32_t>(engine::random::range(stage.throwNumRange.x, stage.throwNumRange.y + 1));
        for (int32_t i = 0; i < throwNum; ++i) CreateThrowObj();
    }
    return timer >= length(stage.throwClip);
}

void BossControl::CreateThrowObj() {
    const BossStageConfig& stage = Stage();
    const Ref<SceneObject> item = SpawnManager::Instance()->GetSpawnObjectByPrefab(stage.throwObj);
    const Vector3 place = stage.throwObjShowPoint->position();
    item->setActive(true);
    // From here the item moves along with the runner. Its place is set after this, so that it
    // still starts at the show point.
    item->setParent(PlayerControl::Instance()->trans, false);
    item->setRotation({});
    item->setPosition(place);
    if (stage.throwOutEffect) {
        SceneObject& effect = clone(*stage.throwOutEffect, &RunScope::things());
        effect.setPosition(place);
        effect.setRotation({});
        destroy(&effect, 1);
    }
    item->get<ThrowItemFlyToPlayer>()->Init(0, static_cast<int32_t>(stage.throwAttackPoint),
                                            static_cast<int32_t>(stage.throwObjHealth));
}

bool BossControl::UpdateSummon() {
    const BossStageConfig& stage = Stage();
    timer += engine::frame::delta();
    // Works like the throw: once per motion, at a share of the clip, and the motion lasts until
    // the clip's length has passed.
    if (!hasSummonEnemys && timer >= length(stage.summonClip) * stage.summonTime) {
        hasSummonEnemys = true;
        for (const Ref<SceneObject>& pose : stage.summonPoses) CreateEnemy(*pose);
    }
    return timer >= length(stage.summonClip);
}

void BossControl::CreateEnemy(const SceneObject& pose) {
    const BossStageConfig& stage = Stage();
    const Ref<SceneObject> enemy = SpawnManager::Instance()->GetSpawnObjectByPrefab(stage.enemyObj);
    enemy->setActive(true);
    // The pose gives only the position; its rotation is not taken over.
    enemy->setPosition(pose.position());
    enemy->setRotation({});
    enemy->get<SummonedEnemy>()->Init(stage.enemyHealth, stage.enemyAttackPoint, stage.enemySpeed);
}

// ---------------------------------------------------------------- the charged attack

// Before the runner, seen from its own place on the road.
Vector3 BossControl::ChargeOffset() const {
    // Subtracting oriPos makes the result fit curOffsetPos. With the runner at 100 facing up the
    // road, attackDistance 8 and oriPos at 130, the goal is 108 and the offset -22; when
    // isRunAfter holds, the goal is 92 and the offset -38.
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const float ahead = bossStageCfgs.at(static_cast<size_t>(bossStageIndex)).attackDistance;
    return runner.position() + runner.forward() * (runningLevel::isRunAfter() ? -ahead : ahead) - oriPos;
}

bool BossControl::UpdateRush() {
    const BossStageConfig& stage = Stage();
    const float step = stage.rushSpeed * engine::frame::delta();
    switch (bossAtkState) {
    case BossAttackState::冲过来:
        // Worked out anew each frame, since both the runner and oriPos move on during the rush.
        // Less than 1 away counts as there.
        rushOffsetDir = ChargeOffset();
        curOffsetPos = engine::moveTowards(curOffsetPos, rushOffsetDir, step);
        if (distance(curOffsetPos, rushOffsetDir) >= 1) return false;
        bossAtkState = BossAttackState::蓄力攻击;
        SetHittable(true);
        playAnew(anim, stage.attackClip);
        show(stage.preEffect, true);
        breakAttack = showWeak = attacked = false;
        return false;
    case BossAttackState::蓄力攻击:
        // Keeps the boss right before the runner for the whole charge, however the runner moves.
        curOffsetPos = ChargeOffset();
        UpdateCharge();
        return false;
    case BossAttackState::打断:
        // Waits for the break clip to end before the way back starts.
        if (isPlaying(anim)) return false;
        show(stage.breakEffect, false);
        bossAtkState = BossAttackState::回去;
        play(anim, stage.rushClip);
        return false;
    case BossAttackState::回去:
        curOffsetPos = engine::moveTowards(curOffsetPos, OffsetPosClone, step);
        if (distance(curOffsetPos, OffsetPosClone) >= 1) return false;
        play(anim, stage.idleAnim);
        return true;
    }
    return false;
}

void BossControl::UpdateCharge() {
    const BossStageConfig& stage = Stage();
    // Comes before the attack itself, so a weak point broken in time means that the runner is not
    // hurt.
    if (breakAttack) {
        bossAtkState = BossAttackState::打断;
        playAnew(anim, stage.breakClip);
        show(stage.breakEffect, true);
        showWeak = false;
        show(stage.weakObj, false);
    } else if (!isPlaying(anim)) {
        bossAtkState = BossAttackState::回去;
        play(anim, stage.rushClip);
    } else if (isPlaying(anim, stage.attackClip)) {
        const float time = find(anim, stage.attackClip)->normalizedTime();
        UpdateWeakPoint(time);
        // The hit falls once, on the first frame past attackTime; attacked holds it back for the
        // rest of the clip.
        if (time <= stage.attackTime || attacked) return;
        attacked = true;
        const CharacterGetHurtEvent hurt(stage.attackPoint);
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
    }
}

void BossControl::UpdateWeakPoint(float time) {
    const BossStageConfig& stage = Stage();
    if (!stage.weakObj) return;
    // With times of 0.2 and 0.6 the weak point shows between these shares of the attack clip.
    // showWeak makes the opening happen once, otherwise its health would be refilled each frame.
    if (time > stage.ShowWeakTime && !showWeak && time < stage.CloseWeakTime) {
        stage.weakObj->setActive(true);
        stage.weakObj->get<WeakPoint>()->Health = stage.weakHP;
        // Forgets a break reported before the weak point was open.
        breakAttack = false;
        showWeak = true;
    }
    if (time > stage.CloseWeakTime && showWeak) {
        stage.weakObj->setActive(false);
        showWeak = false;
    }
}

}
