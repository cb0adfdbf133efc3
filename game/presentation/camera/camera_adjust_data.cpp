/*
 * Copies a camera's settings between a CameraFollow rig and plain data. Serialize reads the rig
 * into the fields, and Deserialize writes them back, so a new setting has to be added to both.
 * Positions and rotations travel as lists of numbers, and the lens is looked up below the rig by
 * name. The id is left alone in both directions.
 */
#include "game/presentation/camera/camera_adjust_data.h"

#include "game/presentation/camera/camera_follow.h"

#include "engine/base/log.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(CameraAdjustData, void,
         FIELDS(id, MaxFOV, targetPos, targetRot, distance, height, shiftAngle, lookHeight, targetLookHeight,
                heightDamping, shiftDamping, distanceDamping, isFollowTarget, lerpDamping, isAutoRotate,
                fieldOfView, farClipPlane, camLocalPosition, camLocalRotation))

namespace {

// The order and length, three here and four for a rotation, are what place() expects on the way
// back.
std::vector<float> numbers(Vector3 v) {
    return {v.x, v.y, v.z};
}

std::vector<float> numbers(Quaternion q) {
    return {q.x, q.y, q.z, q.w};
}

// The lens is the camera on the child called "Main Camera" below animTrans. It is null if
// animTrans, the child or its camera is missing, so callers have to check.
engine::Camera* lensOf(const CameraFollow& rig) {
    const SceneObject* holder = rig.animTrans ? rig.animTrans->child("Main Camera") : nullptr;
    return holder ? holder->get<engine::Camera>() : nullptr;
}

// Applies each list only if it has the right length. An empty or short one leaves that part of the
// object as it is, so data may give a position without a rotation.
void place(const Ref<SceneObject>& object, const std::vector<float>& position,
           const std::vector<float>& rotation) {
    if (!object) return;
    if (position.size() == 3) object->setLocalPosition({position[0], position[1], position[2]});
    if (rotation.size() == 4) object->setLocalRotation({rotation[0], rotation[1], rotation[2], rotation[3]});
}

}

void CameraAdjustData::Serialize(const CameraFollow& cameraFollow) {
    const CameraFollow& from = cameraFollow;
    MaxFOV = from.MaxFOV;
    // The rig needs its target and cam here: both are used without a check.
    targetPos = numbers(from.target->localPosition());
    targetRot = numbers(from.target->localRotation());
    distance = from.distance;
    height = from.height;
    shiftAngle = from.shiftAngle;
    lookHeight = from.lookHeight;
    targetLookHeight = from.targetLookHeight;
    heightDamping = from.heightDamping;
    shiftDamping = from.shiftDamping;
    distanceDamping = from.distanceDamping;
    isFollowTarget = from.isFollowTarget;
    lerpDamping = from.lerpDamping;
    isAutoRotate = from.isAutoRotate;
    // Without a lens, fieldOfView and farClipPlane keep the values they had before.
    if (const engine::Camera* lens = lensOf(from)) {
        fieldOfView = lens->fieldOfView;
        farClipPlane = lens->far;
    }
    camLocalPosition = numbers(from.cam->object().localPosition());
    camLocalRotation = numbers(from.cam->object().localRotation());
}

void CameraAdjustData::Deserialize(CameraFollow& cameraFollow) const {
    CameraFollow& to = cameraFollow;
    to.MaxFOV = MaxFOV;
    // Unlike Serialize, this copes with a rig that has no target, since place() returns early on
    // null.
    place(to.target, targetPos, targetRot);
    to.targetLookHeight = targetLookHeight;
    to.distance = distance;
    to.height = height;
    to.shiftAngle = shiftAngle;
    to.lookHeight = lookHeight;
    to.heightDamping = heightDamping;
    to.shiftDamping = shiftDamping;
    to.distanceDamping = distanceDamping;
    to.isFollowTarget = isFollowTarget;
    to.lerpDamping = lerpDamping;
    to.isAutoRotate = isAutoRotate;
    // These two go straight to the lens with no check of their values, so a field of view left at
    // its default of 0 is written as 0.
    if (engine::Camera* lens = lensOf(to)) {
        lens->fieldOfView = fieldOfView;
        lens->far = farClipPlane;
    }
    if (camLocalPosition.size() == 3) engine::logInfo("ddddddddddd");
    // The rig's cam must be set, but its place changes only where the lists have three and four
    // numbers.
    place(&to.cam->object(), camLocalPosition, camLocalRotation);
}

}
