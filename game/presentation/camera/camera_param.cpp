/*
 * Registers the camera settings' fields by name and copies the easing rates from one set to
 * another.
 */
#include "game/presentation/camera/camera_param.h"

namespace game {

DESCRIBE(CameraParam, void,
         FIELDS(distance, height, shiftAngle, distanceDamping, shiftDamping, heightDamping, isFollowTarget,
                lerpDamping, isAutoRotate, fileOfView, farClipPlane, targetPos, targetRot, targetPosDamping,
                targetRotDamping, fieldOfViewDamping, farDamping))

void CameraParam::TakeDampings(const CameraParam& from) {
    // Only the rates change hands; distance, height, angle and aim stay, so the camera heads for
    // the same place at another pace.
    targetPosDamping = from.targetPosDamping;
    targetRotDamping = from.targetRotDamping;
    shiftDamping = from.shiftDamping;
    distanceDamping = from.distanceDamping;
    heightDamping = from.heightDamping;
    fieldOfViewDamping = from.fieldOfViewDamping;
    farDamping = from.farDamping;
}

}
