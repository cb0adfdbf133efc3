/*
 * Loads the pack table into a map by item id, answers lookups from it and opens an offer for a
 * pack the player doesn't own. The single instance loads the table in its constructor, and
 * OnCfgUpdateResult() loads it again when that table has been updated. Screens are reached through
 * PackPanels by id, so this code doesn't depend on their classes. The methods about a current pack
 * throw, since packs can't be selected.
 */
#include "game/economy/packs/package_manager.h"

#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/file_util.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"

#include <stdexcept>

namespace game {

DESCRIBE(PackageManager, IManager,
         METHODS(ShowRandom, ShowRandom1, init, init1, OnCfgUpdateResult) RECORDS(getPackConfigByItemID))

PackageManager& PackageManager::instance() {
    static PackageManager manager;
    return manager;
}

void PackageManager::init() {
    std::vector<std::shared_ptr<PackageConfigUI>> rows;
    // The callback goes through instance(), so it must not run before the constructor, which also
    // calls init(), has returned: entering the static's initialisation again is undefined.
    FileUtil::loadConfig(c_name, rows, {[](const std::string& name) { instance().OnCfgUpdateResult(name); }});
    packs.clear();
    // The first row for an id wins; later ones are only logged.
    for (const std::shared_ptr<PackageConfigUI>& row : rows)
        if (packs.contains(row->itemID))
            engine::logError(engine::str("The table PackageAttr has two rows for ", row->itemID));
        else
            packs[row->itemID] = row;
}

void PackageManager::init1() {
    GameHelper::initManager(&instance());
}

void PackageManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_name) init();
}

// Null for an id that isn't in the table, so callers have to test the result.
std::shared_ptr<PackageConfigUI> PackageManager::getPackConfigByItemID(int32_t itemID) const {
    const auto* pack = packs.find(itemID);
    return pack ? *pack : nullptr;
}

bool PackageManager::holdSame(int32_t itemID, int32_t other) const {
    const auto one = getPackConfigByItemID(itemID), two = getPackConfigByItemID(other);
    // Compares the raw text: the same rewards in another order count as different. An unknown id
    // gives false, and a known pack matches itself.
    return one && two && one->GiftItem == two->GiftItem;
}

void PackageManager::ShowRandom() {
    const Records offers = GameHelper::getListAvailableUnlock(*this);
    if (offers.empty()) return;
    // The cast is unchecked and relies on this manager's records being PackageConfigUI, which is
    // what IData() puts in.
    ShowRandom1(std::static_pointer_cast<PackageConfigUI>(engine::random::pick(offers))->itemID);
}

void PackageManager::ShowRandom1(int32_t itemID) {
    // 122 becomes 1003 before the test below, which lists 1003 and not 122. Other ids open
    // nothing, also when ShowRandom() has picked them.
    if (itemID == 122) itemID = 1003; // sold by its twin's screen
    if (itemID == 120 || itemID == 1003 || itemID == 123) PackPanels::open(itemID);
}

const IManager::Records& PackageManager::IData() {
    if (records.empty())
        for (const auto& [id, pack] : packs) records.push_back(pack);
    return records;
}

int32_t PackageManager::ICurrentID() {
    throw std::logic_error("no pack is in use");
}
void PackageManager::setICurrentID(int32_t) {
    throw std::logic_error("no pack is in use");
}
std::vector<int32_t> PackageManager::ICurrentIDs() {
    throw std::logic_error("no pack is in use");
}
void PackageManager::setICurrentIDs(std::vector<int32_t>) {
    throw std::logic_error("no pack is in use");
}

}
