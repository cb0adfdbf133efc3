#pragma once

#include "game/economy/deals/item_record.h"
#include "game/heroes/bonuses/i_property_data.h"
#include "game/pets/records/pet_config.h"

namespace game {

// A pet as the player has it: owned, levelled and evolved as its item.
class PetAttribute : public ItemRecord, public IPropertyData {
    DESCRIBED(PetAttribute)
public:
    std::shared_ptr<PetConfig> m_Config;
    std::shared_ptr<PetBuff> m_PetBuff; // none has one yet
    bool m_IsOnBoat = false;
    int32_t m_EvoLevel = 0, m_Exp = 0, m_Age = 0; // not saved

    PetAttribute() : PetAttribute(std::make_shared<PetConfig>()) {}
    explicit PetAttribute(std::shared_ptr<PetConfig> config);
    void Save() const;

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return m_Config->unlockPayConfigId; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override;
    int32_t getPayConfigIDQuickReborn() const override { return m_Config->quickEvolutionPayConfig; }
    int32_t getPayConfigIDQuickUpgrade() const override { return m_Config->quickPayItemId; }
    int32_t getMaxLevel() const override { return m_Config->maxLevel; }
    int32_t getMinLevel() const override { return m_Config->minLevel; }
    int32_t getRebornMaxCount() const override { return m_Config->maxEvolution; }
    int32_t getMaxLevelOffset() const override { return -1; }
    bool isQuickUpgradeAndQuickReborn() const override { return true; }
    int32_t getPropertyDataByLevel(int32_t level) const override;

    // What the same level cost in the first version of pets.
    static int32_t getOLDPayConfigIDUpgradeByLevel(int32_t level);
    int32_t getDuraPayConfigIDUpgradeByLevel(int32_t level) const;
    int32_t getFragmentCount() const { return m_Config->fragmentCount; }
    int32_t GetAllLevelCount() const;
    int32_t getRebornOffset() const { return 1; }

    // Steps paid at a level, of the pet and of its skill; they begin at 1.
    int32_t getUC() const;
    int32_t getUC(int32_t level) const;
    void setUC(int32_t count) const;
    int32_t getDua() const;
    void setDua(int32_t count) const;

    std::string GetSkillDescription() const;
    float GetSkillCD(int32_t evoLevel) const;
    float GetBuffBonus(int32_t evoLevel) const;
    std::string GetBuffDescription() const;

protected:
    int32_t ownItemID() const override { return m_Config->m_PetId; }

private:
    std::string stepKey(int32_t level) const;
    std::string skillStepKey() const;
};

}
