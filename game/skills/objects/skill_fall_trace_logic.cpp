/*
 * Drops a strike from above onto a target or, without one, onto the ground near the runner. Start
 * picks the end point, sets the object high over it and resets the state of the last use. Logic
 * then lets it fall frame by frame, and after the impact keeps the skill alive until the hit
 * effect has been shown.
 */
#include "game/skills/objects/skill_fall_trace_logic.h"

#include "game/run/player/player_control.h"

#include "engine/base/log.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(SkillFallTraceLogic, SkillTrackBase,
         FIELDS(interval, rangeShift, rangeDistance, fallAngle, startPoint, endPoint, localEndPoint,
                targetPos, hitEffect, hitEffectShowTime, waitRecycle, hitEffectTimer, StartHeight, gravity,
                curSpeed, moveDir))

Vector3 SkillFallTraceLogic::ChooseSpot() const {
    const SceneObject& view = engine::Camera::main()->object();
    const float aside = rangeShift.GetValue(), ahead = rangeDistance.GetValue();
    // Flattened, so that a camera looking down does not shorten the distance ahead.
    const Vector3 forward = Vector3(view.forward().x, 0, view.forward().z).normalized();
    return PlayerControl::Instance()->trans->position() + view.right() * aside + forward * ahead;
}

void SkillFallTraceLogic::Start(float) {
    target = nullptr;
    // The base looks for a target here, so the old one is cleared first. A shift from -20 to 20
    // gives a cone of 40.
    SkillTrackBase::Start(rangeShift.max - rangeShift.min);
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const float tilt = fallAngle.GetValue();
    // The start lies along this tilted axis, so the strike comes in at a slant but still ends on
    // endPoint.
    const Vector3 up = Quaternion::angleAxis(tilt, runner.forward()) * runner.up();
    endPoint = target ? target->position() : ChooseSpot();
    startPoint = endPoint + up * StartHeight;
    if (!target) {
        engine::physics::Hit hit;
        const bool isGround = engine::physics::raycast({startPoint, -up}, 100, hit, {1u << groundLayer});
        // Where the ray meets no ground, a point 100 along the fall serves as the end.
        endPoint = isGround ? hit.point : startPoint - up * 100;
    }
    // Kept relative to the runner, so the spot moves along with him. It also serves when a target
    // is lost on the way.
    localEndPoint = runner.pointToLocal(endPoint);
    Self->setPosition(startPoint);
    Self->setForward(-up);
    targetPos = startPoint;
    ShowHitEffect(false);
    hitEffectTimer = 0;
    waitRecycle = false;
    curSpeed = speed;
}

void SkillFallTraceLogic::ShowHitEffect(bool isShown) const {
    if (hitEffect) hitEffect->setActive(isShown);
}

bool SkillFallTraceLogic::FallTo(Vector3 point) {
    const float dt = engine::frame::delta();
    curSpeed += gravity * dt;
    moveDir = (point - Self->position()).normalized();
    Self->move(moveDir * (curSpeed * dt), false);
    Self->lookAt(point);
    // Arrived when nearer than 1 or when it has flown past: lookAt then turns it back, against
    // moveDir, and the dot product is no longer positive. Without that test a fast strike could
    // swing to and fro around the point.
    if (engine::distance(Self->position(), point) >= 1 && dot(moveDir, Self->forward()) > 0) return false;
    Self->setPosition(point);
    Self->setForward(moveDir);
    ShowHitEffect(true);
    return true;
}

bool SkillFallTraceLogic::Logic() {
    engine::logGame("********************* SkillTraceLogic");
    // After the impact nothing moves any more; with hitEffectShowTime 1 the skill is done about a
    // second later.
    if (waitRecycle) {
        hitEffectTimer = std::max(0.0f, hitEffectTimer - engine::frame::delta());
        if (hitEffectTimer > 0) return false;
        ShowHitEffect(false);
        return true;
    }
    if (!target || !target->isActive()) {
        endPoint = PlayerControl::Instance()->trans->pointToWorld(localEndPoint);
        if (!FallTo(endPoint)) return false;
    } else if (IsTargetLost()) {
        // This frame is skipped; from the next one it falls to localEndPoint instead.
        target = nullptr;
        return false;
    } else {
        // Read anew each frame, so the strike follows a moving target.
        targetPos = target->position();
        if (!FallTo(targetPos)) return false;
        RecycleTarget();
    }
    waitRecycle = true;
    hitEffectTimer = hitEffectShowTime;
    ShakeCamera();
    return false;
}

}
