/*
 * Looks up a hat's prices and attribute values by level and applies a finished deal to the hat.
 * The values for the levels sit in text columns that valueOfLevel reads.
 */
#include "game/heroes/hats/hat_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"

#include <stdexcept>

namespace game {

DESCRIBE(HatConfig, IPayData,
         FIELDS(index, itemID, minLevel, maxLevel, unlockPayConfigID, upgradePayConfigID, off, propertyInfo,
                quickUpgradePayConfigId, gradeSprite)
             METHODS(getUpgradePayConfigIDByLevel, getPropertyInfoByLevel, getRebornOffset))

int32_t HatConfig::getUpgradePayConfigIDByLevel(int32_t level, int32_t) const {
    return valueOfLevel(upgradePayConfigID, level);
}

// Each attribute has a run of maxLevel values: with maxLevel 5, a level of attribute 1 lies 5
// values after the same level of attribute 0.
int32_t HatConfig::getPropertyInfoByLevel(int32_t level, int32_t index) const {
    return valueOfLevel(propertyInfo, level + index * maxLevel + 1);
}

int32_t HatConfig::getPayConfigIDQuickReborn() const {
    throw std::logic_error("Hats don't evolve");
}

// toLevel is the level to reach, not a number of steps. Reasons other than upgrades and unlocking
// change nothing.
void HatConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Upgrade:
    case DealReason::QuickUpgrade:
        raiseTo(toLevel);
        break;
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        engine::logError("恭喜您解锁4444");
        tell(GameHelper::GetStrByCHS("恭喜您解锁 {0}"));
        break;
    case DealReason::QuickReborn:
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

}
