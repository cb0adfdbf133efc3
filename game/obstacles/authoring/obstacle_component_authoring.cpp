// For authoring.
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip_player.h"
#include "engine/render/debug_draw.h"

#include <algorithm>

namespace game {

// The names of the clips a step can play, after a first entry that stands for none. That entry is
// there even when there are no steps, no target or no player, so the result is never empty.
std::vector<std::string> ObstacleComponent::GetMultiAnimName(int32_t i) {
    std::vector<std::string> names{"空"};
    if (multiAnimList.empty()) return names;
    // The index is clamped: with three steps, 7 reads the last and -1 the first. The empty list
    // has to be dealt with before this, since clamping to an upper bound of -1 would be invalid.
    const ObstacleMultiAnimData& step =
        *multiAnimList[static_cast<size_t>(std::clamp(i, 0, static_cast<int32_t>(multiAnimList.size()) - 1))];
    if (!step.animTarget) return names;
    // The step's own player wins if it is a ClipPlayer; otherwise the first one below the target
    // is taken.
    auto* player = dynamic_cast<engine::ClipPlayer*>(step.anim.get());
    if (!player) player = step.animTarget->getBelow<engine::ClipPlayer>(true);
    if (player)
        for (const engine::ClipPlayer::State& state : player->states()) names.push_back(state.name);
    return names;
}

void ObstacleComponent::CheckMultAnim() {
    for (const auto& step : multiAnimList) {
        if (step->isActive) continue;
        step->SetData(*multiAnimDef);
        // Set again after SetData, so the step stays inactive whatever the defaults say, and a
        // later call will refresh it too.
        step->isActive = false;
    }
}

// Replaces the player of each step that has a target, with null if none is found below it. Steps
// without a target keep what they have.
void ObstacleComponent::AddMultiAnimListAnim() {
    for (const auto& step : multiAnimList)
        if (step->animTarget) step->anim = step->animTarget->getBelow<engine::ClipPlayer>(true);
}

// Solves y = v * t - gravity * t * t / 2 for v, with t taken from the level distance and speed.
// For a target 10 ahead and 2 up, at speed 10 and gravity 15, t is 1 and the result 2 + 7.5 = 9.5.
// Slow throws (speed up to 5) and short ones (up to 0.3 of time) get no upward speed. The bounce
// start must be set.
float ObstacleComponent::GetBounceSpeedY(Vector3 target, float speed, float gravity) const {
    if (speed <= 5) return 0;
    const Vector3 way = target - triggerData->bounceStart->position();
    const float time = Vector3(way.x, 0, way.z).length() / speed;
    return time > 0.3f ? way.y / time + gravity * time / 2 : 0;
}

// ---------------------------------------------------------------- drawings

namespace {

constexpr Color red{1, 0, 0, 1};

void DrawBox(Vector3 center, Vector3 size, Color color) {
    engine::debugDraw::box(engine::Bounds(center, size / 2), color);
}

}

void ObstacleComponent::OnDrawGizmos() {
    const Vector3 place = object().position();
    if (type == ObstacleType::折线移动) brokenLineAttribute->DrawGizmos(Self);
    if (type == ObstacleType::曲线移动) splineObstacleAttribute->DrawGizmos(Self);
    if (triggerResult == TriggerResult::弹跳) DrawBounce();
    // Serves both kinds of motion, which share these member names. It draws only if the keyframe
    // starts the motion and is there.
    const auto drawKeyframe = [this](const auto& motion) {
        if (motion.activeType == ActiveType::关键帧激活 && motion.keyframeAttribute)
            motion.keyframeAttribute->DrawGizmosSelected(this);
    };
    if (type == ObstacleType::曲线移动) drawKeyframe(*splineObstacleAttribute);
    if (type == ObstacleType::两点移动) drawKeyframe(*moveObstacleAttribute);
    if (type == ObstacleType::多功能) DrawBox(place, {2, 0.2f, 2}, red);
    if (animType == ObstacleAnimType::时间触发连环动画) DrawMultiAnim();
    // The switch governs just the box and the debuff range below; the motion drawings above don't
    // depend on it.
    if (!isDrawGizoms) return;
    DrawBox(place, drawGizomsSize, drawGizomsColor);
    if (triggerResult == TriggerResult::中毒 && drawDebuffVODistance)
        engine::debugDraw::sphere(place, static_cast<float>(obstacleDebuff->debuffOtherRemoveDistance),
                                  drawGizomsColor);
}

// The way a runner is thrown.
void ObstacleComponent::DrawBounce() const {
    if (!triggerData->bounceStart || !triggerData->bounceTarget) return;
    const Vector3 start = triggerData->bounceStart->position(),
                  target = triggerData->bounceTarget->position();
    const float gravity = triggerData->gravity, speed = std::max(triggerData->flySpeed, 5.0f);
    // Without gravity the path is straight, so one line will do.
    if (gravity == 0) return engine::debugDraw::line(start, target, red);
    const Vector3 forward = Vector3(target.x - start.x, 0, target.z - start.z).normalized();
    const float up = GetBounceSpeedY(target, speed, gravity);
    Vector3 last = start;
    // Ends within 1 of the target, or after 1000 steps of 0.01, which is 10 of flight time, so a
    // path that misses the target ends as well.
    for (int i = 1; i <= 1000 && engine::distance(last, target) > 1; ++i) {
        const float t = static_cast<float>(i) * 0.01f;
        // Worked out from the start each time, so rounding doesn't add up along the path.
        const Vector3 next = start + forward * (speed * t) + Vector3::up() * (up * t - gravity * t * t / 2);
        engine::debugDraw::line(last, next, red);
        last = next;
    }
}

void ObstacleComponent::DrawMultiAnim() const {
    DrawBox(object().position(), {2, 0.2f, 2}, red);
    if (multiAnimDrawCircle)
        engine::debugDraw::sphere(object().position(),
                                  multiAnimEditorPlayerSpeed * multiAnimTriggerData->activeTime,
                                  multiAnimDrawColor);
    for (const auto& step : multiAnimList) {
        if (!step->animTarget || !step->isMove) continue;
        const Vector3 from = step->animTarget->position();
        engine::debugDraw::line(from, from + step->moveVec, multiAnimDrawColor);
    }
}

}
