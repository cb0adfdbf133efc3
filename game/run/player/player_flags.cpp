/*
 * Holds the flags and spending of one run, next to a count of games that outlives it. Init resets
 * the run's values, while the count lives in the device preferences and is read from there each
 * time.
 */
#include "game/run/player/player_flags.h"

#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(PlayerFlags, Component,
         FIELDS(singleRoundCoin, disCheck, isPre1000, resurectCount, startTime, isRideShark, isShield,
                isMagnet, isDoubleCoin, beatBossCount, acquiredToyCard, acquiredToyCardDistance)
             METHODS(Init, PlayGameNum, setPlayGameNum, isNewbie, AddCostItem))

void PlayerFlags::onWake() {
    instance = this;
}

void PlayerFlags::Init() {
    singleRoundCoin = 0;
    disCheck = 1;
    isPre1000 = true;
    resurectCount = 0;
    costItems.clear();
    startTime = engine::DateTime::now().text("yyyy-MM-dd HH:mm:ss");
    isRideShark = isShield = isMagnet = isDoubleCoin = false;
    beatBossCount = 0;
    acquiredToyCard = nullptr;
    acquiredToyCardDistance = 0;
}

int32_t PlayerFlags::PlayGameNum() const {
    return engine::preferences().getInt("playGameNum");
}

void PlayerFlags::setPlayGameNum(int32_t value) {
    engine::preferences().setInt("playGameNum", value);
    // Flushed at once, so the count doesn't wait for a later save.
    engine::preferences().flush();
}

void PlayerFlags::AddCostItem(int32_t itemID, int32_t num) {
    // A repeated item adds to its entry: 2 and then 3 make 5. A new one gets a clone of its own.
    const auto known = costItems.find(itemID);
    if (known != costItems.end())
        known->second->setCount(known->second->Count() + num);
    else
        costItems[itemID] = ItemManager::instance->CloneItem(itemID, num);
}

}
