/*
 * Steps that several obstacle motions share: setting up the touch box, holding a motion back while
 * a key frame's clip plays, taking the player along and working out the meeting time. They keep no
 * state of their own; the clip's clock and its played mark live in the attribute passed in. The
 * spline motion asks isHeldByKeyframe before it moves its part and calls carryPlayer afterwards.
 */
#include "game/obstacles/motion/obstacle_motion.h"

#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/obstacle/active_trigger.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/run/player/player_control.h"

#include "engine/animation/clip_player.h"
#include "engine/physics/collider.h"

#include <algorithm>

namespace game::motion {

void placeTriggerBox(Ref<SceneObject>& target, const TriggerTargetInfo& info, SceneObject& parent) {
    if (!target) target = &SceneObject::create("Trigger_Box");
    target->setParent(&parent, false);
    target->setLocalPosition(info.localPosition);
    target->setLocalRotation(info.localRotation);
    target->setLocalScale(info.localScale);
    target->setLayer("Obstacle");
    auto& box = target->getOrAdd<engine::BoxCollider>();
    box.setTrigger(true);
    box.setCenter(info.center);
    box.setSize(info.size);
    // An earlier touch has switched it off.
    box.setEnabled(true);
    target->getOrAdd<ActiveTrigger>();
}

template <class Attribute> bool isHeldByKeyframe(Attribute& attribute, float deltaTime) {
    const KeyframeAnimAttribute* settings = attribute.keyframeAttribute.get();
    if (attribute.activeType != ActiveType::关键帧激活 || !settings) return false;
    if (settings->keyframeAnimType != KeyframeAnimType::行走循环加关键帧动画) return false;
    const Ref<engine::ClipPlayer> anim = attribute.targetObs ? attribute.targetObs->anim : nullptr;
    if (!anim) return false;
    // The clock runs only until the clip has been started: with a time of 1.5 and steps of 0.5 the
    // third call starts it. Whoever clears the mark must clear the clock too, or the clip starts
    // again at once.
    if (!attribute.keyframeAnimPlayed) {
        attribute.time += deltaTime;
        if (attribute.time >= settings->time) {
            attribute.keyframeAnimPlayed = true;
            if (anim->play(settings->keyframeAnimName)) anim->queue(settings->runAnimName);
        }
    }
    return !settings->keyframeAnimName.empty() && anim->isPlaying(settings->keyframeAnimName);
}

// The template's body is in this file, so an attribute type used elsewhere needs such a line, or
// linking fails.
template bool isHeldByKeyframe(MoveObstacleAttribute&, float);
template bool isHeldByKeyframe(SplineObstacleAttribute&, float);

void carryPlayer(const Ref<ObstacleComponent>& obstacle, const SceneObject& part) {
    if (!obstacle || !obstacle->isPointActive || obstacle->triggerResult != TriggerResult::主角跟随) return;
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        player->object().setPose(part.position(), part.rotation());
}

float meetingTime(KeyframeAnimAttribute& settings, float length, const Ref<engine::ClipPlayer>& anim) {
    // Both corrections stay in the caller's settings.
    settings.time = engine::clamp(settings.time, 0.0f, length);
    settings.playerSpeed = std::max(settings.playerSpeed, 0.0f);
    float respondTime = settings.RespondTime();
    // Here KeyTime is taken off the respond time: with length 10, time 2, RespondTime 3 and
    // KeyTime 1 the result is min(10, 2 + 2) = 4.
    if (settings.keyframeAnimType == KeyframeAnimType::行走循环加关键帧动画)
        respondTime = std::max(respondTime - settings.KeyTime(anim), 0.0f);
    return std::min(length, respondTime + settings.time);
}

}
