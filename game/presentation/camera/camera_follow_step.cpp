/*
 * Moves the rig tr so that the picture trails the runner. In onLateFrame the lens values ease
 * towards their goals, then FollowGround, FrameFlight and FrameLane settle curTargetPos in that
 * order, FollowPosition turns it into a place for the camera, and Place sets that before Turn
 * looks back at the point. Heights and phases carry over between frames: preTargetPosY is the
 * height being held, and the slope flags say how far an ease has got. During skill close-ups
 * onFrame sets the rig and onLateFrame stands aside.
 */
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_param.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lanes.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/player_model_controller.h"
#include "game/skills/equip_skill.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/base/text.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

// What the run camera does in a frame.
namespace game {

using engine::clamp01;
using engine::lerp;

namespace {

// Towards b at a rate a second.
template <class T> void damp(T& a, const T& b, float rate, float dt) {
    // The step is a share of what is left, so it slows down as it nears b: at rate 3 and a frame
    // of 0.02 s it covers 6% of the gap.
    a = lerp(a, b, rate * dt);
}

}

// The level direction from camera to target: the target's forward, turned about its own up by the
// eased angle. EaseAngle has to run first in a frame, or this lags by one step.
Vector3 CameraFollow::Aim() const {
    return Quaternion::angleAxis(currentRotationAngle, target->up()) * target->forward();
}

// With the target unturned, angle 0, distance 5, height 3 and shift 0, the camera stands at (0, 3,
// -5) from the given point.
Vector3 CameraFollow::FollowPosition(Vector3 from) const {
    return from - Aim() * currentDistance + target->up() * currentHeight + target->right() * currentShift;
}

// Looks from where the rig is now, so the position must be set before this is asked.
Quaternion CameraFollow::LookAt(Vector3 point) const {
    const Vector3 up = isFollowTarget ? target->up() : Vector3::up();
    return Quaternion::lookRotation(point + target->up() * lookHeight - tr->position(), up);
}

// Reads the lens values back from a place, so that easing goes on from there. At angle 0 it undoes
// FollowPosition: a way of (0, 3, -5) gives height 3, shift 0 and distance 5.
void CameraFollow::SetCameraPos(Vector3 pos) {
    const Vector3 way = pos - target->position();
    currentHeight = dot(target->up(), way);
    currentShift = dot(target->right(), way);
    currentDistance = -dot(Aim(), way);
}

// Jumps to the place at once, with the lens values as they stand. The position goes first because
// LookAt measures from it.
void CameraFollow::AdjustCameraPos() {
    preFlyTargetPos = target->position(); // a flight's ease begins here too
    addTargetPos = {};
    tr->setPosition(FollowPosition(target->position()));
    tr->setRotation(LookAt(target->position()));
}

void CameraFollow::SetCameraTargetRot() {
    tr->setRotation(lerp(tr->rotation(), LookAt(target->position()), 5 * engine::frame::delta()));
}

// More than a getter: each call moves the target and the lens values on by one frame's step, so a
// second call in the same frame eases twice.
Vector3 CameraFollow::GetCameraTargetPos() {
    const float dt = engine::frame::delta();
    target->setLocalPosition(lerp(target->localPosition(), targetPos, targetPosDamping * dt));
    target->setLocalRotation(lerp(target->localRotation(), targetRot, targetRotDamping * dt));
    EaseAngle(dt);
    damp(currentHeight, height * heightMulti, heightDamping, dt);
    damp(currentDistance, distance * disMulti, distanceDamping, dt);
    return FollowPosition(target->position());
}

// ---------------------------------------------------------------- the frame

// Close-ups take the whole rig.
void CameraFollow::onFrame() {
    // Runs before the check for a player, so the effect goes on without one.
    upDownEffect.Update();
    if (!player) player = PlayerControl::Instance();
    if (!player) return;
    if (const Ref<EquipSkill> closeUp = EquipSkill::instance; player->character->isSkillEquip) {
        // Without a target to look at the rig stays where it was; onLateFrame won't move it either
        // while isSkillEquip is set.
        if (!closeUp || !closeUp->target) return;
        tr->setPosition(closeUp->GetCameraPosition());
        tr->lookAt(closeUp->target->position(), closeUp->target->up());
    } else if (SkillManager::isYiJiBiSha && SkillManager::instance) {
        SkillManager& skills = *SkillManager::instance;
        const Vector3 up = player->object().up();
        tr->setPosition(skills.GetCameraPosition());
        tr->lookAt(player->object().position() + up * skills.yijibishalookheight, up);
    }
}

void CameraFollow::onLateFrame() {
    if (!player) player = PlayerControl::Instance();
    if (!Enable || !target || !player || SkillManager::isYiJiBiSha) return;
    const Character& runner = *player->character;
    if (runner.isSkillEquip || runner.isCutscenes) return;
    const float dt = engine::frame::delta();

    // The multipliers ease first, since EaseLens scales height and distance by them below.
    damp(heightMulti, targetHeightMulti, 3, dt);
    damp(disMulti, targetDisMulti, 3, dt);
    damp(lookHeight, targetLookHeight, heightDamping, dt);
    if (!closeTarget && !runner.isClimp) EaseAim(dt);
    EaseAngle(dt);
    // Takes the values from the rig's present place once. It comes after EaseAngle, because
    // SetCameraPos measures along Aim, and before EaseLens, which then eases away from what was
    // read.
    if (std::exchange(isResetPos, false)) SetCameraPos(tr->position());
    EaseLens(dt);

    // Each of these may overwrite or add to the curTargetPos of the one before: the ground gives
    // it, a flight replaces it, and the lane offset goes on last.
    FollowGround();
    FrameFlight(dt);
    FrameLane(dt);
    if (isFollowTarget) {
        Vector3 position = FollowPosition(curTargetPos);
        if (isSlopLerp) position.y = EaseSlope(position.y, dt);
        Place(position, dt);
        tr->move(shakeOffset, false);
    }
    // Needs the final position, shake included, because LookAt measures from the rig.
    Turn(dt);

    // Coming after the placing, its multipliers count from the next frame on.
    UpdateMultiper();
    // Only the target's roll is taken over, at a rate of 3; the other two angles stay as they are.
    if (animTrans) {
        const Vector3 now = animTrans->localEulerAngles();
        const Quaternion rolled = Quaternion::euler(now.x, now.y, target->localEulerAngles().z);
        animTrans->setLocalRotation(lerp(animTrans->localRotation(), rolled, 3 * dt));
    }
    // A camera path runs after Place and Turn, so its pose replaces theirs. It is dropped as soon
    // as it returns true.
    if (cameraSplineEvt && cameraSplineEvt()) cameraSplineEvt.clear();
    UpdateCameraData();
    DetalMoveZ = {0, 0, tr->position().z - PreZ.z};
    PreZ = tr->position();
}

// Moves the aim point relative to the runner. The same step, turned into the world, is gathered in
// addTargetPos, because a flight's anchor doesn't hang on the target and would otherwise miss it.
void CameraFollow::EaseAim(float dt) {
    const Vector3 before = target->localPosition();
    const Vector3 now = lerp(before, isUnderGround ? underGroundTargetPos : targetPos, targetPosDamping * dt);
    target->setLocalPosition(now);
    target->setLocalRotation(lerp(target->localRotation(), targetRot, targetRotDamping * dt));
    addTargetPos += player->object().rotation() * (now - before);
}

void CameraFollow::EaseAngle(float dt) {
    currentRotationAngle = engine::lerpAngle(currentRotationAngle, shiftAngle, shiftDamping * dt);
}

// currentShift has no goal but 0: what SetCameraPos read into it fades out. It uses the height's
// rate, since shiftDamping belongs to the angle.
void CameraFollow::EaseLens(float dt) {
    damp(currentShift, 0.0f, heightDamping, dt);
    damp(currentHeight, height * heightMulti, heightDamping, dt);
    damp(currentDistance, distance * disMulti, distanceDamping, dt);
    damp(cam->fieldOfView, fieldOfView, fieldOfViewDamping, dt);
    damp(cam->far, farClipPlane, farDamping, dt);
}

// ---------------------------------------------------------------- the height to look at

bool CameraFollow::GetGroundTrackY(float& y) {
    // Set even when nothing is found, because FollowRunOnGround adds it on obstacles whatever the
    // result.
    y = 0;
    // Starts one unit above him, so that a surface level with his position is still hit.
    const engine::Ray down{player->object().position() + Vector3::up(), -Vector3::up()};
    hitAllLength = engine::physics::raycastAll(down, 20, hitAll, {1u << groundLayer});
    const Ref<GroundManager> road = GroundManager::instance;
    // Surfaces with the building path's tag count as road only where the ground has at least two
    // track nodes.
    const bool hasPaths = road && road->curGround && road->curGround->trackNodes.size() >= 2;
    bool isFound = false;
    for (int32_t i = 0; i < hitAllLength; ++i) {
        const engine::physics::Hit& hit = hitAll[static_cast<size_t>(i)];
        const std::string& tag = hit.collider->object().tag();
        if (tag != trackTag && !(hasPaths && tag == buildPathTag)) continue;
        // The highest road wins: hits at -2 and 0.5 give 0.5. The first hit is taken as it is, or
        // a road below 0 would lose to the starting 0.
        if (!isFound || hit.point.y > y) y = hit.point.y;
        isFound = true;
    }
    return isFound;
}

// Chooses the point to follow and its height. Flights with their animation use the anchor from
// StartFly; underground the height stays at the last one held; the other ways of moving differ in
// how much of a jump they pass on.
void CameraFollow::FollowGround() {
    const Character& runner = *player->character;
    curTargetPos = runner.isFly && runner.isPlayFlyAni ? preFlyTargetPos + addTargetPos : target->position();
    if (isUnderGround) {
        curTargetPos.y = preTargetPosY;
        return;
    }
    if (runner.isBounce || runner.isFly || player->IsMechaPerson()) return;
    if (player->isRoadSpline) { // a curve above the road takes it along
        // Keeps the held height up to date for when he runs on the ground again. With
        // isTrackRecord off, the next road height only sets a new base instead of counting as a
        // rise.
        preTargetPosY = curTargetPos.y;
        isTrackRecord = false;
        return ResetSlopeLerp();
    }
    if (player->IsRuning()) return FollowRunOnGround();
    if (player->splineRun) {
        const float above = player->splineRun->height;
        if (runner.IsJump()) {
            // Takes the jump back out, so the camera doesn't rise with him: 2 above the curve
            // lowers the point by 2 along his up.
            curTargetPos -= player->object().up() * above;
            preTargetPosY = curTargetPos.y;
        }
        if (isSlopLerp && !isSlopeLerpGrounded && above == 0) SlopeLerpGrounded(true);
    }
    isTrackRecord = false;
}

// First phase of an ease: the camera lags until SlopeLerpGrounded starts the timed one.
// heightOffset keeps how far it stood above the target, the most EaseSlope then allows. The air
// flag is only set here, never cleared.
void CameraFollow::StartSlopeEase(bool isInAir) {
    isSlopLerp = true;
    isSlopeLerpGrounded = false;
    if (isInAir) isSlopeLerpInAir = true;
    startSlopeY = tr->position().y;
    heightOffset = tr->position().y - target->position().y;
}

// Jumps and small bumps leave the camera where it is; a larger step starts an ease.
void CameraFollow::FollowRunOnGround() {
    const SceneObject& body = player->object();
    const bool isJumping = player->character->IsJump();
    const engine::CharacterController* feet = player->running->characterController;
    if (!feet) return;
    const engine::LayerMask ground{1u << groundLayer};
    const engine::Ray down{body.position(), -Vector3::up()};
    // Such a short ray hits only when his feet are all but on the ground, so following the road
    // begins there and not in the middle of a fall.
    if (!isTrackRecord && engine::physics::raycast(down, feet->skinWidth + 0.1f, ground))
        isTrackRecord = true;

    float trackY;
    if (GetGroundTrackY(trackY)) {
        // The held height goes along with the road, even during a jump: if the road falls from 0
        // to -0.3, a held 1.5 becomes 1.2.
        if (isTrackRecord) preTargetPosY += trackY - preTrackY;
        preTrackY = trackY;
    }

    // Where the aim point lies from the ground under him; the skin width is the gap the controller
    // keeps.
    const Vector3 offset = body.rotation() * target->localPosition() + Vector3::up() * feet->skinWidth;
    engine::physics::Hit hit;
    // From one unit up, 2.5 reaches 1.5 below his position. Without a hit he counts as in the air.
    if (!engine::physics::raycast({body.position() + Vector3::up(), -Vector3::up()}, 2.5f, hit, ground)) {
        if (isJumping && isTrackRecord) {
            // Down a steep hill the road would take it away from him.
            constexpr float mostBelow = 3; // more than a plain jump
            // Held at 1.5 with the target at 6, the point goes to 3, so he is never more than 3
            // above it.
            curTargetPos.y = std::max(preTargetPosY, curTargetPos.y - mostBelow);
        } else if (!isSlopeLerpInAir) {
            // Positive when the target is below the held height, negative when it is above.
            const float drop = preTargetPosY - curTargetPos.y;
            // Who leaves a roof comes down to where the camera has stayed.
            const float held = FollowPosition({curTargetPos.x, preTargetPosY, curTargetPos.z}).y;
            // The target is above the held height, but the camera is already about where that
            // height puts it.
            const bool isThere = drop < 0 && std::abs(tr->position().y - held) < slopMinHeight;
            // In a jump, or when the camera is there already, a rise of whatever size is ignored
            // and only a drop can start an ease. Otherwise both count: with slopMinHeight 1, a
            // target 2 above gives -2, which holds in a jump and eases without one.
            if (isJumping || isThere ? drop < slopMinHeight : std::abs(drop) < slopMinHeight)
                curTargetPos.y = preTargetPosY;
            else
                StartSlopeEase(true);
        }
        return;
    }
    if (hit.collider->object().tag() == obstacleTag) {
        // Uses the road's height instead of the obstacle's top: with an offset of 1.5 and the road
        // at 0, standing on a box one unit high leaves the point at 1.5.
        curTargetPos.y = offset.y + trackY;
        if (std::abs(preTargetPosY - curTargetPos.y) >= slopMinHeight) StartSlopeEase(false);
        preTargetPosY = curTargetPos.y;
    } else if (!isSlopeLerpInAir) {
        curTargetPos = hit.point + offset;
        // True only in the first frame on a slope, as the exchange marks it as entered. The mark
        // goes when he stands on something else.
        const bool isSlope = hit.collider->object().tag() == slopeTag && !std::exchange(isOnSlope_, true);
        if (hit.collider->object().tag() != slopeTag) isOnSlope_ = false;
        // Compares with the height of the frame before, so preTargetPosY may be updated only
        // afterwards.
        if (isSlope || std::abs(preTargetPosY - curTargetPos.y) >= slopMinHeight) StartSlopeEase(false);
        // Entering a slope skips the waiting phase and eases by the damping formula, not by the
        // curve for falls.
        if (isSlope) SlopeLerpGrounded(false);
        preTargetPosY = curTargetPos.y;
    }
    // Goes on only when he has landed and an ease still waits for that. A step met with his feet
    // on the ground gets here in the same frame.
    if (!feet->isGrounded() || !(isSlopeLerpInAir || (isSlopLerp && !isSlopeLerpGrounded))) return;
    if (std::exchange(isSlopeLerpInAir, false)) preTargetPosY = curTargetPos.y;
    if (isSlopLerp) SlopeLerpGrounded(true);
}

// Starts the timed phase from the camera's present height; isFall picks the curve for EaseSlope.
void CameraFollow::SlopeLerpGrounded(bool isFall) {
    isFallGrounded = isFall;
    isSlopeLerpGrounded = true;
    curTime = 0;
    startSlopeY = tr->position().y;
}

void CameraFollow::ResetSlopeLerp() {
    isSlopeLerpInAir = isSlopeLerpGrounded = isSlopLerp = false;
}

// Gives the height to use instead of y, the one the camera would have without an ease. Once the
// timed part reaches 1 the ease ends and y holds again.
float CameraFollow::EaseSlope(float y, float dt) {
    const float present = tr->position().y;
    if (isSlopeLerpGrounded) {
        curTime += dt;
        // With a start damping of 1 and an added damping of 2, the part after 0.5 s is 0.5 + 0.25
        // = 0.75.
        const float part = isFallGrounded
                               ? fallGroundAnimationCurve.evaluate(curTime)
                               : slopStartDamping * curTime + 0.5f * slopAddDamping * curTime * curTime;
        if (part < 1) return lerp(startSlopeY, y, part);
        ResetSlopeLerp();
        return y;
    }
    // In the air it may trail no more than at the start.
    const float above = startSlopeY - target->position().y;
    // Started 3 above the target, with startSlopeY 8 and the target now at 4: above is 4, the
    // excess 1, and the camera heads for 7. Without excess it stays where it is.
    const float excess = std::abs(above) - std::abs(heightOffset);
    if (excess <= 0) return startSlopeY = present;
    startSlopeY -= engine::sign(above) * excess;
    return lerp(present, startSlopeY, 10 * dt);
}

// The lowered aim is worked out from targetPos at the time of the call; a later change of
// targetPos doesn't reach it.
void CameraFollow::CheckPlayerUnderGround(bool isUnder, float offsetY) {
    isUnderGround = isUnder;
    underGroundTargetPos = targetPos + Vector3::up() * offsetY;
}

// A new path half a unit or more higher or lower is no slope. Dropping the record keeps that step
// from being added to the held height.
void CameraFollow::ChangePath(Vector3 hitPoint) {
    if (std::abs(hitPoint.y - preTrackY) >= 0.5f) isTrackRecord = false;
}

// ---------------------------------------------------------------- sideways

void CameraFollow::FrameLane(float dt) {
    const Character& runner = *player->character;
    const Vector3 right = player->object().right(), place = player->object().position();
    // From nearby he'd leave the picture, and so would a boat.
    const float share =
        player->IfDie || player->isDrevan ? 0 : clamp01(cameraPercent) * clamp01(targetDisMulti);
    // Eased, so that death or a boat doesn't make the picture jump sideways.
    damp(laneShare_, share, 5, dt);
    const float left = runner.isClimp ? 0 : laneShare_; // what it doesn't follow; walls stand at the edge
    // Across the segment, not the runner: it turns into a bend only little by little.
    const auto track = player->running->groundTrackInfo;
    const float side = track ? offsetFromTrack(place, track->start, track->direct) : 0;
    float wanted = 0; // beside the point it looks at, which goes along with him except on his way up
    const bool isFlight = runner.isFly && runner.isPlayFlyAni, isOnLanes = player->IsRuning() && !isFlight;
    if (runner.isTimeTravel) {
        damp(_currentShift, 0.0f, 10, dt);
        wanted = -_currentShift * left;
    } else if (isFlight) {
        // In a flight the point lies near the middle line, elsewhere it is at the runner, hence
        // the two formulas. At 1.5 aside with 0.4 not followed, this adds 0.9, and on the lanes
        // -0.6 from 1.5 comes to 0.9 as well.
        wanted = side * (1 - left);
    } else if (isOnLanes) {
        if (!runner.isBounce || runner.isCanShift) wanted = -(_currentShift = side) * left;
    } else if (player->splineRun) {
        wanted = -dot(right, place - player->splineRun->splinePosition) * left;
    }
    // He sets off at once, the picture gently. Where another line begins he only seems to jump. Whoever else
    // had the camera, it goes on from there.
    constexpr float widest = 1, mostBehind = 1.3f, farthest = 4;
    const float step = side - std::exchange(lastSide_, side);
    const int64_t now = engine::frame::count();
    // A gap in the frame numbers means this didn't run in the last frame, so beside_ is out of
    // date.
    const bool isNew = std::exchange(lastFrame_, now) + 1 != now,
               isOther = std::exchange(wasFlight_, isFlight) != isFlight;
    if (isNew || isOther) {
        // Measured from where the camera really is, so the picture goes on without a jump; more
        // than 4 away isn't worth easing back from.
        beside_ = dot(right, tr->position() - FollowPosition(curTargetPos));
        if (std::abs(beside_) > farthest) beside_ = wanted;
    } else if (isOnLanes && std::abs(step) < widest) {
        // The point has already moved with him by this step. Taking it off keeps the picture
        // still, and the ease below then brings it after him.
        beside_ -= step;
    }
    damp(beside_, wanted, 16, dt);
    beside_ = engine::clamp(beside_, wanted - mostBehind, wanted + mostBehind);
    curTargetPos += right * beside_;
}

// ---------------------------------------------------------------- placing and turning

void CameraFollow::Place(Vector3 position, float dt) {
    const Character& runner = *player->character;
    // Until the return is over, nothing else may place the camera, and the flight's clocks stand
    // still.
    if (isCameraPosLerp) return ReturnFromCutScene(position, dt);
    if (runner.isPlayFlyAni) {
        isendFly_playRun = false;
        transformTime = 0;
        // Adds up the time of the flight's animation; FlyAlong takes it off the whole duration.
        startflytime += dt;
    }
    if (!Master::IsGameRun()) {
        startflytime = 0;
    } else if (runner.isFly && !runner.isPlayFlyAni) {
        return FlyAlong(position, dt);
    } else if (startflytime > 0 && startflytime >= curFlyDuration && !isendFly_playRun) {
        if (AnimatorControl* animator = player->Animator()) animator->Play("Run_Ani_Normal");
        // Keeps the run animation from being started again in each later frame, as startflytime
        // stays above the duration.
        isendFly_playRun = true;
    }
    tr->setPosition(position);
}

void CameraFollow::Turn(float dt) {
    if (!isAutoRotate) {
        const Vector3 aim = tr->pointToWorld(curTargetPos), here = tr->pointToWorld(tr->position());
        tr->setPosition(tr->pointToLocal({aim.x, here.y, here.z}));
    } else if (!isCameraPosLerp) {
        // During a return from a cutscene this is skipped, as ReturnFromCutScene turns the rig
        // itself.
        Quaternion wanted = LookAt(curTargetPos);
        // On the way to another height it keeps its tilt, but goes along with a bend.
        if (isSlopLerp) wanted = Quaternion::euler(tr->eulerAngles().x, wanted.eulerAngles().y, 0);
        // It swings round the dead quickly, and keeps them in the picture.
        tr->setRotation(lerp(tr->rotation(), wanted, (player->IfDie ? 40 : 10) * dt));
    }
}

// ---------------------------------------------------------------- flights

void CameraFollow::StartFly() {
    ResetSlopeLerp();
    curFlyTime = startflytime = 0;
    const Vector3 right = player->object().right(), aim = target->position();
    const auto track = player->running->groundTrackInfo;
    const float side = track ? dot(right, player->object().position() - track->start) : 0;
    // Takes the sideways offset out of the anchor, so a flight begins over the line through the
    // segment's start: 1.5 aside becomes 0. The height is the one last followed, not the target's.
    preFlyTargetPos = {aim.x - side * right.x, curTargetPos.y, aim.z - side * right.z};
    distance = flyCameraDistance;
    height = flyCameraHeight;
    shiftAngle = flyCameraShiftAngle;
    targetPos = flyCameraTargetPos;
    addTargetPos = {};
}

void CameraFollow::EndFly() {
    shiftAngle = initParam->shiftAngle;
    height = initParam->height;
    distance = initParam->distance;
    targetPos = initParam->targetPos;
    isSlopeLerpInAir = true;
    // Starts the catch-up from where FrameFlight's ease had got to, so it has to read curFlyTime
    // before that is cleared.
    preFlyTargetPos = lerp(preFlyTargetPos, target->position(), flyCameraAnimationCurve.evaluate(curFlyTime));
    curFlyTime = 0;
    isFlyEndCatchUp = !(preFlyTargetPos == target->position());
    if (AccParticle) AccParticle->setActive(false);
    PlayerControl::isOpenPlayerJumpTruck = true;
}

// Three phases: with the animation the anchor is drawn to the middle of the segment, then the
// point eases by the curve to the target, and after EndFly it catches up what is left at a steady
// rate.
void CameraFollow::FrameFlight(float dt) {
    const Character& runner = *player->character;
    const Vector3 aim = target->position();
    if (runner.isFly && runner.isPlayFlyAni) {
        // Where the road divides he may just be crossing to the other path.
        if (const auto track = player->running->groundTrackInfo) {
            const float side = offsetFromTrack(curTargetPos, track->start, track->direct);
            // Changes the anchor's offset, not this frame's point, so the correction shows from
            // the next frame on.
            addTargetPos -= player->object().right() * (side * clamp01(10 * dt));
        }
        curTargetPos.y = aim.y;
    } else if (runner.isFly) {
        curFlyTime += dt;
        curTargetPos = lerp(preFlyTargetPos, aim, flyCameraAnimationCurve.evaluate(curFlyTime));
        preTargetPosY = curTargetPos.y;
    } else if (isFlyEndCatchUp) {
        curFlyTime += dt;
        curTargetPos = lerp(preFlyTargetPos, aim, curFlyTime * flyEndCameraCatchUpSpeed);
        if (curTargetPos == aim) isFlyEndCatchUp = false;
    }
}

// The curves move the runner too.
void CameraFollow::FlyAlong(Vector3 position, float dt) {
    transformTime += dt;
    const float whole = curFlyDuration - startflytime;
    // Runs over what the animation has left of the flight: 5 s in all with 2 s spent leaves 3, so
    // 1.5 s is 0.5. With nothing left it counts as finished.
    const float part = whole > 0 ? transformTime / whole : 1;
    if (part >= ShowFlyParticleTimeRate) player->SetFlyParticle();
    if (part >= HideFlyParticleTimeRate) player->SetFlyEndParticle();
    fly_HorizentalOffset = flyHorizentalCameraAnimationCurve.evaluate(part);
    fly_VerticalOffset = flyVerticalCameraAnimationCurve.evaluate(part);
    cameraVertialdistacels = CameraVerticalAnimationCurve.evaluate(part);
    flydistacels = flyzhuijiCameraAnimationCurve.evaluate(part);
    SceneObject& body = player->object();
    tr->setPosition(position - body.forward() * flydistacels + body.up() * cameraVertialdistacels);
    body.setPosition(body.position() + body.right() * fly_HorizentalOffset + body.up() * fly_VerticalOffset);
    droptime = 0;
}

void CameraFollow::UpdateMultiper() {
    if (Master::gameMode == GameMode::Fly) {
        // Takes five seconds to go from 0 to 0.5, over which the sine rises from 0 to 1 and the
        // distance factor from 0.7 to 1.1.
        uptime = std::min(uptime + 0.1f * engine::frame::delta(), 0.5f);
        disMulti = 0.7f + 0.4f * std::sin(engine::pi * uptime);
        heightMulti = 0.7f;
    } else if (Master::gameMode == GameMode::Acc) {
        disMulti = heightMulti = 1;
    }
}

// ---------------------------------------------------------------- back from shows

void CameraFollow::CutSceneEnd(Quaternion startRot, float speed, float waitTime) {
    // From here Place hands over to ReturnFromCutScene, which clears this flag and gives control
    // back. Place runs only while isFollowTarget is set.
    isCameraPosLerp = true;
    startCameraRot = Quaternion::lookRotation(startRot * Vector3::forward(), tr->up());
    cameraWaitTime = waitTime;
    cameraPosSpeed = speed;
    curCameraPosSpeed = curCameraPosTime = 0;
}

// It waits, then comes back ever faster.
void CameraFollow::ReturnFromCutScene(Vector3 position, float dt) {
    curCameraPosTime += dt;
    const float since = curCameraPosTime - cameraWaitTime;
    if (since > 0) {
        // Grows with the square of the time: at a speed of 0.25 it reaches 1 two seconds after the
        // wait. Cut to 1, the last step lands exactly on the position.
        curCameraPosSpeed = since * since * cameraPosSpeed;
        if (curCameraPosSpeed >= 1) {
            isCameraPosLerp = false;
            curCameraPosSpeed = 1;
            player->character->isCanShift = true;
            player->GiveBack();
            engine::logInfo(engine::str("相机恢复，耗时", curCameraPosTime));
        }
        tr->setPosition(lerp(tr->position(), position, curCameraPosSpeed));
    }
    const Quaternion goal = since < 0 ? startCameraRot : lerp(startCameraRot, LookAt(curTargetPos), since);
    // The turn gains full strength after twice the wait: with a wait of 1 s it has a quarter after
    // 0.5 s.
    const float part = cameraWaitTime > 0 ? curCameraPosTime / (2 * cameraWaitTime) : 1;
    tr->setRotation(lerp(tr->rotation(), lerp(tr->rotation(), goal, 10 * dt), part));
}

// Sets the child apart from the rig; UpdateCameraData brings it back to the rig's own pose after
// cameraWaitTs.
void CameraFollow::UpdateChildState(Vector3 pos, Vector3 eulerAngles) {
    child->setPosition(pos);
    child->setEulerAngles(eulerAngles);
    m_time = 0;
    islock = true;
}

void CameraFollow::UpdateCameraData() {
    if (!Master::IsGameRun() || !islock || !child) return;
    const float dt = engine::frame::delta();
    m_time += dt;
    if (m_time <= cameraWaitTs) return;
    if (child->localPosition().lengthSquared() < 0.01f) child->setLocalPosition({});
    // The angle alone decides when the return is over and the lock comes off.
    if (engine::angle(child->localRotation(), Quaternion()) < 0.1f) {
        child->setLocalRotation({});
        islock = false;
    }
    child->setLocalPosition(lerp(child->localPosition(), {}, 3 * dt));
    child->setLocalRotation(lerp(child->localRotation(), Quaternion(), 3 * dt));
    damp(cam->near, cameraNear, 3, dt);
}

Routine CameraFollow::SmoothToPosition(Quaternion rot) {
    const double end = engine::frame::now() + 3;
    while (engine::frame::now() < end) {
        // Turns by at most one step a frame and keeps at it for the full three seconds, even once
        // rot is reached. The position isn't touched.
        tr->setRotation(engine::rotateTowards(tr->rotation(), rot, 1));
        co_await engine::nextFrame();
    }
}

}
