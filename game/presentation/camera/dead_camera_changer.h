#pragma once

#include "game/engine.h"

namespace game {

struct CameraParam;

// On the runner: turns the run camera to a dead hero, and back exactly as it was.
class DeadCameraChanger : public Component {
    DESCRIBED(DeadCameraChanger)
public:
    // As in CameraParam.
    float distance = 8.99f, height = 3.45f, shiftAngle = 0;
    float distanceDamping = 10, heightDamping = 1, shiftDamping = 3;
    bool isFollowTarget = true;
    float lerpDamping = 1;
    float fileOfView = 0, farClipPlane = 0;
    Vector3 targetPos, targetRot;
    float targetPosDamping = 10, targetRotDamping = 3, fieldOfViewDamping = 10, farDamping = 10;
    bool isAutoRotate = true;

    // The camera at the time of death.
    std::shared_ptr<CameraParam> param;
    float currentShift = 0, currentHeight = 0, currentDistance = 0, currentRotationAngle = 0;
    float curFieldOfView = 0, curFarClipPlane = 0;
    Vector3 curTargetPos;
    Quaternion curTargetRot;

    DeadCameraChanger();

    void ChangeCamera();
    void RestoreCameraParam();
    void SaveCameraParam();
};

}
