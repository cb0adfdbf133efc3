/*
 * Moves enemies, defence obstacles, stops and bosses between records and live objects. Plain
 * values go through the take… helpers, which serve both directions, while points change form:
 * store() turns objects into local positions and rotations, and add() and addRow() build child
 * objects from them again. For an enemy, the cross type chooses the encounter data and the path
 * type chooses the line or the spline, so both are copied before the parts that depend on them.
 * Bosses and plebs convert themselves through SetData and GetData.
 */
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/bosses/fight/boss_obstacle.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/plans/obstacle_group_transition.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

#include <iomanip>
#include <sstream>

// Enemies, what the runner defends himself against, and where he stops for it. Points that guide them are
// lists of places in the records and objects in the plan.
namespace game {

namespace {

using Points = std::vector<Ref<SceneObject>>;
using Places = std::vector<Vector3>;
using Turns = std::vector<Quaternion>;

// Both values are relative to the parent, matching what store() reads. Scale is left alone;
// callers that need it set it separately.
void put(SceneObject& point, Vector3 place, Quaternion turn) {
    point.setLocalPosition(place);
    point.setLocalRotation(turn);
}

// The parent is given at creation, before the point is placed, because the place is local and
// means nothing without it.
SceneObject* add(SceneObject& parent, std::string name, Vector3 place, Quaternion turn) {
    SceneObject& point = SceneObject::create(std::move(name), &parent);
    put(point, place, turn);
    return &point;
}

// Names count from 1, so three places give points ending in 1, 2 and 3. Each place needs its turn:
// at() throws if there are fewer turns than places, while surplus turns are ignored.
Points addRow(SceneObject& parent, const char* name, const Places& places, const Turns& turns) {
    Points points;
    for (size_t i = 0; i < places.size(); ++i)
        points.emplace_back(add(parent, engine::str(name, i + 1), places[i], turns.at(i)));
    return points;
}

void store(const Ref<SceneObject>& point, Vector3& place, Quaternion& turn) {
    place = point->localPosition();
    turn = point->localRotation();
}

// Both lists are resized to the number of points, which gives addRow() the equal lengths it needs
// and drops leftovers of a reused record. With no points both end up empty. Each point must exist,
// as it is dereferenced unchecked.
void store(const Points& points, Places& places, Turns& turns) {
    places.resize(points.size());
    turns.resize(points.size());
    for (size_t i = 0; i < points.size(); ++i) store(points[i], places[i], turns[i]);
}

#define TAKE(member) to.member = static_cast<decltype(to.member)>(from.member);

// Copies crossType and movePathType along with the rest, which the encounter and path functions
// then branch on.
void takeEnemy(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, crossType, moveType, isHurtInterrupt, actionType, enemyId, level, HP, distance,
                  trackLength, trackHeight, trackShift, isBombSelf, specialRate, needCheckGround, startSpeed,
                  totalTime, standAniId, standDelay, lookPlayer, movePathType, holdtime, useFlyAnims,
                  needDropToGroundWhenDie, needFaceToPlayer, useOwnBeAttackDistance, beAttackDistance,
                  useOwnRecycleDistance, recycleDistance, needStopDefendWhenDie, isPushEnemy, UseSelfHPConfig)
    to.enemyDeadBack.clear();
    for (const auto& back : from.enemyDeadBack)
        to.enemyDeadBack.push_back(std::make_shared<EnemyDeadBackData>(*back));
}

void takeDefence(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, appearTime, attackFrequency, moveType, openMoveType, isTimeLocked, isHitObstacle,
                  moveSpeed, isSkillProtected, waitAfterShow, waitAfterShowTime, backDistance)
}

void takeLine(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, PointA, PointB, pointA, pointB, Speed, isLoop)
}

void takeObstacle(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, obstacleID, appearTime, waitTime, runSpeed, exitSpeed, hitSpeed, isChangeDir,
                  dontExit, RotWhenHited, hideAfterHitFin, rotSpeed, rotAngle, rotAccSpeed, waitForAniTime)
}

void takeStop(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, maxEnemyCount, justStopPlayer, distance, stopPlayerTime)
}

void takeTurnBased(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, enemyID, enmeyHP, enemyAttackCD, enemyAttack, deadDropType, deadDropCount, damageAdd,
                  isRandomEnemy, enemyIDs)
}

void takeTurnBasedStop(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, distanceTips, isHeal, overTime, distanceStopTime, isOver)
}

#undef TAKE

// ---------------------------------------------------------------- by the kind of encounter

// All that a record of this kind stores.
template <class Data, class Live> std::shared_ptr<Data> stored(const std::shared_ptr<Live>& live) {
    // The live type extends the record type, and the cast to the base makes the copy take just
    // that part. What the live type adds stays out of the record. The live object must not be
    // null.
    return std::make_shared<Data>(static_cast<const Data&>(*live));
}

std::shared_ptr<DontMeetEnemyBaseData> stored(const DontMeetEnemyData& live) {
    auto data = std::make_shared<DontMeetEnemyBaseData>();
    data->moveType = live.moveType;
    data->moveSpeed = live.moveSpeed;
    // This move type has no points, so the function returns before it dereferences exitStart and
    // exitEnd. The record keeps its default places, and runSpeed and exitSpeed are not stored
    // either.
    if (live.moveType == DontMeetEnemyMoveType::仅空中移动) return data;
    store(live.exitStart, data->exitStartPos, data->exitStartRot);
    store(live.exitEnd, data->exitEndPos, data->exitEndRot);
    store(live.runBezierPoints, data->runBezierPointsPos, data->runBezierPointsRot);
    store(live.exitBezierPoints, data->exitBezierPointsPos, data->exitBezierPointsRot);
    data->runSpeed = live.runSpeed;
    data->exitSpeed = live.exitSpeed;
    return data;
}

void load(DontMeetEnemyData& live, const DontMeetEnemyBaseData& data, SceneObject& enemy) {
    live.moveType = data.moveType;
    live.moveSpeed = data.moveSpeed;
    // Tests the value copied two lines above, so the same kinds that stored points get them back.
    // The points become children of the enemy, which fits their local coordinates.
    if (live.moveType == DontMeetEnemyMoveType::仅空中移动) return;
    live.exitStart = add(enemy, "exitStart", data.exitStartPos, data.exitStartRot);
    live.exitEnd = add(enemy, "exitEnd", data.exitEndPos, data.exitEndRot);
    live.runBezierPoints = addRow(enemy, "跑动引导点-", data.runBezierPointsPos, data.runBezierPointsRot);
    live.exitBezierPoints = addRow(enemy, "离开引导点-", data.exitBezierPointsPos, data.exitBezierPointsRot);
    live.runSpeed = data.runSpeed;
    live.exitSpeed = data.exitSpeed;
}

std::shared_ptr<DefendEnemyBaseData> stored(const DefendEnemyData& live) {
    auto data = std::make_shared<DefendEnemyBaseData>();
    takeDefence(*data, live);
    // The test runs the other way round from the one for DontMeetEnemyData: here a single move
    // type has points and the rest stop early. For that type runEnd must exist.
    if (live.moveType != DefendEnemyMoveType::曲线移动不攻击) return data;
    store(live.runEnd, data->runEndPos, data->runEndRot);
    store(live.runBezierPoints, data->runBezierPointsPos, data->runBezierPointsRot);
    return data;
}

void load(DefendEnemyData& live, const DefendEnemyBaseData& data, SceneObject& enemy) {
    takeDefence(live, data);
    // Relies on takeDefence() having set moveType already. For other move types runEnd and the
    // guiding points keep what they held.
    if (live.moveType != DefendEnemyMoveType::曲线移动不攻击) return;
    live.runEnd = add(enemy, "runEnd", data.runEndPos, data.runEndRot);
    live.runBezierPoints = addRow(enemy, "跑动引导点-", data.runBezierPointsPos, data.runBezierPointsRot);
}

// At most one encounter record is set afterwards. Emptying all six first matters when a record is
// reused: if it last held 相遇 and the enemy is now 静止, meetEnemy becomes null and staticEnemy is
// filled. The live data that belongs to the cross type must exist.
void storeEncounter(EnemyControlData& data, const EnemyControl& enemy) {
    data.meetEnemy = nullptr;
    data.dontMeetEnemy = nullptr;
    data.runAfterEnemy = nullptr;
    data.backEnemy = nullptr;
    data.staticEnemy = nullptr;
    data.defendEnemy = nullptr;
    switch (enemy.crossType) {
    case EnemyCrossType::相遇:
        data.meetEnemy = stored<MeetEnemyBaseData>(enemy.meetEnemyData);
        break;
    case EnemyCrossType::不相遇:
        data.dontMeetEnemy = stored(*enemy.dontMeetEnemyData);
        break;
    case EnemyCrossType::追赶:
        data.runAfterEnemy = stored<RunAfterEnemyBaseData>(enemy.runAfterEnemyData);
        break;
    case EnemyCrossType::倒退:
        data.backEnemy = stored<BackEnemyBaseData>(enemy.backEnemyData);
        break;
    case EnemyCrossType::静止:
        data.staticEnemy = stored<StaticEnemyBaseData>(enemy.staticEnemyData);
        break;
    case EnemyCrossType::防守:
        data.defendEnemy = stored(*enemy.defendEnemyData);
        break;
    }
}

void loadEncounter(EnemyControl& enemy, const EnemyControlData& data) {
    // The switch below dereferences the data of the current cross type, so it has to exist by
    // then. enemy.crossType must already come from the record, which is why TransEnemyControl
    // calls takeEnemy() first.
    enemy.CreateEncounterData();
    // Assigns through the base type, so the members the live type adds survive. A missing record
    // changes nothing, and the encounter data stays as it was created.
    const auto copy = []<class Live, class Data>(Live& live, const std::shared_ptr<Data>& record) {
        if (record) static_cast<Data&>(live) = *record;
    };
    switch (enemy.crossType) {
    case EnemyCrossType::相遇:
        copy(*enemy.meetEnemyData, data.meetEnemy);
        break;
    case EnemyCrossType::追赶:
        copy(*enemy.runAfterEnemyData, data.runAfterEnemy);
        break;
    case EnemyCrossType::倒退:
        copy(*enemy.backEnemyData, data.backEnemy);
        break;
    case EnemyCrossType::静止:
        copy(*enemy.staticEnemyData, data.staticEnemy);
        break;
    case EnemyCrossType::不相遇:
        if (data.dontMeetEnemy) load(*enemy.dontMeetEnemyData, *data.dontMeetEnemy, enemy.object());
        break;
    case EnemyCrossType::防守:
        if (data.defendEnemy) load(*enemy.defendEnemyData, *data.defendEnemy, enemy.object());
        break;
    }
}

// ---------------------------------------------------------------- moves about its place

void storePath(EnemyControlData& data, const EnemyControl& enemy) {
    // The record has one Speed and one isLoop for both kinds of path, so their meaning depends on
    // movePathType. Other path types write nothing here and leave the record's path fields as they
    // were.
    if (enemy.movePathType == EnemyMovePathType::两点移动) takeLine(data, *enemy.moveObstacleAttribute);
    if (enemy.movePathType != EnemyMovePathType::曲线移动) return;
    const SplineObstacleAttribute& path = *enemy.splineObstacleAttribute;
    // Copied by hand because the spline attribute spells this member differently from the record,
    // which takeLine()'s shared list could not cover.
    data.Speed = path.speed;
    data.AutoClose = path.AutoClose;
    data.isLoop = path.isLoop;
    store(path.mTransforms, data.splineNodePos, data.splineNodeRot);
    // Only a notice: the empty path has already been stored and will load as a spline without
    // points.
    if (path.mTransforms.empty()) engine::logInfo("移动怪物没有设置引导点");
}

void loadPath(EnemyControl& enemy, const EnemyControlData& data) {
    if (enemy.movePathType == EnemyMovePathType::两点移动) {
        // A new attribute object is made each time, so nothing of an earlier path remains in it.
        enemy.moveObstacleAttribute = std::make_shared<MoveObstacleAttribute>();
        takeLine(*enemy.moveObstacleAttribute, data);
    }
    if (enemy.movePathType != EnemyMovePathType::曲线移动) return;
    enemy.splineObstacleAttribute = std::make_shared<SplineObstacleAttribute>();
    SplineObstacleAttribute& path = *enemy.splineObstacleAttribute;
    path.AutoClose = data.AutoClose;
    path.speed = data.Speed;
    path.isLoop = data.isLoop;
    // The nodes were stored by local position and rotation, so the path has to be read relative to
    // their parent.
    path.isLocal = true;
    // The nodes hang below end for 追赶, below start for 静止 and below the enemy itself otherwise.
    // Their local values count from that parent, and start and end must therefore have been
    // created before this function runs.
    SceneObject& parent = enemy.crossType == EnemyCrossType::追赶   ? *enemy.end
                          : enemy.crossType == EnemyCrossType::静止 ? *enemy.start
                                                                    : enemy.object();
    for (size_t i = 0; i < data.splineNodePos.size(); ++i) {
        std::ostringstream name;
        // The number is padded to at least two digits: index 0 gives pivot01, index 9 gives
        // pivot10 and index 99 gives pivot100. The width applies to the next output only, so it is
        // set for each name.
        name << "pivot" << std::setw(2) << std::setfill('0') << i + 1;
        path.mTransforms.emplace_back(
            add(parent, name.str(), data.splineNodePos[i], data.splineNodeRot.at(i)));
    }
}

}

// ---------------------------------------------------------------- enemies

void ObstacleGroupTransition::TransEnemyControlData(EnemyControlData& data, Ref<EnemyControl> enemy) {
    store(&enemy->object(), data.localPosition, data.localRotation);
    takeEnemy(data, *enemy);
    store(enemy->start, data.startPos, data.startRot);
    // store() covers position and rotation alone. The start is the one point here whose scale is
    // kept as well.
    data.startScale = enemy->start->localScale();
    store(enemy->end, data.endPos, data.endRot);
    data.curIndex = enemy->trackPointIn.curIndex;
    data.deltaDistance = enemy->trackPointIn.deltaDistance;
    store(enemy->bezierPoints, data.bezierPointsPos, data.bezierPointsRot);
    storeEncounter(data, *enemy);
    storePath(data, *enemy);
}

void ObstacleGroupTransition::TransEnemyControl(Ref<EnemyControl> enemy, const EnemyControlData& data) {
    SceneObject& object = enemy->object();
    put(object, data.localPosition, data.localRotation);
    // The order from here on matters: the copied types steer loadEncounter() and loadPath(), and
    // loadPath() may attach its nodes to start or end.
    takeEnemy(*enemy, data);
    enemy->start = add(object, "start", data.startPos, data.startRot);
    enemy->start->setLocalScale(data.startScale);
    enemy->end = add(object, "end", data.endPos, data.endRot);
    enemy->trackPointIn = {data.curIndex, data.deltaDistance};
    enemy->bezierPoints = addRow(object, "初始引导点-", data.bezierPointsPos, data.bezierPointsRot);
    loadEncounter(*enemy, data);
    loadPath(*enemy, data);
}

// ---------------------------------------------------------------- defence

void ObstacleGroupTransition::TransDefendEnemyObstacleData(DefendEnemyObstacleData& data,
                                                           Ref<DefendEnemyObstacle> obstacle) {
    const SceneObject& object = obstacle->object();
    takeObstacle(data, *obstacle);
    data.localPosition = object.localPosition();
    data.localRotation = object.localRotation();
    data.localScale = object.localScale();
    store(obstacle->stopPoint, data.stopPointPos, data.stopPointRot);
    data.waitSpecialAniName = obstacle->waitSpecialAni ? obstacle->waitSpecialAni->name() : "";
    // The rotation is written only for obstacles that turn when hit. If such an obstacle has no
    // centre yet, a default rotation is stored.
    if (obstacle->RotWhenHited)
        data.Rot_localRotation = obstacle->rotCenter ? obstacle->rotCenter->localRotation() : Quaternion();
    if (obstacle->hitPoint) store(obstacle->hitPoint, data.hitPointPos, data.hitPointRot);
    if (!obstacle->dontExit) {
        // Reset first, so a reused record does not keep an old exit when the obstacle may leave
        // but has no exit point. With dontExit set, the record's exit values are not touched.
        data.exitPointPos = {};
        data.exitPointRot = {};
        if (obstacle->exitPoint) store(obstacle->exitPoint, data.exitPointPos, data.exitPointRot);
    }
    store(obstacle->runBezierPoints, data.runBezierPointsPos, data.runBezierPointsRot);
    store(obstacle->exitBezierPoints, data.exitBezierPointsPos, data.exitBezierPointsRot);
    store(obstacle->hitBezierPoints, data.hitBezierPointsPos, data.hitBezierPointsRot);
}

void ObstacleGroupTransition::TransDefendEnemyObstacle(Ref<DefendEnemyObstacle> obstacle,
                                                       const DefendEnemyObstacleData& data) {
    SceneObject& object = obstacle->object();
    put(object, data.localPosition, data.localRotation);
    object.setLocalScale(data.localScale);
    takeObstacle(*obstacle, data);
    // The stop point belongs to the obstacle and is moved, not created, so it must exist. Exit and
    // hit points are optional and are skipped when absent.
    put(*obstacle->stopPoint, data.stopPointPos, data.stopPointRot);
    // The record knows the clip by name only. If there is no player, or it does not have that
    // name, waitSpecialAni keeps its previous value.
    if (obstacle->ani && obstacle->ani->has(data.waitSpecialAniName))
        obstacle->waitSpecialAni = obstacle->ani->state(data.waitSpecialAniName).clip;
    if (obstacle->RotWhenHited) {
        // Created on first need and reused later; its rotation is set on each load, so a turn from
        // the previous use does not carry over.
        if (!obstacle->rotCenter) obstacle->rotCenter = add(object, "旋转轴", {}, {});
        obstacle->rotCenter->setLocalRotation(data.Rot_localRotation);
    }
    if (!data.dontExit && obstacle->exitPoint)
        put(*obstacle->exitPoint, data.exitPointPos, data.exitPointRot);
    if (obstacle->hitPoint) put(*obstacle->hitPoint, data.hitPointPos, data.hitPointRot);
    // It comes from a pool, with the points of its last life.
    const auto renew = [&](Points& points, const char* name, const Places& places, const Turns& turns) {
        for (const Ref<SceneObject>& point : points)
            if (point) engine::destroy(point);
        points = addRow(object, name, places, turns);
    };
    renew(obstacle->runBezierPoints, "进入引导点_", data.runBezierPointsPos, data.runBezierPointsRot);
    renew(obstacle->exitBezierPoints, "离开引导点_", data.exitBezierPointsPos, data.exitBezierPointsRot);
    renew(obstacle->hitBezierPoints, "击飞引导点_", data.hitBezierPointsPos, data.hitBezierPointsRot);
}

void ObstacleGroupTransition::TransDefendEnemyStopData(DefendEnemyStopData& data, Ref<DefendEnemyStop> stop) {
    takeStop(data, *stop);
    data.localPosition = stop->object().localPosition();
}

void ObstacleGroupTransition::TransDefendEnemyStop(Ref<DefendEnemyStop> stop,
                                                   const DefendEnemyStopData& data) {
    takeStop(*stop, data);
    stop->object().setLocalPosition(data.localPosition);
}

// ---------------------------------------------------------------- turn-based fights

void ObstacleGroupTransition::TransEnemyTurnsData(EnemyTurnBasedControlData& data,
                                                  Ref<EnemyTurnBasedControl> enemy) {
    // The enemy's position and rotation travel with its values, but not its scale.
    takeTurnBased(data, *enemy);
    store(&enemy->object(), data.localPosition, data.loacalRotation);
}

void ObstacleGroupTransition::TransEnemyTurns(Ref<EnemyTurnBasedControl> enemy,
                                              const EnemyTurnBasedControlData& data) {
    takeTurnBased(*enemy, data);
    put(enemy->object(), data.localPosition, data.loacalRotation);
}

void ObstacleGroupTransition::TransTurnBasedStopData(TurnBasedStopData& data, Ref<TurnBasedStop> stop) {
    takeTurnBasedStop(data, *stop);
    data.localPosition = stop->object().localPosition();
}

void ObstacleGroupTransition::TransTurnBasedStop(Ref<TurnBasedStop> stop, const TurnBasedStopData& data) {
    takeTurnBasedStop(*stop, data);
    stop->object().setLocalPosition(data.localPosition);
}

// ---------------------------------------------------------------- bosses

void ObstacleGroupTransition::TransBossObstacle(Ref<BossObstacle> boss, const BossData& data) {
    boss->SetData(data);
}

std::shared_ptr<BossData> ObstacleGroupTransition::TransBossData(Ref<BossObstacle> boss) {
    // The result is a separate record built from what GetData returns, and the caller shares in
    // its ownership.
    return std::make_shared<BossData>(boss->GetData());
}

void ObstacleGroupTransition::TransPlebObstacle(Ref<PlebObstacle> pleb, const PlebData& data) {
    pleb->SetData(data);
}

std::shared_ptr<PlebData> ObstacleGroupTransition::TransPlebData(Ref<PlebObstacle> pleb) {
    return std::make_shared<PlebData>(pleb->GetData());
}

}
