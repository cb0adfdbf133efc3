/*
 * Ties a row of the wings' table to its hero, to its values by level and to the deals made for it.
 * A deal ends in dealSuccess, which turns its reason into ownership or a new level.
 */
#include "game/heroes/wings/wing_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(WingConfig, IPayData,
         FIELDS(itemID, minLevel, maxLevel, quickUpgradePayConfigID, unlockPayConfigID, upgradePayConfigID,
                roleID, GradeSprite, propertyID) METHODS(isGet, getPropertyDataByLevel) RECORDS(roleAttr))

std::shared_ptr<RoleAttr> WingConfig::roleAttr() const {
    return RoleManager::instance().getRoleAttr(roleID);
}

int32_t WingConfig::getPayConfigIDUpgradeByLevel(int32_t level) const {
    return valueOfLevel(upgradePayConfigID, level);
}

int32_t WingConfig::getPropertyDataByLevel(int32_t level) const {
    return valueOfLevel(propertyID, level);
}

// Both kinds of upgrade come with the level to reach, so they share one path. The last three
// reasons change nothing.
void WingConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Unlock:
        // Wings already owned aren't added again, but their level is still raised to toLevel.
        if (!isGet()) own();
        raiseTo(toLevel);
        engine::logInfo("恭喜您解锁6666");
        tell(GameHelper::GetStrByCHS("恭喜您解锁 {0}"));
        break;
    case DealReason::Upgrade:
    case DealReason::QuickUpgrade:
        raiseTo(toLevel);
        break;
    case DealReason::QuickReborn:
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

}
