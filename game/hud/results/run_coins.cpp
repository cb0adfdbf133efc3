/*
 * Remembers the number of the last credited run, so a second call during that run adds no coins.
 */
#include "game/hud/results/run_coins.h"

#include "game/core/tables/item_manager.h"
#include "game/run/rules/game_control.h"

#include <utility>

namespace game {

void creditRunCoins(int32_t coins) {
    static int32_t creditedRun = -1;
    if (std::exchange(creditedRun, GameControl::runNumber) != GameControl::runNumber)
        ItemManager::instance->AddItem(ItemID::Coin, coins);
}

}
