/*
 * Lays copies of a prefab along a spline and lets its control points be put away and brought back.
 * Lay does the main work: it settles the number, hands the points to the spline controller and
 * clones the prefab at even shares of the curve. GoldCreater and SpawnCreater differ in where the
 * prefab comes from and in when there is a curve. Shown control points are child objects; hidden
 * ones survive as local positions in splinePointsPos.
 */
#include "game/pickups/lines/pickup_line.h"

#include "game/core/log/tobrin_log.h"
#include "game/pickups/lines/line_spline.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(PickupLine, Component,
         FIELDS(goldPrefab, splineController, splineInterpolator, splinePoints, golds, goldNum, isHideSpline,
                splinePointsPos, isCreatedGold)
             METHODS(HideSplineController, ShowSpineController, ClearSplineController, Clear, OnDrawGizmos))
DESCRIBE(GoldCreater, PickupLine, FIELDS(localGoldNum) METHODS(CreateGolds, ClearGolds))
DESCRIBE(SpawnCreater, PickupLine,
         FIELDS(normalGoldCount) METHODS(CreateSpawn, ClearSpawns, CreateSpawnCreater))

void PickupLine::SetupSplineController(const std::vector<Ref<SceneObject>>& transforms) {
    splinePoints = transforms;
    splineController->SetupSplineController(transforms);
}

void PickupLine::HideSplineController() {
    // Places are read before ClearSplineController destroys the points. Without points the places
    // saved earlier are kept, so hiding twice loses nothing.
    if (!splinePoints.empty()) {
        splinePointsPos.clear();
        for (const Ref<SceneObject>& point : splinePoints) splinePointsPos.push_back(point->localPosition());
        ClearSplineController();
    }
    isHideSpline = true;
    splineController->drawGizmos = false;
}

void PickupLine::ShowSpineController() {
    if (!splinePointsPos.empty()) {
        std::vector<Ref<SceneObject>> points;
        for (size_t i = 0; i < splinePointsPos.size(); ++i) {
            SceneObject& point = SceneObject::create(engine::str("point_", i), &object());
            // The places are relative to this object, so the points follow it if it was moved
            // while they were hidden.
            point.setLocalPosition(splinePointsPos[i]);
            point.setLocalRotation(TurnOfPoint());
            points.emplace_back(&point);
        }
        SetupSplineController(points);
    }
    isHideSpline = false;
    splineController->drawGizmos = true;
}

void PickupLine::ClearSplineController() {
    splineController->Clear();
    // The exchange empties the list first, so that no destroyed point can be reached through it.
    for (const Ref<SceneObject>& point : std::exchange(splinePoints, {}))
        if (point) engine::destroyNow(point);
}

// Destroys all children, not just those in golds: pickups of an earlier lay that are no longer
// listed go too, and so do control points that are shown.
void PickupLine::ClearLaid() {
    for (const Ref<SceneObject>& laid : std::exchange(golds, {}))
        if (laid) engine::destroyNow(laid);
    for (SceneObject* child : object().children()) engine::destroyNow(child);
    std::erase(splinePoints, nullptr); // they were children too
    // The controller keeps a list of its own, which would still name the destroyed points.
    splineController->SetupSplineController(splinePoints);
    isCreatedGold = false;
}

void PickupLine::Clear() {
    ClearSplineController();
    // Forgets the saved places too, so ShowSpineController has nothing to bring back after this.
    splinePointsPos.clear();
    ClearLaid();
}

std::vector<Ref<SceneObject>> PickupLine::GetGolds() const {
    std::vector<Ref<SceneObject>> found;
    for (int i = 1; i <= object().childCount(); ++i)
        found.emplace_back(object().child(engine::str("Gold", i)));
    return found;
}

// ---------------------------------------------------------------- along the curve

void PickupLine::SetupCurve() {
    if (isHideSpline || splinePoints.empty()) return;
    splineController->SetupSplineController(splinePoints);
    // Runs again for each lay and each drawing, so that moved control points take effect.
    if (HasCurve()) splineController->Setup(true, splineInterpolator);
}

// Both ends of the curve are used: five pickups lie at 0, 0.25, 0.5, 0.75 and 1. A single pickup
// takes the object's own place and turn, which also keeps the division below from having a zero
// divisor.
void PickupLine::FindPlace(int32_t n, Vector3& place, Quaternion& turn) const {
    place = object().position();
    turn = object().rotation();
    if (goldNum < 2 || !HasCurve()) return;
    const float share = static_cast<float>(n) / static_cast<float>(goldNum - 1);
    place = splineController->getPoint(share);
    turn = splineController->getQuaternion(share);
}

bool PickupLine::Lay(int32_t authoredCount) {
    if (!goldPrefab) return false;
    // Halves the authored number and not goldNum, so laying again doesn't shrink it further: 10
    // gives 5 each time. An authored 1 gives 0, and nothing is laid.
    if (QualityManager::isLow) goldNum = authoredCount / 2;
    if (goldNum <= 0) return false;
    SetupCurve();
    // Empties just the list. Pickups of an earlier lay remain as children, so call ClearLaid first
    // if they are to be replaced.
    golds.clear();
    for (int32_t i = 0; i < goldNum; ++i) {
        Vector3 place;
        Quaternion turn;
        FindPlace(i, place, turn);
        SceneObject& laid = engine::clone(*goldPrefab, place, turn);
        laid.setParent(&object(), true);
        golds.emplace_back(&laid);
    }
    isCreatedGold = true;
    return true;
}

void PickupLine::OnDrawGizmos() {
    if (isHideSpline || splinePoints.empty()) return;
    SetupCurve();
    for (int32_t i = 0; i < goldNum; ++i) {
        Vector3 place;
        Quaternion turn;
        FindPlace(i, place, turn);
        engine::debugDraw::icon(place, "coin.png", Color::white());
    }
    if (HasCurve()) splineController->DrawGizmos();
}

// ---------------------------------------------------------------- coins

void GoldCreater::onWake() {
    splineController = &object().getOrAdd<GoldSplineController>();
    splineInterpolator = &object().getOrAdd<GoldSplineInterpolator>();
    isCreatedGold = isHideSpline = false;
    // Remembered before Lay can halve goldNum.
    localGoldNum = goldNum;
}

bool GoldCreater::CreateGolds() {
    const bool isLaid = Lay(localGoldNum);
    if (isLaid) engine::logGame(engine::str("goldNum:", goldNum));
    return isLaid;
}

// ---------------------------------------------------------------- any pickup

void SpawnCreater::onWake() {
    splineController = &object().getOrAdd<SpawnSplineController>();
    splineInterpolator = &object().getOrAdd<SpawnSplineInterpolator>();
    isCreatedGold = isHideSpline = false;
    normalGoldCount = goldNum;
}

// A single point makes no curve; the pickups then all land on the object itself.
bool SpawnCreater::HasCurve() const {
    return splineController->mTransforms.size() >= 2;
}

bool SpawnCreater::CreateSpawn() {
    const PickupSpawnGroup* group = object().get<PickupSpawnGroup>();
    const Ref<SpawnManager> templates = SpawnManager::Instance();
    const auto count = templates ? static_cast<int32_t>(templates->pickups.size()) : 0;
    // spawnID counts from 1: with 5 templates, 1 to 5 are valid and 5 takes pickups[4]. Without a
    // group, a manager or a valid ID the prefab is null and Lay returns false.
    const bool isListed = group && group->spawnID > 0 && group->spawnID <= count;
    goldPrefab = isListed ? templates->pickups[static_cast<size_t>(group->spawnID - 1)] : nullptr;
    const bool isLaid = Lay(normalGoldCount);
    if (isLaid) TobrinLog::Log(engine::str("goldNum:", goldNum));
    return isLaid;
}

void SpawnCreater::HideSplineController() {
    // Asked before the base method runs, as that empties splinePoints. If there were none, the
    // places kept in the group are left alone.
    const bool hasPoints = !splinePoints.empty();
    PickupLine::HideSplineController();
    PickupSpawnGroup* group = object().get<PickupSpawnGroup>();
    if (hasPoints && group) group->splinePointsPos = splinePointsPos;
}

void SpawnCreater::CreateSpawnCreater() {
    const PickupSpawnGroup* group = object().get<PickupSpawnGroup>();
    if (!group) return;
    // Takes over the places alone; the control points appear once ShowSpineController builds them.
    splinePointsPos = group->splinePointsPos;
    // The group holds one position per pickup, so their count is the number to lay.
    goldNum = static_cast<int32_t>(group->position.size());
}

}
