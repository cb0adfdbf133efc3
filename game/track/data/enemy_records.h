/*
 * Holds the data of enemies, of the obstacles and stops that go with them, and of turn-based
 * fights, as plain records without behaviour. The initial values matter for loading: a field
 * without an entry in the stored data keeps the value given here. The control record ties the
 * enemy parts together, with one optional record for each way of behaving and a number that
 * selects the one to store.
 */
#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// Chosen by crossType 0.
struct MeetEnemyBaseData : IDataSerializable {
    DESCRIBED(MeetEnemyBaseData)
    std::vector<float> backDistance{40, 50}; // lowest and highest
    float meetSpeed = 20;
};

// Chosen by crossType 1. The curves are kept as separate lists of positions and rotations, and
// nothing here makes their lengths agree.
struct DontMeetEnemyBaseData : IDataSerializable {
    DESCRIBED(DontMeetEnemyBaseData)
    DontMeetEnemyMoveType moveType = DontMeetEnemyMoveType::仅空中移动;
    Vector3 exitStartPos{0, 0, 20};
    Quaternion exitStartRot = unset;
    Vector3 exitEndPos{-10, 0, 20};
    Quaternion exitEndRot = unset;
    std::vector<Vector3> runBezierPointsPos;
    std::vector<Quaternion> runBezierPointsRot;
    std::vector<Vector3> exitBezierPointsPos;
    std::vector<Quaternion> exitBezierPointsRot;
    float moveSpeed = 30, runSpeed = 30, exitSpeed = 30;
};

// Chosen by crossType 2.
struct RunAfterEnemyBaseData : IDataSerializable {
    DESCRIBED(RunAfterEnemyBaseData)
    float stillDuration = 0, stillDistance = 0, moveSpeed = 0, runSpeed = 0;
    // Both numbers are stored together as one float array, so an entry replaces the pair as a
    // whole.
    std::vector<float> backDistance{40, 50};
    float meetSpeed = 20;
    bool isHurtAlongTrack = false;
};

// Chosen by crossType 3.
struct BackEnemyBaseData : IDataSerializable {
    DESCRIBED(BackEnemyBaseData)
    BackEnemyAttackType attackType = BackEnemyAttackType::冲向主角;
    float stopDistance = 0, backtotalDistance = 0;
    std::vector<float> backDistance{40, 50};
    float meetSpeed = 20;
};

// Chosen by crossType 4. It has the same fields as MeetEnemyBaseData but has to be a class of its
// own, since a factory is found by its class.
struct StaticEnemyBaseData : IDataSerializable {
    DESCRIBED(StaticEnemyBaseData)
    std::vector<float> backDistance{40, 50};
    float meetSpeed = 20;
};

// Chosen by crossType 5.
struct DefendEnemyBaseData : IDataSerializable {
    DESCRIBED(DefendEnemyBaseData)
    float appearTime = 0;      // after the stop began
    float attackFrequency = 0; // seconds between attacks
    // Stored by the enumerator's name, so renaming an enumerator cuts the link to data already
    // stored.
    DefendEnemyMoveType moveType = DefendEnemyMoveType::冲向主角攻击;
    bool openMoveType = false, isTimeLocked = false, isHitObstacle = false;
    float moveSpeed = 0;
    Vector3 runEndPos;
    Quaternion runEndRot = unset;
    std::vector<Vector3> runBezierPointsPos;
    std::vector<Quaternion> runBezierPointsRot;
    std::vector<float> backDistance{40, 50};
    bool waitAfterShow = false;
    float waitAfterShowTime = 0;
    bool isSkillProtected = false;
};

// An enemy holds a list of these, each pairing an animation name with a distance.
struct EnemyDeadBackData : IDataSerializable {
    DESCRIBED(EnemyDeadBackData)
    std::string animationName;
    float backDistance = 0;
};

// Of the six behaviour pointers, only the one that crossType selects goes into the stream.
// Changing crossType therefore also changes which record is written next time, and a record that
// isn't selected is lost on saving.
struct EnemyControlData : IDataSerializable {
    DESCRIBED(EnemyControlData)
    Vector3 localPosition;
    Quaternion localRotation = unset;
    int32_t crossType = 0; // 0 meet, 1 don't meet, 2 run after, 3 back, 4 static, 5 defend
    int32_t moveType = 0;  // enters 0 straight, 1 along the Bezier curve, 2 in a parabola
    bool isHurtInterrupt = true;
    int32_t actionType = 0, enemyId = 0, level = 0, HP = 0;
    float appearTime = 0, distance = 0, trackLength = 0, trackHeight = 0, trackShift = 0;
    Vector3 startPos;
    Quaternion startRot = unset;
    // The ones belong to startScale alone; endPos starts with Vector3's own default.
    Vector3 startScale{1, 1, 1}, endPos;
    Quaternion endRot = unset;
    int32_t curIndex = 0; // the road's track point at its start
    float deltaDistance = 0;
    std::vector<Vector3> bezierPointsPos;
    std::vector<Quaternion> bezierPointsRot;
    float startSpeed = 0, totalTime = 0;
    std::vector<int32_t> standAniId;
    float standDelay = 0;
    bool lookPlayer = false, isBombSelf = false;
    int32_t specialRate = 0;
    bool needCheckGround = false;
    // Any of these six may be empty. An empty one leaves no entry even when crossType selects it,
    // so users have to check the pointer. SetData copies all that are filled, selected or not.
    std::shared_ptr<MeetEnemyBaseData> meetEnemy;
    std::shared_ptr<DontMeetEnemyBaseData> dontMeetEnemy;
    std::shared_ptr<RunAfterEnemyBaseData> runAfterEnemy;
    std::shared_ptr<BackEnemyBaseData> backEnemy;
    std::shared_ptr<StaticEnemyBaseData> staticEnemy;
    std::shared_ptr<DefendEnemyBaseData> defendEnemy;
    Records<EnemyDeadBackData> enemyDeadBack;
    int32_t movePathType = 0; // 0 none, 1 between pointA and pointB, 2 along the spline
    float holdtime = 0;
    // PointA and pointA are different fields, as are PointB and pointB. The capitalised ones are
    // stored under keys that end in a space.
    Vector3 PointA{0, 0, 2}; // directions of the two-point move
    // Only PointB gets the value in braces; pointA and pointB start with Vector3's own default.
    Vector3 PointB{0, 0, -2}, pointA, pointB;
    float Speed = 0;
    bool isLoop = false, AutoClose = false;
    std::vector<Vector3> splineNodePos;
    std::vector<Quaternion> splineNodeRot;
    bool useFlyAnims = false, needDropToGroundWhenDie = false, needFaceToPlayer = false;
    bool useOwnBeAttackDistance = false;
    float beAttackDistance = 0;
    bool useOwnRecycleDistance = false;
    float recycleDistance = 0;
    bool needStopDefendWhenDie = false; // its death ends the defence stop
    bool isPushEnemy = false;
    bool UseSelfHPConfig = false; // the level's table leaves its HP alone

    // Asked for each field both when writing and when reading, so an entry for a behaviour that
    // crossType doesn't select is skipped on loading too.
    bool IsStored(const engine::Member& member) const override;
};

struct DefendEnemyStopData : IDataSerializable {
    DESCRIBED(DefendEnemyStopData)
    int32_t maxEnemyCount = 0;
    Vector3 localPosition;
    bool justStopPlayer = false;
    float distance = 0; // at which the stop begins
    float stopPlayerTime = 0;
};

// Has three sets of curves, for run, exit and hit, each with positions and rotations in separate
// lists.
struct DefendEnemyObstacleData : IDataSerializable {
    DESCRIBED(DefendEnemyObstacleData)
    int32_t obstacleID = 0;
    float appearTime = 0; // after the stop began
    float waitTime = 0, runSpeed = 0, exitSpeed = 0, hitSpeed = 0;
    bool isChangeDir = true;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale, stopPointPos;
    Quaternion stopPointRot = unset;
    Vector3 exitPointPos;
    Quaternion exitPointRot = unset;
    Vector3 hitPointPos;
    Quaternion hitPointRot = unset;
    std::vector<Vector3> runBezierPointsPos;
    std::vector<Quaternion> runBezierPointsRot;
    std::vector<Vector3> exitBezierPointsPos;
    std::vector<Quaternion> exitBezierPointsRot;
    std::vector<Vector3> hitBezierPointsPos;
    std::vector<Quaternion> hitBezierPointsRot;
    bool dontExit = false, RotWhenHited = false;
    Quaternion Rot_localRotation = unset;
    // The 50 applies to rotAngle alone; both speeds start at 0.
    float rotAngle = 50, rotSpeed = 0, rotAccSpeed = 0;
    bool hideAfterHitFin = false;
    float waitForAniTime = 0;
    std::string waitSpecialAniName;
};

// The spellings enmeyHP and loacalRotation are also the stored keys.
struct EnemyTurnBasedControlData : IDataSerializable {
    DESCRIBED(EnemyTurnBasedControlData)
    Vector3 localPosition;
    int32_t enemyID = 0, enmeyHP = 0;
    Quaternion loacalRotation = unset;
    float enemyAttackCD = 0, enemyAttack = 0;
    int32_t deadDropType = 0; // 0 none, 1 rage, 2 coins, 3 diamonds
    int32_t deadDropCount = 0;
    float damageAdd = 0;
    bool isRandomEnemy = false;
    std::vector<int32_t> enemyIDs;
};

struct TurnBasedStopData : IDataSerializable {
    DESCRIBED(TurnBasedStopData)
    Vector3 localPosition;
    float distanceTips = 0; // before the stop the player halts; 0: not at all
    bool isHeal = true;
    // Only distanceStopTime starts at 1; overTime starts at 0.
    float overTime = 0, distanceStopTime = 1;
    bool isOver = false; // the level is complete after this fight
};

}
