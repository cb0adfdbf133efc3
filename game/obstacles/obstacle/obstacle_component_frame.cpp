// What an obstacle does in each frame, and what starts it.
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/motion/obstacle_mult_anim_move_vo.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/motion/wave_obstacle_attribute.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/skills/skill_manager.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip_player.h"
#include "engine/scene/frame.h"

namespace game {

void ObstacleComponent::onFrame() {
    const float dt = engine::frame::delta();
    const float timeScale = GameControl::gameTimeScale;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Done before the early returns below, so the clips also freeze while the game is paused. A
    // speed of 0 keeps their place, which stopping them would not.
    if (animStates && anim)
        for (engine::ClipPlayer::State& state : anim->states())
            state.speed = Master::GameState() == GameState::Pause ? 0 : timeScale;
    if (!player) return;
    if (isJumpPlayer && player->IsRuning()) LiftPlayer(dt);
    if (isPause || !player->IsTransformInEffectiveRange(&object().root())) return;
    // Obstacles with this tag keep running after the level is complete; the others need a running
    // game.
    const bool actsAfterwards =
        object().tag() == "Obstacle_Interective" && Master::GameState() == GameState::LevelComplete;
    if (!Master::IsGameRun() && !actsAfterwards) return;
    // A flight replaces everything else: no waiting, motion, clips or sounds until it ends.
    if (isHitFly) {
        hitFlyState == 0 ? FlyOff(dt) : FlyOffMecha(dt);
        return;
    }
    // Wait may set Enabled, and UpdateLate then moves the obstacle in the same frame. Act gets the
    // plain frame time, UpdateLate the scaled one.
    Enabled ? Act(dt) : Wait(*player);
    UpdateLate(dt * timeScale);
}

void ObstacleComponent::Act(float dt) {
    if (type == ObstacleType::多功能) UpdateMoreData(dt);
    UpdateTriggerResult(dt);
    if (animType == ObstacleAnimType::时间触发连环动画) UpdateMultiAnim(dt);
}

// ---------------------------------------------------------------- what starts it

namespace {

// Signed distance along the forward of the first object: positive in front, negative behind, with
// sideways offset ignored.
float distanceAhead(const SceneObject& of, const Ref<SceneObject>& place) {
    return dot(place->position() - of.position(), of.forward());
}

// The two modes differ for obstacles already passed. With a distance of 30, one lying 40 behind
// isn't near in a straight line, but along the road it counts as -40 and is near.
bool isNear(const SceneObject& player, const Ref<SceneObject>& body, bool isStraight, float distance) {
    const float way =
        isStraight ? (body->position() - player.position()).length() : distanceAhead(player, body);
    return way < distance;
}

}

// Checks the start condition that fits the type and sets Enabled once it holds; from the next
// frame on, onFrame calls Act instead.
void ObstacleComponent::Wait(PlayerControl& player) {
    const auto isReachedIn = [&](float seconds) {
        // Turns a lead time into a distance at the current speed: at 20 units per second and 1.5
        // seconds, the obstacle starts within 30 units.
        return (playerTrans->position() - object().position()).length() < player.currentSpeed * seconds;
    };
    if (type == ObstacleType::静态障碍 && animType == ObstacleAnimType::时间触发连环动画 &&
        isReachedIn(multiAnimTriggerData->activeTime)) {
        // Time and index must be set before PlayMultiAnim, which takes the first step only when
        // the time is at or below 0. It then plays in this very frame.
        multiAnimTimeCurr = 0;
        multiAnimInd = 0;
        Enabled = true;
        PlayMultiAnim();
    } else if (type == ObstacleType::两点移动) {
        if (moveObstacleAttribute->activeType == ActiveType::无条件激活)
            Enabled = true;
        else
            WaitToMove(*moveObstacleAttribute, player);
    } else if (type == ObstacleType::曲线移动) {
        WaitToMove(*splineObstacleAttribute, player);
    } else if (type == ObstacleType::折线移动) {
        const BrokenLineAttribute& line = *brokenLineAttribute;
        if (line.activeType == ActiveType::距离激活 &&
            isNear(*playerTrans, ObstacleTrans(), line.openDistanceMode, line.activeDistance))
            ActiveTriggerResult();
    } else if (type == ObstacleType::多功能 && (moreDataActiveTime <= 0 || isReachedIn(moreDataActiveTime))) {
        // Starts from the top of the list; steps marked 初始化 are passed over there, as
        // ResetMoreData has already applied them.
        moreDataInd = 0;
        moreGapTime = 0;
        Enabled = true;
        PlayMoreData();
    }
}

// Shared by both kinds of motion, which offer the same fields. An activeType without a branch here
// leaves the obstacle waiting.
template <class Attribute> void ObstacleComponent::WaitToMove(Attribute& motion, PlayerControl& player) {
    if (motion.activeType == ActiveType::距离激活)
        Enabled = isNear(*playerTrans, ObstacleTrans(), motion.openDistanceMode, motion.ActiveDistance);
    else if (motion.activeType == ActiveType::关键帧激活)
        Enabled = motion.keyframeAttribute && motion.keyframeAttribute->Update();
    else if (motion.activeType == ActiveType::原点激活 && isPointActive &&
             distanceAhead(*playerTrans, ObstacleTrans()) <= 0)
        CarryPlayer(player);
}

// Starts the obstacle with the player on it: the player is moved to its position, set to automatic
// movement and taken out of any jump or roll before being made to stand.
void ObstacleComponent::CarryPlayer(PlayerControl& player) {
    Enabled = true;
    playerTrans->setPosition(ObstacleTrans()->position());
    Character& state = *player.character;
    state.isAutoMove = true;
    if (!isPlayActiveAnim && animType == ObstacleAnimType::原点触发一个动画) {
        isPlayActiveAnim = true;
        if (anim) anim->play(activeAnimClip->name);
    }
    state.setIsJump(false);
    state.isJumpDouble = state.isRoll = false;
    stand(player, true);
}

void ObstacleComponent::ActiveTriggerResult() {
    Enabled = true;
    // The path is reset before UpdateLate calls Logic on it in the same frame, when the start
    // comes from Wait.
    if (type == ObstacleType::折线移动) brokenLineAttribute->Reset();
}

// ---------------------------------------------------------------- motion, clips, sparks and sounds

void ObstacleComponent::UpdateLate(float deltaTime) {
    // onFrame has already dealt with flights under way, so this catches one that began earlier in
    // the same frame.
    if (isHitFly) return;
    const bool isKnockedAway =
        isTriggered && (triggerResult == TriggerResult::点击击飞 || triggerResult == TriggerResult::碰撞击飞);
    if (Enabled && animType == ObstacleAnimType::距离触发加随机动画) {
        UpdateRandomIdle(deltaTime);
        // Asked after UpdateRandomIdle, which may have just changed the clip: the obstacle moves
        // only while the active clip plays and stands still during an idle one.
        if (anim && anim->isPlaying(activeAnimClip->name)) UpdateMove(deltaTime);
    } else if (Enabled && !isKnockedAway) {
        UpdateMove(deltaTime);
    }
    // These three run whether or not the obstacle is enabled, since their distance triggers must
    // also work while it waits.
    UpdateAnimation();
    UpdateParticle();
    UpdateAudio();
}

void ObstacleComponent::UpdateMove(float deltaTime) {
    // Holds back every kind of motion during this skill, while clips, sparks and sounds go on in
    // UpdateLate.
    if (SkillManager::isMechSkill) return;
    if (type == ObstacleType::两点移动) moveObstacleAttribute->Update(deltaTime);
    if (type == ObstacleType::原地漂浮) waveObstacleAttribute->Update();
    if (type == ObstacleType::曲线移动) splineObstacleAttribute->Update(deltaTime);
    if (type == ObstacleType::折线移动) brokenLineAttribute->Logic();
}

}
