#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/types.h"

namespace game {

class PetInf;

// All pets, and the one that comes along on runs. A pet's item is 31 and up; where an id is asked for, the
// pet's number from 0 serves as well.
class PetManager : public IManager {
    DESCRIBED(PetManager)
public:
    using Pets = std::vector<std::shared_ptr<PetAttribute>>;
    static constexpr auto firstPet = static_cast<int32_t>(PetItemID::Pet1),
                          firstFood = static_cast<int32_t>(PetItemID::Fish1);

    static PetManager& instance();
    static PetManager& SharedPetManager() { return instance(); }

    // At the game's start.
    void Initialize(std::shared_ptr<PetInf> inf);
    PetInf& mInf();

    // --- the pet in use, by item; -1 is none
    int32_t m_OnBoatPetId() const;
    void setM_OnBoatPetId(int32_t itemID);
    int32_t getCurPetItemID() const { return m_OnBoatPetId(); }
    void setCurPetItemID(int32_t itemID) { setM_OnBoatPetId(itemID); }
    int32_t ICurrentID() override { return m_OnBoatPetId(); }
    void setICurrentID(int32_t id) override { setM_OnBoatPetId(id); }
    // Only one pet at a time: these throw.
    std::vector<int32_t> ICurrentIDs() override;
    void setICurrentIDs(std::vector<int32_t> ids) override;

    // --- none when there is no such pet
    std::shared_ptr<PetAttribute> GetPetAttribute(int32_t id) const;
    std::shared_ptr<PetAttribute> getPetAttributeByItemID(int32_t id) const { return GetPetAttribute(id); }
    std::shared_ptr<PetAttribute> getPetAttributeByIndex(int32_t index) const;
    std::shared_ptr<PetConfig> GetPetConfig(int32_t petId) const;
    std::shared_ptr<PetConfig> getPetConfigByItemID(int32_t petId) const { return GetPetConfig(petId); }

    static int32_t GetPetItemId(int32_t petID) { return petID < firstPet ? petID + firstPet : petID; }
    static int32_t GetPetItemId(const PetAttribute& pet) { return GetPetItemId(pet.m_Config->m_PetId); }
    static std::shared_ptr<Item> GetPetItem(int32_t petId);
    static std::shared_ptr<Item> GetPetItem(const PetAttribute& pet) { return GetPetItem(GetPetItemId(pet)); }
    // The pet's number, -1 for other items.
    static int32_t TryConvertToPetId(int32_t itemId);

    const Pets& GetAllPetAttribute() const { return m_PetAttributeArr; }
    int32_t getPetAttributeCount() const { return static_cast<int32_t>(m_PetAttributeArr.size()); }
    int32_t PetCount() const { return m_PetConfigs.m_TotalPetCount(); }
    const Records& IData() override;

    std::vector<int32_t> getNotBuyList() const;
    bool IsAllPetGot() const;
    bool isAllMaxGrade() const;
    // Is there enough for it?
    bool isBuyVailable() const;
    bool isUpgradeVailable(const PetAttribute& pb) const;
    void UnlockAllPet();
    void OnResetAllPetData();

    // --- without paying
    int32_t PetLevelUpTo(int32_t petId, int32_t level); // the level reached
    int32_t CurPetLevelUpTo(int32_t level) { return PetLevelUpTo(m_SelectedPetId, level); }
    bool IsPetEvolvable(int32_t petId) const;
    EvoResult PetEvolve(int32_t petId, EvoMode mode);
    EvoResult PetEvolveToMax(int32_t petId);
    std::shared_ptr<PetEvolutionData> GetNextPetEvoData(int32_t, int32_t) const { return {}; }
    std::string GetPetEvoDescription(int32_t, int32_t) const { return {}; }
    void UpdatePetAge(PetAttribute& petAttr);

    // --- food, which no pet eats yet
    FeedResult FeedCurrentPet() { return FeedResult::EvoLimited; }
    FeedResult FeedPet(int32_t) { return FeedResult::EvoLimited; }
    std::shared_ptr<FoodPack> GetPetFoodPack(int32_t, int32_t) const { return {}; }
    std::shared_ptr<PetFood> GetPetFoodByItemId(int32_t foodItemId) const;
    std::shared_ptr<PetFood> GetPetFoodByFoodId(int32_t foodId) const;
    static std::shared_ptr<Item> GetPetFoodItem(const PetFood& food);
    std::shared_ptr<Item> GetPetFoodItem(int32_t foodId) const;
    void loadPetFootList();
    void LoadPetBuffList();

    // --- the inventory
    static std::shared_ptr<Item> GetItemById(int32_t id);
    static void AddItem(int32_t id, int32_t count);
    static bool UseItem(int32_t id, int32_t count);
    static std::shared_ptr<Item> CloneItem(int32_t id, int32_t count);

    bool IsPetAtlasLoad() const { return isPetAtlasLoaded; }
    void setIsPetAtlasLoad(bool value);
    int32_t GetSelectedPetId() const { return m_SelectedPetId; }
    // --- for developers: sample tables
    void SerializerPetConfigs() const;
    void CreateDefaultPetFood() const;

private:
    PetManager() = default;

    PetConfigs m_PetConfigs;
    Pets m_PetAttributeArr;
    Records records;
    bool isPetAtlasLoaded = false;
    int32_t m_SelectedPetId = 0;
    std::shared_ptr<PetInf> inf;
};

}
