/*
 * Places an enemy's entrance on the road while a segment is being edited, and draws how the enemy
 * will come in. UpdateInSegment drives the editing: it turns trackLength into trackPointIn, a leg
 * of the road line plus the way along that leg, and then tidies the lists. GetPoint walks from
 * trackPointIn, so it needs one that was worked out from the same way points. GetActivePosition
 * uses that walk only without a ground; with one it asks the track info instead. The drawing
 * methods read the settings and change none of them.
 */
#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/animation/clip.h"
#include "engine/render/debug_draw.h"

#include <algorithm>

namespace game {

// Two way points are the least that make a leg, and UpdateTrackIndexAndOffset reads the second
// without a test. The lists are tidied even when there is no road.
void EnemyControl::UpdateInSegment() {
    const std::vector<Vector3> wayPoints = GetWayPoints();
    if (wayPoints.size() > 1) UpdateTrackIndexAndOffset(wayPoints);
    UpdateBezierPoints();
    UpdateEnemyDeadBack();
    if (crossType == CrossType::追赶) end->setLocalPosition({});
}

// Empty unless a parent is a segment author with a generator, so callers check the size before
// they use a leg.
std::vector<Vector3> EnemyControl::GetWayPoints() const {
    const auto author = object().getInParents<SegmentGeneratorEditorBehavior>();
    if (!author || !author->segmentGenerator) return {};
    return SegmentGeneratorEditorBehavior::LineOf(*author->segmentGenerator, 0, author->object().position(),
                                                  author->object().rotation());
}

// Each entry of wayPointDistances is the length of the leg that ends at that point, with 0 for the
// first. Take legs of 10 and 15 and a trackLength of 18: the loop stops at i = 2 with way = 25, so
// curIndex is 1 and deltaDistance is 15 - (25 - 18) = 8. A trackLength of exactly 10 stays at the
// end of the first leg.
void EnemyControl::UpdateTrackIndexAndOffset(const std::vector<Vector3>& wayPoints) {
    wayPointDistances.assign(wayPoints.size(), 0);
    totalDistance = 0;
    for (size_t i = 1; i < wayPoints.size(); ++i)
        totalDistance += wayPointDistances[i] = engine::distance(wayPoints[i - 1], wayPoints[i]);
    // Written back to the field, so a length past the road's end is cut to the end for good.
    trackLength = std::clamp(trackLength, 0.0f, totalDistance);
    size_t i = 1;
    float way = wayPointDistances[1];
    while (way < trackLength && i + 1 < wayPoints.size()) way += wayPointDistances[++i];
    trackPointIn.curIndex = static_cast<int32_t>(i) - 1;
    trackPointIn.deltaDistance = wayPointDistances[i] - (way - trackLength);

    const Vector3 direction = (wayPoints[i] - wayPoints[i - 1]).normalized();
    Vector3 place = wayPoints[i - 1] + direction * trackPointIn.deltaDistance;
    // Only these two kinds are shifted sideways, to the right of the leg's direction for a
    // positive trackShift. 相遇 gets the height alone, and the others stay on the line.
    const bool isBeside = crossType == CrossType::追赶 || crossType == CrossType::倒退;
    if (isBeside || crossType == CrossType::相遇) place += Vector3::up() * trackHeight;
    if (isBeside) place += Quaternion::lookRotation(direction) * Vector3::right() * trackShift;
    object().setPosition(place);
}

// Drops points whose objects are gone. dontMeetEnemyData has to exist for every crossType, as its
// two lists are tidied without a look at the kind.
void EnemyControl::UpdateBezierPoints() {
    for (auto* points :
         {&bezierPoints, &dontMeetEnemyData->runBezierPoints, &dontMeetEnemyData->exitBezierPoints})
        std::erase_if(*points, [](const Ref<SceneObject>& point) { return !point; });
}

// Builds a new list in the order of the death clips and carries over each backDistance by clip
// name. The old list is replaced last because the lookups still read it.
void EnemyControl::UpdateEnemyDeadBack() {
    const auto& templates = SpawnManager::Instance()->enemys;
    if (enemyId < 1 || static_cast<size_t>(enemyId) > templates.size()) return;
    const Ref<EnemyBase> enemy = templates[static_cast<size_t>(enemyId - 1)]->get<EnemyBase>();
    Records<EnemyDeadBackData> backs;
    for (const auto& clip : enemy->deadClip) {
        if (!clip) continue;
        backs.push_back(std::make_shared<EnemyDeadBackData>());
        backs.back()->animationName = clip->name();
        backs.back()->backDistance = GetEnemyDeadBackData(enemyDeadBack, clip->name());
    }
    enemyDeadBack = std::move(backs);
}

// With legs of 10 and 15 and trackPointIn at 8 on the second, a way of -12 gives along = -4; one
// step back adds 10, so the point lies 6 along the first leg. Beyond either end of the road the
// first or last leg is continued in a straight line.
Vector3 EnemyControl::GetPoint(const std::vector<Vector3>& wayPoints, float way) const {
    auto i = static_cast<size_t>(trackPointIn.curIndex);
    // Takes i by reference, so it measures whichever leg the loops have reached; going back, i
    // must drop before the call.
    const auto length = [&] { return engine::distance(wayPoints[i], wayPoints[i + 1]); };
    float along = trackPointIn.deltaDistance + way;
    while (along < 0 && i > 0) {
        --i;
        along += length();
    }
    for (; i + 2 < wayPoints.size() && along > length(); ++i) along -= length();
    return wayPoints[i] + (wayPoints[i + 1] - wayPoints[i]).normalized() * along;
}

// A 追赶 enemy is made when the runner is distance past this object, any other kind when he is still
// distance short of it. On false, position is left as it was.
bool EnemyControl::GetActivePosition(Vector3& position) {
    const bool isChased = crossType == CrossType::追赶;
    if (ground) {
        const auto place = GetEnemyTrackInfo();
        position = object().position() +
                   (isChased ? MoveForward(*place, distance, true) : -MoveBack(*place, distance, true));
        return true;
    }
    const std::vector<Vector3> wayPoints = GetWayPoints();
    if (wayPoints.size() < 2) return false;
    position = GetPoint(wayPoints, isChased ? distance : -distance);
    return true;
}

// ---------------------------------------------------------------- previews

void EnemyControl::ShowEnemy() {
    // One preview at a time: after a change of enemyId, HideEnemy has to come first.
    if (object().getBelow<EnemyBase>(true)) return;
    const Ref<SceneObject> source = SpawnManager::Instance()->enemys.at(static_cast<size_t>(enemyId - 1));
    clone(*source, start).setActive(true);
}

void EnemyControl::HideEnemy() {
    for (EnemyBase* enemy : object().getAllBelow<EnemyBase>(true)) engine::destroyNow(&enemy->object());
}

// The acceleration is solved so that the height meets the end at totalTime, which mustn't be 0.
// With both ends level, startSpeed 10 and totalTime 2 it is 2 * (0 - 20) / 4 = -10: the height is
// 5 at time 1 and back to 0 at time 2.
Vector3 EnemyControl::PointOfParabola(float time) const {
    const Vector3 from = start->position(), to = end->position();
    const float acceleration = 2 * (to.y - from.y - startSpeed * totalTime) / (totalTime * totalTime);
    const float part = engine::clamp01(time / totalTime);
    return {engine::lerp(from.x, to.x, part), from.y + startSpeed * time + acceleration * time * time / 2,
            engine::lerp(from.z, to.z, part)};
}

void EnemyControl::DrawApproach() const {
    const Color red{1, 0, 0, 1};
    // A 防守 enemy has a way in only when its data turns openMoveType on.
    if (crossType == CrossType::防守 && !defendEnemyData->openMoveType) return;
    if (moveType == MoveType::曲线移动) BezierUtil().OnDrawGizmos(TransformBezierPoints(), 1, 0, 0, 1);
    if (moveType != MoveType::抛物线 || totalTime <= 0) return;
    const float step = totalTime / 50;
    for (int i = 0; i < 50; ++i)
        engine::debugDraw::line(PointOfParabola(step * static_cast<float>(i)),
                                PointOfParabola(step * static_cast<float>(i + 1)), red);
}

// Entrances on a ground are drawn regardless of showGizmos, which matters only for those without
// one.
void EnemyControl::OnDrawGizmos() const {
    if (!ground && !showGizmos) return;
    if (crossType != CrossType::静止) DrawApproach();
    const bool mayLeave =
        crossType == CrossType::追赶 || crossType == CrossType::倒退 || crossType == CrossType::静止;
    // splineObstacleAttribute must be set once movePathType is 曲线移动, since it's used here without
    // a test.
    if (mayLeave && movePathType == MovePathType::曲线移动) splineObstacleAttribute->DrawGizmos(start);
    switch (crossType) {
    case CrossType::相遇:
        meetEnemyData->OnDrawGizmosSelected(*this);
        break;
    case CrossType::不相遇:
        dontMeetEnemyData->OnDrawGizmosSelected(*this);
        break;
    case CrossType::追赶:
        runAfterEnemyData->OnDrawGizmosSelected(*this);
        break;
    case CrossType::倒退:
        backEnemyData->OnDrawGizmosSelected(*this);
        break;
    case CrossType::防守:
        defendEnemyData->OnDrawGizmosSelected(*this);
        break;
    case CrossType::静止:
        break;
    }
}

}
