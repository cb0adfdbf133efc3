#include "game/economy/packs/stage_name.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"

namespace game {

namespace {

IManager* familyOf(const Item& item) {
    if (item.tag == "role") return &RoleManager::instance();
    if (item.tag == "equipment") return &EquipmentManage::instance();
    return nullptr;
}

}

bool hasStages(const Item& item) {
    return item.tag == "role" || item.tag == "equipment" || item.tag == "pet";
}

std::string stageName(const Item& item) {
    if (!hasStages(item)) return item.name;
    IManager* const family = familyOf(item);
    const auto record = family ? GameHelper::getDataByItemID(*family, item.itemId) : nullptr;
    return GameHelper::splitByIndex(item.name, record ? GameHelper::getRebornCount(*record) : 0, '|');
}

}
