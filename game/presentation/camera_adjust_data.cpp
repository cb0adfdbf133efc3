/*
 * Describes CameraAdjustData's fields by name through DESCRIBE. The names must match the struct's
 * members exactly, so a renamed member changes here too.
 */
#include "game/presentation/camera_adjust_data.h"

namespace game {

DESCRIBE(CameraAdjustData, void,
         FIELDS(id, MaxFOV, targetPos, targetRot, distance, height, shiftAngle, lookHeight, targetLookHeight,
                heightDamping, shiftDamping, distanceDamping, isFollowTarget, lerpDamping, isAutoRotate,
                fieldOfView, farClipPlane, camLocalPosition, camLocalRotation))

}
