#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace game {

class PickupSpawnGroup;

// Rows of coins for who flies: shown as he comes near, gone once he has passed.
class FlyCoinsRoad : public Component {
    DESCRIBED(FlyCoinsRoad)
public:
    using RecycleCallback = engine::Delegate<void(Ref<FlyCoinsRoad>)>;

    Ref<SceneObject> start, end; // where it joins the ones before and behind it
    float roadWidth = 2;         // of a lane
    std::vector<Ref<PickupSpawnGroup>> pickupGroups;
    float curTime = 0;
    float startTime = 0; // the coins turn in one wave along the road
    RecycleCallback onRecycleCallback;

    void Init(RecycleCallback onRecycle);
    // 1 when `a` is farther from the start.
    int32_t ComparerPickupSpawnGroup(Ref<PickupSpawnGroup> a, Ref<PickupSpawnGroup> b) const;
    void Recycle();
    // For the road editor.
    void CreateCoinSpline();

protected:
    void onFrame() override;

private:
    void ShowNear(Vector3 runner);
};

}
