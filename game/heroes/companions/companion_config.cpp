/*
 * Gives the companion's price and stars for a level and carries out what a finished deal brings.
 * Values by level are kept as text and read through valueOfLevel.
 */
#include "game/heroes/companions/companion_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"

#include <stdexcept>

namespace game {

DESCRIBE(CompanionConfig, IPayData,
         FIELDS(index, itemID, skillID, maxLevel, minLevel, starNumber, unlockPayID, upgradePayID, quickPayID,
                headIcon, property) METHODS(isGet, getStarNumberByLevel, getPropertyByLevel,
                                            getPropertyDataByLevel, getRebornOffset))

int32_t CompanionConfig::getStarNumberByLevel(int32_t level) const {
    return valueOfLevel(starNumber, level);
}

int32_t CompanionConfig::getPayConfigIDUpgradeByLevel(int32_t level) const {
    return valueOfLevel(upgradePayID, level);
}

int32_t CompanionConfig::getPayConfigIDQuickReborn() const {
    // Callers must not ask companions for this deal; getRebornOffset is 0 for the same reason.
    throw std::logic_error("Companions don't evolve");
}

// Both kinds of upgrade only raise the level. Unlocking first makes the companion the player's,
// then raises it to the level of the deal and tells the player. The remaining reasons change
// nothing and are logged as a failed payment.
void CompanionConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Upgrade:
    case DealReason::QuickUpgrade:
        raiseTo(toLevel);
        break;
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        tell(GameHelper::GetStrByKey("KeyUIAlterT5"));
        break;
    case DealReason::QuickReborn:
    case DealReason::Other:
    case DealReason::UnlockExtended:
        TobrinLog::Error("支付失败");
    }
}

}
