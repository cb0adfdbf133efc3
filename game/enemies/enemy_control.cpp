/*
 * Brings one enemy onto the road for a placement and tells it how to come. Init works out the
 * place on the track, and onLateFrame then compares it with the runner's until the enemy is due.
 * CreateEnemy takes it from the pool, gives it logic, hp and a way in, and passes EnemyInitEvent
 * to Reset; when the entrance is over, that event gives the logic the data of its crossType. The
 * place, enemyTrackIn, is shared by these steps: without it nothing is created and an enemy still
 * entering is sent back.
 */
#include "game/enemies/enemy_control.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/kinds/fire_enemy.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/back_enemy_logic.h"
#include "game/enemies/logics/defend_enemy_logic.h"
#include "game/enemies/logics/dont_meet_enemy_logic.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/enemies/logics/meet_enemy_logic.h"
#include "game/enemies/logics/run_after_enemy_logic.h"
#include "game/enemies/logics/static_enemy_logic.h"
#include "game/enemies/test_enemy_hp.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/track/data/enemy_records.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(EnemyControl, MovementBehaviour,
         FIELDS(crossType, moveType, isHurtInterrupt, actionType, enemyId, level, HP, distance, trackLength,
                trackHeight, trackShift, start, end, trackPointIn, bezierPoints, startSpeed, totalTime,
                needFaceToPlayer, standAniId, standDelay, lookPlayer, isCreated, wayPointDistances,
                totalDistance, ground, showGizmos, isBombSelf, specialRate, enemyDeadBack, needCheckGround)
             FIELDS(meetEnemyData, dontMeetEnemyData, runAfterEnemyData, backEnemyData, staticEnemyData,
                    defendEnemyData, movePathType, moveObstacleAttribute, splineObstacleAttribute, holdtime,
                    useFlyAnims, needDropToGroundWhenDie, useOwnBeAttackDistance, beAttackDistance,
                    useOwnRecycleDistance, recycleDistance, needStopDefendWhenDie, isPushEnemy,
                    UseSelfHPConfig) METHODS(Init, IsEnemyActive, UpdateInSegment, UpdateBezierPoints,
                                             UpdateEnemyDeadBack, ShowEnemy, HideEnemy, CreateEncounterData,
                                             EnemyInitEvent, OnDrawGizmos) RECORDS(GetEnemyTrackInfo))

EnemyControl::EnemyControl() {
    CreateEncounterData();
}

// All six are made whatever the crossType, since SetApproach and EnemyInitEvent read the one they
// need without asking whether it is there.
void EnemyControl::CreateEncounterData() {
    meetEnemyData = std::make_shared<MeetEnemyData>();
    dontMeetEnemyData = std::make_shared<DontMeetEnemyData>();
    runAfterEnemyData = std::make_shared<RunAfterEnemyData>();
    backEnemyData = std::make_shared<BackEnemyData>();
    staticEnemyData = std::make_shared<StaticEnemyData>();
    defendEnemyData = std::make_shared<DefendEnemyData>();
}

// ---------------------------------------------------------------- when it comes

void EnemyControl::onWake() {
    // Must be found before Init, which reads the track nodes of this piece.
    ground = object().getInParents<Ground>();
}

void EnemyControl::onDisabled() {
    // Stops onLateFrame, and makes an EnemyInitEvent that comes later recycle its enemy.
    enemyTrackIn = nullptr;
}

void EnemyControl::Init() {
    // A placement used again may make its enemy again.
    isCreated = false;
    enemyTrackIn = GetEnemyTrackInfo();
}

std::shared_ptr<EnemyTrackInfo> EnemyControl::GetEnemyTrackInfo() {
    auto place = std::make_shared<EnemyTrackInfo>();
    place->trackPoint = trackPointIn;
    place->curGround = ground;
    place->curGroundNodes = ground->trackNodes.at(0).nodes;
    // Called last, when the point, the piece and its nodes are filled in.
    RefreshGroundNode(*place);
    return place;
}

void EnemyControl::onLateFrame() {
    // The place is checked before IsEnemyActive, which reads through it. Enemies that act in a
    // show don't come by distance.
    if (isCreated || !enemyTrackIn || isPushEnemy || !IsEnemyActive()) return;
    // Set before the attempt, so a missing enemy is logged once and not in every frame.
    isCreated = true;
    CreateEnemy({});
}

bool EnemyControl::IsEnemyActive() {
    const auto& runner = PlayerControl::Instance()->playerTrackInfo;
    // Defenders never come by distance; something else has to call CreateEnemy for them.
    if (!runner || crossType == CrossType::防守 || !runner->curGround) return false;
    // Farther away a distance isn't a number.
    const Ref<Ground> there = runner->curGround;
    if (ground != there && ground != there->nextGround && ground != there->preGround) return false;
    // With a distance of 30, an ordinary enemy comes once the runner is less than 30 before its
    // place, and also if the runner is already past it. A chasing one comes once the runner is
    // more than 30 past it.
    return crossType == CrossType::追赶 ? *runner - *enemyTrackIn > distance
                                        : *enemyTrackIn - *runner < distance;
}

// ---------------------------------------------------------------- the enemy

Ref<EnemyBase> EnemyControl::CreateEnemy(EnemyBase::RemoveEnemyEvent RemoveEnemyEvt) {
    const Ref<SceneObject> made = SpawnManager::Instance()->GetSpawnObject(SpawnType::小怪, enemyId);
    // The caller gets an empty reference and must be ready for it.
    if (!made) {
        engine::logError(engine::str(object().path(), ": there is no enemy ", enemyId));
        return {};
    }
    made->setParent(&RunScope::things(), false);
    made->setPose(start->position(), start->rotation());
    made->setLocalScale(start->localScale());
    made->setActive(true);
    const Ref<EnemyBase> enemy = made->get<EnemyBase>();
    // First of the settings, because the lines below write into the logic it makes.
    enemy->SetEnemyLogic(static_cast<int32_t>(crossType));
    EnemyLogicBase& logic = *enemy->enemyLogic;
    // Both get the same value, so the hp bar starts at a share of 1.
    logic.hp = enemy->HP = ChooseHP();
    // One level for each full 100 hp, and at least 1: 250 gives 2 and 80 gives 1.
    logic.level = std::max(1, static_cast<int32_t>(logic.hp / 100));
    logic.isHurtInterrupt = isHurtInterrupt;
    // The way in has to be known before Reset, which starts the enemy.
    SetApproach(logic);
    if (const Ref<FireEnemy> fire = made->get<FireEnemy>()) fire->SetCheckGround(needCheckGround);
    // EnemyInitEvent may run inside this call, if the kind has no entrance of its own, so it can't
    // count on the settings written below.
    enemy->Reset(enemyId, actionType, standDelay, lookPlayer, isPushEnemy, enemyDeadBack,
                 {this, &EnemyControl::EnemyInitEvent}, std::move(RemoveEnemyEvt));
    // The second argument is true when the draw is under specialRate, which works as a percentage;
    // a rate of 0 never gives true.
    if (const Ref<MouseEnemy> mouse = made->get<MouseEnemy>())
        mouse->SetSpecialData(isBombSelf, engine::random::range(0, 100) < specialRate);
    enemy->SetDropToGroundWhenDie(needDropToGroundWhenDie);
    enemy->SetUseFlyAnims(useFlyAnims);
    enemy->SetBeAttackDistance(useOwnBeAttackDistance, beAttackDistance);
    enemy->SetRecycleDistance(useOwnRecycleDistance, recycleDistance);
    enemy->needStopDefendWhenDie = needStopDefendWhenDie;
    return enemy;
}

float EnemyControl::ChooseHP() const {
    const Ref<TestEnemyHP> test = TestEnemyHP::instance;
    const Ref<LevelModelManager> played = LevelModelManager::Instance;
    // The test table counts only if this placement doesn't insist on its own HP and the level has
    // a row with UseTest.
    if (UseSelfHPConfig || !test || !played) return static_cast<float>(HP);
    const auto row = test->testEnemyHPDict.find(played->levelID);
    if (row == test->testEnemyHPDict.end() || !row->second.UseTest) return static_cast<float>(HP);
    const std::vector<float>& scales = row->second.EnemyHPScale;
    // Ids start at 1 and places at 0. With an HP of 200 and scales of 1 and 1.5, enemy 2 gets 300.
    // Enemy 3 has no scale and gets 200; an id of 0 becomes a huge place and gets 200 too.
    const auto place = static_cast<size_t>(enemyId - 1);
    return row->second.HP * (place < scales.size() ? scales[place] : 1);
}

void EnemyControl::SetApproach(EnemyLogicBase& logic) const {
    // A standing enemy has no way in, and a defender has one only with openMoveType. Returning
    // here also means that their end is never read.
    if (crossType == CrossType::静止 || (crossType == CrossType::防守 && !defendEnemyData->openMoveType))
        return;
    const Vector3 from = start->position(), to = end->position();
    if (moveType == MoveType::曲线移动) {
        const auto way = std::make_shared<BezierUtil>();
        way->Init(TransformBezierPoints(), 0.5f);
        logic.InitCurveData(way, from, to);
    } else if (moveType == MoveType::直线移动) {
        // A meeting enemy stops at the placement itself, the others at the end point.
        logic.InitMoveData(from, crossType == CrossType::相遇 ? object().position() : to);
    } else {
        // Any other moveType is taken as a parabola.
        logic.InitParabolaData(from, to, startSpeed, totalTime);
    }
}

std::vector<Ref<SceneObject>> EnemyControl::TransformBezierPoints() const {
    // The curve runs from start through the points between to end, so two points between make four
    // in all.
    std::vector<Ref<SceneObject>> points{start};
    points.insert(points.end(), bezierPoints.begin(), bezierPoints.end());
    points.push_back(end);
    return points;
}

void EnemyControl::EnemyInitEvent(Ref<EnemyBase> enemy) {
    // Its piece may have left the road during the entrance.
    if (!enemyTrackIn) return enemy->Recycle();
    // The kind has finished its entrance by now, and the logic is still the one made for this
    // crossType in CreateEnemy.
    EnemyLogicBase& logic = *enemy->enemyLogic;
    const Vector3 place = object().position();
    const auto& runner = PlayerControl::Instance()->playerTrackInfo;
    // Worked out only in the cases that call it; 0 when the runner has no place on the track.
    const auto ahead = [&] { return runner ? *enemyTrackIn - *runner : 0; };
    // Each case casts to a reference, which throws if the logic is of another type. What
    // SetEnemyLogic makes for a crossType must therefore match the case here.
    switch (crossType) {
    case CrossType::相遇:
        dynamic_cast<MeetEnemyLogic&>(logic).Init(enemyTrackIn, place, ahead(), meetEnemyData->backDistance,
                                                  meetEnemyData->meetSpeed, enemy->minMeetAngle,
                                                  needFaceToPlayer);
        break;
    case CrossType::不相遇: {
        auto& passing = dynamic_cast<DontMeetEnemyLogic&>(logic);
        const DontMeetEnemyData& data = *dontMeetEnemyData;
        // This way of moving has no run and no exit, so their curves aren't asked for.
        if (data.moveType == DontMeetEnemyMoveType::仅空中移动)
            passing.InitMoveOnlyData(data.moveSpeed, needFaceToPlayer);
        else
            passing.InitRunExitData(data.GetRunBezier(*this), data.GetExitBezier(*this), data.moveSpeed,
                                    data.runSpeed, data.exitSpeed, needFaceToPlayer);
        break;
    }
    case CrossType::追赶: {
        const RunAfterEnemyData& data = *runAfterEnemyData;
        // The meet angle is negated here, unlike in the other cases that pass it: with the default
        // of 90 this logic gets -90.
        dynamic_cast<RunAfterEnemyLogic&>(logic).Init(enemyTrackIn, trackShift, trackHeight, data.moveSpeed,
                                                      data.runSpeed, data.stillDuration, data.stillDistance,
                                                      data.backDistance, data.meetSpeed, -enemy->minMeetAngle,
                                                      data.isHurtAlongTrack, *this);
        break;
    }
    case CrossType::倒退: {
        const BackEnemyData& data = *backEnemyData;
        dynamic_cast<BackEnemyLogic&>(logic).Init(
            enemyTrackIn, place, data.attackType, ahead(), data.stopDistance, data.backtotalDistance,
            data.backDistance, data.meetSpeed, enemy->minMeetAngle, trackShift, trackHeight, *this);
        break;
    }
    case CrossType::静止:
        dynamic_cast<StaticEnemyLogic&>(logic).Init(start->position(), staticEnemyData->backDistance,
                                                    staticEnemyData->meetSpeed, enemy->minMeetAngle,
                                                    standAniId, *this);
        break;
    case CrossType::防守:
        // Only this moveType has a curve to follow; for the others the logic gets a null one.
        dynamic_cast<DefendEnemyLogic&>(logic).Init(defendEnemyData->moveType ==
                                                            DefendEnemyMoveType::曲线移动不攻击
                                                        ? defendEnemyData->GetRunBezier(*this)
                                                        : nullptr,
                                                    defendEnemyData, needFaceToPlayer);
        break;
    }
}

float EnemyControl::GetEnemyDeadBackData(const Records<EnemyDeadBackData>& enemyDeadBack,
                                         const std::string& name) {
    // The first record with the clip's name wins. Without one the result is 0, and BackStep then
    // leaves the dead enemy where it is while its clip plays.
    const auto found =
        std::ranges::find_if(enemyDeadBack, [&](const auto& back) { return back->animationName == name; });
    return found == enemyDeadBack.end() ? 0 : (*found)->backDistance;
}

}
