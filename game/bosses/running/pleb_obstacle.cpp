/*
 * Turns a place of the road into an order for a running boss. In each frame of a running game the
 * obstacle measures how near the boss or the runner is, and the first one within hitDistance makes
 * it switch itself off and act: it brings the boss in or finds it, hands it state, speed and
 * throws, then sets it on a path, hides it or lets it run on. For a path the boss is handed this
 * obstacle, whose InitSpline methods fill an interpolator with world points timed by length.
 * OnShowObstacles arms it again.
 */
#include "game/bosses/running/pleb_obstacle.h"

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/obstacles/types.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/spline_interpolator.h"

#include "engine/render/debug_draw.h"

#include <algorithm>

namespace game {

DESCRIBE(PlebObstacle, Component,
         FIELDS(plebData, color) METHODS(OnShowObstacles, ShowTemp, HideTemp, PathPointAdd, PathPointRemove,
                                         PathPointStart, OnDrawGizmos))

void PlebObstacle::SetData(const PlebData& dataVal) {
    plebData.SetData(dataVal);
    object().setLocalPosition(plebData.localPosition);
    object().setLocalRotation(plebData.localRotation);
    object().setLocalScale(plebData.localScale);
}

// The object's present transform overwrites the record first, so a move made after SetData is
// kept.
PlebData PlebObstacle::GetData() {
    plebData.localPosition = object().localPosition();
    plebData.localRotation = object().localRotation();
    plebData.localScale = object().localScale();
    PlebData copy;
    copy.SetData(plebData);
    return copy;
}

void PlebObstacle::OnShowObstacles() {
    setEnabled(true);
}

// ---------------------------------------------------------------- acting

void PlebObstacle::onFrame() {
    if (!Master::IsGameRun()) return;
    const Ref<PlebManager> bosses = PlebManager::Instance();
    if (!bosses) return;
    if (plebData.isHitNpc && bosses->HasPleb(plebData.plebId)) {
        const Ref<PlebControl> boss = bosses->GetPleb(plebData.plebId);
        // A boss that is inactive or has isHitFly set does not count as near.
        if (boss->object().isActive() && !boss->isHitFly) Test(boss->object().position());
    }
    // If the boss's test has just acted or given up, the component is already off and this one is
    // skipped, so one frame cannot act twice.
    if (isEnabled() && plebData.isHitPlayer) Test(PlayerControl::Instance()->object().position());
}

void PlebObstacle::Test(Vector3 target) {
    const SceneObject& player = PlayerControl::Instance()->object();
    const Vector3 here = object().position();
    // Measured against the runner even when the target is the boss: once he has passed, the chance
    // is gone. With the runner at z 10 facing +z, an obstacle at z 8 gives -2 and goes off without
    // acting.
    if (dot(player.forward(), here - player.position()) < 0)
        setEnabled(false);
    else if (distance(target, here) < plebData.hitDistance)
        Act();
}

void PlebObstacle::Act() {
    setEnabled(false); // once each time that the road shows it
    PlebManager& bosses = *PlebManager::Instance();
    Ref<PlebControl> boss;
    if (plebData.isIn) {
        boss = bosses.ShowPleb(plebData.plebId);
        if (boss) InitPlebControlSite(*boss);
    } else if (bosses.HasPleb(plebData.plebId)) {
        boss = bosses.GetPleb(plebData.plebId);
    }
    // ShowPleb may give nothing, and a boss to be changed may not be here; the obstacle is then
    // used up without effect.
    if (!boss) return;
    boss->SetPlebRunState(plebData.runState);
    if (plebData.isChangeSpeed) boss->SetSpeed(plebData.speedScale);
    if (plebData.isDropProp) boss->SetDropProp(plebData);
    if (plebData.isSelfProp) boss->SetSelfSpawn(plebData);
    if (plebData.isHitSpawn) boss->SetHitSpawn(plebData);
    // A spline record does not hide the boss here even with isOut set, and one whose points lead
    // nowhere falls through to ResetRunning.
    if (plebData.isSpline && HasPath())
        boss->ResetPathRun(this);
    else if (plebData.isOut && !plebData.isSpline)
        bosses.HidePleb(plebData.plebId);
    else
        boss->ResetRunning();
}

void PlebObstacle::InitPlebControlSite(PlebControl& boss) {
    // Without points the boss starts just where the obstacle stands.
    const Vector3 offset = plebData.points.empty() ? Vector3{} : plebData.points.front();
    boss.object().setPosition(object().position() + offset);
}

// ---------------------------------------------------------------- paths

void PlebObstacle::InitSpline(SplineInterpolator& interp) {
    StartSpline(interp, plebData.points, plebData.splineTime);
}

// Who is here already begins where this stands.
void PlebObstacle::InitSplineSelf(SplineInterpolator& interp) {
    std::vector<Vector3> path = plebData.points;
    // Points are local to the obstacle, so a zero in front is its own place.
    path.insert(path.begin(), Vector3{});
    StartSpline(interp, path, plebData.splineTime);
}

// Asks whether any point differs from where the boss starts: the first point if it comes in, the
// obstacle if it is here already. A lone point {0, 0, 4} is thus a path for a boss that is here,
// but not for one that comes in.
bool PlebObstacle::HasPath() const {
    const std::vector<Vector3>& points = plebData.points;
    const Vector3 first = plebData.isIn && !points.empty() ? points.front() : Vector3{};
    return std::ranges::any_of(points, [&](Vector3 point) { return distance(point, first) > 0; });
}

// At an even pace.
void PlebObstacle::StartSpline(SplineInterpolator& interp, const std::vector<Vector3>& points,
                               float totalTime) {
    // With fewer than two points the interpolator is left as it was, not even reset.
    if (points.size() < 2) return;
    std::vector<float> way{0};
    // way[i] is the length from the start to point i. Points at z 0, 4 and 12 with a total time of
    // 6 give lengths 0, 4 and 12, and so times 0, 2 and 6.
    for (size_t i = 1; i < points.size(); ++i) way.push_back(way.back() + distance(points[i - 1], points[i]));
    interp.Reset();
    // Points that all coincide have no length, and get time 0 instead of a division by zero.
    for (size_t i = 0; i < points.size(); ++i)
        interp.AddPoint(object().pointToWorld(points[i]), {},
                        way.back() > 0 ? totalTime * way[i] / way.back() : 0, {0, 1});
    interp.StartInterpolation(false, ObstacleWrapMode::ONCE);
}

// ---------------------------------------------------------------- authoring

void PlebObstacle::ShowTemp() {
    // Places the boss as Act does for one that comes in, but hands it no state, speed or path.
    if (const Ref<PlebManager> bosses = PlebManager::Instance())
        if (const Ref<PlebControl> boss = bosses->ShowPleb(plebData.plebId)) InitPlebControlSite(*boss);
}

void PlebObstacle::HideTemp() {
    if (const Ref<PlebManager> bosses = PlebManager::Instance()) bosses->HidePleb(plebData.plebId);
}

void PlebObstacle::OnDrawGizmos() const {
    const Vector3 middle = object().position() + Vector3::up() * 0.5f;
    engine::debugDraw::box(engine::Bounds{middle, Vector3::one() * 0.5f}, color);
}

void PlebObstacle::PathPointAdd() {
    std::vector<Vector3>& path = plebData.points;
    // Each new point lies 4 further along z than the last, so three added to an empty path stand
    // at 4, 8 and 12.
    path.push_back(path.empty() ? Vector3{0, 0, 4} : path.back() + Vector3{0, 0, 4});
}

void PlebObstacle::PathPointRemove() {
    if (!plebData.points.empty()) plebData.points.pop_back();
}

}
