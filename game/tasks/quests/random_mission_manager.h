#pragma once

#include "game/engine.h"
#include "game/tasks/types.h"

namespace game {

// A distance that brings something: the pet Mibo, until the player has it.
class RandomMissionManager : public Component {
    DESCRIBED(RandomMissionManager)
public:
    static inline Ref<RandomMissionManager> instance;

    RandomMissionType curMissionType{};
    int32_t targetDistance = 0;
    int32_t miboDistance = 3000;

    // For a new run.
    void Initialize();
    bool IsCompletedMibo() const;
    void GetRandomMission();
    void UpdateDistance(float distance);
    void CompleteMission();

protected:
    void onWake() override;
    void onFrame() override;
};

}
