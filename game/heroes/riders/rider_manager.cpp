/*
 * Loads the rider table into a map by item id and tells which rider is equipped and whether riders
 * are owned or payable. Initialize builds the one instance, whose constructor loads both tables;
 * OnCfgUpdateResult loads one of them again by name. The player's state isn't kept in the map: the
 * equipped id and the upgrade counts go through PlayerUtils, ownership and levels through
 * ItemManager.
 */
#include "game/heroes/riders/rider_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_payable.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(RiderManager, void,
         METHODS(Initialize, curRiderId, setCurRiderId, getCurRiderItemID, curRiderSkillID, RiderCount,
                 getRiderCount, isAllRiderGot, UnLockAllRider, isBuyVailable, getRiderUpgradeCount,
                 setRiderUpgradeCount, initRiderSkill) RECORDS(getRider))

namespace {

constexpr int32_t firstRider = 930;
constexpr char currentKey[] = "equip_rider";

// Count and level are part of the key, so a rider that reaches a new level starts a new counter.
// The id must have an item.
std::string countKey(int32_t rider) {
    const auto item = ItemManager::instance->GetItem(rider);
    return engine::str("rider_upgrade_count_", rider, item->Count(), item->Level());
}

}

void RiderManager::Initialize() {
    // A second call keeps the instance with its tables. The constructor is private, which rules
    // out std::make_shared.
    if (!instance) instance.reset(new RiderManager);
}

RiderManager::RiderManager() {
    LoadServer();
    LoadRiders();
}

void RiderManager::LoadServer() {
    FileUtil::loadConfig(c_server, server, {this, &RiderManager::OnCfgUpdateResult});
}

void RiderManager::LoadRiders() {
    // A reload starts from nothing, so rows that left the table leave the map too. Riders handed
    // out earlier live on in their shared_ptr with the old values.
    riders.clear();
    std::vector<std::shared_ptr<Rider>> table;
    FileUtil::loadConfig(c_riders, table, {this, &RiderManager::OnCfgUpdateResult});
    for (const auto& rider : table) {
        // The first row for an id stays.
        if (riders.contains(rider->itemId)) {
            engine::logError(engine::str("The table riderAttrCfg has two rows for ", rider->itemId));
            continue;
        }
        rider->Init();
        riders[rider->itemId] = rider;
    }
}

void RiderManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_riders) LoadRiders();
    if (name == c_server) LoadServer();
}

int32_t RiderManager::curRiderId() const {
    return PlayerUtils::GetInt(currentKey, -1);
}

void RiderManager::setCurRiderId(int32_t id) {
    const int32_t old = curRiderId();
    // Setting the same id again neither saves nor touches the last change.
    if (id == old) return;
    change.preEquipId = old;
    change.curEquipId = id;
    PlayerUtils::Save(currentKey, id);
}

int32_t RiderManager::curRiderSkillID() const {
    const int32_t id = curRiderId();
    // -1 has to be caught first: getRider would take it for an index and look up 929.
    const auto rider = id == -1 ? nullptr : getRider(id);
    return rider ? rider->skillId : -1;
}

// 2 looks up 932, and 932 looks up itself. An unknown id gives none.
std::shared_ptr<Rider> RiderManager::getRider(int32_t riderId) const {
    const auto* rider = riders.find(riderId < firstRider ? riderId + firstRider : riderId);
    return rider ? *rider : nullptr;
}

// With an empty table this is true.
bool RiderManager::isAllRiderGot() const {
    for (const auto& [id, rider] : riders)
        if (ItemManager::instance->GetItem(id)->Count() < 1) return false;
    return true;
}

void RiderManager::UnLockAllRider() {
    for (const auto& [id, rider] : riders) {
        const auto item = ItemManager::instance->GetItem(id);
        if (item->Count() < 1) ItemManager::instance->AddItem(id, 1);
        // Only lifts: a rider already at minLevel or above keeps its level.
        if (item->Level() < rider->minLevel) ItemManager::instance->UpgradeItemTo(id, rider->minLevel);
    }
}

// One payable unlock is enough; whether that rider is owned isn't asked here.
bool RiderManager::isBuyVailable() const {
    for (const auto& [id, rider] : riders)
        if (GameHelper::isPayable(rider->unlockPayItemId)) return true;
    return false;
}

// 1 when nothing is saved for the present count and level.
int32_t RiderManager::getRiderUpgradeCount(int32_t riederID) const {
    return PlayerUtils::GetInt(countKey(riederID), 1);
}

// The key is built from the count and level at this moment, so a call before an upgrade writes the
// old level's counter and a call after it the new one's.
void RiderManager::setRiderUpgradeCount(int32_t riderID, int32_t count) {
    PlayerUtils::Save(countKey(riderID), count);
}

}
