/*
 * Keeps the pets as two lists in the same order, the table rows and the attributes built from
 * them, beside food and buff rows that are loaded on request. Initialize has to run first; until
 * then the lists are empty and lookups return null. Counts and levels belong to ItemManager, while
 * the pet in use and the atlas flag are saved through PlayerUtils. Methods therefore turn an id
 * into its item and pass the change on, and a new pet in use is announced by an event.
 */
#include "game/pets/records/pet_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/pets/eggs/pet_reward_manager.h"
#include "game/pets/events.h"
#include "game/pets/records/pet_inf.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/resources/record_xml.h"
#include "engine/resources/resources.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DESCRIBE(PetManager, IManager,
         METHODS(getCurPetItemID, setCurPetItemID, PetCount, IsAllPetGot, isAllMaxGrade, isBuyVailable,
                 UnlockAllPet, OnResetAllPetData, PetLevelUpTo, SerializerPetConfigs, CreateDefaultPetFood,
                 AddItem, UseItem, m_OnBoatPetId, setM_OnBoatPetId, TryConvertToPetId, getPetAttributeCount,
                 CurPetLevelUpTo, IsPetEvolvable, PetEvolve, PetEvolveToMax, FeedCurrentPet, FeedPet,
                 loadPetFootList, LoadPetBuffList, IsPetAtlasLoad, setIsPetAtlasLoad, GetSelectedPetId)
             FIELD_AS("mInf", inf, engine::NotStored)
                 RECORDS(GetItemById, CloneItem, GetPetAttribute, getPetAttributeByItemID,
                         getPetAttributeByIndex, GetPetConfig, getPetConfigByItemID, GetAllPetAttribute,
                         getNotBuyList, GetPetFoodByItemId, GetPetFoodByFoodId))

namespace {

// Saved values are found by these names; under another name they would read as their defaults.
constexpr char currentKey[] = "showPetId", atlasKey[] = "dqnisloadpet";
constexpr int32_t petSlots = 18;

bool isOwned(int32_t item) {
    return ItemManager::instance->GetItem(item)->Count() > 0;
}

}

PetManager& PetManager::instance() {
    static PetManager manager;
    return manager;
}

void PetManager::Initialize(std::shared_ptr<PetInf> inf) {
    if (!inf) {
        engine::logError("需要提供一个实现接口(PetInf)来完成必要的特殊操作");
        inf = std::make_shared<DefaultPetInfImpl>();
    }
    // The parameter hides the member, hence this->. After the move the parameter is empty.
    this->inf = std::move(inf);
    engine::logInfo("LoadPetData");
    // Just a saved 1 means loaded; a missing value becomes -1 and so false.
    isPetAtlasLoaded = engine::parseInt(PlayerUtils::GetString(atlasKey, "-1"), -1) == 1;

    // This drops the food and buff rows as well. They come back with loadPetFootList and
    // LoadPetBuffList, not from here.
    m_PetConfigs = {};
    if (const auto file = engine::resources::load<engine::TextFile>("data/petUrlConfig"))
        engine::readXml(file->text(), m_PetConfigs);
    FileUtil::loadConfig("petConfigList", m_PetConfigs.m_PetConfigArr);
    // One attribute for each row, in the order of the rows, sharing the row itself. UnlockAllPet
    // counts on the two lists having the same length.
    m_PetAttributeArr.clear();
    for (const auto& row : m_PetConfigs.m_PetConfigArr)
        m_PetAttributeArr.push_back(std::make_shared<PetAttribute>(row));
    // IData compares sizes alone, so without this a reload with as many pets as before would keep
    // handing out the old objects.
    records.clear();
    PetRewardManager::instance().Initialize();
}

// Works before Initialize too, by making the default implementation. Initialize replaces it later,
// so do not hold on to the reference.
PetInf& PetManager::mInf() {
    if (!inf) inf = std::make_shared<DefaultPetInfImpl>();
    return *inf;
}

int32_t PetManager::m_OnBoatPetId() const {
    return engine::parseInt(PlayerUtils::GetString(currentKey, "-1"), -1);
}

// The id is stored as given, so it has to be the item's, not the pet's number from 0. Choosing the
// same pet again sends nothing. Saving comes before the event so that a listener asking
// m_OnBoatPetId gets the new pet. The event lives on the stack, and its pointer must not outlast
// the call.
void PetManager::setM_OnBoatPetId(int32_t itemID) {
    const int32_t before = m_OnBoatPetId();
    if (itemID == before) return;
    PlayerUtils::Save(currentKey, std::to_string(itemID));
    const OnPetEquipChangeEvent event(itemID, before);
    GameEventDispatcher::dispatcherEvent(OnPetEquipChangeEvent::Tag, &event);
}

std::vector<int32_t> PetManager::ICurrentIDs() {
    throw std::logic_error("PetManager::ICurrentIDs: only one pet comes along");
}

void PetManager::setICurrentIDs(std::vector<int32_t>) {
    throw std::logic_error("PetManager::setICurrentIDs: only one pet comes along");
}

// Both 2 and 33 find the pet with item 33, since ids below 31 are moved up by 31. The -1 for no
// pet in use becomes 30, below the first pet.
std::shared_ptr<PetAttribute> PetManager::GetPetAttribute(int32_t id) const {
    for (const auto& pet : m_PetAttributeArr)
        if (pet->m_Config->m_PetId == GetPetItemId(id)) return pet;
    return {};
}

// Searches by the row's index field, not by position in the list; if two rows share an index, the
// first one wins.
std::shared_ptr<PetAttribute> PetManager::getPetAttributeByIndex(int32_t index) const {
    for (const auto& pet : m_PetAttributeArr)
        if (pet->m_Config->index == index) return pet;
    return {};
}

std::shared_ptr<PetConfig> PetManager::GetPetConfig(int32_t petId) const {
    const auto pet = GetPetAttribute(petId);
    return pet ? pet->m_Config : nullptr;
}

std::shared_ptr<Item> PetManager::GetPetItem(int32_t petId) {
    return ItemManager::instance->GetItem(GetPetItemId(petId));
}

// Item 33 gives 2. The range is fixed at petSlots, so 48 is the last pet and 49 gives -1, however
// many rows the table has.
int32_t PetManager::TryConvertToPetId(int32_t itemId) {
    const int32_t id = itemId - firstPet;
    return id >= 0 && id < petSlots ? id : -1;
}

// Refills a list of base-class pointers when the number of pets differs. The records are the same
// objects as the attributes, so changes to a pet show in both.
const IManager::Records& PetManager::IData() {
    if (records.size() != m_PetAttributeArr.size())
        records.assign(m_PetAttributeArr.begin(), m_PetAttributeArr.end());
    return records;
}

std::vector<int32_t> PetManager::getNotBuyList() const {
    std::vector<int32_t> ids;
    for (const auto& pet : m_PetAttributeArr)
        if (!pet->isGet()) ids.push_back(pet->m_Config->m_PetId);
    return ids;
}

// Asks for the items 31, 32 and so on, one for each row, so the pets' ids must follow on without
// gaps. With no rows loaded the answer is true.
bool PetManager::IsAllPetGot() const {
    for (int32_t i = 0; i < PetCount(); ++i)
        if (!isOwned(firstPet + i)) return false;
    return true;
}

// Pets not owned are passed over; with none owned the answer is true.
bool PetManager::isAllMaxGrade() const {
    return std::all_of(m_PetAttributeArr.begin(), m_PetAttributeArr.end(),
                       [](const auto& pet) { return !pet->isGet() || GameHelper::isMaxLevel(*pet); });
}

bool PetManager::isBuyVailable() const {
    return std::any_of(m_PetAttributeArr.begin(), m_PetAttributeArr.end(), [](const auto& pet) {
        return !pet->isGet() && GameHelper::isPayable(pet->getPayConfigIDUnlock());
    });
}

// The price of the next step is listed under the level the pet has now. At the highest level the
// answer is false before any price is looked up.
bool PetManager::isUpgradeVailable(const PetAttribute& pb) const {
    const int32_t level = pb.Iitem()->Level();
    return level < pb.getMaxLevel() && GameHelper::isPayable(pb.getPayConfigIDUpgradeByLevel(level));
}

// Row i is taken to be item 31 + i. A pet already owned gets no second copy, and one at or above
// its lowest level keeps its level.
void PetManager::UnlockAllPet() {
    for (int32_t i = 0; i < PetCount(); ++i) {
        const int32_t id = firstPet + i, first = m_PetAttributeArr[static_cast<size_t>(i)]->getMinLevel();
        if (!isOwned(id)) ItemManager::instance->AddItem(id, 1);
        if (GetPetItem(id)->Level() < first) ItemManager::instance->UpgradeItemTo(id, first);
    }
}

void PetManager::OnResetAllPetData() {
    for (const auto& pet : m_PetAttributeArr) {
        const auto item = pet->Iitem();
        // Taking off the whole count leaves none: with 3 owned, -3 is added.
        ItemManager::instance->AddItem(item->itemId, -item->Count());
        ItemManager::instance->UpgradeItemTo(item->itemId, 1);
    }
}

// Asks for a raise only when the pet is below the wanted level, and for no more than its highest:
// from 7, a wish for 12 with a maximum of 10 asks for 10. The result is read back from the item;
// an unknown pet gives 0.
int32_t PetManager::PetLevelUpTo(int32_t petId, int32_t level) {
    const auto pet = GetPetAttribute(petId);
    if (!pet) return 0;
    const auto item = pet->Iitem();
    if (item->Level() < level) {
        ItemManager::instance->UpgradeItemTo(item->itemId, std::min(level, pet->getMaxLevel()));
        pet->m_Exp = 0;
        pet->Save();
    }
    return item->Level();
}

bool PetManager::IsPetEvolvable(int32_t petId) const {
    const auto pet = GetPetAttribute(petId);
    return pet && pet->m_EvoLevel < pet->getMaxLevel();
}

// A pet that cannot evolve is refused before the mode is looked at. That check also rules out an
// unknown id, so the pet found below is not null.
EvoResult PetManager::PetEvolve(int32_t petId, EvoMode mode) {
    if (!IsPetEvolvable(petId)) return EvoResult::NonQualified;
    if (mode != EvoMode::Advanced) return EvoResult::InsufficientPet;
    const auto pet = GetPetAttribute(petId);
    ++pet->m_EvoLevel;
    pet->Save();
    // The panel is told only if there is a UI and it has one; the evolution counts either way.
    if (const auto panel =
            UIManager::instance ? UIManager::instance->GetPanel("LevelModelResultTipPanel") : nullptr)
        panel->send("RefreshAfterEvolve");
    return EvoResult::Success;
}

EvoResult PetManager::PetEvolveToMax(int32_t petId) {
    const auto pet = GetPetAttribute(petId);
    if (!pet) return EvoResult::NonQualified;
    ItemManager::instance->UpgradeItemTo(pet->m_Config->m_PetId, pet->getMaxLevel());
    pet->Save();
    return EvoResult::Success;
}

void PetManager::UpdatePetAge(PetAttribute& petAttr) {
    petAttr.m_Age = 1;
    petAttr.Save();
}

std::shared_ptr<PetFood> PetManager::GetPetFoodByItemId(int32_t foodItemId) const {
    for (const auto& food : m_PetConfigs.m_PetFoodArr)
        if (food->m_ItemId == foodItemId) return food;
    return {};
}

// Food numbers begin at 0, and firstFood is the item of number 0.
std::shared_ptr<PetFood> PetManager::GetPetFoodByFoodId(int32_t foodId) const {
    return GetPetFoodByItemId(foodId + firstFood);
}

std::shared_ptr<Item> PetManager::GetPetFoodItem(const PetFood& food) {
    return ItemManager::instance->GetItem(food.m_ItemId);
}

std::shared_ptr<Item> PetManager::GetPetFoodItem(int32_t foodId) const {
    return ItemManager::instance->GetItem(foodId + firstFood);
}

// The new rows replace the old ones as a whole, so loading twice does not double them. Food
// already handed out stays alive through its shared pointer.
void PetManager::loadPetFootList() {
    std::vector<std::shared_ptr<PetFood>> rows;
    FileUtil::loadConfig("petFoodList", rows);
    engine::logInfo(engine::str("petFood list count ", rows.size()));
    m_PetConfigs.m_PetFoodArr = std::move(rows);
}

// Fills the table alone; no pet's m_PetBuff is set here.
void PetManager::LoadPetBuffList() {
    std::vector<std::shared_ptr<PetBuff>> rows;
    FileUtil::loadConfig("petBuffList", rows);
    engine::logInfo(engine::str("petBuff list count ", rows.size()));
    m_PetConfigs.m_PetBuffArr = std::move(rows);
}

std::shared_ptr<Item> PetManager::GetItemById(int32_t id) {
    return ItemManager::instance->GetItem(id);
}
void PetManager::AddItem(int32_t id, int32_t count) {
    ItemManager::instance->AddItem(id, count);
}
bool PetManager::UseItem(int32_t id, int32_t count) {
    return ItemManager::instance->UseItem(id, count);
}
std::shared_ptr<Item> PetManager::CloneItem(int32_t id, int32_t count) {
    return ItemManager::instance->CloneItem(id, count);
}

// Saved as text, which is how Initialize reads it back.
void PetManager::setIsPetAtlasLoad(bool value) {
    isPetAtlasLoaded = value;
    PlayerUtils::Save(atlasKey, value ? "1" : "0");
}

void PetManager::SerializerPetConfigs() const {
    FileUtil::writeConfigToFile("petConfig", m_PetConfigs, false);
}

// Writes the food rows held at the moment, so loadPetFootList must have run for there to be any.
void PetManager::CreateDefaultPetFood() const {
    FileUtil::writeConfigToFile("tmp_pet_config", m_PetConfigs.m_PetFoodArr, false);
}

}
