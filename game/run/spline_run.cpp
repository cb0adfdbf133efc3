/*
 * Describes SplineRun to the engine and defines two of its overrides: BounceToPosition ignores its
 * arguments, and UpdateLate leaves the work to CharacterState.
 */
#include "game/run/spline_run.h"

#include "game/presentation/camera_parameter_recorder.h"
#include "game/run/character_control.h"
#include "game/track/data/spline.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(SplineRun, CharacterState,
         FIELDS(playerCtrl, targetRot, spline, curDistance, playerTransform, rotSpeed, recorder, startSpeed,
                CUBE, splinePosition, preSplinePosition, moveDirect, shift, height, curBalanceX, jumpCount,
                shiftPoint, isInAir) METHODS(MoveForward, Jump, Roll, canJump, canRoll, CheckTrack))

void SplineRun::BounceToPosition(Vector3, Vector3, float, float, Ref<CameraParameterRecorder>) {}

// Adds nothing to the base step; anything put here should keep that call.
void SplineRun::UpdateLate() {
    CharacterState::UpdateLate();
}

}
