/*
 * Swaps the run camera's view for the one set on this component, and later puts the earlier one
 * back. ChangeCamera saves the camera's settings in param and its present values in the other
 * fields before it calls HeadFor; RestoreCameraParam writes both back. There is room for one save,
 * so a second ChangeCamera before a restore overwrites the first.
 */
#include "game/presentation/camera/dead_camera_changer.h"

#include "game/presentation/camera/camera_param.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/scenes/ships_control.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(DeadCameraChanger, Component,
         FIELDS(distance, height, shiftAngle, distanceDamping, heightDamping, shiftDamping, isFollowTarget,
                lerpDamping, fileOfView, farClipPlane, targetPos, targetRot, targetPosDamping,
                targetRotDamping, fieldOfViewDamping, farDamping, isAutoRotate, param, currentShift,
                currentHeight, currentDistance, currentRotationAngle, curFieldOfView, curFarClipPlane,
                curTargetPos, curTargetRot) METHODS(ChangeCamera, RestoreCameraParam, SaveCameraParam))

DeadCameraChanger::DeadCameraChanger() : param(std::make_shared<CameraParam>()) {}

void DeadCameraChanger::ChangeCamera() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    engine::logInfo(engine::str("保存相机参数=", camera->targetPos.x, ", ", camera->targetPos.y, ", ",
                                camera->targetPos.z));
    SaveCameraParam();
    CameraParam view = CameraParam::OfAll(*this);
    // Who is chased stands raised, and the other way round.
    if (const Ref<ShipsControl> models = camera->player ? camera->player->shipsContrl : nullptr) {
        const SceneObject& holder = *models->object().parent();
        // Takes targetPos from the holder's space to that of its parent. With the holder at (0, 2,
        // 0) and turned 180 degrees about y, (0, 1, 3) becomes (0, 3, -3), and shiftAngle grows by
        // 180.
        view.targetPos = holder.localPosition() + holder.localRotation() * view.targetPos;
        view.shiftAngle += holder.localEulerAngles().y;
    }
    camera->HeadFor(view);
}

void DeadCameraChanger::SaveCameraParam() {
    // CameraFollow::Instance must exist here; ChangeCamera has checked it.
    const CameraFollow& camera = *CameraFollow::Instance;
    *param = CameraParam::Of(camera);
    param->fileOfView = camera.fieldOfView;
    param->farClipPlane = camera.farClipPlane;
    param->targetPos = camera.targetPos;
    param->targetRot = camera.targetRot.eulerAngles();
    currentShift = camera.currentShift;
    currentHeight = camera.currentHeight;
    currentDistance = camera.currentDistance;
    currentRotationAngle = camera.currentRotationAngle;
    curFieldOfView = camera.cam->fieldOfView;
    curFarClipPlane = camera.cam->far;
    // Without a target the two values below keep what they held before.
    if (!camera.target) return;
    curTargetPos = camera.target->localPosition();
    curTargetRot = camera.target->localRotation();
}

void DeadCameraChanger::RestoreCameraParam() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    // Needs an earlier save: until then param is as the constructor made it and the present values
    // are 0.
    camera->HeadFor(*param);
    camera->farClipPlane = param->farClipPlane; // also on a weak device
    // The present values go back as well as the settings, so the camera does not keep those it
    // reached at the dead hero.
    camera->currentShift = currentShift;
    camera->currentHeight = currentHeight;
    camera->currentDistance = currentDistance;
    camera->currentRotationAngle = currentRotationAngle;
    camera->cam->fieldOfView = curFieldOfView;
    camera->cam->far = curFarClipPlane;
    if (!camera->target) return;
    camera->target->setLocalPosition(curTargetPos);
    camera->target->setLocalRotation(curTargetRot);
    camera->AdjustCameraPos();
}

}
