/*
 * Describes CameraParameterRecorder as a Component: the camera values it carries, its trigger and
 * spline settings, and the methods that go with them.
 */
#include "game/presentation/camera_parameter_recorder.h"

#include "game/run/spline_interpolator.h"

namespace game {

// SetupSplineInterpolator and onTriggerEnter are members but not in METHODS. Spellings such as
// restoreDemping are the members' own and have to stay the same on both sides.
DESCRIBE(CameraParameterRecorder, Component,
         FIELDS(type, useSpline, moveType, distance, height, shiftAngle, distanceDamping, heightDamping,
                shiftDamping, isFollowTarget, lerpDamping, fileOfView, farClipPlane, targetPos, targetRot,
                targetPosDamping, targetRotDamping, fieldOfViewDamping, farDamping, isAutoRotate,
                restorePreParam, restoreDemping, AutoClose, mTransforms, duration, startSpeed, endSpeed,
                isSkillPush, isTimeTrigger, appearTime, mSplineInterp, curTime, totalTime, splineState,
                direction, preRot) METHODS(TriggerResult, UpdateCameraParameter, RestoreCameraParam, Duration,
                                           GetSplineNodeTime, InitSpline, UpdateSpline))

}
