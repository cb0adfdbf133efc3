#pragma once

#include "game/modes/fly/fly_through_base.h"

#include "engine/base/curve.h"

namespace game {

class FlyCoinsRoad;

// The flight of the wings that lie on the road.
struct RainbowFly : FlyThroughBase {
    DESCRIBED(RainbowFly)
    std::vector<Ref<FlyCoinsRoad>> roadList;
    Vector3 flyStartRot{-60, 0, 0}; // of the hero as he rises
    float flyheight = 0;            // above the sky road
    engine::Curve startUpSpeedCurve;
    float gravity = 1000;
    bool isStartFlyUp = false;
    float curStartUpTime = 0;

    void UpdateExceptRunning() override;
    void OnThroughStart() override;
    void OnThroughUpdate() override;
    void OnThroughDestroy() override;
    void OnFlySceneEnter() override;
    float Gravity(float) const override { return gravity; }
    void ResetPlayerRot();
    void RemoveRoadList(Ref<FlyCoinsRoad> road);

private:
    void Complete();
};

}
