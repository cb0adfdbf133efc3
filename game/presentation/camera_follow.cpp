/*
 * Describes CameraFollow's fields and methods by name and defines the switch that turns its camera
 * on or off. The description is a Component one, and its lists run from tuning values through
 * run-time state to the saved init values. SetCameraOn works on the same cam that the description
 * lists.
 */
#include "game/presentation/camera_follow.h"

#include "game/presentation/camera_param.h"
#include "game/presentation/camera_shake_effects.h"
#include "game/run/player_control.h"

#include "engine/render/camera.h"

namespace game {

// An entry is a member's identifier, so its odd spelling has to stay in step with the class.
// ShakeCamera has two signatures and its bare name would not say which one is meant, so it is left
// out of METHODS and given one OVERLOAD entry for each signature. Some members, such as
// replaceCameraParam, RestoreCameraParam, CutSceneEnd and SmoothToPosition, are not in the list;
// add a method here if it has to be reachable through the description.
DESCRIBE(
    CameraFollow, Component,
    FIELDS(distance, height, shiftAngle, lookHeight, heightDamping, shiftDamping, distanceDamping,
           lerpDamping, isFollowTarget, isAutoRotate, targetPosDamping, targetRotDamping, fieldOfViewDamping,
           farDamping, lowCameraFar, MaxFOV, cameraPercent, slopMinHeight, slopStartDamping, slopAddDamping,
           fallGroundAnimationCurve, cameraWaitTs, flyCameraShiftAngle, flyCameraHeight, flyCameraDistance,
           flyCameraTargetPos, flyCameraAnimationCurve, flyEndCameraCatchUpSpeed,
           flyzhuijiCameraAnimationCurve, flyHorizentalCameraAnimationCurve, flyVerticalCameraAnimationCurve,
           CameraVerticalAnimationCurve, ShowFlyParticleTimeRate, HideFlyParticleTimeRate,
           WarpAcceleratorDollyZoomSmoothTime, WarpAcceleratorDollyZoomDistanceMultiplier, targetFollowDelta,
           groundTag, obstacleTag, slopeTag, trackTag, buildPathTag, groundLayer, obstacleLayer, hitAllLength,
           tr, child, cam, animTrans, target, player, cameraShake, upDownEffect, waterEffect, AccParticle,
           skyBox, yijibishaBG, collidePoints, fogColor, targetPos, targetRot, fieldOfView, farClipPlane,
           cameraNear, currentDistance, currentHeight, currentShift, currentRotationAngle, disMulti,
           heightMulti, targetDisMulti, targetHeightMulti, targetLookHeight, curTargetPos, preFlyTargetPos,
           addTargetPos, underGroundTargetPos, preTargetPosY, preTrackY, startSlopeY, heightOffset,
           shakeOffset, _currentShift, curTime, curFlyTime, startflytime, transformTime, curFlyDuration,
           m_time, uptime, curCameraPosTime, curCameraPosSpeed, cameraPosSpeed, cameraWaitTime,
           startCameraRot, flydistacels, cameraVertialdistacels, fly_HorizentalOffset, fly_VerticalOffset,
           droptime, PreZ, DetalMoveZ, Enable, closeTarget, isResetPos, isCameraRecorderChange,
           isCameraPosLerp, isSlopLerp, isSlopeLerpInAir, isSlopeLerpGrounded, isFallGrounded,
           isFlyEndCatchUp, isUnderGround, isTrackRecord, isendFly_playRun, islock, initParam, tempParam,
           targetparam, initTargetPosDamping, initTargetRotDamping, initShiftDamping, initDistanceDamping,
           initHeightDamping, initFieldOfViewDamping, initFarDamping)
        METHODS(Init, Reset, RestoreTempCameraParam, resetParamAfterTime, ShowWaterEffect, HideWaterEffect,
                StartSpeedEffect, SpeedEffect, ShowFog, TweenFog, ShowSkyBox, TweenSkyBox,
                ShakeCameraTurnBased, DisableCamera, Disable, EnableCamera, SetTargetPos, SetCameraPos,
                AdjustCameraPos, SetCameraTargetRot, GetCameraTargetPos, CheckPlayerUnderGround, ChangePath,
                ResetSlopeLerp, SlopeLerpGrounded, StartFly, EndFly, UpdateChildState, UpdateMultiper,
                UpdateCameraData, UpdateDollyZoom, SetCameraState, HasBoss, getAngle, UpdatelerpDamping)
            OVERLOAD(ShakeCamera, void()) OVERLOAD(ShakeCamera, void(float, float)))

void CameraFollow::SetCameraOn(bool isOn) {
    // Without a camera the call does nothing and remembers nothing, so a state asked for before
    // cam is set has to be asked for again afterwards.
    if (!cam) return;
    // The object's active state and the component's enabled state are separate switches. Both are
    // set from isOn, so that neither keeps an older value that disagrees with the other.
    cam->object().setActive(isOn);
    cam->setEnabled(isOn);
}

}
