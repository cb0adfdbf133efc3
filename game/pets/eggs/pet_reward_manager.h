#pragma once

#include "game/pets/eggs/egg_records.h"

#include <map>

namespace game {

struct OpenEggData {
    using Packs = std::vector<std::shared_ptr<EggRewardPack>>;
    std::map<int32_t, Packs> m_eggRewardPacks; // by pet
    Packs m_roleEggRewardPacks, m_evolveEggRewardPacks;
    std::map<int32_t, Packs> m_WeaponRewardPacks; // by weapon
    OpenEggInfo mRole, mPet, mEvolveInfo, mWeapon;
};

// Eggs with a chance in them. One draw takes a reward by weight; ten draws take the next pack of a fixed
// sequence.
class PetRewardManager {
    DESCRIBED(PetRewardManager)
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    static PetRewardManager& instance();
    static PetRewardManager& SharedPetRewardManager() { return instance(); }

    void Initialize();
    static void callback_loadConfig(const std::string&) {} // a changed table counts from the next start
    const OpenEggData& GetOpenEggData() const { return m_OpenEggData; }
    const OpenEggInfo& egg(OpenEggFrom from) const;

    // The egg's own item: copy it before you give it away.
    std::shared_ptr<Item> GetEggReward(OpenEggFrom from);
    std::shared_ptr<Item> GetMostRecentRewardItem() const { return m_MostRecentRewardItem; }

    // Is there something to draw? Ask before the price is taken.
    bool isDrawPossible(const OpenEggParam& param, EggType type);
    // Draws, and gives it to the player.
    Items openEgg(const OpenEggParam& param, EggType type);

    // Each call goes on to the next pack.
    static int32_t GetNextEggRewardPackIndex(int32_t petId);
    static int32_t CurrentRoleEggRewardPackIndex();
    static void setCurrentRoleEggRewardPackIndex(int32_t value);
    static int32_t CurrentEvolveEggRewardPackIndex();
    static void setCurrentEvolveEggRewardPackIndex(int32_t value);

    static void CreateDefaultEggRewardPack(); // writes sample tables

private:
    PetRewardManager() = default;
    const OpenEggData::Packs& packs(const OpenEggParam& param) const;

    OpenEggData m_OpenEggData;
    std::shared_ptr<Item> m_MostRecentRewardItem;
};

}
