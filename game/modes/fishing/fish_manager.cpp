/*
 * Keeps the kinds of fish from the table, their prices and stocks, and the catch of the current
 * run. Kinds and catch are held in memory by item id, while prices, stock weights and the shoal
 * counter go through PlayerUtils, so reloading the table or clearing the catch leaves them
 * untouched. FishConfig and FishData call back into the manager, one to announce a changed stock,
 * the other to find its kind.
 */
#include "game/modes/fishing/fish_manager.h"

#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"

#include <algorithm>

namespace game {

DESCRIBE(FishConfig, void,
         FIELDS(itemID, fishID, lengthMin, lengthMax, weightMin, weightMax, coinNumberShow, coinNumber,
                priceMin, priceMax, Quality, probabilityWithShipLevel)
             METHODS(init, getCurrentPrice, setCurrentPrice, getPreviousPrice, setPreviousPrice, weight,
                     setWeight, getCoinNumberShowByLevel, getCoinNumberByLevel, getProbalityByShipLevel))
DESCRIBE(FishData, void, FIELDS(itemID, weight, length) METHODS(init))
DESCRIBE(FishManager, void,
         METHODS(init, LoadConfig, OnCfgUpdateResult, getItemIDByFishID, randomFishPrice, upgradeWeight,
                 clearFishData, addFishData, countCatch, game_isShoalOfFish, s_fishCount, setS_fishCount)
             RECORDS(getFishConfigByItemID, getFishConfigByFishID, getFishConfigList))
DESCRIBE(FishCountManager, Component,
         FIELDS(m_fishCount) METHODS(s_fishCount, setS_fishCount, game_isShoalOfFish))

namespace {

constexpr char priceKey[] = "fish_price_", previousKey[] = "fish_price_previous_",
               weightKey[] = "fish_weigh_", countKey[] = "FishManager_fishCount";
constexpr int32_t firstItem = 1199; // a fish's item is its id further

// Level 1 is entry 0, and levels outside the list are pulled to the nearest end: for "10,20,30"
// level 2 gives 20, level 5 gives 30 and level 0 gives 10. An empty list gives an empty text, for
// which the callers pass 0 as fallback.
std::string entryOf(const std::string& list, int32_t level) {
    if (list.empty()) return {};
    const std::vector<std::string> entries = engine::split(list, ",");
    const auto last = static_cast<int32_t>(entries.size()) - 1;
    return entries[static_cast<size_t>(std::clamp(level - 1, 0, last))];
}

// Each question uses up a number: the old count is returned and the next one is saved.
int32_t nextCount() {
    const int32_t count = FishManager::s_fishCount();
    FishManager::setS_fishCount(count + 1);
    return count;
}

}

// ---------------------------------------------------------------- a kind of fish

std::shared_ptr<Item> FishConfig::Iitem() const {
    // Looked up late and then kept; while there is no ItemManager or no item, the next call tries
    // again.
    if (!item_ && ItemManager::instance) item_ = ItemManager::instance->GetItem(itemID);
    return item_;
}

int32_t FishConfig::getCurrentPrice() const {
    // Until a price has been saved, priceMin stands in for it.
    return PlayerUtils::GetInt(engine::str(priceKey, itemID), priceMin);
}
void FishConfig::setCurrentPrice(int32_t price) {
    PlayerUtils::Save(engine::str(priceKey, itemID), price);
}
int32_t FishConfig::getPreviousPrice() const {
    return PlayerUtils::GetInt(engine::str(previousKey, itemID), priceMin);
}
void FishConfig::setPreviousPrice(int32_t price) {
    PlayerUtils::Save(engine::str(previousKey, itemID), price);
}

float FishConfig::weight() const {
    return PlayerUtils::GetFloat(engine::str(weightKey, itemID), 0);
}
void FishConfig::setWeight(float value) {
    PlayerUtils::Save(engine::str(weightKey, itemID), value);
    // Comes after saving, so that listeners read the new weight.
    FishManager::instance().upgradeWeight();
}

int32_t FishConfig::getCoinNumberShowByLevel(int32_t level) const {
    return engine::parseInt(entryOf(coinNumberShow, level), 0);
}
int32_t FishConfig::getCoinNumberByLevel(int32_t level) const {
    return engine::parseInt(entryOf(coinNumber, level), 0);
}
float FishConfig::getProbalityByShipLevel(int32_t level) const {
    return engine::parseFloat(entryOf(probabilityWithShipLevel, level), 0);
}

void FishData::init(int32_t id) {
    itemID = id;
    weight = length = 0;
    config_ = nullptr;
}

std::shared_ptr<FishConfig> FishData::FfishConfig() const {
    // Kept once found, so a caught fish goes on holding its old row after the table is reloaded.
    if (!config_) config_ = FishManager::instance().getFishConfigByItemID(itemID);
    return config_;
}

// ---------------------------------------------------------------- the table

FishManager& FishManager::instance() {
    // The constructor runs LoadConfig within this initialization, so LoadConfig must not call
    // instance(): coming back to the same static before it is finished is undefined.
    static FishManager manager;
    return manager;
}

void FishManager::LoadConfig() {
    m_dictFish.clear();
    std::vector<Fish> rows;
    FileUtil::loadConfig(c_name, rows, {this, &FishManager::OnCfgUpdateResult});
    for (const Fish& row : rows) {
        // The first of two rows with one item id stays; the second is logged and dropped.
        if (m_dictFish.contains(row->itemID))
            engine::logError(engine::str("The table FishAttr has two rows for ", row->itemID));
        else
            m_dictFish[row->itemID] = row;
    }
}

void FishManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_name) LoadConfig();
}

FishManager::Fish FishManager::getFishConfigByItemID(int32_t itemID) const {
    const Fish* fish = m_dictFish.find(itemID);
    return fish ? *fish : nullptr;
}

FishManager::Fish FishManager::getFishConfigByFishID(int32_t fishID) const {
    for (const auto& [item, fish] : m_dictFish)
        if (fish->fishID == fishID) return fish;
    return nullptr;
}

int32_t FishManager::getItemIDByFishID(int32_t fishID) const {
    const Fish fish = getFishConfigByFishID(fishID);
    return fish ? fish->itemID : -1;
}

std::vector<FishManager::Fish> FishManager::getFishConfigList() const {
    std::vector<Fish> list;
    for (const auto& [item, fish] : m_dictFish) list.push_back(fish);
    return list;
}

// ---------------------------------------------------------------- the market

void FishManager::randomFishPrice() {
    const auto saved = engine::preferences().group();
    for (const auto& [item, fish] : m_dictFish) {
        // The old price has to be moved before the new one overwrites it: going from 12 to 17
        // leaves 12 as previous. With nothing saved yet, previous becomes priceMin.
        fish->setPreviousPrice(fish->getCurrentPrice());
        fish->setCurrentPrice(engine::random::range(fish->priceMin, fish->priceMax));
    }
}

void FishManager::addListener(const CallBack_Void& callback) {
    // A listener added twice is still called once per round.
    if (std::ranges::find(m_callback, callback) == m_callback.end()) m_callback.push_back(callback);
}
void FishManager::removeListener(const CallBack_Void& callback) {
    std::erase(m_callback, callback);
}
void FishManager::upgradeWeight() {
    // Goes through a copy, so a listener may add or remove listeners while it is called; the
    // change counts from the next round.
    for (const CallBack_Void& listener : std::vector(m_callback)) listener();
}

// ---------------------------------------------------------------- the catch

void FishManager::addFishData(int32_t fishID) {
    const auto fish = std::make_shared<FishData>();
    // Fish 5 becomes item 1204 without a look at the table, so its rows must keep the same
    // distance for FfishConfig to find the kind.
    fish->init(firstItem + fishID);
    m_dictFishData[fish->itemID].push_back(fish);
}

int32_t FishManager::countCatch() const {
    size_t count = 0;
    for (const auto& [item, fish] : m_dictFishData) count += fish.size();
    return static_cast<int32_t>(count);
}

// ---------------------------------------------------------------- shoals

int32_t FishManager::s_fishCount() {
    return PlayerUtils::GetInt(countKey, 1);
}
void FishManager::setS_fishCount(int32_t count) {
    PlayerUtils::Save(countKey, count);
}

bool FishManager::game_isShoalOfFish() {
    const int32_t count = nextCount();
    // The saved count starts at 1 and grows with each call, so the 1st, 3rd, 6th, 7th and 10th
    // bring a shoal and later ones none until the count is set back.
    return count == 1 || count == 3 || count == 6 || count == 7 || count == 10;
}

bool FishCountManager::game_isShoalOfFish() {
    // The || stops early: when isFromLoading is false the answer is true and no count is used up.
    return !GameHelper::isFromLoading() || std::ranges::find(m_fishCount, nextCount()) != m_fishCount.end();
}

// ---------------------------------------------------------------- models

std::optional<FishManager::Models> FishManager::getAllModelForGameNotRun() const {
    if (GameHelper::isFromLoading()) return std::nullopt;
    return loadModels();
}

FishManager::Models FishManager::loadModels() const {
    std::vector<ModelConfig> rows;
    FileUtil::loadConfig(GameModelHelper::c_pathName, rows);
    Models models;
    // Model rows whose item is no known fish are passed over; of two rows for one fish the later
    // replaces the earlier.
    for (const ModelConfig& row : rows)
        if (const Fish fish = getFishConfigByItemID(row.ItemID))
            models[fish->fishID] = {engine::resources::loadTemplate("Fish/" + row.modelName),
                                    row.cachePoorNumber};
    return models;
}

}
