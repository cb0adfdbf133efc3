/*
 * Looks up a backpack's upgrade price and carries out a deal once it has succeeded. Unlocking
 * makes the item owned and sets its level; both kinds of upgrade only raise the level.
 */
#include "game/heroes/backpacks/backpack_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/types.h"

#include "engine/base/text.h"

#include <stdexcept>

namespace game {

DESCRIBE(BackpackConfig, IPayData,
         FIELDS(index, itemID, minLevel, maxLevel, unlockPayConfigID, upgradePayConfigID, off, propertyInfo,
                quickUpgradePayConfigId, gradeSprite)
             METHODS(getUpgradePayConfigIDByLevel, getPropertyDataByLevel, getPropertyInfoByLevel,
                     getRebornOffset))

int32_t BackpackConfig::getUpgradePayConfigIDByLevel(int32_t level) const {
    // Levels count from 1, entries from 0: level 2 of "11,12,13" reads entry 1 and gives 12. Text
    // that is no number gives -1.
    return engine::parseInt(GameHelper::splitByIndex(upgradePayConfigID, level - 1, ','), -1);
}

int32_t BackpackConfig::getPayConfigIDQuickReborn() const {
    throw std::logic_error("Backpacks don't evolve");
}

void BackpackConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Unlock:
        GameHelper::ShowAlertTip("恭喜您解锁 " + Iitem()->name);
        own();
        raiseTo(toLevel);
        break;
    case DealReason::Upgrade:
    case DealReason::QuickUpgrade:
        raiseTo(toLevel);
        break;
    case DealReason::QuickReborn:
    case DealReason::Other:
    // These reasons change nothing on a backpack.
    case DealReason::UnlockExtended:
        break;
    }
}

}
