/*
 * Describes the big wheel's table rows and keeps each wheel's prize id among the saved player
 * values, not in the row. isOwned reads that id back to tell whether a one-time prize is already
 * held.
 */
#include "game/minigames/wheels/big_wheel_config.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(BigWheelConfig, void,
         FIELDS(id, use_payconfigs, competition_version, results, chancesid, fromserver, ifsingle)
             PROPERTY(rewarditem_id))
DESCRIBE(BigWheelChanceConfig, void, FIELDS(id, chances))
DESCRIBE(BigWheelDengColorsConfig, LampColor)
DESCRIBE(CompetitionConfig, void, FIELDS(competition_id, freeitem_ids, freeitem_needNums, buystar_payid))

namespace {

// Wheel 3 has its prize under "BigWheel.rewarditemid_3".
std::string prizeKey(int32_t id) {
    return engine::str("BigWheel.rewarditemid_", id);
}

}

int32_t BigWheelConfig::rewarditem_id() const {
    return PlayerUtils::GetInt(prizeKey(id), 1);
}

void BigWheelConfig::setrewarditem_id(int32_t value) const {
    PlayerUtils::Save(prizeKey(id), value);
}

bool BigWheelConfig::isOwned() const {
    // Wheels without "Y" never count as owned, however many the player has.
    return ifsingle == "Y" && ItemManager::instance->GetItem(rewarditem_id())->Count() > 0;
}

}
