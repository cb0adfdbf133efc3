/*
 * Describes DeadCameraChanger and constructs it with a CameraParam of its own, so param is not
 * null from the start. Creating that object needs the whole type, which is why camera_param.h is
 * included.
 */
#include "game/presentation/dead_camera_changer.h"

#include "game/presentation/camera_param.h"

#include "game/presentation/camera_param.h"

namespace game {

// The settings share their names with CameraParam's fields, fileOfView included, while the cur and
// current fields are separate members.
DESCRIBE(DeadCameraChanger, Component,
         FIELDS(distance, height, shiftAngle, distanceDamping, heightDamping, shiftDamping, isFollowTarget,
                lerpDamping, fileOfView, farClipPlane, targetPos, targetRot, targetPosDamping,
                targetRotDamping, fieldOfViewDamping, farDamping, isAutoRotate, param, currentShift,
                currentHeight, currentDistance, currentRotationAngle, curFieldOfView, curFarClipPlane,
                curTargetPos, curTargetRot) METHODS(ChangeCamera, RestoreCameraParam, SaveCameraParam))

DeadCameraChanger::DeadCameraChanger() : param(std::make_shared<CameraParam>()) {}

}
