/*
 * Carries a runner along a curve by time: Move advances updateTime at speedMultiplier, and
 * MoveForward turns that time into a point on the curve, adds the sideways offset from Aside and
 * the height from UpdateHeight, and moves characterController there. Init has to set playerCtrl
 * and playerTransform before Reset, and Reset has to supply a curve before Move or GetMoveDirect.
 * Swipes change the runner's lane, which Aside then follows gradually. Once the time passes
 * Duration, a Running event asks for the next state.
 */
#include "game/run/runner/spline_run11.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/run/runner/lean.h"
#include "game/run/runner/spline_controller.h"

#include "engine/physics/character_controller.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(SplineRun11, CharacterState,
         FIELDS(playerCtrl, targetRot, y, moveDir, splineCtrl, updateTime, playerTransform, rotSpeed,
                camMoveDirect, CUBE, splinePosition, preSplinePosition, moveDirect, shift, height,
                curBalanceX, shiftPoint, jumpTime, isInAir)
             METHODS(MoveForward, Jump, Roll, CheckTrack, Reset))

void SplineRun11::Init() {
    CharacterState::Init();
    targetRot = {};
    playerCtrl = object().get<CharacterControl>();
    playerTransform = playerCtrl->trans;
}

void SplineRun11::StartAcc(float, Ref<CameraParameterRecorder>, bool, bool) {}

// The curve must not be null. Setup runs before the curve is sampled for the height, and shift
// starts at the runner's present lane so that he does not slide over from an old one.
void SplineRun11::Reset(Ref<SplineController> curve) {
    TobrinLog::Log("Reset SplineRun:", curve->object().name());
    splineCtrl = curve;
    jumpTime = 0;
    updateTime = 0.05f;
    shift = static_cast<float>(character->trackId);
    splineCtrl->Setup(false);
    character->setIsJump(false);
    height = playerTransform->position().y - splineCtrl->getPointAtTime(0).y;
    // Arriving more than 0.2 above the start leaves one landing to report: 0.5 does, 0.1 does not.
    isInAir = height > 0.2f;
    TobrinLog::Log("height:", height, " jumpTime:", jumpTime);
}

void SplineRun11::UpdateSpeedMultiper(float target) {
    const float wanted = playerCtrl->currentSpeed;
    // Flying at flySpeed 30 with currentSpeed 20 runs curve time at 1.5; a currentSpeed of 0 takes
    // target instead of dividing by zero.
    speedMultiplier = character->isFly && wanted != 0 ? character->flySpeed / wanted : target;
}

void SplineRun11::Move() {
    UpdateSpeedMultiper(1);
    MoveForward();
}

void SplineRun11::MoveForward() {
    const float dt = engine::frame::delta();
    updateTime += dt * speedMultiplier;
    const bool isOver = updateTime > splineCtrl->Duration;
    UpdateHeight(dt);
    splinePosition = splineCtrl->getPointAtTime(updateTime);
    if (isOver) splinePosition += splineCtrl->mTransforms.back()->forward();
    moveDirect = splinePosition - preSplinePosition;
    shiftPoint = splinePosition + playerTransform->right() * Aside(dt);
    // The move is the difference from the present position, so whatever held the runner back in
    // one frame is made up in the next.
    characterController->move(shiftPoint - playerTransform->position() + Vector3{0, height, 0});
    if (characterController->isGrounded()) {
        character->setIsJump(false);
        character->isJumpDouble = character->isBounce = character->isFly = false;
    } else if (!character->isFly) {
        y -= playerCtrl->GetCurrentGravity() * dt;
    }
    targetRot = splineCtrl->GetQuaternionAtTime(updateTime);
    Self->setRotation(slerp(Self->rotation(), targetRot, rotSpeed * dt));
    preSplinePosition = splinePosition;
    if (!isOver) return;
    TobrinLog::Log("dispatcherEvent Running");
    const CharacterStateChangeEvent event(CharacterStateType::Running, character->playerCtrl);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

void SplineRun11::UpdateHeight(float dt) {
    if (character->isJump) {
        jumpTime += dt;
        // Height comes from the whole jump time, not from summed steps: with verticalSpeed 10 and
        // gravity 20 it is 2.5 after 0.5 s and back at 0 after 1 s, which lands him.
        height =
            playerCtrl->verticalSpeed * jumpTime - playerCtrl->GetCurrentGravity() * jumpTime * jumpTime / 2;
        if (height <= 0) playerCtrl->OnGround();
    } else if (character->isFly) {
        height = character->flyHeight;
    } else {
        height = engine::lerp(height, 0.0f, dt * 3);
        // Lands once, below 1 and before the easing is done: from 2 with dt 0.1 the height goes
        // 1.4, then 0.98, and OnGround is called.
        if (!isInAir || height >= 1) return;
        isInAir = false;
        playerCtrl->OnGround();
    }
}

// How far beside the curve it runs.
float SplineRun11::Aside(float dt) {
    // Eased even while balancing, so the lane offset is current when balancing ends.
    shift = engine::lerp(shift, static_cast<float>(character->trackId), dt * 6);
    if (!playerCtrl->isBalanceShift) return shift * playerCtrl->roadWidth;
    curBalanceX = engine::lerp(curBalanceX, leaning(), dt * 10);
    return curBalanceX * 1.5f * playerCtrl->roadWidth;
}

Vector3 SplineRun11::GetMoveDirect() {
    const SceneObject& last = *splineCtrl->mTransforms.back();
    // Close to the last node the vector towards it shrinks to nothing and gives no usable
    // direction, so its forward is taken instead: with Duration 5, after 4.9.
    const bool isAtEnd = updateTime > splineCtrl->Duration - 0.1f;
    camMoveDirect = isAtEnd ? last.forward() : (last.position() - splinePosition).normalized();
    return camMoveDirect;
}

// ---------------------------------------------------------------- what the player asks for

void SplineRun11::HandleSwipe(SwipeDir swipeDir) {
    if (playerCtrl->isBalanceShift) return;
    if (swipeDir == SwipeDir::Right) {
        // The flag tells whether he is already in lane 1, so it is read before ChangeTrack.
        playerCtrl->OnTurnRight(character->trackId == 1);
        character->ChangeTrack(1);
        character->SetTurnInput(TurnDir::Right);
    } else if (swipeDir == SwipeDir::Left) {
        playerCtrl->OnTurnLeft(character->trackId == -1);
        character->ChangeTrack(-1);
        character->SetTurnInput(TurnDir::Left);
    }
}

void SplineRun11::Jump() {
    // A second jump in the air would set jumpTime back to 0 and drop the height to the curve.
    if (character->isJump) return;
    TobrinLog::Log("Jump start:", y);
    y = playerCtrl->verticalSpeed;
    character->setIsJump(true);
    jumpTime = 0;
    playerCtrl->OnJump();
}

void SplineRun11::Roll() {
    if (character->isRoll || character->isFly || character->isBounce) return;
    TobrinLog::Log("Character Roll");
    y -= 3 * playerCtrl->verticalSpeed;
    playerCtrl->OnRoll();
}

}
