#pragma once

#include "game/engine.h"

namespace game {

class PickupSpawnGroup;

struct TimeTravelEntranceConfig {
    DESCRIBED(TimeTravelEntranceConfig)
    std::vector<int32_t> countryIDs; // that it is meant for
    Ref<SceneObject> entrance;

    bool IsCountry(int32_t countryID) const;
};

// On a portal: one of its entrances shows, with the pickups that lead into it.
class TimeTravelEntranceGroup : public Component {
    DESCRIBED(TimeTravelEntranceGroup)
public:
    std::vector<TimeTravelEntranceConfig> entrancesCfg;
    std::vector<Ref<PickupSpawnGroup>> pickupGroups; // of the entrance that shows

    // All numbers from the first to the last, shuffled.
    std::vector<int32_t> RandomRange(int32_t minValue, int32_t maxValue) const;
    void ShowPickupGroups();
    void HidePickupGroups();

private:
    SceneObject* ChooseEntrance() const;
};

}
