/*
 * Loads the egg tables, draws rewards and gives them to the player. Initialize fills
 * m_OpenEggData, which egg and packs then search by where the draw comes from. openEgg takes one
 * weighted item for a normal draw, or the next pack of the fitting list for an advanced one, and
 * adds its items to the player's. The place in a pack list is a counter saved through PlayerUtils.
 * Callers ask isDrawPossible first, since openEgg answers with an empty list when there is nothing
 * to draw.
 */
#include "game/pets/eggs/pet_reward_manager.h"

#include "game/core/helper/game_util.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>

namespace game {

DESCRIBE(PetRewardManager, void,
         METHODS(Initialize, callback_loadConfig, CreateDefaultEggRewardPack, GetNextEggRewardPackIndex,
                 CurrentRoleEggRewardPackIndex, setCurrentRoleEggRewardPackIndex,
                 CurrentEvolveEggRewardPackIndex, setCurrentEvolveEggRewardPackIndex)
             RECORDS(GetEggReward, GetMostRecentRewardItem))

namespace {

constexpr char roleKey[] = "c_role_egg_reward_pack_id", evolveKey[] = "c_evolve_egg_reward_pack_id";
constexpr int32_t offset = 22, evolveOffset = 25; // saved counters begin there

int32_t nextIndex(const std::string& key, int32_t offset) {
    // With an offset of 22 and nothing saved, the first call returns 0 and saves 23, the next
    // returns 1 and saves 24. The offset here is the parameter, which hides the constant above.
    const int32_t saved = engine::parseInt(PlayerUtils::GetString(key, std::to_string(offset)), 0);
    // A saved value below the offset counts as index 0 instead of giving a negative one.
    const int32_t index = std::max(saved - offset, 0);
    PlayerUtils::Save(key, std::to_string(index + offset + 1));
    return index;
}

OpenEggData::Packs loadPacks(std::string_view table) {
    OpenEggData::Packs packs;
    FileUtil::loadConfig(table, packs, &PetRewardManager::callback_loadConfig);
    for (const auto& pack : packs) pack->Parse();
    return packs;
}

std::map<int32_t, OpenEggData::Packs> byItem(const OpenEggData::Packs& packs) {
    std::map<int32_t, OpenEggData::Packs> lists;
    // Keeps the table's order within each item's list, which matters because the counters select
    // packs by place. The lists share the packs rather than copy them.
    for (const auto& pack : packs) lists[pack->itemId].push_back(pack);
    return lists;
}

}

PetRewardManager& PetRewardManager::instance() {
    // Built on the first call, and without tables until Initialize has run.
    static PetRewardManager manager;
    return manager;
}

void PetRewardManager::Initialize() {
    OpenEggConfig eggs;
    FileUtil::loadConfig("openEggConfig", eggs, &PetRewardManager::callback_loadConfig);
    // The maps are built anew here, so a reference that packs returned earlier must not be kept
    // across this call.
    m_OpenEggData = {};
    m_OpenEggData.mRole = OpenEggInfo::parse(eggs.roleEggPrice, eggs.roleEggItems);
    m_OpenEggData.mPet = OpenEggInfo::parse(eggs.petEggPrice, eggs.petEggItems);
    m_OpenEggData.mWeapon = OpenEggInfo::parse(eggs.weaponEggPrice, eggs.weaponEggItems);
    m_OpenEggData.mEvolveInfo = OpenEggInfo::parse(eggs.evolveEggPrice, eggs.evolveEggItems);
    m_OpenEggData.m_eggRewardPacks = byItem(loadPacks("petEggRewardPackConfig"));
    m_OpenEggData.m_WeaponRewardPacks = byItem(loadPacks("weaponEggRewardPackConfig"));
    m_OpenEggData.m_roleEggRewardPacks = loadPacks("roleEggRewardPackConfig");
    m_OpenEggData.m_evolveEggRewardPacks = loadPacks("evolveEggRewardPackConfig");
}

const OpenEggInfo& PetRewardManager::egg(OpenEggFrom from) const {
    switch (from) {
    case OpenEggFrom::Role_Fragment:
    case OpenEggFrom::Role_Upgrade_Fragment:
        return m_OpenEggData.mRole;
    case OpenEggFrom::Weapon_Page:
        return m_OpenEggData.mWeapon;
    case OpenEggFrom::Exchange_Pet:
        return m_OpenEggData.mPet;
    // Both of these get the evolve egg, as does a value that no case names.
    case OpenEggFrom::Normal:
    case OpenEggFrom::Evolue_Pet:
        break;
    }
    return m_OpenEggData.mEvolveInfo;
}

std::shared_ptr<Item> PetRewardManager::GetEggReward(OpenEggFrom from) {
    const OpenEggInfo& drawn = egg(from);
    // Nothing is drawn here, and m_MostRecentRewardItem keeps the earlier reward.
    if (drawn.EggItems.empty()) return {};
    // The place found in EggRate is used unchanged in EggItems, so the two lists must line up.
    const int32_t place = GameUtil::GetIDByRateArray(drawn.EggRate, engine::random::range(0, 100));
    m_MostRecentRewardItem = drawn.EggItems[static_cast<size_t>(place)];
    return m_MostRecentRewardItem;
}

const OpenEggData::Packs& PetRewardManager::packs(const OpenEggParam& param) const {
    // Static, so the reference to the empty list stays valid after the return.
    static const OpenEggData::Packs none;
    if (param.from == OpenEggFrom::Role_Fragment || param.from == OpenEggFrom::Role_Upgrade_Fragment)
        return m_OpenEggData.m_roleEggRewardPacks;
    // Eggs that are neither role nor pet eggs have no packs here, so isDrawPossible refuses ten
    // draws from them.
    if (param.from != OpenEggFrom::Exchange_Pet) return none;
    const auto found = m_OpenEggData.m_eggRewardPacks.find(param.requireItemId);
    return found == m_OpenEggData.m_eggRewardPacks.end() ? none : found->second;
}

bool PetRewardManager::isDrawPossible(const OpenEggParam& param, EggType type) {
    return egg(param.from).isOffered() && (type == EggType::Normal || !packs(param).empty());
}

PetRewardManager::Items PetRewardManager::openEgg(const OpenEggParam& param, EggType type) {
    Items drawn;
    if (type == EggType::Normal) {
        if (const auto reward = GetEggReward(param.from)) drawn.push_back(reward);
    } else if (const auto& choice = packs(param); type == EggType::Advanced && !choice.empty()) {
        // Pet eggs count separately for each wanted pet and role eggs with one common counter,
        // just as packs arranges their lists. The counter moves on only after a list with packs
        // was found.
        const int32_t index = param.from == OpenEggFrom::Exchange_Pet
                                  ? GetNextEggRewardPackIndex(param.requireItemId)
                                  : CurrentRoleEggRewardPackIndex();
        // The counter keeps growing, and the remainder starts the sequence over: with 3 packs,
        // index 7 takes the pack at place 1.
        drawn = choice[static_cast<size_t>(index) % choice.size()]->getItems();
    }

    const auto saved = engine::preferences().group();
    Items rewards;
    for (const auto& item : drawn) {
        // An id below 0 stands for the fragments of the egg being opened: with fragmentId 1047, an
        // item with id -1 and count 5 gives 5 of item 1047.
        const int32_t id = item->itemId < 0 ? param.fragmentId : item->itemId;
        // The clone is what the caller gets to show, while AddItem does the giving.
        rewards.push_back(ItemManager::instance->CloneItem(id, item->Level(), item->Count()));
        ItemManager::instance->AddItem(id, item->Count());
        engine::logInfo(engine::str("  GenerateRewards     itemID: ", id, " Count: ", item->Count()));
    }
    return rewards;
}

int32_t PetRewardManager::GetNextEggRewardPackIndex(int32_t petId) {
    return nextIndex(engine::str("c_egg_reward_pack_id_", petId), offset);
}

int32_t PetRewardManager::CurrentRoleEggRewardPackIndex() {
    return nextIndex(roleKey, offset);
}
void PetRewardManager::setCurrentRoleEggRewardPackIndex(int32_t value) {
    // The value is the index last handed out, not the next one: setting 4 saves 27, and
    // CurrentRoleEggRewardPackIndex then returns 5.
    PlayerUtils::Save(roleKey, std::to_string(value + offset + 1));
}

int32_t PetRewardManager::CurrentEvolveEggRewardPackIndex() {
    // Counts like the role packs but from its own offset, so the first call saves 26.
    return nextIndex(evolveKey, evolveOffset);
}
void PetRewardManager::setCurrentEvolveEggRewardPackIndex(int32_t value) {
    PlayerUtils::Save(evolveKey, std::to_string(value + evolveOffset + 1));
}

void PetRewardManager::CreateDefaultEggRewardPack() {
    EggRewardPack pack;
    pack.itemId = 1;
    pack.content = "1_20_1,2_1000_1,1040_1_1,4_1_1,20_1_1,3_1_1,21_1_1,800_1_1,1150_1_1,51_1_1";
    // Writes under table names that Initialize reads. The pack goes in as a list of one, since
    // loadPacks expects a list, and its content has ten entries, one for each of the ten draws.
    FileUtil::writeConfigToFile("petEggRewardPackConfig", std::vector<EggRewardPack>{pack}, false);
    FileUtil::writeConfigToFile("openEggConfig", OpenEggConfig{}, false);
}

}
