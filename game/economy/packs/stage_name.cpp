/*
 * Finds the name to show for an item. The tag leads to the manager of heroes, weapons or pets, and
 * that manager's record tells how often the item was reborn, which selects the stage name. Items
 * with other tags keep their plain name.
 */
#include "game/economy/packs/stage_name.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/pets/records/pet_manager.h"

namespace game {

namespace {

IManager* familyOf(const Item& item) {
    if (item.tag == "role") return &RoleManager::instance();
    if (item.tag == "equipment") return &EquipmentManage::instance();
    if (item.tag == "pet") return &PetManager::instance();
    return nullptr;
}

}

bool hasStages(const Item& item) {
    return familyOf(item) != nullptr;
}

std::string stageName(const Item& item) {
    IManager* const family = familyOf(item);
    if (!family) return item.name;
    const auto record = GameHelper::getDataByItemID(*family, item.itemId);
    // The item's name holds the names of its stages, divided by '|'. Without a record the index is
    // 0.
    return GameHelper::splitByIndex(item.name, record ? GameHelper::getRebornCount(*record) : 0, '|');
}

}
