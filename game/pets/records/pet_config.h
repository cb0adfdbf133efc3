#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A row of "petConfigList". Lists name a value for each level.
struct PetConfig {
    DESCRIBED(PetConfig)
    int32_t m_PetId = 0; // its item
    int32_t m_SkillId = 0;
    int32_t index = 1; // its place in the screens
    int32_t unlockPayConfigId = 0, quickPayItemId = 0;
    bool showModel = false;
    bool showFinalPicture = false; // a picture in place of the model once it has evolved
    std::string gradeSpriteName = "grade_A", smallLogo = "pet_11";
    int32_t maxEvolution = 0;
    std::string strUpgradeCount, strDuraUpgradeCount; // paid steps until the next level
    int32_t maxLevel = 0, minLevel = 0;               // of one stage
    std::string upgradePayConfigId, upgradeDuraPayConfigId;
    int32_t quickEvolutionPayConfig = 0;
    std::string additionId; // bonus rows
    std::string desc;
    int32_t fragmentCount = 0, fragmentItemId = 0; // that unlock it
    int32_t upGradeFragmentItemId = 0, upDuraGradeFragmentItemId = 0;
    bool off = false;

    void Init() {}
    int32_t getUpgradeCount(int32_t level) const;
    int32_t getDuraUpgradeCount(int32_t level) const;
    int32_t getUpgradepayConfigIDByLevel(int32_t level) const;
    int32_t getDuraPayConfigIDUpgradeByLevel(int32_t level) const;
    int32_t getPropertyInfoByLevel(int32_t level, int32_t index) const;
};

// A row of "petFoodList".
struct PetFood {
    DESCRIBED(PetFood)
    int32_t m_Exp = 100;
    std::string m_priceLess = "10_12", m_priceMore = "50_13"; // count and price
    int32_t m_ItemId = 71;

    int32_t m_FoodId() const { return m_ItemId - 71; }
};

struct FoodPack {
    std::shared_ptr<PetFood> mFood;
    int32_t mCount = 0;
};

// A row of "petBuffList".
struct PetBuff {
    DESCRIBED(PetBuff)
    int32_t m_Id = 0;
    std::string m_Description = "金币获取增加";
    float m_InitBonus = 0.05f, m_BonusIncrement = 0.005f; // at first, and with each stage
};

// "data/petUrlConfig", and the tables that belong to it.
struct PetConfigs {
    DESCRIBED(PetConfigs)
    std::string ServerURL;
    std::vector<std::shared_ptr<PetFood>> m_PetFoodArr;
    std::vector<std::shared_ptr<PetConfig>> m_PetConfigArr;
    std::vector<std::shared_ptr<PetBuff>> m_PetBuffArr;

    int32_t m_TotalPetCount() const { return static_cast<int32_t>(m_PetConfigArr.size()); }
};

struct PetEvolutionData {
    int32_t m_EvolutionLevel, m_RequiredLevel, m_RequiredCount;
    PetEvolutionData(int32_t evoLevel, int32_t requiredLevel, int32_t requiredCount)
        : m_EvolutionLevel(evoLevel), m_RequiredLevel(requiredLevel), m_RequiredCount(requiredCount) {}
};

struct EvolveInfo {
    int32_t level = 0, evolveLevel = 0;
    std::string spriteName;
    int32_t payConfigItemId = 0, quickEvolvePayConfigId = 0;
};

}
