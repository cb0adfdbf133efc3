/*
 * Reads a weapon's comma lists, answers by level what it shoots, costs and grants, and books a
 * finished deal as ownership and level. init has to come first, because the bullets and the number
 * of payments a level takes come from the lists it fills. dealSuccess is given the level to reach,
 * and works with EquipmentManage, which keeps the payments made within a level.
 */
#include "game/heroes/weapons/equipment_config.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(EquipmentConfig, IPayData,
         FIELDS(equipmentID, unlockPayConfigId, quickUpgradePayConfigId, quickEvolutionPayConfigId,
                gradeSprite, strUpgradeCount, upgradePayConfigID, propertyInfo, skillID, skillIDEvolution,
                strBulletType, strBulletNumber, maxLevel, minLevel, index, maxEvolution)
             METHODS(isGet, bulletType, bulletNumber, getPropertyDataByLevel, itemID, getUpgradePayConfigID,
                     getRebornOffset) RECORDS(roleAttr))

void EquipmentConfig::init() {
    // A list with a mistake is only logged, and the other lists are still read.
    if (!readNumbersUntilMistake(strUpgradeCount, upgradeCounts)) TobrinLog::Error("解析装备第二等级失败");
    if (!readNumbersUntilMistake(strBulletType, bulletTypes)) TobrinLog::Error("解析子弹类型失败");
    if (!readNumbersUntilMistake(strBulletNumber, bulletNumbers)) TobrinLog::Error("解析子弹数量失败");
}

std::shared_ptr<RoleAttr> EquipmentConfig::roleAttr() const {
    return RoleManager::instance().getRoleAttrsByEquipmentID(equipmentID);
}

int32_t EquipmentConfig::bulletType() const {
    return valueOfLevel(bulletTypes, GameHelper::getLevel(*this));
}

int32_t EquipmentConfig::bulletNumber() const {
    return valueOfLevel(bulletNumbers, GameHelper::getLevel(*this));
}

int32_t EquipmentConfig::getUpgradePayConfigID(int32_t level) const {
    return valueOfLevel(upgradePayConfigID, level);
}

int32_t EquipmentConfig::getPropertyDataByLevel(int32_t level) const {
    return valueOfLevel(propertyInfo, level);
}

void EquipmentConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        tell(GameHelper::GetStrByKey("KeyUIAlterT5"));
        break;
    case DealReason::Upgrade: {
        EquipmentManage& manager = EquipmentManage::instance();
        const int32_t level = Iitem()->Level();
        const int32_t paid = manager.getEquipmentUpgradeCount(equipmentID, level);
        // The counter starts at 1 and stands for the payment just made. If a level takes 3, the
        // first two payments store 2 and 3 and leave the level alone, and the third raises it.
        if (paid < valueOfLevel(upgradeCounts, toLevel - 1)) {
            manager.setEquipmentUpgardeCount(equipmentID, paid + 1);
            raiseTo(level); // tells the screens
        } else {
            raiseTo(toLevel);
        }
        // The alert is left out while the weapon page is the front panel.
        const std::vector<std::string>& panels = GameHelper::s_listPanel;
        if (panels.empty() || panels.front().find("EquipmentUI") == std::string::npos)
            GameHelper::ShowAlertTip("恭喜您强化成功");
        break;
    }
    case DealReason::QuickUpgrade:
    case DealReason::QuickReborn:
        // The stage has to be read before the level moves. With maxEvolution 1, a deal up to level
        // 5 at stage 0 goes on to 6, while at stage 1 toLevel stays as given.
        if (GameHelper::getRebornCount(*this) < maxEvolution) ++toLevel; // into the next stage
        if (!isGet()) own();
        raiseTo(toLevel);
        GameHelper::ShowAlertTip("恭喜您强化成功");
        break;
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

}
