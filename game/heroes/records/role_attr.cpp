/*
 * Answers questions about one hero from its table row and carries out what a finished deal gives.
 * Init has to run once the row's text is filled in, because the bonus lookups by level read the
 * number list it makes. The row holds no ownership or trial count of its own: those are read from
 * items and saved player values. A deal arrives in dealSuccess, which raises the level and then
 * uses that level's bonus row to find a free item.
 */
#include "game/heroes/records/role_attr.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/level_values.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(RoleAttr, IPayData,
         FIELDS(roleSkill, itemID, unlockPayConfigId, quickUpgradePayConfigId, unlockSkinPayConfigId,
                skinInfosStr, prefabName, allStar, minLevel, maxLevel, FreeUseCount, isUseFragment, evolution,
                skillInfoIdsStr, propertyInfosStr, iconName, relayName, AdditionalDescription, isRelay,
                equpmentID, mechID, showIndex, gradeSpriteName, smallLogo, bigImage, upgradePayConfigIDs,
                bloods, skillID, SelectedSkin)
             METHODS(isGet, isGetExtened, getBlood, getPropertyDataByLevel, Init, getUpgradePayConfigID,
                     getPropertyInfoIDByLevel, isFreeUse, FreeUseCountRecord, setFreeUseCountRecord,
                     getPayConfigIDUnlockExtended, getMinLevelExtended)
                 RECORDS(IitemExtended, equipmentConfig, mechConfig, wingConfig))
DESCRIBE(HelpRoleAttr, void, FIELDS(roleId, isRandom))

void RoleAttr::Init() {
    skinIds = readNumbers(skinInfosStr, "解析装扮信息出错");
    skillInfoIds = readNumbers(skillInfoIdsStr, "解析技能信息出错");
    propertyInfos = readNumbers(propertyInfosStr, "解析技能信息出错");
}

// The list is still text here, unlike propertyInfos, so this works without Init.
int32_t RoleAttr::getBlood(int32_t level) const {
    return valueOfLevel(bloods, level);
}

int32_t RoleAttr::getUpgradePayConfigID(int32_t level) const {
    return valueOfLevel(upgradePayConfigIDs, level);
}

int32_t RoleAttr::getPayConfigIDUpgradeByLevel(int32_t level) const {
    return getUpgradePayConfigID(level);
}

// Shifts a count from 0 to a level from 1: index 0 asks for the bonus row of level 1.
int32_t RoleAttr::getPropertyInfoIDByLevel(int32_t index) const {
    return getPropertyDataByLevel(index + 1);
}

int32_t RoleAttr::getPropertyDataByLevel(int32_t level) const {
    return valueOfLevel(propertyInfos, level);
}

std::shared_ptr<EquipmentConfig> RoleAttr::equipmentConfig() const {
    return EquipmentManage::instance().getEquipmentByItemID(equpmentID);
}

std::shared_ptr<MechConfig> RoleAttr::mechConfig() const {
    // Only a found robot is kept; while the lookup gives null, each call tries again.
    if (!mech) mech = MechManage::instance().getMechByItemId(mechID);
    return mech;
}

// The link is stored on the wing's side, so the wings are searched for the first one that names
// this hero; null if none does.
std::shared_ptr<WingConfig> RoleAttr::wingConfig() const {
    for (const auto& record : WingManager::instance().IData())
        if (auto wing = std::dynamic_pointer_cast<WingConfig>(record); wing && wing->roleID == itemID)
            return wing;
    return nullptr;
}

// Goes by the saved count, not by the FreeUseCount field, which is just a copy taken at loading.
bool RoleAttr::isFreeUse() const {
    return FreeUseCountRecord() > 0;
}

int32_t RoleAttr::FreeUseCountRecord() const {
    return PlayerUtils::GetInt(engine::str("roleFreeUseCount_", itemID), 0);
}

void RoleAttr::setFreeUseCountRecord(int32_t count) {
    PlayerUtils::Save(engine::str("roleFreeUseCount_", itemID), count);
}

// Negative puts this hero first: showIndex 2 against 5 gives -3. Null or a record of another type
// gives -1.
int32_t RoleAttr::CompareTo(const IPayData* other) const {
    const auto* hero = dynamic_cast<const RoleAttr*>(other);
    return hero ? showIndex - hero->showIndex : -1;
}

std::shared_ptr<Item> RoleAttr::IitemExtended() const {
    if (!itemExtended) itemExtended = ItemManager::instance->GetItem(itemID + 10);
    return itemExtended;
}

// The evolved item must be in the item table, as the result is used without a check. For hero 101
// that is item 111.
bool RoleAttr::isGetExtened() const {
    return IitemExtended()->Count() > 0;
}

void RoleAttr::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::Unlock:
        // Ownership comes before the level, and the free item last, since it depends on the level
        // reached.
        own();
        raiseTo(toLevel);
        tell(GameHelper::GetStrByKey("KeyUIAlterT5"));
        addFreeItem(toLevel);
        break;
    case DealReason::Upgrade:
        GameHelper::ShowAlertTip("恭喜您升级成功");
        raiseTo(toLevel);
        addFreeItem(toLevel);
        break;
    case DealReason::QuickUpgrade:
        // With evolution 2 and one rebirth done, a deal to level 5 raises to 6. The changed level
        // also picks the free item below.
        if (GameHelper::getRebornCount(*this) < evolution) ++toLevel; // into the next stage
        raiseTo(toLevel);
        addFreeItem(toLevel);
        break;
    case DealReason::UnlockExtended:
        ItemManager::instance->AddItem(itemID + 10, 1);
        ItemManager::instance->UpgradeItemTo(itemID + 10, toLevel);
        // The level went to the evolved item, but listeners are told the hero's own id.
        GameHelper::dispatcherListenerLevel(itemID);
        GameHelper::ShowAlertTip("恭喜您进化成功");
        break;
    case DealReason::QuickReborn:
    case DealReason::Other:
        break;
    }
}

void RoleAttr::addFreeItem(int32_t level) {
    const int32_t id = AdditionManager::instance().GetAddition(getPropertyDataByLevel(level))->freeItemID;
    // -1 means the bonus row has no free item. The count check keeps a repeated deal from adding a
    // second one.
    if (id != -1 && ItemManager::instance->GetItem(id)->Count() < 1) ItemManager::instance->AddItem(id, 1);
}

}
