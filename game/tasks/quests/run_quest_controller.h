#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// Something to do during a run: a row of "RunQuestList".
struct Quest {
    DESCRIBED(Quest)
    int32_t index = 0;
    int32_t type = 0; // what counts
    bool isStart = false, hasFinish = false;
    float targetValue = 0; // from when it began
    std::string description;
};

// What a finished quest may bring: a row of "RunQuestRewardList".
struct OverReward {
    DESCRIBED(OverReward)
    int32_t index = 0, itemId = 0;
    std::string spriteName;
    int32_t count = 0;
};

// The quests of runs. The run's display draws from them.
class RunQuestController : public Component {
    DESCRIBED(RunQuestController)
public:
    static inline Ref<RunQuestController> instance;

    std::vector<std::shared_ptr<Quest>> questList;
    std::vector<std::shared_ptr<OverReward>> questRewardList;

    void InitQuestData();
    void InitQuestRewardData();

protected:
    void onWake() override { instance = this; }
    void onFirstFrame() override;
};

}
