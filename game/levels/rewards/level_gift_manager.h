#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace game {

// A row of "levelGiftCfg": a gift on the way through a level.
struct LevelGiftItem {
    DESCRIBED(LevelGiftItem)
    int32_t level = 1;
    std::string spriteName;
    int32_t count = 10, rewardItemId = 1, rewardCount = 1, size = 0;
    std::string showName;
};

class LevelGiftManager {
    DESCRIBED(LevelGiftManager)
public:
    using Gifts = std::vector<std::shared_ptr<LevelGiftItem>>;
    static constexpr char CfgName[] = "levelGiftCfg";

    static void Initialize();
    static const Gifts* getRewardItems(int32_t level); // or none
    // Counted from 1; none beyond the last.
    static std::shared_ptr<LevelGiftItem> getRewardItem(int32_t level, int32_t progressLevel);

private:
    static void OnCfgUpdateResult(const std::string& name);

    static inline std::map<int32_t, Gifts> rewardItems;
};

}
