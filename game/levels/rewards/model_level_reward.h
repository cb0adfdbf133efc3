#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A row of "ModelLevelRewardAttrs": once, while that level is the player's current one.
class ModelLevelReward {
    DESCRIBED(ModelLevelReward)
public:
    int32_t LevelID = 0;
    std::string RewardItem = "2_500#1_20"; // item_count

    std::vector<std::shared_ptr<Item>> listItem;

    void init();
    bool isGet() const;
    void setIsGet(bool value);
    void getReward();
};

class ModelLevelRewardManage {
    DESCRIBED(ModelLevelRewardManage)
public:
    static constexpr char c_path[] = "ModelLevelRewardAttrs";

    static ModelLevelRewardManage& instance();
    void initLog() const;
    // The next one from this level on; none after the last.
    std::shared_ptr<ModelLevelReward> getRewardByLevel(int32_t level) const;

private:
    ModelLevelRewardManage() { load(); }
    void load();

    engine::OrderedMap<int32_t, std::shared_ptr<ModelLevelReward>> m_dictRewards;
};

}
