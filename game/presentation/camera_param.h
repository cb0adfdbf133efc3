#pragma once

#include "game/engine.h"

namespace game {

// What the run camera heads for, and how fast: the dampings are rates a second.
struct CameraParam {
    DESCRIBED(CameraParam)
    float distance = 0, height = 0; // from the point it looks at
    float shiftAngle = 0;           // sideways, degrees
    float distanceDamping = 0, shiftDamping = 0, heightDamping = 0;
    bool isFollowTarget = true;
    float lerpDamping = 0;
    bool isAutoRotate = true;
    float fileOfView = 0, farClipPlane = 0;
    Vector3 targetPos, targetRot; // of the point it looks at, relative to the runner
    float targetPosDamping = 0, targetRotDamping = 0, fieldOfViewDamping = 0, farDamping = 0;

    void Clone(const CameraParam& param) { *this = param; }
};

}
