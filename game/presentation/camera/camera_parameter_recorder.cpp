/*
 * Changes the run camera when the player enters a trigger or an owner calls TriggerResult. It
 * either hands CameraFollow a new set of parameters, restores the earlier ones, or sends the
 * camera along a path of points. For a path, InitSpline prepares the interpolator and the clock,
 * and CameraFollow then calls UpdateSpline in its late frames until that returns true. splineState
 * goes from 0, the approach to the first point, through 1, the path itself, to 2, done.
 */
#include "game/presentation/camera/camera_parameter_recorder.h"

#include "game/run/rules/running_level.h"
#include "game/run/runner/spline_interpolator.h"

#include "game/obstacles/buildings/build_component.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_param.h"
#include "game/run/rules/game_control.h"
#include "game/skills/skill_manager.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraParameterRecorder, Component,
         FIELDS(type, useSpline, moveType, distance, height, shiftAngle, distanceDamping, heightDamping,
                shiftDamping, isFollowTarget, lerpDamping, fileOfView, farClipPlane, targetPos, targetRot,
                targetPosDamping, targetRotDamping, fieldOfViewDamping, farDamping, isAutoRotate,
                restorePreParam, restoreDemping, AutoClose, mTransforms, duration, startSpeed, endSpeed,
                isSkillPush, isTimeTrigger, appearTime, mSplineInterp, curTime, totalTime, splineState,
                direction, preRot) METHODS(TriggerResult, UpdateCameraParameter, RestoreCameraParam, Duration,
                                           GetSplineNodeTime, InitSpline, UpdateSpline))

// Those of obstacles and buildings are triggered by their owners.
void CameraParameterRecorder::onTriggerEnter(engine::Collider& other) {
    // A timed one doesn't react to touch at all, nor to TriggerResult.
    if (object().get<ObstacleComponent>() || object().get<BuildComponent>() || isTimeTrigger) return;
    if (other.object().tag() == "Player" && other.object().name() == "Player") UpdateCameraParameter();
}

void CameraParameterRecorder::TriggerResult() {
    if (!isTimeTrigger) UpdateCameraParameter();
}

void CameraParameterRecorder::UpdateCameraParameter() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    if (useSpline) {
        // Has to be checked before InitSpline, which reads the first point.
        if (mTransforms.empty()) {
            engine::logError(object().path() + ": a camera path without points");
            return;
        }
        InitSpline();
        // Replaces a path still under way, as there is room for only one.
        camera->cameraSplineEvt = {this, &CameraParameterRecorder::UpdateSpline};
        return;
    }
    if (runningLevel::isOver()) return;
    // Such a recorder ends an earlier change: its own distance, height and aim aren't applied by
    // OfAll.
    if (restorePreParam) {
        camera->isCameraRecorderChange = false;
        RestoreCameraParam();
        return;
    }
    camera->isCameraRecorderChange = true;
    camera->replaceCameraParam(std::make_shared<CameraParam>(CameraParam::OfAll(*this)), true);
    SkillManager::isSkillPush = isSkillPush;
}

void CameraParameterRecorder::RestoreCameraParam() {
    if (const Ref<CameraFollow> camera = CameraFollow::Instance)
        camera->RestoreCameraParam(std::make_shared<CameraParam>(CameraParam::Of(*this)), restoreDemping);
    // Cleared even when there is no camera, so the push doesn't outlast the change.
    SkillManager::isSkillPush = false;
}

// ---------------------------------------------------------------- a path

float CameraParameterRecorder::GetSplineNodeTime(int32_t index) {
    // The time at which a point is reached, as the sum of the durations before it: with 1, 2 and
    // 3, index 2 gives 3. An index past the end gives the whole length.
    float time = 0;
    for (size_t i = 0; i < duration.size() && static_cast<int32_t>(i) < index; ++i) time += duration[i];
    return time;
}

float CameraParameterRecorder::Duration() {
    return GetSplineNodeTime(static_cast<int32_t>(duration.size()));
}

void CameraParameterRecorder::SetupSplineInterpolator(Ref<SplineInterpolator> interp,
                                                      const std::vector<Ref<SceneObject>>& trans) {
    interp->Reset();
    int32_t i = 0;
    for (const Ref<SceneObject>& node : trans)
        interp->AddPoint(isInWorld() ? node->position() : node->localPosition(), node->rotation(),
                         GetSplineNodeTime(i++), {0, 1});
    // By now i is the number of points, so the path closes at the time the next one would have.
    if (AutoClose) interp->SetAutoCloseMode(GetSplineNodeTime(i));
}

void CameraParameterRecorder::InitSpline() {
    mSplineInterp = &object().getOrAdd<SplineInterpolator>();
    SetupSplineInterpolator(mSplineInterp, mTransforms);
    mSplineInterp->StartInterpolation(true, ObstacleWrapMode::ONCE);
    splineState = 0;
    curTime = 0;
    const CameraFollow& camera = *CameraFollow::Instance;
    // The approach goes straight at a steady speed: 10 units at 5 a second take 2 s. Within the
    // rig the way is simply the first point's local position.
    if (startSpeed > 0) {
        const SceneObject& first = *mTransforms.front();
        const Vector3 way = isInWorld() ? first.position() - camera.tr->position() : first.localPosition();
        totalTime = way.length() / startSpeed;
        direction = way.normalized();
    }
    preRot = camera.cam->object().rotation();
}

bool CameraParameterRecorder::UpdateSpline() {
    SceneObject &rig = *CameraFollow::Instance->tr, &camera = CameraFollow::Instance->cam->object();
    const float dt = engine::frame::delta();
    const auto put = [&](SceneObject& carrier, Vector3 position) {
        // In the world the given carrier moves; otherwise it is the camera within the rig,
        // whichever carrier was passed.
        isInWorld() ? carrier.setPosition(position) : camera.setLocalPosition(position);
    };
    if (splineState == 0) {
        const SceneObject& first = *mTransforms.front();
        if (curTime < totalTime) {
            curTime += dt;
            const Vector3 step = direction * dt * startSpeed;
            put(rig, (isInWorld() ? rig.position() : camera.localPosition()) + step);
            rig.setRotation(engine::lerp(preRot, first.rotation(), curTime / totalTime));
        }
        if (curTime < totalTime) return false;
        splineState = 1;
        curTime = 0;
        // Steps rarely end exactly on the point, so it is set outright before the path starts.
        put(rig, isInWorld() ? first.position() : first.localPosition());
        rig.setRotation(first.rotation());
        return false;
    }
    if (splineState != 1 || Duration() <= 0) return false;
    curTime += dt;
    if (curTime < Duration()) {
        // From here the camera itself moves and the rig stays at the first point, so the two drift
        // apart until the end.
        put(camera, mSplineInterp->GetHermiteAtTime(curTime));
        camera.setRotation(mSplineInterp->GetQuaternionAtTime(curTime));
        return false;
    }
    curTime = Duration();
    splineState = 2;
    // The rig takes over the camera's pose before the camera's own offset is cleared. The picture
    // stays where it was, and the follow goes on from there.
    rig.setPose(camera.position(), camera.rotation());
    camera.setLocalPosition({});
    camera.setLocalRotation({});
    return true;
}

}
