#pragma once

#include "game/engine.h"

namespace game {

struct MapConfig;

// The bonus stretch of gold pieces that a rainbow leads to.
class RainbowManger : public Component {
    DESCRIBED(RainbowManger)
public:
    static inline Ref<RainbowManger> instance;

    int32_t RainbowRoadID = 0;
    std::vector<std::string> GoldLevels; // by theme, from 1: "map_obstacles,…"
    bool isInRainbow = false, openSpc = false;

    void EnterRainbowRoad(int32_t rainbowId);
    void ExitRainbowRoad();
    Routine ShowWhiteFlash();
    std::shared_ptr<MapConfig> GetGoldLevelMapConfig(int32_t sceneID) const;

protected:
    void onWake() override;
};

}
