/*
 * Loads the gift table and groups its rows by level in one shared map, from which the lookups
 * answer. Initialize also runs again when the config callback reports this table's name.
 */
#include "game/levels/rewards/level_gift_manager.h"

#include "game/core/tables/file_util.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(LevelGiftItem, void, FIELDS(level, spriteName, count, rewardItemId, rewardCount, size, showName))
DESCRIBE(LevelGiftManager, void, METHODS(Initialize) RECORDS(getRewardItem))

void LevelGiftManager::Initialize() {
    Gifts rows;
    FileUtil::loadConfig(CfgName, rows, &LevelGiftManager::OnCfgUpdateResult);
    // An empty load keeps the gifts that are already there.
    if (rows.empty()) return;
    rewardItems.clear();
    // Rows keep their table order within a level, and that order is what progressLevel counts.
    for (const auto& row : rows) rewardItems[row->level].push_back(row);
}

void LevelGiftManager::OnCfgUpdateResult(const std::string& name) {
    if (name == CfgName) Initialize();
}

// The pointer leads into rewardItems, so don't hold it across Initialize, which clears the map.
const LevelGiftManager::Gifts* LevelGiftManager::getRewardItems(int32_t level) {
    const auto found = rewardItems.find(level);
    return found == rewardItems.end() ? nullptr : &found->second;
}

std::shared_ptr<LevelGiftItem> LevelGiftManager::getRewardItem(int32_t level, int32_t progressLevel) {
    const Gifts* gifts = getRewardItems(level);
    // With three gifts, 1 to 3 are accepted, while 0 and 4 return none.
    if (!gifts || progressLevel < 1 || progressLevel > static_cast<int32_t>(gifts->size())) return {};
    return (*gifts)[static_cast<size_t>(progressLevel) - 1];
}

}
