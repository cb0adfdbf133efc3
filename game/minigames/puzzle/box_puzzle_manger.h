#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

struct puzzleReward {
    DESCRIBED(puzzleReward)
    int32_t itemId = 0, count = 0, probability = 0; // the chance in percent
};

// What may be in a box from the road.
class BoxPuzzleCfg {
    DESCRIBED(BoxPuzzleCfg)
public:
    int32_t id = 0;
    std::string content; // "item_count_percent,…"
    std::vector<puzzleReward> puzzleRewards;

    void Init();
    // Draws each reward on its own and gives it to the player.
    std::vector<std::shared_ptr<Item>> Open() const;
};

class BoxPuzzleManger {
    DESCRIBED(BoxPuzzleManger)
public:
    engine::OrderedMap<int32_t, std::shared_ptr<BoxPuzzleCfg>> mPuzzleAttrs;
    int32_t BoxAmount = 3;

    static BoxPuzzleManger& instance();
    void initData();
    void OnCfgUpdateResult(const std::string& name);
    std::shared_ptr<BoxPuzzleCfg> getAttrByIndex(int32_t id) const; // or none
    int32_t MaxRewardCount() const { return static_cast<int32_t>(mPuzzleAttrs.size()); }

private:
    BoxPuzzleManger() = default;
};

}
