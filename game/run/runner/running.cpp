/*
 * Drives a runner along the road, one frame at a time. Move settles the speed and the fly height,
 * moves the body along the segment it is on, and then looks up the new place and the sideways step
 * to the lane. The place is kept twice: groundTrackInfo steers, while preTrackInfo and
 * curTrackInfo measure the way covered. Init has to come before Move, because it fetches
 * playerCtrl and the squared road width that the lane step divides by.
 */
#include "game/run/runner/running.h"

#include "game/app/data_controller.h"
#include "game/bosses/running/pleb_control.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lean.h"
#include "game/scenes/player_model_controller.h"
#include "game/track/data/types.h"

#include "engine/animation/animator.h"
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Running, CharacterState,
         FIELDS(playerCtrl, groundTrackInfo, preTrackInfo, curTrackInfo, groundMoveDirection, rotSpeed,
                climpDistance, timeTravelGravity, moveDir, shiftDir, verticleDir, moveDiff, targetRot, speedY,
                showSpeedEffect, bounceSpeed, bounceGravity, shiftTime, sqrRoadWidth, initPos, tempinfo,
                temptrackNode, deltaSpeed, changeTrackTime, bounceTarget, balanceX, jumpCount, isSelfGround,
                isFindGround, selfGround, tempang, moveDir1, O, A, tempdir, isDrawNPCFindRoad, tempposition,
                groundPoint1Ind, groundPoint1Dis, groundPoint2Ind, groundPoint2Dis, runState, temp_trackNode,
                temp_position, temp_currDis, isGrounded, leaveGroundT, shiftPoint, middlePoint, shiftCurve,
                jumpShiftCurve, curBalanceX, lastBalanX, targetBalanceX, maxBalanceX, limitBalanceX, tmoveDir,
                tO, tA, tsp, curFallTime, recorder, isClimpLeft, isClimpStart, climpSpeed, cameraTargetHeight,
                rigidbody, bounceTotalTime, bounceFallTime, curBounceTime, isBounceFall, bounceStart,
                bounceTime, bounceDiretion, bounceSpeedY, tempstartPos, tempSpt, tempspeedY)
             METHODS(Reset, UpdateSpeed, UpdateFlyHeight, MoveForward, MovePlayer, MoveNPC, CheckTrack,
                     RefreshRoadNode, GetDeltaDistance, GetMoveDirection, SetRunState, canBalanceLeft,
                     canBalanceRight, isForwardMove, isPlayer, ShowAccEffectBoss, Jump, Roll, TurnLeft,
                     TurnRight, canJump, canRoll, GetTurnKnockStartPoint, CanTurnLeft, CanTurnRight,
                     HandleSwipeAuto, canFall, GetBounceSpeedY, Bounce, EndBounce, UpdateClimpWall,
                     CheckClimpWall, ForceTargetPoint, GetGroundPoint, GetGroundPointNormal,
                     GetGroundPointReverse))

Running::Running()
    : groundTrackInfo(std::make_shared<TrackInfo>()), curTrackInfo(std::make_shared<TrackInfo>()) {}

// Does nothing in the lane run; an energy boost comes through StartAcc with isenergySpeed set.
void Running::StartEnergyAcc(float) {}

Vector3 Running::GetMoveDirect() {
    return groundTrackInfo->direct;
}

void Running::Init() {
    CharacterState::Init();
    playerCtrl = object().get<CharacterControl>();
    // A copy: a later change of roadWidth does not reach it until Init runs again.
    sqrRoadWidth = playerCtrl->roadWidth * playerCtrl->roadWidth;
    targetRot = {};
}

// Jump, fall and bounce flags of the character stay as they are.
void Running::Reset() {
    speedY = 0;
    FindTrack();
}

// Off the road the last place stays.
void Running::FindTrack() {
    // Replaced by a found record only, so the pointer stays valid for the places that use it
    // without a check.
    if (auto found = character->GetMoveDirection(Self->position())) groundTrackInfo = std::move(found);
}

// Bosses and rivals run through this state too; the type of the control tells them apart.
bool Running::isPlayer() const {
    return dynamic_cast<PlayerControl*>(playerCtrl.get());
}

// Facing along the world's z axis, either way; turns from 45 up to 135 degrees count as sideways.
bool Running::isForwardMove() const {
    const float turned = angle(Self->forward(), Vector3::forward());
    return turned < 45 || turned >= 135;
}

void Running::Move() {
    // An auto-moved player gets no motion from here; just the path check goes on.
    if (character->isAutoMove && isPlayer()) {
        CheckGroundPath(playerCtrl, false);
        return;
    }
    const float dt = engine::frame::delta() * GameControl::gameTimeScale;
    UpdateSpeed(dt);
    UpdateSpeedMultiper(1);
    UpdateFlyHeight(dt);
    initPos = Self->position();
    MoveForward(dt);
    if (isPlayer())
        RefreshRoadNode();
    else
        MoveNPC();
    // While isCanShift is off the last shiftDir stays in place, but the ordinary move and the
    // bounce leave it out.
    if (character->isCanShift) CheckTrack(dt);
    UpdateClimpWall(dt);
}

// Drops at the take-off speed, held constant instead of being built up by gravity.
void Running::Dead() {
    const float dt = engine::frame::delta() * GameControl::gameTimeScale;
    characterController->move({0, -playerCtrl->verticalSpeed * dt, 0});
}

// ---------------------------------------------------------------- speed

// Once the hero is a plane.
void Running::EndTransform() {
    const AnimatorControl* animator = playerCtrl->Animator();
    // Still changing shape, so it is asked again next frame. Without an animator there is nothing
    // to wait for.
    if (animator && animator->animator && animator->animator->isIn("人变形")) return;
    character->isPlayFlyAni = false;
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) {
        if (camera->target) camera->preFlyTargetPos = camera->target->position();
        if (camera->AccParticle) camera->AccParticle->setActive(true);
    }
}

// One source sets the speed in a frame, in this order: transformation, boost, bounce, flight,
// mech, plain run. The eased ones close a share of the gap to their goal each frame. The bounce
// takes its speed outright, because its flight time was worked out from exactly that speed.
void Running::UpdateSpeed(float dt) {
    float& speed = playerCtrl->speed;
    const float base = playerCtrl->currentSpeed;
    if (character->isPlayFlyAni) {
        EndTransform();
        // Also in the frame that ends the transformation, so whatever follows picks up from
        // standstill.
        speed = 0;
    } else if (character->isAcc && !character->isBounce) {
        character->acceleratorTime += dt;
        // Read before StopAcc can clear it, so the last frame of an energy boost still aims at
        // EnergySpeed.
        const bool isEnergy = character->isEnergyAcc;
        if (character->acceleratorTime > character->MaxAccTime) StopAcc();
        // With isAccUp off the boost is a brake: a base of 20 and a MinSpeed of 5 aim at 15. The
        // floor of 0 below keeps a large MinSpeed from running him backwards.
        deltaSpeed = !character->isAccUp ? -character->MinSpeed
                     : isEnergy          ? character->EnergySpeed
                                         : character->MaxSpeed;
        speed = engine::lerp(speed, std::max(0.0f, base + deltaSpeed), character->AccSpeedDamp * dt);
    } else if (character->isBounce) {
        speed = bounceSpeed;
    } else if (character->isFly) {
        speed = engine::lerp(speed, character->flySpeed, 5 * dt);
    } else if (character->isChangeToMecha) {
        speed = engine::lerp(speed, playerCtrl->currentMechaSpeed, 5 * dt);
    } else {
        if (speed - base < 1) showSpeedEffect = false;
        speed = engine::lerp(speed, base, character->DecSpeedDamp * dt);
    }
}

// Begins a boost or a brake from the plain running speed. One that is already on is replaced, not
// added to: the clock goes back to 0 and the kind and length are set anew. UpdateSpeed carries it
// on and ends it once accTime has passed.
void Running::StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp,
                       bool isenergySpeed) {
    if (isPlayer()) MusicManager::PlayRaceSpeed(speedUp);
    if (DataController::isPkMode()) playerCtrl->ShowNewSpeedParticle(speedUp, isenergySpeed ? 3 : 0.7f);
    playerCtrl->speed = playerCtrl->currentSpeed;
    character->isEnergyAcc = isenergySpeed;
    character->MaxAccTime = accTime;
    character->isRoll = false;
    character->isAcc = true;
    character->isAccUp = speedUp;
    character->acceleratorTime = 0;
    this->recorder = recorder;
    showSpeedEffect = false;
}

void Running::StopAcc() {
    // The recorder is shared with the bounce. Without this test a call with no boost on would give
    // the camera back in the middle of a bounce.
    if (!character->isAcc) return;
    character->isAcc = character->isEnergyAcc = false;
    character->acceleratorTime = 0;
    RestoreCamera();
}

void Running::RestoreCamera() {
    if (recorder) recorder->RestoreCameraParam();
    // Dropped, so that a second call cannot restore the same settings again.
    recorder = nullptr;
}

void Running::ShowAccEffectBoss() {
    playerCtrl->ShowSpeedUpParticle(true);
    if (playerCtrl->characterModelCtrl) playerCtrl->characterModelCtrl->ShowWingBigEffect();
}

// ---------------------------------------------------------------- along the road

void Running::UpdateFlyHeight(float dt) {
    // A way, not a speed: dt is already in it, so MoveForward adds it as it is.
    verticleDir = {};
    if (!character->isFly) return;
    // The goal lies flyHeight above the start of the segment. With 3 missing and a frame of 0.02 s
    // he rises 3 * 0.02 * 2 = 0.12, and ever less as he gets near.
    const float missing = groundTrackInfo->start.y - Self->position().y + Self->up().y * character->flyHeight;
    verticleDir = Self->directionToWorld({0, missing * dt * 2, 0});
}

// In the lesson of the right swipe the runner stands until it comes.
bool Running::WaitsForRightSwipe() const {
    const Ref<TutorialManager> lessons = playerCtrl->tutorialManager;
    return lessons && lessons->isTutorial && lessons->isEnableInput && lessons->curGesture == Gesture::Right;
}

void Running::MoveForward(float dt) {
    if (WaitsForRightSwipe()) {
        // UpdateLate may go on changing speedY while he stands; none of it may be left when the
        // run goes on.
        speedY = 0;
        return;
    }
    // Cleared before the look-up, so that MoveNPC is not handed a ground from an earlier frame.
    selfGround = nullptr;
    if (character->isCutscenes) return;
    if (character->isBounce) {
        Bounce(dt);
    } else if (character->isShot) {
        // Aimed anew each frame from where he is, with neither gravity nor a lane step.
        moveDir = (bounceTarget - Self->position()).normalized() * bounceSpeed;
        characterController->move(moveDir * dt);
    } else {
        if (isSelfGround)
            GetMoveDirection();
        else
            FindTrack();
        // No ground found means no step and no turn in this frame, rather than running on in an
        // old direction.
        if (isSelfGround && !isFindGround) return;
        // A direction of no length cannot be normalized, so the last good one stays.
        if (groundTrackInfo->direct.lengthSquared() >= 1e-10f)
            groundMoveDirection = groundTrackInfo->direct.normalized();
        // In this mode the run goes along the world's z axis, whatever the segment says.
        if (DataController::isPkMode()) groundMoveDirection = Vector3::forward();
        moveDir = groundMoveDirection * (playerCtrl->speed * speedMultiplier);
        if (character->isTimeTravel) speedY -= timeTravelGravity * dt;
        // Measured from straight up: 90 is a level road, 0 a vertical rise. Below 40 degrees
        // speedY is left out, so that gravity does not work against a steep way up.
        tempang = angle(Vector3::up(), groundMoveDirection);
        if (!character->isClimp && tempang >= 40) moveDir.y += speedY;
        if (playerCtrl->isBalanceShift)
            MoveBalanced(dt);
        else
            characterController->move(moveDir * dt + verticleDir +
                                      (character->isCanShift ? shiftDir : Vector3{}));
    }
    TurnBody(dt);
}

void Running::MoveBalanced(float dt) {
    moveDir1 = groundMoveDirection;
    O = Self->position();
    A = groundTrackInfo->start;
    middlePoint = A + moveDir1 * dot(O - A, moveDir1);
    // Two moves, so that a wall beside him can stop the lean while the run goes on.
    characterController->move(verticleDir + moveDir * dt);
    if ((curBalanceX < 0 && canBalanceLeft()) || (curBalanceX > 0 && canBalanceRight()))
        characterController->move(shiftDir * (dt * 3));
}

void Running::TurnBody(float dt) {
    if (character->isBounce) {
        // A bounce straight up has no heading to turn to.
        if (bounceDiretion.lengthSquared() < 1e-10f) return;
        targetRot = Quaternion::lookRotation(bounceDiretion);
        Self->setRotation(slerp(Self->rotation(), targetRot, dt * 3));
        return;
    }
    const TrackInfo& track = *groundTrackInfo;
    if (track.direct.lengthSquared() < 1e-10f) return;
    targetRot = Quaternion::lookRotation(track.direct);
    // Blends into the next segment's direction by the part already covered, so the body turns
    // through a bend instead of snapping round at the node. At a percent of 0.5 it faces midway
    // between the two.
    tempdir = lerp(track.direct, track.nextDirect, track.percent);
    // The heading alone counts; the body stays upright on slopes.
    tempdir.y = 0;
    if (tempdir.lengthSquared() >= 1e-10f)
        Self->setRotation(slerp(Self->rotation(), Quaternion::lookRotation(tempdir), rotSpeed * dt));
    // Only the player takes the road along with it, and its splines.
    if (const Ref<GroundManager> roads = GroundManager::instance; roads && isPlayer())
        roads->CheckSplineState(track.id);
}

// ---------------------------------------------------------------- lanes

// In flight, or on the way down from one.
static bool isHighUp(const Character& runner, const CharacterControl* control) {
    const auto* player = dynamic_cast<const PlayerControl*>(control);
    return runner.isFly || runner.isJustEndFly || (player && player->flyThroughBackState == 1);
}

// The way to the middle of the runner's lane, for the next frame.
void Running::CheckTrack(float dt) {
    tmoveDir = groundMoveDirection;
    tO = Self->position();
    tA = groundTrackInfo->start;
    // The foot of the runner on the segment's line. This holds for a unit vector only, which
    // groundMoveDirection is as soon as a direction has been found.
    middlePoint = tA + tmoveDir * dot(tO - tA, tmoveDir);
    const Vector3 right = cross(Vector3::up(), tmoveDir).normalized();
    // roadWidth is the distance from lane to lane here: with 3, trackId -1 lies 3 to the left of
    // the middle.
    shiftPoint = middlePoint + right * (static_cast<float>(character->trackId) * playerCtrl->roadWidth);
    tsp = shiftPoint - tO;
    tsp.y = 0;
    if (isHighUp(*character, playerCtrl.get()))
        tsp = right * dot(tsp, right); // the rest leads along the slope
    const engine::Curve& pace = character->isJump ? jumpShiftCurve : shiftCurve;
    // The curve is read at the squared distance left in lanes: a whole lane reads it at 1, half a
    // lane at 0.25.
    const float step =
        shiftSpeed * playerCtrl->speedRatio * dt * pace.evaluate(tsp.lengthSquared() / sqrRoadWidth);
    // A step that would overshoot is cut to the exact rest. That keeps him from swinging about the
    // lane, and the equality tells the next line that he has arrived.
    shiftDir = step > tsp.length() ? tsp : tsp.normalized() * step;
    if (character->isShiftMove && shiftDir == tsp) character->isShiftMove = false;
    // The lean replaces the lane step. shiftDir now holds a speed, which MoveBalanced multiplies
    // by dt, and not a ready way.
    if (playerCtrl->isBalanceShift) {
        // Tilting can go past 1, so 1.4 becomes 0.8 with the default limit.
        targetBalanceX = engine::clamp(leaning(), -maxBalanceX, maxBalanceX);
        curBalanceX = engine::lerp(curBalanceX, targetBalanceX, 10 * dt);
        shiftDir = Self->right() * (playerCtrl->roadWidth * curBalanceX);
    }
}

bool Running::canBalanceLeft() const {
    engine::physics::Hit hit;
    // Looks 1 to the side from 3 above his position, so low things do not hold up the lean.
    return !FindGround(Self->position() + Self->up() * 3, -Self->right(), 1, hit);
}

bool Running::canBalanceRight() const {
    engine::physics::Hit hit;
    return !FindGround(Self->position() + Self->up() * 3, Self->right(), 1, hit);
}

// ---------------------------------------------------------------- how far it has come

void Running::MovePlayer() {
    // Made on first use; GetDeltaDistance gives 0 as long as it is null.
    if (!preTrackInfo) preTrackInfo = std::make_shared<TrackInfo>();
    // Copied by value before NoteTrack writes the new place. Sharing the pointer would make both
    // places one and the distance 0.
    preTrackInfo->id = curTrackInfo->id;
    preTrackInfo->percent = curTrackInfo->percent;
    NoteTrack(character->GetMoveDirection(Self->position()));
}

// Leaves preTrackInfo alone, and without that GetDeltaDistance gives 0.
void Running::MoveNPC() {
    const Ref<PlebControl> boss = dynamic_cast<PlebControl*>(playerCtrl.get()); // none for a rival
    NoteTrack(character->GetMoveDirectionNPC(boss, selfGround, Self->position()));
}

void Running::NoteTrack(std::shared_ptr<TrackInfo> found) {
    if (!found) return;
    tempinfo = std::move(found);
    // The found record may belong to the road, so the two values are copied out and outlast later
    // changes to it.
    curTrackInfo->id = tempinfo->id;
    curTrackInfo->percent = tempinfo->percent;
}

void Running::RefreshRoadNode() {
    CheckGroundPath(playerCtrl, false);
    MovePlayer();
}

// Adds up segment lengths, the first and last by their percent. Three cases: the same segment, a
// later one on the same piece, and a lower id, which is taken as a new piece. From segment 1 at
// 0.75 to segment 2 at 0.5, each 10 long, it is 5 + 2.5 = 7.5.
float Running::GetDeltaDistance() {
    const Ref<GroundManager> roads = GroundManager::instance;
    if (!preTrackInfo || !roads || !roads->curGround) return 0;
    const TrackInfo &pre = *preTrackInfo, &cur = *curTrackInfo;
    // Leaves out `to` itself and reads whichever list temptrackNode holds at the time, so the sum
    // for the new piece has to be taken before the list is switched below.
    const auto whole = [&](int32_t from, int32_t to) {
        float sum = 0;
        for (int32_t i = from; i < to; ++i) sum += GetGroundDistance(temptrackNode, i);
        return sum;
    };
    temptrackNode = roads->curGround->trackNode;
    if (cur.id == pre.id) return GetGroundDistance(temptrackNode, cur.id) * (cur.percent - pre.percent);
    float way = GetGroundDistance(temptrackNode, cur.id) * cur.percent;
    if (cur.id > pre.id)
        return way + GetGroundDistance(temptrackNode, pre.id) * (1 - pre.percent) + whole(pre.id + 1, cur.id);
    // On a new piece: what was left of the one before counts too.
    way += whole(0, cur.id);
    if (!roads->curGround->preGround) return way;
    // One segment fewer than nodes: with 5 nodes and pre.id 1, the rest of segment 1 and all of 2
    // and 3 are added.
    temptrackNode = roads->curGround->preGround->trackNode;
    return way + GetGroundDistance(temptrackNode, pre.id) * (1 - pre.percent) +
           whole(pre.id + 1, static_cast<int32_t>(temptrackNode.size()) - 1);
}

float Running::GetGroundDistance(const std::vector<Ref<SceneObject>>& trackNode, int32_t id) const {
    const auto first = static_cast<size_t>(id);
    // A negative id needs its own test, because -1 would wrap round to 0 in first + 1. Lists of
    // fewer than 3 nodes count as having no length.
    if (trackNode.size() < 3 || id < 0 || first + 1 >= trackNode.size()) return 0;
    return distance(trackNode[first]->position(), trackNode[first + 1]->position());
}

}
