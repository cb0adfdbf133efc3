/*
 * Describes the plain CameraParam struct, with void in place of a base.
 */
#include "game/presentation/camera_param.h"

namespace game {

// The view angle is fileOfView here but fieldOfView in CameraFollow's list, so the two don't match
// by name.
DESCRIBE(CameraParam, void,
         FIELDS(distance, height, shiftAngle, distanceDamping, shiftDamping, heightDamping, isFollowTarget,
                lerpDamping, isAutoRotate, fileOfView, farClipPlane, targetPos, targetRot, targetPosDamping,
                targetRotDamping, fieldOfViewDamping, farDamping))

}
