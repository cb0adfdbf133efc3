/*
 * Brings the number of done levels to a set value when switched on.
 */
#include "game/presentation/aids/open_all_level.h"

#include "game/core/tables/item_manager.h"

namespace game {

DESCRIBE(OpenAllLevel, Component, FIELDS(m_levelData))

void OpenAllLevel::onEnabled() {
    if (!ItemManager::instance) return;
    const int32_t done = ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
    // Adds the difference: 30 wanted with 12 done adds 18.
    ItemManager::instance->AddItem(ItemID::GameLevel, m_levelData - done);
}

}
