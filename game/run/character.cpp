/*
 * Registers Character with the describe system: the names of its positions, the fields that hold a
 * runner's state, and the methods that can be reached by name. It sets no values and runs no logic
 * of the run. A member that is renamed in the class has to be renamed in these lists too, and a
 * new one stays out of them until it is added by hand.
 */
#include "game/run/character.h"

#include "game/run/character_control.h"
#include "game/run/healthy.h"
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

}
