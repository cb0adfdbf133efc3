#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A row of "BossAttr": what a beaten boss gives.
struct BossConfig {
    DESCRIBED(BossConfig)
    int32_t index = 0;
    std::string rewards = "2_2#3_3"; // "item_count#…"
    std::vector<std::shared_ptr<Item>> rewardsList;

    void init();
};

// The rewards of bosses, for the screens that show or grant them.
class BossSystem {
    DESCRIBED(BossSystem)
public:
    static constexpr char c_name[] = "BossAttr";
    static inline std::map<int32_t, std::shared_ptr<BossConfig>> m_dictBoss;

    static BossSystem& instance();
    void initLog() const;
    int32_t getRewardCount() const { return static_cast<int32_t>(m_dictBoss.size()); }
    // Those of set `index`; after the last one the first follows again.
    std::vector<std::shared_ptr<Item>> getRewardItem(int32_t index) const;

private:
    BossSystem() { init(); }
    void init();
    void OnCfgUpdateResult(const std::string& cfgName);
};

}
