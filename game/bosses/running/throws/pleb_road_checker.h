#pragma once

#include "game/enemies/npc_road_checker.h"

namespace game {

// Steers a running boss. It also sees pickups, and no enemies.
class PlebRoadChecker : public NPCRoadChecker {
    DESCRIBED(PlebRoadChecker)
public:
    int32_t itemLayerInd = 0;

    void Init() override;

protected:
    Seen LookAt(SceneObject& seen, size_t place) override;
};

}
