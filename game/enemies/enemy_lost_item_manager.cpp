/*
 * Passes a request for coins to the group at the given index.
 */
#include "game/enemies/enemy_lost_item_manager.h"

#include "game/enemies/enemy_lost_item_group.h"

namespace game {

DESCRIBE(EnemyLostItemManager, Component, FIELDS(lostItemGroups) METHODS(CreateCoin))

void EnemyLostItemManager::onWake() {
    instance = this;
}

void EnemyLostItemManager::CreateCoin(int32_t index, Vector3 position, Quaternion rotation) {
    // A negative index becomes huge as size_t, so it's ignored like one past the end.
    if (static_cast<size_t>(index) < lostItemGroups.size())
        lostItemGroups[static_cast<size_t>(index)]->CreateItems(position, rotation);
}

}
