/*
 * Loads the companions by item id and keeps the three places in step with the player's saved
 * values. Changes to the places go through SavePlaces, which closes gaps before it writes, so
 * taken places come first and empty ones last. Both setters rely on that order. Reading the places
 * through getCurrentItemIDs fetches them from the saved values again.
 */
#include "game/heroes/companions/companion_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/companions/companion_config.h"

#include "engine/base/record_results.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DESCRIBE(CompanionManager, IManager,
         METHODS(getCount, setCurrentItemID, isCurrentItemID, getCurrentFighting, isBuyVailable, init,
                 LoadConfig, OnCfgUpdateResult, setCurrentItemIDByIndex)
             RECORDS(getCompanionByItemID, getCompanionByIndex, getCurrentItemIDs))

namespace {

constexpr int32_t placeCount = 3, empty = -1;

std::string placeKey(size_t place) {
    return engine::str("companion_itemID_", place);
}

}

// The first call creates the manager, and its constructor already loads the table.
CompanionManager& CompanionManager::instance() {
    static CompanionManager manager;
    return manager;
}

void CompanionManager::LoadConfig() {
    companions.clear();
    std::vector<std::shared_ptr<CompanionConfig>> table;
    FileUtil::loadConfig(c_name, table, {this, &CompanionManager::OnCfgUpdateResult});
    for (const auto& companion : table) {
        // Item ids must be unique. At the second row with the same id loading stops: the first row
        // stays, and the rows from the second on are left out.
        if (companions.contains(companion->itemID)) {
            engine::logError(engine::str("The table CompanionAttr has two rows for ", companion->itemID));
            return;
        }
        companions[companion->itemID] = companion;
    }
}

void CompanionManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_name) LoadConfig();
}

std::shared_ptr<CompanionConfig> CompanionManager::getCompanionByItemID(int32_t itemID) const {
    const auto* companion = companions.find(itemID);
    return companion ? *companion : nullptr;
}

// A search through all companions, since the map is keyed by item id and not by index. Gives null
// when none has this index.
std::shared_ptr<CompanionConfig> CompanionManager::getCompanionByIndex(int32_t index) const {
    for (const auto& [id, companion] : companions)
        if (companion->index == index) return companion;
    return nullptr;
}

// The reference is to the manager's own list, which later calls change. Whoever needs the ids as
// they are now must copy them. A place that was never saved reads as empty.
const std::vector<int32_t>& CompanionManager::getCurrentItemIDs() {
    places.resize(placeCount);
    for (size_t i = 0; i < places.size(); ++i) places[i] = PlayerUtils::GetInt(placeKey(i), empty);
    return places;
}

void CompanionManager::SavePlaces() {
    // Moves the empty places to the end and keeps the order of the others: 5, -1, 7 becomes 5, 7,
    // -1.
    std::stable_partition(places.begin(), places.end(), [](int32_t id) { return id != empty; });
    for (size_t i = 0; i < places.size(); ++i) PlayerUtils::Save(placeKey(i), places[i]);
}

void CompanionManager::setCurrentItemIDByIndex(int32_t index, int32_t itemID) {
    // Reads the saved places first, so the list has its three entries and the other two are
    // written back unchanged.
    getCurrentItemIDs();
    // An index outside 0 to 2 throws here, before anything is saved.
    places.at(static_cast<size_t>(index)) = itemID;
    SavePlaces();
}

bool CompanionManager::setCurrentItemID(int32_t itemID) {
    if (isCurrentItemID(itemID)) return false;
    // Places are packed, so the last one is free unless all three are taken. With 4, -1, -1 a new
    // 9 goes last and then moves up: 4, 9, -1. With 4, 6, 7 it replaces the 7.
    setCurrentItemIDByIndex(placeCount - 1, itemID);
    return true;
}

bool CompanionManager::isCurrentItemID(int32_t itemID) {
    if (places.empty()) getCurrentItemIDs();
    return std::find(places.begin(), places.end(), itemID) != places.end();
}

// Empty places and ids without a row add nothing. Companions name the same bonus row at all
// levels, so their level does not change this power.
int32_t CompanionManager::getCurrentFighting() {
    int32_t fighting = 0;
    for (int32_t id : getCurrentItemIDs())
        if (const auto companion = getCompanionByItemID(id))
            fighting += AdditionManager::instance()
                            .GetAddition(companion->getPropertyDataByLevel(GameHelper::getLevel(*companion)))
                            ->fighting;
    return fighting;
}

bool CompanionManager::isUpgradeVailable(const CompanionConfig& record) {
    // A companion at its highest level is turned down before its upgrade deal is looked up.
    return record.Iitem()->Level() < record.maxLevel &&
           GameHelper::isPayable(record.getPayConfigIDUpgradeByLevel(GameHelper::getLevel(record)));
}

bool CompanionManager::isBuyVailable() const {
    for (const auto& [id, companion] : companions)
        if (!companion->isGet() && GameHelper::isPayable(companion->unlockPayID)) return true;
    return false;
}

const IManager::Records& CompanionManager::IData() {
    if (records.empty())
        for (const auto& [id, companion] : companions) records.push_back(companion);
    return records;
}

int32_t CompanionManager::ICurrentID() {
    throw std::logic_error("There are three companions, not one");
}

void CompanionManager::setICurrentID(int32_t) {
    throw std::logic_error("There are three companions, not one");
}

void CompanionManager::setICurrentIDs(std::vector<int32_t> ids) {
    places = std::move(ids);
    // Brings the list to three places: a shorter one is filled up with empty places, a longer one
    // loses its end.
    places.resize(placeCount, empty);
    SavePlaces();
}

}
