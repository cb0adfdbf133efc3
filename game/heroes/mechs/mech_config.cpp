/*
 * Turns the text lists of a mech's row into numbers, answers by level from them and carries out
 * what a finished deal brings. Init() has to run before getPropertyInfoIDByLevel() and
 * addFreeItem(), which use the parsed numbers. Upgrade prices and property data are read from
 * their text at each call instead.
 */
#include "game/heroes/mechs/mech_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/level_values.h"

namespace game {

DESCRIBE(MechConfig, IPayData,
         FIELDS(itemID, skillID, index, isFreeUse, minLevel, maxLevel, unlockPayConfigId,
                quickUpgradePayConfigId, upgradePayConfigIDs, skillInfoIdsStr, propertyInfosStr, gradeSprite,
                propertyInfo, strUpgradeCount, heroName)
             METHODS(isGet, getPropertyDataByLevel, getUpgradePayConfigID, getPropertyInfoIDByLevel, Init,
                     addFreeItem))

void MechConfig::Init() {
    skillInfoIds = readNumbers(skillInfoIdsStr, "解析技能信息出错");
    propertyInfos = readNumbers(propertyInfosStr, "解析技能信息出错");
    // The numbers before a bad part stay in use: "1,2,x,4" leaves 1 and 2, and from level 3 on the
    // answer is 2.
    if (!resolve(strUpgradeCount, upgradeCounts)) TobrinLog::Error("解析装备第二等级失败");
}

int32_t MechConfig::getIntFromString(std::string_view text, int32_t i) {
    // i counts from 0 and valueOfLevel() from 1, so i = 0 asks for level 1, the first number.
    return valueOfLevel(text, i + 1);
}

bool MechConfig::resolve(std::string_view text, std::vector<int32_t>& list) {
    return readNumbersUntilMistake(text, list);
}

int32_t MechConfig::getUpgradePayConfigID(int32_t level) const {
    return valueOfLevel(upgradePayConfigIDs, level);
}

int32_t MechConfig::getPropertyInfoIDByLevel(int32_t i) const {
    return valueOfLevel(propertyInfos, i + 1);
}

int32_t MechConfig::getPropertyDataByLevel(int32_t level) const {
    return valueOfLevel(propertyInfo, level);
}

void MechConfig::addFreeItem(int32_t level) {
    // Takes the level as it is, from 1, unlike getPropertyInfoIDByLevel(), which adds one.
    const int32_t id =
        AdditionManager::instance().GetAddition(valueOfLevel(propertyInfos, level))->freeItemID;
    // An id of -1 gives nothing. The item is added only while the player holds none, so calling
    // this again doesn't pile them up.
    if (id != -1 && ItemManager::instance->GetItem(id)->Count() < 1) ItemManager::instance->AddItem(id, 1);
}

void MechConfig::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        engine::logInfo("恭喜您解锁55555");
        tell(GameHelper::GetStrByCHS("恭喜您解锁 {0}"));
        break;
    case DealReason::Upgrade:
        raiseTo(toLevel);
        tell(GameHelper::GetStrByCHS("恭喜成功升级 {0}"));
        break;
    case DealReason::QuickUpgrade:
        raiseTo(toLevel);
        tell(GameHelper::GetStrByCHS("恭喜{0}成功升到满级！"));
        break;
    // These reasons change no level here and tell the player nothing.
    case DealReason::QuickReborn:
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

}
