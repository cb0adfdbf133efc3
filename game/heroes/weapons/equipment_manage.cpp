/*
 * Loads the weapon table into two maps, by item id and by index, that share the same records, and
 * answers questions over all weapons by walking the first. Initialize has to run before the
 * lookups find anything, and it runs again when the table is updated. Ownership and levels are
 * asked of the records each time, while the payments made within a level are kept in the player's
 * saved values.
 */
#include "game/heroes/weapons/equipment_manage.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"

#include <stdexcept>

namespace game {

DESCRIBE(EquipmentManage, IManager,
         METHODS(Initialize, getEquipmentCount, isBuyVailable, isAllEquip, getEquipmentOrder,
                 FindEquipmentOwner, isAllMaxLevel, getCurEquipmentForShow, getEquipmentStream,
                 getEquipmentItemID, getEquipmentItemIDTeach, getEquipmentUpgradeCount,
                 setEquipmentUpgardeCount)
             RECORDS(getEquipmentByItemID, getEquipmentByIndex, getNotBuyList, unlockToRole))

namespace {

// Item 850 at level 2 gives "equipment_level_counts_8502". Players' saves hold these keys, so
// another format would lose the payments already made.
std::string countKey(int32_t item, int32_t level) {
    return engine::str("equipment_level_counts_", item, level);
}

}

EquipmentManage& EquipmentManage::instance() {
    static EquipmentManage manager;
    return manager;
}

void EquipmentManage::Initialize() {
    equimentMap.clear();
    equipmentIndexMap.clear();
    std::vector<std::shared_ptr<EquipmentConfig>> table;
    FileUtil::loadConfig(c_equipment_attrs_name, table, {this, &EquipmentManage::OnCfgUpdateResult});
    for (const auto& weapon : table) {
        // The first row wins: a later one that repeats either the id or the index is left out of
        // both maps, which keeps them the same size.
        if (equimentMap.contains(weapon->equipmentID) || equipmentIndexMap.contains(weapon->index)) {
            engine::logError(engine::str("The table equipmentattrs has two rows for ", weapon->equipmentID));
            continue;
        }
        // Before the maps get it, so that a weapon found there has its lists read.
        weapon->init();
        equimentMap[weapon->equipmentID] = weapon;
        equipmentIndexMap[weapon->index] = weapon;
    }
}

void EquipmentManage::OnCfgUpdateResult(const std::string& name) {
    if (name == c_equipment_attrs_name) Initialize();
}

std::shared_ptr<EquipmentConfig> EquipmentManage::getEquipmentByItemID(int32_t itemID) const {
    const auto* weapon = equimentMap.find(itemID);
    return weapon ? *weapon : nullptr;
}

std::shared_ptr<EquipmentConfig> EquipmentManage::getEquipmentByIndex(int32_t index) const {
    const auto* weapon = equipmentIndexMap.find(index);
    return weapon ? *weapon : nullptr;
}

int32_t EquipmentManage::FindEquipmentOwner(int32_t) const {
    // The id plays no part: the answer is 100 as soon as there is a role, and -1 without one.
    return RoleManager::instance().getRoleCount() >= 1 ? 100 : -1;
}

bool EquipmentManage::isAllEquip() const {
    return getNotBuyList().empty();
}

bool EquipmentManage::isAllMaxLevel() const {
    // The bar is level 5 for each weapon, whatever its maxLevel; an empty table counts as done.
    for (const auto& [id, weapon] : equimentMap)
        if (weapon->Iitem()->Level() <= 4) return false;
    return true;
}

std::vector<int32_t> EquipmentManage::getNotBuyList() const {
    std::vector<int32_t> ids;
    for (const auto& [id, weapon] : equimentMap)
        if (!weapon->isGet()) ids.push_back(id);
    return ids;
}

int32_t EquipmentManage::getCurEquipmentForShow() const {
    std::vector<int32_t> missing, low;
    for (const auto& [id, weapon] : equimentMap) {
        // A weapon can land in both lists, but missing ones go first: a low one is picked only
        // when all are owned, and 850 is the answer when neither list has any.
        if (!weapon->isGet()) missing.push_back(id);
        if (weapon->Iitem()->Level() < 5) low.push_back(id);
    }
    if (!missing.empty()) return engine::random::pick(missing);
    return low.empty() ? 850 : engine::random::pick(low);
}

bool EquipmentManage::isBuyVailable() const {
    for (const auto& [id, weapon] : equimentMap)
        if (!weapon->isGet() && GameHelper::isPayable(weapon->unlockPayConfigId)) return true;
    return false;
}

bool EquipmentManage::isUpgradeVailable(const EquipmentConfig& ec) {
    const int32_t level = ec.Iitem()->Level();
    // The price is looked up by the level the weapon has now, not by the one it would reach.
    return level < ec.maxLevel && GameHelper::isPayable(ec.getUpgradePayConfigID(level));
}

std::shared_ptr<EquipmentConfig> EquipmentManage::unlockToRole() const {
    std::vector<std::shared_ptr<EquipmentConfig>> found;
    for (const auto& [id, weapon] : equimentMap)
        if (const auto owner = weapon->roleAttr(); weapon->isGet() && owner && !owner->isGet())
            found.push_back(weapon);
    return found.empty() ? nullptr : engine::random::pick(found);
}

int32_t EquipmentManage::getEquipmentUpgradeCount(int32_t EquipID, int32_t level) const {
    // Without a saved value the first payment is still to come, hence 1.
    return PlayerUtils::GetInt(countKey(EquipID, level), 1);
}

void EquipmentManage::setEquipmentUpgardeCount(int32_t EquipID, int32_t count) {
    // The key takes the level the item has at this moment, so the count must be saved before the
    // level is raised.
    PlayerUtils::Save(countKey(EquipID, ItemManager::instance->GetItem(EquipID)->Level()), count);
}

const IManager::Records& EquipmentManage::IData() {
    if (records.empty())
        for (const auto& [id, weapon] : equimentMap) records.push_back(weapon);
    return records;
}

std::vector<int32_t> EquipmentManage::ICurrentIDs() {
    throw std::logic_error("Weapons have no current ids");
}

void EquipmentManage::setICurrentIDs(std::vector<int32_t>) {
    throw std::logic_error("Weapons have no current ids");
}

}
