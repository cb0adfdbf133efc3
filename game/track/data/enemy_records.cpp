/*
 * Lists the stored fields of the enemy records and gives each record type a factory with a single
 * class under id 0. The serializer walks these lists to write and read, with the field names as
 * keys. For an enemy's control record it also asks which of the six behaviour records belongs in
 * the data, and the answer depends on crossType.
 */
#include "game/track/data/enemy_records.h"

#include "game/track/data/data_serializer.h"

namespace game {

// Names in FIELDS are both members and stored keys, so renaming a member, even to mend a spelling
// such as enmeyHP, means that values stored under the old key are no longer found. FIELD_AS
// separates the two: the member PointA has the key "PointA " with a space at its end, which also
// keeps it apart from pointA. In EnemyControlData, crossType has to stay ahead of the six
// behaviour records, because reading asks IsStored with the values read so far.
DESCRIBE_RECORD(MeetEnemyBaseData, IDataSerializable, MeetEnemyFactory, FIELDS(backDistance, meetSpeed))
DESCRIBE_RECORD(DontMeetEnemyBaseData, IDataSerializable, DontMeetEnemyFactory,
                FIELDS(moveType, exitStartPos, exitStartRot, exitEndPos, exitEndRot, runBezierPointsPos,
                       runBezierPointsRot, exitBezierPointsPos, exitBezierPointsRot, moveSpeed, runSpeed,
                       exitSpeed))
DESCRIBE_RECORD(RunAfterEnemyBaseData, IDataSerializable, RunAfterEnemyFactory,
                FIELDS(stillDuration, stillDistance, moveSpeed, runSpeed, backDistance, meetSpeed,
                       isHurtAlongTrack))
DESCRIBE_RECORD(BackEnemyBaseData, IDataSerializable, BackEnemyFactory,
                FIELDS(attackType, stopDistance, backtotalDistance, backDistance, meetSpeed))
DESCRIBE_RECORD(StaticEnemyBaseData, IDataSerializable, StaticEnemyFactory, FIELDS(backDistance, meetSpeed))
DESCRIBE_RECORD(DefendEnemyBaseData, IDataSerializable, DefendEnemyFactory,
                FIELDS(appearTime, attackFrequency, moveType, openMoveType, isTimeLocked, isHitObstacle,
                       moveSpeed, runEndPos, runEndRot, runBezierPointsPos, runBezierPointsRot, backDistance,
                       waitAfterShow, waitAfterShowTime, isSkillProtected))
DESCRIBE_RECORD(EnemyDeadBackData, IDataSerializable, EnemyDeadBackFactory,
                FIELDS(animationName, backDistance))
DESCRIBE_RECORD(EnemyControlData, IDataSerializable, EnemyControlFactory,
                FIELDS(localPosition, localRotation, crossType, moveType, isHurtInterrupt, actionType,
                       enemyId, level, HP, appearTime, distance, trackLength, trackHeight, trackShift,
                       startPos, startRot, startScale, endPos, endRot, curIndex, deltaDistance,
                       bezierPointsPos, bezierPointsRot, startSpeed, totalTime, standAniId, standDelay,
                       lookPlayer, isBombSelf, specialRate, needCheckGround, meetEnemy, dontMeetEnemy,
                       runAfterEnemy, backEnemy, staticEnemy, defendEnemy, enemyDeadBack, movePathType,
                       holdtime) FIELD_AS("PointA ", PointA) FIELD_AS("PointB ", PointB)
                    FIELDS(pointA, pointB) FIELD_AS("Speed ", Speed) FIELD_AS("isLoop ", isLoop)
                        FIELDS(AutoClose, splineNodePos, splineNodeRot, useFlyAnims, needDropToGroundWhenDie,
                               needFaceToPlayer, useOwnBeAttackDistance, beAttackDistance,
                               useOwnRecycleDistance, recycleDistance, needStopDefendWhenDie, isPushEnemy,
                               UseSelfHPConfig))
DESCRIBE_RECORD(DefendEnemyStopData, IDataSerializable, DefendEnemyStopFactory,
                FIELDS(maxEnemyCount, localPosition, justStopPlayer, distance, stopPlayerTime))
DESCRIBE_RECORD(DefendEnemyObstacleData, IDataSerializable, DefendEnemyObstacleFactory,
                FIELDS(obstacleID, appearTime, waitTime, runSpeed, exitSpeed, hitSpeed, isChangeDir,
                       localPosition, localRotation, localScale, stopPointPos, stopPointRot, exitPointPos,
                       exitPointRot, hitPointPos, hitPointRot, runBezierPointsPos, runBezierPointsRot,
                       exitBezierPointsPos, exitBezierPointsRot, hitBezierPointsPos, hitBezierPointsRot,
                       dontExit, RotWhenHited, Rot_localRotation, rotAngle, rotSpeed, rotAccSpeed,
                       hideAfterHitFin, waitForAniTime, waitSpecialAniName))
DESCRIBE_RECORD(EnemyTurnBasedControlData, IDataSerializable, EnemyTurnBasedControlFactory,
                FIELDS(localPosition, enemyID, enmeyHP, loacalRotation, enemyAttackCD, enemyAttack,
                       deadDropType, deadDropCount, damageAdd, isRandomEnemy, enemyIDs))
DESCRIBE_RECORD(TurnBasedStopData, IDataSerializable, TurnBasedStopFactory,
                FIELDS(localPosition, distanceTips, isHeal, overTime, distanceStopTime, isOver))

bool EnemyControlData::IsStored(const engine::Member& member) const {
    // By crossType.
    static constexpr std::string_view logic[] = {"meetEnemy", "dontMeetEnemy", "runAfterEnemy",
                                                 "backEnemy", "staticEnemy",   "defendEnemy"};
    // The position in `logic` is the crossType that uses the record. With crossType 2,
    // runAfterEnemy is found at 2 and stored, while meetEnemy is found at 0 and left out. With a
    // crossType outside 0 to 5, none of the six is stored.
    for (int32_t type = 0; type < 6; ++type)
        if (member.name == logic[type]) return type == crossType;
    // Fields that aren't in the table don't depend on crossType.
    return true;
}

}
