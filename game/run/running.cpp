/*
 * Describes Running to the engine and holds its constructor and two small overrides. The
 * constructor gives groundTrackInfo and curTrackInfo a TrackInfo each, and GetMoveDirect reads its
 * answer from the first of them.
 */
#include "game/run/running.h"

#include "game/presentation/camera_parameter_recorder.h"
#include "game/road/ground.h"
#include "game/road/track_info.h"
#include "game/run/character_control.h"
#include "game/track/data/types.h"

#include "engine/physics/body.h"

namespace game {

// The lists name members by their exact spelling, odd ones such as climpDistance included, so
// renaming a member in the class means renaming it here too.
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
                     CheckClimpWall, ForceTargetPoint))

Running::Running()
    : groundTrackInfo(std::make_shared<TrackInfo>()), curTrackInfo(std::make_shared<TrackInfo>()) {}

// Accepts the call and ignores the time, so this state changes nothing on an energy acceleration.
void Running::StartEnergyAcc(float) {}

// Works before any ground has been found, because the constructor has already made
// groundTrackInfo; whoever replaces that pointer must keep it non-null. The two track infos start
// as separate objects, so writing to curTrackInfo does not alter this direction.
Vector3 Running::GetMoveDirect() {
    return groundTrackInfo->direct;
}

}
