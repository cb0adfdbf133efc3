/*
 * Keeps a runner's state and works out which of three tracks he is on and which way the road leads
 * him. ChangeTrack moves trackId and leaves a swipe in directInput; CheckTrack later uses that
 * swipe up to move positionStand. Directions come from GroundManager, whose one track record is
 * shared, so runners other than the player must leave it as they found it.
 */
#include "game/run/runner/character.h"

#include "game/presentation/animation/animator_control.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/runner/character_control.h"
#include "game/run/types.h"
#include "game/skills/skill_control.h"

#include "engine/physics/character_controller.h"

namespace game {

DESCRIBE_ENUM(Character::Character_Position, Middle, Left, Right)
DESCRIBE(Character, Component,
         FIELDS(playerCtrl, characterController, skillCtrl, positionStand, directInput, turnInput, y, healthy,
                trackId, isInvicinble, isFlyInvicible, isGrowUp, isRideShark, isShield, isMagnet, isMusic,
                isSkillEquip, isRide, isRideStop, isClimp, isSpeedUp, isJump, isJumpDouble, isRoll, isFly,
                isRainbowFly, canPlayAni, isFall, isJustEndFly, isBounce, isShiftMove, isAutoMove,
                isCanShiftMove, isTransform, isShipEat, isShipFire, isAcc, isEnergyAcc, isAccUp, isCanShift,
                isCanControl, isShot, isSnowing, isDriverTiger, isCutscenes, isChangeToMecha, rollTime,
                MaxRollTime, acceleratorTime, MaxAccTime, EnergySpeed, warpTime, isPlayFlyAni, isTimeTravel,
                isHaidi, canCreateRainbow, flyHeight, flySpeedMultiplier, flySpeed, MaxSpeed, MinSpeed,
                AccSpeedDamp, DecSpeedDamp, magnetDis, jumpTime, changeTrackTime, shiftDistance,
                targetPosition, moveDir)
             METHODS(IsJump, setIsJump, Reset, ChangeTrack, SetTurnInput, GetMoveDirection,
                     GetCurrrentTrackIdByPos, CheckTrack, JumpSeccond))

void Character::setIsJump(bool value) {
    if (AnimatorControl* animator = playerCtrl->Animator()) animator->SetFall(value);
    isJump = value;
}

void Character::Reset() {
    isCutscenes = isBounce = isAutoMove = isTimeTravel = isJumpDouble = false;
    isCanShift = isCanControl = true;
    trackId = 0;
}

void Character::ChangeTrack(int32_t delta) {
    // Tracks run from -1 to 1. At 1 a further 1 stays at 1, yet directInput is still set to Right.
    // Only steps of exactly -1 or 1 leave a swipe.
    trackId = engine::clamp(trackId + delta, -1, 1);
    if (delta == -1) directInput = SwipeDir::Left;
    if (delta == 1) directInput = SwipeDir::Right;
}

std::shared_ptr<TrackInfo> Character::GetMoveDirection(Vector3 position) {
    GroundManager& roads = *GroundManager::instance;
    const bool changesGround = playerCtrl->changeCurGround;
    if (playerCtrl->IsPlayer()) return roads.GetMoveDirection(position, changesGround, playerCtrl);
    // The road's record is the player's: the distance left is taken from it, and the camera follows it.
    const TrackInfo players = *roads.trackInfo;
    // The order matters: the call may write to the shared record and return that very one, so its
    // result is copied before the player's values are put back. Otherwise this runner would get
    // the player's direction.
    auto own = std::make_shared<TrackInfo>(*roads.GetMoveDirection(position, changesGround, playerCtrl));
    *roads.trackInfo = players;
    return own;
}

std::shared_ptr<TrackInfo> Character::GetMoveDirectionNPC(Ref<PlebControl> pleb, Ref<Ground> ground,
                                                          Vector3 position) {
    return GroundManager::instance->GetMoveDirectionNPC(pleb, ground, position, playerCtrl->changeCurGround,
                                                        playerCtrl);
}

void Character::CheckTrack() {
    using Side = Character_Position;
    // One call moves at most one place: from Left, a Right leads to Middle, and a second Right is
    // needed to reach Right. A swipe towards the side where he already stands changes nothing.
    if (positionStand == Side::Middle) {
        if (directInput == SwipeDir::Left) positionStand = Side::Left;
        if (directInput == SwipeDir::Right) positionStand = Side::Right;
    } else if (directInput == (positionStand == Side::Left ? SwipeDir::Right : SwipeDir::Left)) {
        positionStand = Side::Middle;
    }
    // Cleared even if he did not move, so a swipe against the edge is not carried out later.
    directInput = SwipeDir::None;
}

void Character::JumpSeccond() {
    // Added to the present speed, not put in its place: with curVerticalSpeed 10, a fall of -4
    // becomes a rise of 7.5.
    moveDir.y += playerCtrl->curVerticalSpeed * 1.15f;
}

void Character::onFirstFrame() {
    // Both are looked up on his own object in the first frame, so code that runs earlier cannot
    // count on them.
    characterController = object().get<engine::CharacterController>();
    skillCtrl = object().get<SkillControl>();
}

}
