/*
 * Turns what a placement says of its enemy into run and exit curves, into the speed at which it
 * should arrive, and into lines drawn for the author. Point lists are put together as start,
 * points between, end and given to a BezierUtil, so the drawn curve and the one run along come
 * from the same objects. Speeds come from the player's: his time for his way, less the delay, is
 * the time the enemy has for its own.
 */
#include "game/enemies/logics/enemy_data.h"

#include "game/enemies/bezier_util.h"
#include "game/enemies/enemy_control.h"

#include "engine/render/debug_draw.h"

#include <algorithm>

namespace game {

// Not as records: what they add isn't stored.
DESCRIBE(MeetEnemyData, void, FIELDS(backDistance, meetSpeed, playerSpeed, delay))
DESCRIBE(DontMeetEnemyData, void,
         FIELDS(moveType, moveSpeed, runSpeed, exitSpeed, exitStart, exitEnd, runBezierPoints,
                exitBezierPoints))
DESCRIBE(RunAfterEnemyData, void,
         FIELDS(stillDuration, stillDistance, moveSpeed, runSpeed, backDistance, meetSpeed, isHurtAlongTrack))
DESCRIBE(BackEnemyData, void,
         FIELDS(attackType, stopDistance, backtotalDistance, backDistance, meetSpeed, playerSpeed, delay))
DESCRIBE(StaticEnemyData, void, FIELDS(backDistance, meetSpeed))
DESCRIBE(DefendEnemyData, void,
         FIELDS(appearTime, attackFrequency, moveType, openMoveType, isTimeLocked, isHitObstacle, moveSpeed,
                backDistance, waitAfterShow, waitAfterShowTime, isSkillProtected, runEnd, runBezierPoints))

namespace {

using Points = std::vector<Ref<SceneObject>>;

constexpr float spacing = 0.5f;
const Color yellow{1, 235 / 255.0f, 4 / 255.0f, 1};

// The order is the curve's direction. With nothing between, the two ends alone remain.
Points through(Ref<SceneObject> start, Ref<SceneObject> end, const Points& between) {
    Points points{start};
    points.insert(points.end(), between.begin(), between.end());
    points.push_back(end);
    return points;
}

std::shared_ptr<BezierUtil> curve(Points points) {
    auto result = std::make_shared<BezierUtil>();
    result->Init(std::move(points), spacing);
    return result;
}

void drawCurve(const Points& points, Color color) {
    BezierUtil().OnDrawGizmos(points, color.r, color.g, color.b, color.a);
}

// From where it comes in to the placement.
void drawWayTo(const EnemyControl& control) {
    // On a straight way the enemy runs from `start` to the placement; the other kinds first come
    // to `end`, so the line begins there.
    const bool isStraight = control.moveType == EnemyMoveType::直线移动;
    engine::debugDraw::line((isStraight ? control.start : control.end)->position(),
                            control.object().position(), yellow);
}

void drawWayIn(const EnemyControl& control) {
    if (control.moveType == EnemyMoveType::直线移动)
        engine::debugDraw::line(control.start->position(), control.end->position(), yellow);
}

// That brings it to the placement when a player has run so far.
float enemySpeed(const EnemyControl& control, float playerSpeed, float playerWay, float delay) {
    // 0 stands for no speed that would do: a player who stands, a way of none, or a delay that
    // uses up all his time.
    if (playerSpeed <= 0 || control.distance <= 0) return 0;
    // At speed 10 over 40 with a delay of 1 the enemy has 40 / 10 - 1 = 3 seconds.
    const float time = playerWay / playerSpeed - delay;
    if (time <= 0) return 0;
    // Local positions are relative to the parent, so their length is taken as the way left to the
    // placement. In 3 seconds a straight way of 30 needs speed 10; a curve of 20 with 10 after it
    // needs the same.
    switch (control.moveType) {
    case EnemyMoveType::抛物线:
        // The parabola takes its totalTime whatever the speed, so the rest of the way has to fit
        // into what remains: with 1 of 3 seconds in the air, 12 units need 12 / 2 = 6. When
        // nothing remains, 0 avoids a division by zero.
        return time <= control.totalTime ? 0
                                         : control.end->localPosition().length() / (time - control.totalTime);
    case EnemyMoveType::曲线移动:
        return (curve(control.TransformBezierPoints())->totalDistance +
                control.end->localPosition().length()) /
               time;
    default:
        return control.start->localPosition().length() / time;
    }
}

}

// ---------------------------------------------------------------- meeting

float MeetEnemyData::GetEnemySpeed(const EnemyControl& control) const {
    return enemySpeed(control, playerSpeed, control.distance, delay);
}

void MeetEnemyData::OnDrawGizmosSelected(const EnemyControl& control) const {
    drawWayTo(control);
}

// ---------------------------------------------------------------- passing by

std::shared_ptr<BezierUtil> DontMeetEnemyData::GetRunBezier(const EnemyControl& control) const {
    return curve(through(control.end, exitStart, runBezierPoints));
}

std::shared_ptr<BezierUtil> DontMeetEnemyData::GetExitBezier(const EnemyControl&) const {
    return curve(through(exitStart, exitEnd, exitBezierPoints));
}

void DontMeetEnemyData::OnDrawGizmosSelected(const EnemyControl& control) const {
    drawWayIn(control);
    // The exit objects are read here for this move type alone.
    if (moveType != DontMeetEnemyMoveType::空中落地移动) return;
    drawCurve(through(control.end, exitStart, runBezierPoints), yellow);
    drawCurve(through(exitStart, exitEnd, exitBezierPoints), {0, 1, 0, 1});
}

// ---------------------------------------------------------------- the others

void RunAfterEnemyData::OnDrawGizmosSelected(const EnemyControl& control) const {
    drawWayIn(control);
}

float BackEnemyData::GetEnemySpeed(const EnemyControl& control) const {
    // The player's way ends stopDistance short of the full one: 40 with a stopDistance of 10
    // counts as 30. With both equal and no delay, no time is left and the speed is 0.
    return enemySpeed(control, playerSpeed, control.distance - stopDistance, delay);
}

void BackEnemyData::OnDrawGizmosSelected(const EnemyControl& control) const {
    drawWayTo(control);
}

Points DefendEnemyData::TransformBezierPoints(Ref<SceneObject> start, Ref<SceneObject> end,
                                              const Points& bezierPoints) {
    return through(start, end, bezierPoints);
}

std::shared_ptr<BezierUtil> DefendEnemyData::GetRunBezier(const EnemyControl& control) const {
    // With openMoveType set the enemy first comes in to `end`, so its run begins there; otherwise
    // the run begins at `start`.
    return curve(TransformBezierPoints(openMoveType ? control.end : control.start, runEnd, runBezierPoints));
}

void DefendEnemyData::OnDrawGizmosSelected(const EnemyControl& control) const {
    if (openMoveType) drawWayIn(control);
    if (moveType == DefendEnemyMoveType::曲线移动不攻击)
        drawCurve(through(openMoveType ? control.end : control.start, runEnd, runBezierPoints), {0, 1, 0, 1});
}

}
