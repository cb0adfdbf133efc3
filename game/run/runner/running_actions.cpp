// What a runner does in the lane run: jumps, slides, lane changes, falls, bounces and climbing.
#include "game/run/runner/running.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/types.h"
#include "game/road/pieces/track_info.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lanes.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

// A landing this soon after the take-off is none.
constexpr int32_t shortestJump = 5;

// Null for bosses and rivals, so the result has to be tested before use.
PlayerControl* asPlayer(const Ref<CharacterControl>& runner) {
    return dynamic_cast<PlayerControl*>(runner.get());
}

}

void Running::HandleSwipe(SwipeDir swipeDir) {
    // Swipes that come while he balances or has no control are dropped, not kept for later.
    if (playerCtrl->isBalanceShift || !canControl || !character->isCanControl) return;
    switch (swipeDir) {
    case SwipeDir::Up:
        Jump();
        break;
    case SwipeDir::Down:
        Roll();
        break;
    case SwipeDir::Left:
        TurnLeft();
        // Noted even when the turn was refused, since TurnLeft gives no result back.
        character->SetTurnInput(TurnDir::Left);
        break;
    case SwipeDir::Right:
        TurnRight();
        character->SetTurnInput(TurnDir::Right);
        break;
    default:
        break;
    }
}

// ---------------------------------------------------------------- up and down

bool Running::canRoll() const {
    if (character->isFly || character->isBounce || playerCtrl->isDrevan || character->isDriverTiger ||
        character->isClimp || character->isAutoMove)
        return false;
    const PlayerControl* player = asPlayer(playerCtrl);
    // A runner that is not a player has no flying object to ask about and passes.
    return !player || !player->curFlyingObject;
}

bool Running::canJump() const {
    // Whatever forbids a slide forbids a jump as well.
    return canRoll() && !character->isShipEat && !character->isShipFire;
}

// From the ground it jumps at once. In the air the swipe is kept in isJumpDouble, and Land makes
// the jump on touching down; further swipes add nothing, since it is one flag. During a fall
// without a jump the swipe is lost.
void Running::Jump() {
    if (!character->isCanControl || !canJump()) return;
    PlayerControl* player = asPlayer(playerCtrl);
    // Asked on the ground only. Where the change to a mech takes place, it uses up the swipe and
    // there is no jump.
    if (player && !character->isJump && !character->isFall && player->ChangeCarToMecha()) return;
    if (character->isJump) {
        character->isJumpDouble = true;
    } else if (!character->isFall) {
        StartJump(playerCtrl->verticalSpeed);
        playerCtrl->OnJump();
    }
}

// Jumps without asking canJump, with a take-off speed of its own, and plays the animation directly
// instead of through OnJump.
void Running::MechaEndJump() {
    StartJump(playerCtrl->mechaEndVerticalSpeed);
    if (AnimatorControl* animator = playerCtrl->Animator()) animator->playJump(1);
}

void Running::StartJump(float speed) {
    playerCtrl->curVerticalSpeed = speed;
    moveDir.y += speed;
    // Set, not added, so that leftover falling speed does not weaken the jump.
    speedY = speed;
    character->setIsJump(true);
    character->jumpTime = 0;
    character->isRoll = false;
    // UpdateLate counts it up. Land takes the jump as over from 6 on, because the body may still
    // touch the ground in the first frames.
    jumpCount = 0;
}

// In the air it pulls the runner down.
void Running::Roll() {
    if (!canRoll()) return;
    // A mech that turns back into a car has used up the swipe.
    if (PlayerControl* player = asPlayer(playerCtrl); player && player->ChangeMechaToCar()) return;
    moveDir.y -= 2 * playerCtrl->verticalSpeed;
    // At a verticalSpeed of 10, a runner rising at 10 goes to -10 at once. On the ground it has no
    // lasting effect, as Land sets speedY back to 0 when there is no jump.
    speedY -= 2 * playerCtrl->verticalSpeed;
    character->isRoll = true;
    character->rollTime = character->MaxRollTime;
    playerCtrl->OnRoll();
}

// ---------------------------------------------------------------- to the side

void Running::TurnLeft() {
    TurnAside(true);
}

void Running::TurnRight() {
    TurnAside(false);
}

// The order counts: first the way is tested, then the road may change paths, and the lane number
// changes last. A refused turn therefore leaves trackId as it was.
void Running::TurnAside(bool isLeft) {
    if (character->isFly || character->isClimp || character->isAutoMove || character->isPlayFlyAni) return;
    // tO and tA date from the last CheckTrack, so this is his offset at that time.
    const float offset = dot(tO - tA, Self->right());
    if (!(isLeft ? CanTurnLeft(offset) : CanTurnRight(offset))) return;
    // False once he is at the middle of the outer lane or beyond it: with a roadWidth of 3, for a
    // left turn at -3.
    character->isCanShiftMove = isLeft ? offset > -playerCtrl->roadWidth : offset < playerCtrl->roadWidth;
    const int32_t path = GetTurnChangePathState(playerCtrl, isLeft);
    if (path == -1) return;
    shiftTime = 0;
    // A turn to the side cancels the jump that was waiting for the landing.
    character->isJumpDouble = false;

    const int32_t side = isLeft ? -1 : 1;
    const bool isAtEdge = character->trackId == side;
    // At the edge the callback still comes and is told so, but it is left out in states such as a
    // ride or a bounce.
    if (!isAtEdge || (!playerCtrl->isDrevan && !character->isBounce && !character->isDriverTiger &&
                      !character->isRide && !character->isClimp && !character->isFly)) {
        if (isLeft)
            playerCtrl->OnTurnLeft(isAtEdge);
        else
            playerCtrl->OnTurnRight(isAtEdge);
    }
    // When the road has changed paths instead, the turn is still reported above but the lane
    // number is not moved here.
    if (path == 1) character->ChangeTrack(side);
}

// Where the runner will be, in height, halfway into the next lane.
Vector3 Running::GetTurnKnockStartPoint() {
    // The faster the run, the shorter the look ahead; the floor of 1 keeps a slow run from
    // stretching it.
    const float time = changeTrackTime / std::max(1.0f, playerCtrl->speedRatio);
    // Height gained under constant gravity: a speedY of 10, a gravity of 40 and 0.1 s give 1 - 0.2
    // = 0.8.
    const float rise = speedY * time - playerCtrl->GetCurrentGravity() * time * time / 2;
    const Vector3 position = Self->position();
    engine::physics::Hit hit;
    // On the way down the point must not end up below the ground, so it rests skinWidth above what
    // the ray meets.
    if (rise <= 0 && FindGround(position, -Vector3::up(), -rise, hit))
        return hit.point + Vector3::up() * characterController->skinWidth;
    return position + Vector3::up() * rise;
}

bool Running::CanTurnLeft(float offset) {
    return CanTurn(true, offset);
}

bool Running::CanTurnRight(float offset) {
    if (CanTurn(false, offset)) return true;
    // The lesson of the right swipe must not fail at a wall.
    const Ref<TutorialManager> lessons = playerCtrl->tutorialManager;
    return lessons && lessons->isTutorial &&
           (lessons->curGesture == Gesture::None || lessons->curGesture == Gesture::Right);
}

// Is the way to the next lane free? If not, the runner bumps, and a mech breaks what it can.
bool Running::CanTurn(bool isLeft, float offset) {
    const float time = changeTrackTime / std::max(1.0f, playerCtrl->speedRatio);
    // Carried on by the way he runs in that time, so the test is made where he will be and not
    // where he swiped. The small lift keeps the ray off the ground.
    const Vector3 origin =
        GetTurnKnockStartPoint() + Vector3{moveDir.x * time, 0, moveDir.z * time} + Self->up() * 0.15f;
    const auto lane = static_cast<float>(character->trackId);
    // From his offset to the middle of the next lane. Turning left out of lane 0 at an offset of
    // 0.5, with a roadWidth of 3, it is 3 + 0.5 = 3.5.
    const float reach =
        isLeft ? playerCtrl->roadWidth * (1 - lane) + offset : playerCtrl->roadWidth * (1 + lane) - offset;
    engine::physics::Hit hit;
    if (!FindGround(origin, isLeft ? -Self->right() : Self->right(), reach, hit)) return true;
    if (character->isChangeToMecha) {
        // A mech gets through anything that belongs to an obstacle. A bare wall stops it, without
        // the bump animation below.
        const auto obstacle = hit.collider->object().getInParents<ObstacleComponent>();
        if (obstacle && !obstacle->CheckHitFly()) obstacle->OnMechaHitFly(hit.collider);
        return obstacle;
    }
    // A bump ends the slide and drops the waiting jump.
    character->isRoll = character->isJumpDouble = false;
    if (isPlayer()) TobrinLog::Error(isLeft ? "播放左撞动画" : "播放右====》撞动画");
    if (AnimatorControl* animator = playerCtrl->Animator(); animator && isPlayer()) {
        if (isLeft)
            animator->playKonockLeft();
        else
            animator->playKonockRight();
    }
    return false;
}

// From the middle to either side by even chance, and from a side back to the middle. It sets
// trackId directly, so the way is not tested and no callback is sent; CheckTrack then makes the
// move.
void Running::HandleSwipeAuto() {
    int32_t& lane = character->trackId;
    if (lane == 0)
        lane = engine::random::value() < 0.5f ? -1 : 1;
    else if (lane == -1 || lane == 1)
        lane = 0;
}

// ---------------------------------------------------------------- in the air and back

void Running::UpdateLate() {
    const PlayerControl* player = asPlayer(playerCtrl);
    if (player && player->isRoadSpline) return CharacterState::UpdateLate(); // neither falls nor lands
    if (character->isJump) ++jumpCount;
    // In flight he is treated as on the ground, so falls and air time are cleared as well; Land
    // just skips its first OnGround for him.
    if (!characterController->isGrounded() && !character->isFly)
        FallOn(engine::frame::delta() * GameControl::gameTimeScale);
    else
        Land();
    CharacterState::UpdateLate();
}

void Running::FallOn(float dt) {
    leaveGroundT += dt;
    character->jumpTime += dt;
    // A shorter time in the air does not count as having left the ground, so small steps do not
    // bring on OnGround.
    if (leaveGroundT >= 1) isGrounded = false;
    // A bounce keeps its own falling speed in bounceSpeedY, and the other two states take no
    // gravity at all.
    if (character->isBounce || character->isClimp || character->isAutoMove) return;
    speedY -= dt * playerCtrl->GetCurrentGravity();
    if (playerCtrl->isDrevan || character->isFall || character->isTransform) return;
    if (character->isJump) {
        const AnimatorControl* animator = playerCtrl->Animator();
        // A jump becomes a fall when the animation reaches that state, not at a certain height.
        // OnFall is not needed, as the animator is already there.
        character->isFall = animator && animator->animator && animator->animator->hasTag("Fall");
    } else if (canFall(dt)) {
        character->isFall = true;
        playerCtrl->OnFall();
    }
}

// Runs in each late frame on the ground or in flight, not just at the touch-down, so every step
// tests for itself whether there is something to end.
void Running::Land() {
    // Taken before isJump is cleared, since two steps below depend on it.
    const bool hasJumped = character->isJump && jumpCount > shortestJump;
    if (!isGrounded && !character->isFly && (!character->isJump || hasJumped)) {
        isGrounded = true;
        playerCtrl->OnGround();
    }
    leaveGroundT = 0;
    if (character->isFall) {
        character->isJustEndFly = character->isFall = false;
        playerCtrl->OnFall();
    }
    if (hasJumped) {
        // Has to come before Jump(), which would otherwise take him as still in the air and store
        // the jump again. The fall flag is cleared above for the same reason: during a fall Jump()
        // does nothing.
        character->setIsJump(false);
        if (character->isJumpDouble) {
            character->isJumpDouble = false;
            Jump();
        }
    }
    // The first touch ends a bounce, wherever the target lies.
    if (character->isBounce) {
        EndBounce();
        isGrounded = true;
        playerCtrl->OnGround();
    }
    character->isShot = false;
    // A jump that has just begun, here or a few frames ago, has to keep its speed.
    if (!character->isJump) speedY = 0;
}

// No ground below for a moment, neither here nor just behind.
bool Running::canFall(float dt) {
    const Vector3 position = Self->position(), up = Self->up();
    engine::physics::Hit hit;
    if (FindGround(position - Self->forward() * 1.5f + up, -up, playerCtrl->fallDis, hit) &&
        FindGround(position + up, -up, playerCtrl->fallDis, hit)) {
        curFallTime = 0;
        return false;
    }
    // Kept between calls: with a fallDelay of 0.1 and frames of 0.04 s, the third miss in a row
    // gives true.
    curFallTime += dt;
    return curFallTime >= playerCtrl->fallDelay;
}

// ---------------------------------------------------------------- flung to a place

void Running::BounceToPosition(Vector3 start, Vector3 target, float speed, float gravity,
                               Ref<CameraParameterRecorder> recorder) {
    // The flight is worked out from this point, so he has to stand exactly there.
    Self->setPosition(start);
    // Comes early because it also sets bounceTotalTime, which the start of the fall animation is
    // counted back from.
    bounceSpeedY = GetBounceSpeedY(start, target, speed, gravity);
    bounceSpeed = speed;
    bounceGravity = gravity;
    bounceStart = start;
    bounceTarget = target;
    bounceTime = 0;
    bounceDiretion = Vector3{target.x - start.x, 0, target.z - start.z}.normalized();
    character->isBounce = true;
    character->setIsJump(false);
    character->isJumpDouble = false;
    isBounceFall = false;
    curBounceTime = 0;
    this->recorder = recorder;

    // 0 or 1, as the upper end is left out; the clip names count from 1.
    const int32_t variant = engine::random::range(0, 2);
    AnimatorControl* animator = playerCtrl->Animator();
    const float fall =
        animator ? animator->GetAnimatorClipLength(engine::str("HighJump_Fall", variant + 1)) : 0;
    // Lets the fall clip end with the flight: a flight of 2 s and a clip of 0.5 s start it at 1.5
    // s. A clip longer than the flight gives a negative time and starts in the first frame.
    bounceFallTime = bounceTotalTime - fall;
    playerCtrl->OnBounceJump(variant);
    if (playerCtrl->characterModelCtrl) playerCtrl->characterModelCtrl->ShowWingBigEffect();
}

float Running::GetBounceSpeedY(Vector3 start, Vector3 target, float speed, float gravity) {
    if (speed < 5) return 0;
    bounceTotalTime = Vector3{target.x - start.x, 0, target.z - start.z}.length() / speed;
    tempSpt = target.y - start.y;
    // Height under constant gravity, solved for the take-off speed. A target 10 away and 5 higher,
    // at speed 10 and gravity 20, takes 1 s and needs 5 + 10 = 15. A target straight above or
    // below takes no time, hence the test against dividing by 0.
    tempspeedY = bounceTotalTime > 0 ? tempSpt / bounceTotalTime + bounceTotalTime * gravity / 2 : 0;
    return tempspeedY;
}

void Running::Bounce(float dt) {
    const float before = curBounceTime;
    curBounceTime += dt;
    if (!isBounceFall && curBounceTime >= bounceFallTime) {
        isBounceFall = true;
        if (AnimatorControl* animator = playerCtrl->Animator(); animator && isPlayer())
            animator->playHighJumpFall();
    }
    // True in the one frame that passes the planned end of the flight.
    const bool isArriving = before < bounceTotalTime && bounceTotalTime <= curBounceTime;
    // Cut to the time that is left, so he does not fly past the target: at 0.98 s of 1 s, a frame
    // of 0.05 s counts as 0.02.
    if (isArriving) dt = bounceTotalTime - before;
    bounceSpeedY -= dt * bounceGravity;
    moveDir = bounceDiretion * bounceSpeed + Vector3{0, bounceSpeedY, 0};
    // The lane step goes on in the air, so lanes can change during a bounce.
    characterController->move(moveDir * dt + (character->isCanShift ? shiftDir : Vector3{}));
    // Moving frame by frame does not follow the curve exactly, so the height still missing is made
    // up in one move.
    if (isArriving) characterController->move({0, bounceTarget.y - Self->position().y, 0});
}

void Running::EndBounce() {
    character->isBounce = false;
    character->isCanShift = true;
    if (AnimatorControl* animator = playerCtrl->Animator(); animator && isPlayer())
        animator->playHighJumpFall();
    if (!runningLevel::isEnemyLevel()) {
        // Before TakeLane, which measures against the segment found here. Without a new lane
        // number CheckTrack would pull him back to the lane he had before the bounce.
        FindTrack();
        TakeLane();
    }
    RestoreCamera();
    CheckGroundPath(playerCtrl, true);
}

void Running::TakeLane() {
    // With a roadWidth of 3, an offset of 3 gives 2, which is clamped to lane 1.
    character->trackId =
        laneAt(Self->position(), groundTrackInfo->start, groundTrackInfo->direct, playerCtrl->roadWidth);
}

// ---------------------------------------------------------------- along a wall

void Running::UpdateClimpWall(float dt) {
    if (character->isClimp) {
        ClimbOn(dt);
    } else if (CheckClimpWall()) {
        character->isClimp = true;
        // The body goes on the ship where there is one, otherwise on the runner; ClimbOn destroys
        // it at the end of the climb.
        SceneObject& model = playerCtrl->shipsContrl ? playerCtrl->shipsContrl->object() : object();
        rigidbody = &model.add<engine::Body>();
    }
}

bool Running::CheckClimpWall() {
    // One ray covers both sides: with a climpDistance of 2.5 it runs from 2.5 on the left to 2.5
    // on the right.
    const Vector3 right = Self->right(), origin = Self->position() + Self->up() * 2 - right * climpDistance;
    engine::physics::Hit hit;
    if (!engine::physics::raycast({origin, right}, 2 * climpDistance, hit, engine::layers::mask({"Climp"})))
        return false;
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera && camera->target && playerCtrl->shipsContrl)
        cameraTargetHeight = playerCtrl->shipsContrl->object().position().y - camera->target->position().y;
    isClimpStart = true;
    // Settled before ForceTargetPoint moves him sideways, which could change the side on which the
    // wall lies.
    isClimpLeft = dot(hit.point - Self->position(), right) < 0;
    ForceTargetPoint();
    if (isPlayer()) playerCtrl->ShowAction(AnimatorEventType::Climp_Up, isClimpLeft);
    return true;
}

// The model climbs while the runner itself runs on below.
void Running::ClimbOn(float dt) {
    if (!playerCtrl->shipsContrl) return;
    SceneObject& model = playerCtrl->shipsContrl->object();
    const float before = model.position().y;
    // Stays at zero, the model's place of rest, once the wall has ended.
    Vector3 goal;
    if (isClimpStart) {
        const Vector3 right = Self->right(), up = Self->up();
        engine::physics::Hit hit;
        // Asked again each frame on the side of the climb. The first miss ends it and begins the
        // way back.
        if (engine::physics::raycast({Self->position() + up * 2, isClimpLeft ? -right : right}, climpDistance,
                                     hit, engine::layers::mask({"Climp"}))) {
            const Vector3 way = hit.collider->object().position() - Self->position();
            // The wall object's place as seen from the runner. The forward part is left at 0, so
            // that the model keeps level with him along the road.
            goal = {dot(way, right), dot(way, up), 0};
        } else {
            isClimpStart = false;
            playerCtrl->ShowAction(AnimatorEventType::Climp_Down);
            return;
        }
    }
    model.setLocalPosition(lerp(model.localPosition(), goal, climpSpeed * dt));
    const float climbed = model.position().y - before; // the camera eases over his last step down
    // Easing alone comes ever closer without quite arriving, so from less than 1 away the model is
    // put in place and the climb is over.
    if (!isClimpStart && model.localPosition().length() < 1) {
        model.setLocalPosition({});
        character->isClimp = false;
        character->isCanShift = true;
        destroy(rigidbody);
    }
    if (const Ref<CameraFollow> camera = CameraFollow::Instance; camera && camera->target)
        camera->target->move({0, climbed, 0}, false);
}

// To the middle of its lane at once. The model stays where it was and eases back later.
void Running::ForceTargetPoint() {
    TobrinLog::Error("FORCEEEEEEEEEEEEEEEEE");
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    const Ref<SceneObject> target = camera ? camera->target : nullptr;
    // Kept because moving the runner may take the camera's target along; the last line gives it
    // its old height back.
    const float height = target ? target->position().y : 0;
    TakeLane();
    const Vector3 position = Self->position(), start = groundTrackInfo->start;
    middlePoint = start + groundMoveDirection * dot(position - start, groundMoveDirection);
    const Vector3 right = cross(Vector3::up(), groundMoveDirection).normalized();
    shiftPoint = middlePoint + right * (static_cast<float>(character->trackId) * playerCtrl->roadWidth);
    // The opposite of the move that follows: a runner at 1 who is put at 3 leaves the model at -2
    // from himself, still at 1.
    if (playerCtrl->shipsContrl)
        playerCtrl->shipsContrl->object().setLocalPosition(Self->directionToLocal(position - shiftPoint));
    Self->setPosition(shiftPoint);
    if (target) target->move({0, height - target->position().y, 0}, false);
}

}
