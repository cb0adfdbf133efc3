/*
 * Answers what a pet's row holds for a level. The row keeps its lists as text, and the getters
 * hand the fitting list and the level to valueOfLevel when asked, so nothing parsed is stored that
 * could go stale.
 */
#include "game/pets/records/pet_config.h"

#include "game/heroes/level_values.h"

#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(PetConfig, void,
         FIELDS(m_PetId, m_SkillId, index, unlockPayConfigId, quickPayItemId, showModel, showFinalPicture,
                gradeSpriteName, smallLogo, maxEvolution, strUpgradeCount, strDuraUpgradeCount, maxLevel,
                minLevel, upgradePayConfigId, upgradeDuraPayConfigId, quickEvolutionPayConfig, additionId,
                desc, fragmentCount, fragmentItemId, upGradeFragmentItemId, upDuraGradeFragmentItemId, off)
             METHODS(getUpgradeCount, getDuraUpgradeCount, getUpgradepayConfigIDByLevel,
                     getDuraPayConfigIDUpgradeByLevel, getPropertyInfoByLevel))
DESCRIBE(PetFood, void, FIELDS(m_Exp, m_priceLess, m_priceMore, m_ItemId))
DESCRIBE(PetBuff, void, FIELDS(m_Id, m_Description, m_InitBonus, m_BonusIncrement))
DESCRIBE(PetConfigs, void, FIELDS(ServerURL))

int32_t PetConfig::getUpgradeCount(int32_t level) const {
    return valueOfLevel(strUpgradeCount, level);
}

int32_t PetConfig::getDuraUpgradeCount(int32_t level) const {
    return valueOfLevel(strDuraUpgradeCount, level);
}

int32_t PetConfig::getUpgradepayConfigIDByLevel(int32_t level) const {
    return valueOfLevel(upgradePayConfigId, level);
}

int32_t PetConfig::getDuraPayConfigIDUpgradeByLevel(int32_t level) const {
    return valueOfLevel(upgradeDuraPayConfigId, level);
}

// The list is read as blocks of maxLevel values, one block for each index. With maxLevel 10, level
// 3 of index 2 asks for 3 + 2 * 10 + 1 = 24. The parameter index hides the field of that name.
int32_t PetConfig::getPropertyInfoByLevel(int32_t level, int32_t index) const {
    return valueOfLevel(additionId, level + index * maxLevel + 1);
}

}
