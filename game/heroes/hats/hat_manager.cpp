/*
 * Keeps the hat table in memory, keyed by each row's index, and answers which hats are owned or
 * can be paid for. init has to run before the lookups find anything, and runs again when the table
 * is reported as updated. The current hat is not held here but saved through PlayerUtils under one
 * key.
 */
#include "game/heroes/hats/hat_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/hats/hat_config.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(HatManager, void,
         METHODS(init, getCurHatItemID, setCurHatItemID, getHatConfigCount, isBuySomeThing, isBuyVailable,
                 syncHatByItemID) RECORDS(getHatConfigByItemID, getHatConfigByIndex, getNotBuyList))

namespace {

constexpr char currentKey[] = "cur_hat_itemID";

}

HatManager& HatManager::instance() {
    static HatManager manager;
    return manager;
}

void HatManager::init() {
    // Emptied first, or a reload would meet the old rows and reject the new ones as duplicates. Of
    // several rows with the same index, the first stays.
    m_dictHat.clear();
    std::vector<std::shared_ptr<HatConfig>> table;
    FileUtil::loadConfig(c_fileNameHat, table, {this, &HatManager::OnCfgUpdateResult});
    for (const auto& hat : table)
        if (m_dictHat.contains(hat->index))
            engine::logError(engine::str("The table HatAttrs has two rows for ", hat->index));
        else
            m_dictHat[hat->index] = hat;
}

void HatManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_fileNameHat) init();
}

// Gives -1 as long as no hat has been saved.
int32_t HatManager::m_curHatItemID() const {
    return PlayerUtils::GetInt(currentKey, -1);
}
void HatManager::setCurHatItemID(int32_t ItemID) {
    PlayerUtils::Save(currentKey, ItemID);
}

// The map is keyed by index, so an item ID takes a walk through the rows; null if none fits.
std::shared_ptr<HatConfig> HatManager::getHatConfigByItemID(int32_t id) const {
    for (const auto& [index, hat] : m_dictHat)
        if (hat->itemID == id) return hat;
    return nullptr;
}

std::shared_ptr<HatConfig> HatManager::getHatConfigByIndex(int32_t index) const {
    const auto* hat = m_dictHat.find(index);
    return hat ? *hat : nullptr;
}

// Fewer unowned hats than rows means that at least one is owned. An empty table gives 0 < 0, so
// false.
bool HatManager::isBuySomeThing() const {
    return getNotBuyList().size() < m_dictHat.size();
}

std::vector<int32_t> HatManager::getNotBuyList() const {
    std::vector<int32_t> ids;
    for (const auto& [index, hat] : m_dictHat)
        if (!hat->isGet()) ids.push_back(hat->itemID);
    return ids;
}

bool HatManager::isBuyVailable() const {
    for (const auto& [index, hat] : m_dictHat)
        if (!hat->isGet() && GameHelper::isPayable(hat->unlockPayConfigID)) return true;
    return false;
}

// The level is checked before the price: at level 5 of 5 the answer is false without a price
// lookup.
bool HatManager::isUpgradeVailable(const HatConfig& hc) {
    const int32_t level = hc.Iitem()->Level();
    return level < hc.maxLevel && GameHelper::isPayable(hc.getUpgradePayConfigIDByLevel(level));
}

}
