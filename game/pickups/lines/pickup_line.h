#pragma once

#include "game/engine.h"

namespace game {

class SpawnSplineController;
class SplineInterpolator;

// For the road editor: lays pickups along a curve through control points, its children point_0, point_1 …
// The group of pickups on the same object then keeps their places.
class PickupLine : public Component {
    DESCRIBED(PickupLine)
public:
    Ref<SceneObject> goldPrefab; // what is laid
    Ref<SpawnSplineController> splineController;
    Ref<SplineInterpolator> splineInterpolator;
    std::vector<Ref<SceneObject>> splinePoints; // the control points
    std::vector<Ref<SceneObject>> golds;        // laid
    int32_t goldNum = 10;
    bool isHideSpline = false;            // the control points are put away,
    std::vector<Vector3> splinePointsPos; // and these were their places
    bool isCreatedGold = false;

    void SetupSplineController(const std::vector<Ref<SceneObject>>& transforms);
    const std::vector<Ref<SceneObject>>& GetSplinePoints() const { return splinePoints; }
    virtual void HideSplineController();
    void ShowSpineController();
    void ClearSplineController();
    void Clear();
    // The children Gold1, Gold2 …, by place.
    std::vector<Ref<SceneObject>> GetGolds() const;
    void OnDrawGizmos();

protected:
    // Half of that many on weak devices. False when there is nothing to lay.
    bool Lay(int32_t authoredCount);
    void ClearLaid();
    virtual bool HasCurve() const { return true; }
    virtual Quaternion TurnOfPoint() const { return Quaternion::euler(90, 0, 0); }

private:
    void SetupCurve();
    // The n-th pickup's.
    void FindPlace(int32_t n, Vector3& place, Quaternion& turn) const;
};

// Coins, for a GoldSpawn.
class GoldCreater : public PickupLine {
    DESCRIBED(GoldCreater)
public:
    int32_t localGoldNum = 10; // as authored

    bool CreateGolds();
    void ClearGolds() { ClearLaid(); }

protected:
    void onWake() override;
};

// The pickups of the PickupSpawnGroup on the same object. That doesn't ask for them: lay them before it is
// saved.
class SpawnCreater : public PickupLine {
    DESCRIBED(SpawnCreater)
public:
    int32_t normalGoldCount = 0; // as authored

    bool CreateSpawn();
    void ClearSpawns() { ClearLaid(); }
    void HideSplineController() override;
    // Takes up a saved group again.
    void CreateSpawnCreater();

protected:
    void onWake() override;
    bool HasCurve() const override;
    Quaternion TurnOfPoint() const override { return {}; }
};

}
