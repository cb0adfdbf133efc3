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
    void TakeDampings(const CameraParam& from);

    // What a component's fields of these names say; lens and aim are the caller's.
    template <class T> static CameraParam Of(const T& from) {
        CameraParam param;
        param.distance = from.distance;
        param.height = from.height;
        param.shiftAngle = from.shiftAngle;
        param.distanceDamping = from.distanceDamping;
        param.shiftDamping = from.shiftDamping;
        param.heightDamping = from.heightDamping;
        param.isFollowTarget = from.isFollowTarget;
        param.lerpDamping = from.lerpDamping;
        param.isAutoRotate = from.isAutoRotate;
        param.targetPosDamping = from.targetPosDamping;
        param.targetRotDamping = from.targetRotDamping;
        param.fieldOfViewDamping = from.fieldOfViewDamping;
        param.farDamping = from.farDamping;
        return param;
    }
    // The same of those that have them too.
    template <class T> static CameraParam OfAll(const T& from) {
        CameraParam param = Of(from);
        param.fileOfView = from.fileOfView;
        param.farClipPlane = from.farClipPlane;
        param.targetPos = from.targetPos;
        param.targetRot = from.targetRot;
        return param;
    }
};

}
