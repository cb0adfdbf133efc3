#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"
#include "game/heroes/types.h"

#include "engine/base/describe.h"

#include <string>
#include <vector>

namespace game {

class EquipmentConfig;
class MechConfig;
class WingConfig;

// A hero: a row of "roleAttrs". The evolved form is the item 10 after the hero's.
class RoleAttr : public ItemRecord, public IPropertyData, public IPayDataExtended {
    DESCRIBED(RoleAttr)
public:
    RoleSkill roleSkill = RoleSkill::None;
    int32_t itemID = 0;
    int32_t unlockPayConfigId = 0, quickUpgradePayConfigId = 0, unlockSkinPayConfigId = 0;
    std::string skinInfosStr;
    std::string prefabName;
    int32_t allStar = 1;
    std::vector<int32_t> skinIds; // a skin is the item 900 + id
    int32_t minLevel = 1, maxLevel = 5;
    int32_t FreeUseCount = 0;
    bool isUseFragment = false; // may be put together from jigsaw pieces
    int32_t evolution = 1;
    std::string skillInfoIdsStr;
    std::vector<int32_t> skillInfoIds;
    std::string propertyInfosStr; // bonus rows by level
    std::vector<int32_t> propertyInfos;
    std::string iconName, relayName, AdditionalDescription;
    bool isRelay = false; // has run in this chain of relays
    int32_t equpmentID = 0, mechID = 0;
    int32_t showIndex = 0; // from 1
    std::string gradeSpriteName, smallLogo, bigImage;
    std::string upgradePayConfigIDs;
    std::string bloods = "1,2,3,4,5";
    int32_t skillID = 11;
    int32_t SelectedSkin = 0; // place in skinIds

    void Init(); // reads the lists
    int32_t getBlood(int32_t level) const;
    int32_t getUpgradePayConfigID(int32_t level) const;
    int32_t getPropertyInfoIDByLevel(int32_t index) const; // from 0
    std::shared_ptr<EquipmentConfig> equipmentConfig() const;
    std::shared_ptr<MechConfig> mechConfig() const;
    std::shared_ptr<WingConfig> wingConfig() const;
    bool isFreeUse() const;
    int32_t FreeUseCountRecord() const;
    void setFreeUseCountRecord(int32_t count);
    int32_t CompareTo(const IPayData* other) const; // by showIndex

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigId; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }
    int32_t getRebornMaxCount() const override { return evolution; }
    int32_t getPropertyDataByLevel(int32_t level) const override;
    std::shared_ptr<Item> IitemExtended() const override;
    int32_t getPayConfigIDUnlockExtended() const override { return unlockSkinPayConfigId; }
    bool isGetExtened() const override;
    int32_t getMinLevelExtended() const override { return 1; }

protected:
    int32_t ownItemID() const override { return itemID; }

private:
    void addFreeItem(int32_t level);

    mutable std::shared_ptr<Item> itemExtended;
    mutable std::shared_ptr<MechConfig> mech;
};

// A row of "helpRoleAttrs": may this hero come to help?
class HelpRoleAttr {
    DESCRIBED(HelpRoleAttr)
public:
    int32_t roleId = 0;
    int32_t isRandom = 0; // 1: yes
};

}
