#pragma once

#include "game/engine.h"
#include "game/presentation/types.h"

namespace engine {
class Collider;
}

namespace game {

class SplineInterpolator;

// A set of camera parameters on the road, on an obstacle or on the runner. Once triggered it replaces those
// of the run camera, restores them, or flies the camera along a path.
class CameraParameterRecorder : public Component {
    DESCRIBED(CameraParameterRecorder)
public:
    using MoveType = CameraMoveType;

    CameraRecorderType type = CameraRecorderType::仅适用当前障碍方案;
    bool useSpline = false;
    CameraMoveType moveType = CameraMoveType::跟随主角移动;
    // As in CameraParam.
    float distance = 8.99f, height = 3.45f, shiftAngle = 0;
    float distanceDamping = 10, heightDamping = 1, shiftDamping = 3;
    bool isFollowTarget = true;
    float lerpDamping = 1;
    float fileOfView = 0, farClipPlane = 0;
    Vector3 targetPos, targetRot;
    float targetPosDamping = 10, targetRotDamping = 3, fieldOfViewDamping = 10, farDamping = 10;
    bool isAutoRotate = true;
    bool restorePreParam = false;
    bool restoreDemping = false; // at this one's rates
    bool AutoClose = false;      // the path is a ring
    std::vector<Ref<SceneObject>> mTransforms;
    std::vector<float> duration; // from each node to the next
    float startSpeed = 0;        // to the first node
    float endSpeed = 0;
    bool isSkillPush = false; // for SkillManager::isSkillPush
    bool isTimeTrigger = false;
    float appearTime = 0; // after a defence stop began
    Ref<SplineInterpolator> mSplineInterp;
    float curTime = 0, totalTime = 0;
    int32_t splineState = 0; // 0 on the way to the path, 1 on it, 2 done
    Vector3 direction;
    Quaternion preRot;

    void TriggerResult();
    void UpdateCameraParameter();
    void RestoreCameraParam();
    float Duration();
    float GetSplineNodeTime(int32_t index);
    void InitSpline();
    void SetupSplineInterpolator(Ref<SplineInterpolator> interp, const std::vector<Ref<SceneObject>>& trans);
    // True at the end.
    bool UpdateSpline();

protected:
    void onTriggerEnter(engine::Collider& other) override;

private:
    // Else it moves with the runner.
    bool isInWorld() const { return moveType == CameraMoveType::不跟随主角移动; }
};

}
