/*
 * Carries the progress of one pet and reacts to its deals. The level is that of the pet's item;
 * the boat flag and the steps paid are kept through PlayerUtils under keys built from the pet's
 * id. A paid deal arrives in dealSuccess, which either counts one more step or raises the level.
 * Values by level come from the row in m_Config, skill texts and times from PetManager's PetInf.
 */
#include "game/pets/records/pet_attribute.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/level_values.h"
#include "game/pets/records/pet_inf.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(PetAttribute, IPayData,
         FIELDS(m_IsOnBoat, m_EvoLevel, m_Exp, m_Age)
             METHODS(dealSuccess, isGet, getPropertyDataByLevel, getPayConfigIDUpgradeByLevel, Save,
                     getOLDPayConfigIDUpgradeByLevel, getDuraPayConfigIDUpgradeByLevel, getFragmentCount,
                     GetAllLevelCount, getRebornOffset, setUC, getDua, setDua, GetSkillDescription,
                     GetSkillCD, GetBuffBonus, GetBuffDescription) FIELD(m_Config)
                 OVERLOAD(getUC, int32_t() const) OVERLOAD(getUC, int32_t(int32_t) const))

namespace {

std::string boatKey(const PetConfig& pet) {
    return engine::str("PetAttribute.m_IsOnBoat", pet.m_PetId);
}

}

// The row must be filled beforehand, as its pet id is part of the key. A flag that was never saved
// reads as 0, not on the boat.
PetAttribute::PetAttribute(std::shared_ptr<PetConfig> config) : m_Config(std::move(config)) {
    m_IsOnBoat = PlayerUtils::GetInt(boatKey(*m_Config), 0) == 1;
}

void PetAttribute::Save() const {
    PlayerUtils::Save(boatKey(*m_Config), m_IsOnBoat ? 1 : 0);
}

void PetAttribute::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    case DealReason::QuickUpgrade:
    // A quick deal to level 10 ends at 11, or at 10 when GameHelper::isRebornMax holds.
    case DealReason::QuickReborn:
        // On to the first level of the next stage.
        raiseTo(toLevel + (GameHelper::isRebornMax(*this) ? 0 : 1));
        return GameHelper::ShowAlertTip("恭喜您升级成功");
    case DealReason::Upgrade:
        // Steps begin at 1, so a level that asks for 3 takes three deals: the first makes 2, the
        // second 3, and the third raises the level.
        if (const int32_t steps = getUC(); steps < m_Config->getUpgradeCount(toLevel - 1)) {
            setUC(steps + 1);
            raiseTo(Iitem()->Level()); // tells the screens
        } else {
            raiseTo(toLevel);
        }
        return GameHelper::ShowAlertTip("恭喜您升级成功");
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        return tell(GameHelper::GetStrByKey("KeyUIAlterT5"));
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

int32_t PetAttribute::getPayConfigIDUpgradeByLevel(int32_t level) const {
    return m_Config->getUpgradepayConfigIDByLevel(level);
}

int32_t PetAttribute::getDuraPayConfigIDUpgradeByLevel(int32_t level) const {
    return m_Config->getDuraPayConfigIDUpgradeByLevel(level);
}

int32_t PetAttribute::getPropertyDataByLevel(int32_t level) const {
    return valueOfLevel(m_Config->additionId, level);
}

int32_t PetAttribute::getOLDPayConfigIDUpgradeByLevel(int32_t level) {
    // Sixteen entries, hence the clamp to 0..15: level 2 gives 26, and level 20 gives the last
    // one, 28.
    static constexpr std::array OldUpgradePayConfigID{23, 24, 26, 27, 28, 29, 24, 25,
                                                      27, 28, 28, 29, 25, 26, 27, 28};
    return OldUpgradePayConfigID[static_cast<size_t>(std::clamp(level, 0, 15))];
}

int32_t PetAttribute::GetAllLevelCount() const {
    return static_cast<int32_t>(engine::split(m_Config->upgradePayConfigId, ",").size());
}

// The level is part of the key, so steps start anew at 1 after a level-up without any reset.
std::string PetAttribute::stepKey(int32_t level) const {
    return engine::str("pet_level_counts_", m_Config->m_PetId, level);
}

// The skill is an item of its own, 1000 above the pet: 31 has 1031. Its level, not the pet's,
// picks the key.
std::string PetAttribute::skillStepKey() const {
    const int32_t skill = m_Config->m_PetId + 1000;
    return engine::str("pet_dua_level_counts_", m_Config->m_PetId,
                       ItemManager::instance->GetItem(skill)->Level());
}

int32_t PetAttribute::getUC() const {
    return getUC(GameHelper::getLevel(*this));
}
int32_t PetAttribute::getUC(int32_t level) const {
    return PlayerUtils::GetInt(stepKey(level), 1);
}
// Writes under the level the pet has now; called after a raise it would count for the new level.
void PetAttribute::setUC(int32_t count) const {
    PlayerUtils::Save(stepKey(GameHelper::getLevel(*this)), count);
}
int32_t PetAttribute::getDua() const {
    return PlayerUtils::GetInt(skillStepKey(), 1);
}
void PetAttribute::setDua(int32_t count) const {
    PlayerUtils::Save(skillStepKey(), count);
}

std::string PetAttribute::GetSkillDescription() const {
    return PetManager::instance().mInf().GetSkillName(m_Config->m_SkillId);
}

float PetAttribute::GetSkillCD(int32_t evoLevel) const {
    return PetManager::instance().mInf().GetSkillCDTime(m_Config->m_SkillId, evoLevel);
}

// evoLevel counts from 1. With 0.05 at first and 0.005 a stage, stage 3 gives 0.05 + 0.005 * 2 =
// 0.06.
float PetAttribute::GetBuffBonus(int32_t evoLevel) const {
    if (!m_PetBuff) return 0;
    return m_PetBuff->m_InitBonus + m_PetBuff->m_BonusIncrement * static_cast<float>(evoLevel - 1);
}

std::string PetAttribute::GetBuffDescription() const {
    return m_PetBuff ? m_PetBuff->m_Description : "";
}

}
