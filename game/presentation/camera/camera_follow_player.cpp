/*
 * Chases the runner with a rig whose turning and movement are capped per second, and moves the
 * camera a little within that rig. UpdateCameraPosition first eases the offset from the runner,
 * then Follow turns the running direction into a rotation, LimitTurn caps it, MoveRig moves
 * camTransform, and MoveWithinRig sets the object's own local pose for lane, tilt and landing nod.
 * Initialize must have run before, with camTransform already assigned. The last rotation and last
 * runner position carry over between frames, so Reset has to renew both.
 */
#include "game/presentation/camera/camera_follow_player.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/presentation/camera/camera_dolly_zoom_fx.h"
#include "game/presentation/camera/math_utils.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/base/log.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraFollowPlayer, Component,
         STATICS(instance)
             FIELDS(CAMERA_SMOOTH_VELOCITY_Y_TIME, targetFollowDelta, defaultFollowDelta, FollowDelta,
                    FollowDeltaSprinting, FollowDeltaChangeSpeed, shakeOffset,
                    WarpAcceleratorDollyZoomDistanceMultiplier, WarpAcceleratorDollyZoomSmoothTime,
                    MaxCameraRotationSpeed, MaxCameraMovementSpeed, speedMultiplier, player, cam,
                    camTransform, dollyZoomFx, Enable, playerPosition, lastPlayerPosition,
                    smoothTargetPosition, cameraSmoothVelocityY, tilting, tiltVel, shiftSpeed, localPosX,
                    localRotX, targetLocalRotX, MaxLocalRotX, lookHeight, shiftAngle, curShiftAngle,
                    moveDirect, moveFward, lastInterpolatedRotationFromForward,
                    lastInterpolatedRotationFromForwardValid, lastChunkBelowRotation,
                    previousRotationNoTilting)
                 METHODS(Initialize, UpdateCameraPosition, Reset, OnHitGround, UpdatePlayerDying))

static constexpr float nothing = 1e-5f;
// Falling behind on a climb may leave the rig up to 2 too low, but on a drop it may be at most 1
// too high.
static constexpr float lagBelow = -2, lagAbove = 1; // of the height

void CameraFollowPlayer::Initialize() {
    cam = object().get<engine::Camera>();
    player = PlayerControl::Instance();
    lastChunkBelowRotation = {};
    dollyZoomFx = object().get<CameraDollyZoomFx>();
    previousRotationNoTilting = camTransform->rotation();
    instance = this;
    GameEventDispatcher::addListener(ChangeCameraAttriEvent::Name,
                                     {this, &CameraFollowPlayer::OnCameraAttriChange});
}

void CameraFollowPlayer::onRemoved() {
    GameEventDispatcher::removeListener(ChangeCameraAttriEvent::Name,
                                        {this, &CameraFollowPlayer::OnCameraAttriChange});
}

void CameraFollowPlayer::OnCameraAttriChange(const engine::Value&, const GameEvent& evt) {
    const auto& change = static_cast<const ChangeCameraAttriEvent&>(evt);
    shiftAngle = change.shiftAngle;
    // An offset of practically no length means that the event brings none, so the default is used.
    targetFollowDelta = change.delta.length() < nothing ? defaultFollowDelta : change.delta;
}

void CameraFollowPlayer::Reset() {
    const Vector3 place = player->trans->position();
    camTransform->setPose(place + FollowDelta, Quaternion::lookRotation(player->trans->forward()));
    previousRotationNoTilting = camTransform->rotation();
    // Lets the next LimitTurn take its rotation as it is, instead of turning slowly from where the
    // camera looked before the reset.
    lastInterpolatedRotationFromForwardValid = false;
    lastPlayerPosition = place;
    if (dollyZoomFx) dollyZoomFx->ResetFx();
}

// ---------------------------------------------------------------- each frame

void CameraFollowPlayer::UpdateCameraPosition() {
    if (!Master::IsGameRun() || !Enable) return;
    const float dt = engine::frame::delta();
    playerPosition = player->trans->position();
    // Scales both caps: with the default speeds, flight allows 360 degrees and 800 units a second.
    speedMultiplier = player->character->isFly ? 4.0f : 1.0f;
    Vector3 goal = targetFollowDelta;
    if (dollyZoomFx && (dollyZoomFx->FxActive() || dollyZoomFx->FxStopping()))
        goal.z = dollyZoomFx->DzDistance();
    FollowDelta = moveTowards(FollowDelta, goal, FollowDeltaChangeSpeed * dt);
    // Comes after the offset was moved, so a zoom started here affects the distance from the next
    // frame on.
    if (dollyZoomFx) UpdateDollyZoom();
    // A runner who stands still leaves the rig, tilt and nod as they are, though FollowDelta above
    // goes on easing.
    if ((playerPosition - lastPlayerPosition).length() >= nothing) Follow(dt);
    lastPlayerPosition = playerPosition;
}

void CameraFollowPlayer::UpdateDollyZoom() {
    const Character& state = *player->character;
    if (!dollyZoomFx->FxActive()) {
        if (state.acceleratorTime > 0 || state.warpTime > WarpAcceleratorDollyZoomSmoothTime)
            dollyZoomFx->StartFx(targetFollowDelta.z,
                                 targetFollowDelta.z * WarpAcceleratorDollyZoomDistanceMultiplier,
                                 WarpAcceleratorDollyZoomSmoothTime);
    } else if (!dollyZoomFx->FxStopping() && state.acceleratorTime == 0) {
        dollyZoomFx->StopFx();
    }
}

void CameraFollowPlayer::Follow(float dt) {
    moveDirect = player->GetMoveDirect().normalized();
    moveFward = lerp(moveFward, moveDirect, 5 * dt);
    curShiftAngle = engine::lerp(curShiftAngle, shiftAngle, 5 * dt);
    // Height is dropped from the direction, so running up or down a slope doesn't pitch the rig.
    const Vector3 flat = Vector3(moveDirect.x, 0, moveDirect.z).normalized();
    const Quaternion wanted =
        Quaternion::lookRotation(flat) * Quaternion::angleAxis(curShiftAngle, Vector3::up());
    // The capped rotation also turns the offset below, so the rig swings round the runner no
    // faster than it may turn.
    const Quaternion rotation = LimitTurn(wanted, dt);
    MoveRig(playerPosition + rotation * FollowDelta + shakeOffset, rotation, dt);
    MoveWithinRig(dt);
}

Quaternion CameraFollowPlayer::LimitTurn(Quaternion wanted, float dt) {
    // Each turn starts from the last one, so a NaN would stay for good; forgetting it makes the
    // next rotation start afresh.
    if (lastInterpolatedRotationFromForwardValid && std::isnan(lastInterpolatedRotationFromForward.x)) {
        engine::logWarning("The camera's last rotation is no number");
        lastInterpolatedRotationFromForwardValid = false;
    }
    // With 90 degrees a second and a frame of 0.02, a turn goes at most 1.8 degrees, or 7.2 in
    // flight. Without a valid last rotation it jumps straight to the wanted one.
    if (lastInterpolatedRotationFromForwardValid)
        wanted = MathUtils::RotateTowards(lastInterpolatedRotationFromForward, wanted,
                                          dt * MaxCameraRotationSpeed * speedMultiplier);
    lastInterpolatedRotationFromForward = wanted;
    lastInterpolatedRotationFromForwardValid = true;
    return wanted;
}

void CameraFollowPlayer::MoveRig(Vector3 goal, Quaternion rotation, float dt) {
    const Vector3 from = camTransform->position();
    Vector3 place = moveTowards(from, goal, MaxCameraMovementSpeed * speedMultiplier * dt);
    const float height =
        MathUtils::SmoothDamp(from.y, place.y, cameraSmoothVelocityY, CAMERA_SMOOTH_VELOCITY_Y_TIME);
    // Keeps the smoothed height near the stepped one: with place.y at 10, a height of 6.5 becomes
    // 8 and 11.4 becomes 11.
    place.y = engine::clamp(height, place.y + lagBelow, place.y + lagAbove);
    camTransform->setPose(place, MathUtils::RotateTowards(camTransform->rotation(), rotation,
                                                          MaxCameraRotationSpeed * speedMultiplier * dt));
}

void CameraFollowPlayer::MoveWithinRig(float dt) {
    tilting = MathUtils::SmoothDamp(tilting, engine::input::tilt(), tiltVel, 0.2f);
    // OnHitGround sets the target to MaxLocalRotX, -1 by default. Once the nod is within 0.1 of
    // it, say at -0.95, the target falls back to 0, which also means no nod, and the return runs
    // at half the rate.
    if (targetLocalRotX != 0 && std::abs(localRotX - targetLocalRotX) < 0.1f) targetLocalRotX = 0;
    localRotX = engine::lerp(localRotX, targetLocalRotX, (targetLocalRotX == 0 ? 5.0f : 10.0f) * dt);
    const auto lane = static_cast<float>(player->character->trackId);
    // Shifts against the sign of the lane: a road width of 3 and lane 1 give a goal of -1.2.
    localPosX = engine::lerp(localPosX, player->roadWidth * lane * -0.4f, shiftSpeed * dt);
    object().setLocalRotation(Quaternion::euler(lookHeight + localRotX, 0, tilting * -15));
    object().setLocalPosition({localPosX, 0, 0});
}

}
