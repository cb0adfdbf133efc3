/*
 * Backs a record with one inventory item: its count decides ownership, and changes go through
 * ItemManager by ownItemID.
 */
#include "game/economy/deals/item_record.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"

#include "engine/base/text.h"

namespace game {

std::shared_ptr<Item> ItemRecord::Iitem() const {
    // A failed lookup leaves the pointer null, so the next call tries again.
    if (!item) item = ItemManager::instance->GetItem(ownItemID());
    return item;
}

bool ItemRecord::isGet() const {
    return Iitem()->Count() > 0;
}

void ItemRecord::own() const {
    // Adds the difference to one: +1 at a count of 0, 0 at 1, -2 at 3.
    ItemManager::instance->AddItem(ownItemID(), 1 - Iitem()->Count());
}

void ItemRecord::raiseTo(int32_t level) const {
    ItemManager::instance->UpgradeItemTo(ownItemID(), level);
}

void ItemRecord::tell(const std::string& pattern) const {
    const std::string name = GameHelper::splitByIndex(Iitem()->name, GameHelper::getRebornCount(*this), '|');
    GameHelper::ShowAlertTipStright(engine::format(pattern, GameHelper::GetStrByCHS(name)));
}

}
