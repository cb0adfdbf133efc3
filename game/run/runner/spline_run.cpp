/*
 * Moves a runner by the distance covered on a spline, with a sideways shift and a height laid on
 * top. Init fetches the control and transform that Reset needs; Reset binds a spline and derives
 * distance, shift and height from where the runner stands. Each Move then settles speedMultiplier
 * before MoveForward advances, samples the spline and places him. Swipes change state on the
 * shared character and playerCtrl, which later steps turn into motion.
 */
#include "game/run/runner/spline_run.h"

#include "game/core/log/tobrin_log.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lean.h"
#include "game/scenes/player_model_controller.h"
#include "game/skills/skill_control.h"
#include "game/track/data/spline.h"

#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(SplineRun, CharacterState,
         FIELDS(playerCtrl, targetRot, spline, curDistance, playerTransform, rotSpeed, recorder, startSpeed,
                CUBE, splinePosition, preSplinePosition, moveDirect, shift, height, curBalanceX, jumpCount,
                shiftPoint, isInAir) METHODS(MoveForward, Jump, Roll, canJump, canRoll, CheckTrack, Reset))

void SplineRun::BounceToPosition(Vector3, Vector3, float, float, Ref<CameraParameterRecorder>) {}

void SplineRun::UpdateLate() {
    CharacterState::UpdateLate();
}

void SplineRun::Init() {
    CharacterState::Init();
    targetRot = {};
    playerCtrl = object().get<CharacterControl>();
    playerTransform = playerCtrl->trans;
}

void SplineRun::Reset(Ref<Spline> spline) {
    isInAir = false;
    this->spline = spline;
    spline->Init();
    if (character->isFall) {
        character->isFall = character->isJustEndFly = false;
        playerCtrl->OnFall();
    }
    if (playerCtrl->skillControl) playerCtrl->skillControl->EndFly();
    curDistance = spline->GetDistanceByPosition(playerTransform->position());
    trackInfo = spline->GetPointAtDistance(curDistance);
    splinePosition = trackInfo.position;
    const Vector3 aside = playerTransform->position() - splinePosition;
    // Dividing by roadWidth gives lanes: 1.5 units to the right with a width of 3 is a shift of
    // 0.5. Starting from there lets him glide to his lane instead of snapping to it.
    shift = dot(aside, playerTransform->right()) / playerCtrl->roadWidth;
    height = aside.y;
    // The step that follows adds it again.
    if (character->isJump) character->jumpTime = std::max(0.0f, character->jumpTime - engine::frame::delta());
    MoveForward();
    TobrinLog::Log("height:", height, " jumpTime:", character->jumpTime);
}

void SplineRun::Move() {
    UpdateSpeedMultiper(1);
    MoveForward();
}

// ---------------------------------------------------------------- speed

void SplineRun::UpdateSpeedMultiper(float target) {
    const float dt = engine::frame::delta(), wanted = playerCtrl->currentSpeed;
    float& speed = playerCtrl->speed;
    // MoveForward multiplies by currentSpeed again, so the pace itself comes out: 15 over a wanted
    // 10 gives 1.5, and 10 * 1.5 is 15. A wanted speed of zero gives 1 and avoids the division.
    const auto times = [&](float pace) { return wanted != 0 ? pace / wanted : 1; };
    startSpeed = speed;
    // The first matching case wins, so acceleratorTime stands still during a flight or a bounce.
    if (character->isFly) {
        speedMultiplier = times(character->flySpeed);
    } else if (character->isAcc && !character->isBounce) {
        character->acceleratorTime += dt;
        // The rest of this case still runs once; later steps find isAcc false and ease the speed
        // back down.
        if (character->acceleratorTime > character->MaxAccTime) StopAcc();
        // The cap keeps a slowdown from speeding him up: with MinSpeed 8 and a wanted speed of 6,
        // the goal is 6.
        const float goal = character->isAccUp ? character->MaxSpeed : std::min(character->MinSpeed, wanted);
        speed = engine::lerp(speed, goal, dt * character->AccSpeedDamp);
        speedMultiplier = times(speed);
    } else if (character->isChangeToMecha) {
        speed = engine::lerp(speed, playerCtrl->currentMechaSpeed, dt * 5);
    } else if (speed > wanted) {
        speed = engine::lerp(speed, wanted, dt * character->DecSpeedDamp);
        speedMultiplier = times(speed);
    } else {
        speedMultiplier = target;
    }
}

// A second start replaces the first: the clock returns to zero and accTime is not added to what
// was left. The recorder is kept for StopAcc.
void SplineRun::StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp, bool) {
    TobrinLog::Error("是否加速==", speedUp);
    if (speedUp) playerCtrl->showSpeedupParticle(playerCtrl->IsPlayer() ? accTime : 0.7f);
    character->MaxAccTime = accTime;
    character->isRoll = false;
    character->isAcc = true;
    character->isAccUp = speedUp;
    character->acceleratorTime = 0;
    this->recorder = recorder;
    if (playerCtrl->characterModelCtrl) playerCtrl->characterModelCtrl->ShowWingBigEffect();
}

void SplineRun::StopAcc() {
    // Without this check, a call outside an acceleration would restore the camera again.
    if (!character->isAcc) return;
    character->isAcc = false;
    character->acceleratorTime = 0;
    if (recorder) recorder->RestoreCameraParam();
}

// ---------------------------------------------------------------- along the spline

void SplineRun::MoveForward() {
    const float dt = engine::frame::delta();
    curDistance += dt * playerCtrl->currentSpeed * speedMultiplier;
    // Comes before the landing check below, so that a jump ending in this step is closed in the
    // same step.
    UpdateHeight(dt);
    trackInfo = spline->GetPointAtDistance(curDistance);
    splinePosition = trackInfo.position;
    moveDirect = splinePosition - preSplinePosition;
    shiftPoint = splinePosition + playerTransform->right() * UpdateShift(dt);
    if (height <= 0) {
        height = 0;
        if (character->isJump) character->setIsJump(false);
        character->isBounce = character->isFly = false;
        if (character->isJumpDouble) {
            // The stored jump starts on landing. The flags above must be cleared first: canJump
            // refuses a bounce or flight, and with isJump still set Jump would only store the
            // request again.
            character->isJumpDouble = false;
            Jump();
        }
    }
    playerTransform->setPosition(shiftPoint + playerTransform->up() * height);
    targetRot = spline->GetQuaternionAtDistance(curDistance);
    // Each step covers a share of the remaining turn: with rotSpeed 10 and a step of 0.02 s, a
    // fifth.
    Self->setRotation(slerp(Self->rotation(), targetRot, rotSpeed * dt));
    if (curDistance >= spline->lengthTotal && GroundManager::instance)
        GroundManager::instance->ChangeCurGroundFromSpline(playerCtrl);
    if (playerCtrl->IsPlayer()) CheckGroundPath(playerCtrl, false);
    // Updated last, so that moveDirect spans two successive spline points, free of shift and
    // height.
    preSplinePosition = splinePosition;
}

void SplineRun::UpdateHeight(float dt) {
    const float gravity = playerCtrl->GetCurrentGravity();
    // Tested before isJump, so a roll in the air replaces the arc with an even descent: gravity 20
    // and a step of 0.02 s lower him by 0.4 each time.
    if (character->isRoll) {
        if (height <= 0) return;
        height -= gravity * dt;
        if (height < 0) {
            height = 0;
            character->setIsJump(false);
            // Otherwise MoveForward would see height 0 and start the stored jump straight out of
            // the roll.
            character->isJumpDouble = false;
        }
    } else if (character->isJump) {
        character->jumpTime += dt;
        const float time = character->jumpTime;
        // Computed afresh from jumpTime, not added up. With speed 10 and gravity 20 the height is
        // 2.5 after half a second and 0 after one. Whatever height was before is overwritten.
        height = playerCtrl->curVerticalSpeed * time - gravity * time * time / 2;
        if (height <= 0) playerCtrl->OnGround();
        ++jumpCount;
    } else if (character->isFly) {
        height = character->flyHeight;
    } else {
        height = std::max(0.0f, height - gravity * dt);
        if (height == 0 && isInAir) {
            isInAir = false;
            playerCtrl->OnGround();
        }
    }
}

// How far beside the spline it runs.
float SplineRun::UpdateShift(float dt) {
    const auto lane = static_cast<float>(character->trackId);
    shift = engine::lerp(shift, lane, dt * 6 * playerCtrl->speedRatio);
    // The lerp only draws nearer, so within a hundredth of a lane the shift is set exactly and the
    // move ends.
    if (character->isShiftMove && std::abs(shift - lane) < 0.01f) {
        character->isShiftMove = false;
        shift = lane;
    }
    // Both modes keep shift and curBalanceX matched, so switching between them causes no sideways
    // jump: a shift of 0.75 is a balance of 0.5, and back. When balancing, the lerp towards the
    // lane above is overwritten.
    constexpr float reach = 1.5f; // in lanes
    if (!playerCtrl->isBalanceShift) {
        curBalanceX = shift / reach; // from where he begins to tilt
        return shift * playerCtrl->roadWidth;
    }
    curBalanceX = engine::lerp(curBalanceX, leaning(), dt * 10);
    shift = reach * curBalanceX; // and from where he runs on
    return shift * playerCtrl->roadWidth;
}

// He sinks at the last shiftPoint without moving on, until height reaches 0.
void SplineRun::Dead() {
    if (height <= 0) return;
    height = std::max(0.0f, height - playerCtrl->GetCurrentGravity() * engine::frame::delta());
    playerTransform->setPosition(shiftPoint + playerTransform->up() * height);
}

// The index within the spline is offset by the spline's first node: firstNode 40 and index 3 give
// 43.
int32_t SplineRun::RoadNode() const {
    return (spline ? spline->firstNode : 0) + trackInfo.wayPointIndex;
}

Vector3 SplineRun::GetMoveDirect() {
    return spline->GetForward(curDistance, spline->lengthTotal);
}

// ---------------------------------------------------------------- what the player asks for

void SplineRun::HandleSwipe(SwipeDir swipeDir) {
    if (playerCtrl->isBalanceShift) return;
    if (swipeDir == SwipeDir::Up) Jump();
    if (swipeDir == SwipeDir::Down) Roll();
    if (swipeDir == SwipeDir::Left) Turn(-1);
    if (swipeDir == SwipeDir::Right) Turn(1);
}

// Side is -1 for left and 1 for right. A path of -1 refuses the turn; only 1 changes the lane,
// while other values still report the turn and set the input.
void SplineRun::Turn(int32_t side) {
    if (character->isAutoMove) return;
    const int32_t path = GetTurnChangePathState(playerCtrl, side < 0);
    if (path == -1) return;
    character->isJumpDouble = false;
    // Read before ChangeTrack, so that it tells of the lane he turns from.
    const bool isAtEdge = character->trackId == side;
    if (side < 0)
        playerCtrl->OnTurnLeft(isAtEdge);
    else
        playerCtrl->OnTurnRight(isAtEdge);
    if (path == 1) character->ChangeTrack(side);
    character->SetTurnInput(side < 0 ? TurnDir::Left : TurnDir::Right);
    character->isShiftMove = true;
}

// A running jump is not excluded here, which lets Jump store a second one.
bool SplineRun::canJump() const {
    return !character->isFly && !character->isBounce && !playerCtrl->isDrevan && !character->isDriverTiger &&
           !character->isRide && !character->isClimp;
}

bool SplineRun::canRoll() const {
    return canJump() && !character->isRoll;
}

void SplineRun::Jump() {
    if (!character->isCanControl || !canJump()) return;
    auto* player = dynamic_cast<PlayerControl*>(playerCtrl.get());
    // If the change to mecha takes place, it uses up the swipe.
    if (player && !character->isJump && player->ChangeCarToMecha()) return;
    if (character->isJump) {
        // Only noted here; MoveForward carries it out on landing, unless a turn drops it first.
        character->isJumpDouble = true;
    } else if (!character->isFall) {
        StartJump(playerCtrl->verticalSpeed);
        playerCtrl->OnJump();
    }
}

// Skips the checks in Jump, so it starts even when canJump would refuse.
void SplineRun::MechaEndJump() {
    StartJump(playerCtrl->mechaEndVerticalSpeed);
    if (AnimatorControl* animator = playerCtrl->Animator()) animator->playJump(1);
}

void SplineRun::StartJump(float speed) {
    character->setIsJump(true);
    // A roll left on would win in UpdateHeight, and the arc would not be computed.
    character->isRoll = false;
    jumpCount = 0;
    character->jumpTime = 0;
    playerCtrl->curVerticalSpeed = speed;
}

// Allowed in mid-air too: isJump stays set, but UpdateHeight then follows the roll and brings him
// down.
void SplineRun::Roll() {
    if (!canRoll()) return;
    if (auto* player = dynamic_cast<PlayerControl*>(playerCtrl.get()); player && player->ChangeMechaToCar())
        return;
    character->rollTime = character->MaxRollTime;
    playerCtrl->OnRoll();
    character->isRoll = true;
}

}
