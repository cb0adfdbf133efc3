/*
 * Holds one set of camera settings as plain numbers, to be read from a CameraFollow rig or written
 * to it.
 */
#pragma once

#include "game/engine.h"

namespace game {

class CameraFollow;

// A level's camera, from "data/CameraAdjust".
struct CameraAdjustData {
    DESCRIBED(CameraAdjustData)
    int32_t id = 0, MaxFOV = 70;
    // Left empty, these keep the target where it is when the data is applied.
    std::vector<float> targetPos, targetRot; // x y z, and x y z w
    float distance = 10, height = 5, shiftAngle = 0, lookHeight = 0, targetLookHeight = 0;
    float heightDamping = 2, shiftDamping = 3, distanceDamping = 10;
    bool isFollowTarget = true;
    float lerpDamping = 1;
    bool isAutoRotate = true;
    float fieldOfView = 0, farClipPlane = 0;
    std::vector<float> camLocalPosition, camLocalRotation;

    // Overwrites the fields from the rig, except for id, which stays as it was.
    void Serialize(const CameraFollow& cameraFollow);
    void Deserialize(CameraFollow& cameraFollow) const;
};

}
