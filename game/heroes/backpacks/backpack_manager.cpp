/*
 * Holds the backpack table by index and answers which ones are owned, carried or affordable.
 * LoadConfig fills the table and runs again when OnCfgUpdateResult hears of a change to it. The
 * carried backpack is saved on the device by its item id; PutOn reads that id and hangs the
 * matching model on a hero's back.
 */
#include "game/heroes/backpacks/backpack_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/values/player_utils.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/backpacks/backpack_config.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/resources/resources.h"

#include <stdexcept>

namespace game {

DESCRIBE(BackpackManager, IManager,
         METHODS(init, getBackpackCount, getNotBuyList, getCurBackpackItemID, setCurBackpackItemID,
                 syncBackpackByItemID, isBuyVailable, LoadConfig, OnCfgUpdateResult)
             RECORDS(getBackpackConfigByIndex, getBackpackConfigByItemID))

namespace {

constexpr char currentKey[] = "cur_backpack_itemID", wornName[] = "Backpack";
// Item ids of backpacks count from 500; -1 says that none is carried.
constexpr int32_t none = -1, first = 500;

}

BackpackManager& BackpackManager::instance() {
    // Made on the first call and kept until the program ends.
    static BackpackManager manager;
    return manager;
}

void BackpackManager::LoadConfig() {
    // Emptied first, or rows dropped from the table would live on and the others would be reported
    // as duplicates.
    backpacks.clear();
    std::vector<std::shared_ptr<BackpackConfig>> table;
    FileUtil::loadConfig(c_name, table, {this, &BackpackManager::OnCfgUpdateResult});
    for (const auto& backpack : table)
        if (backpacks.contains(backpack->index))
            engine::logError(engine::str("The table BackpackAttrs has two rows for ", backpack->index));
        else
            backpacks[backpack->index] = backpack;
}

void BackpackManager::OnCfgUpdateResult(const std::string& name) {
    // Changes to other tables are ignored.
    if (name == c_name) LoadConfig();
}

std::shared_ptr<BackpackConfig> BackpackManager::getBackpackConfigByIndex(int32_t index) const {
    const auto* backpack = backpacks.find(index);
    return backpack ? *backpack : nullptr;
}

std::shared_ptr<BackpackConfig> BackpackManager::getBackpackConfigByItemID(int32_t itemID) const {
    // The table is keyed by index, so an item id takes a search through the rows.
    for (const auto& [index, backpack] : backpacks)
        if (backpack->itemID == itemID) return backpack;
    return nullptr;
}

std::vector<int32_t> BackpackManager::getNotBuyList() const {
    std::vector<int32_t> ids;
    for (const auto& [index, backpack] : backpacks)
        if (!backpack->isGet()) ids.push_back(backpack->itemID);
    return ids;
}

int32_t BackpackManager::getCurBackpackItemID() const {
    return PlayerUtils::GetInt(currentKey, none);
}

void BackpackManager::setCurBackpackItemID(int32_t itemID) {
    // Only saves the choice. The value under G_DataType::背包 changes through syncBackpackByItemID,
    // the model through PutOn.
    PlayerUtils::Save(currentKey, itemID);
}

void BackpackManager::syncBackpackByItemID(int32_t itemID) {
    // Turns the item id into a number from 1: 500 gives 1, 503 gives 4, and none gives 0.
    GameDataManager::setVal(G_DataType::背包, itemID == none ? 0 : itemID - first + 1);
}

// Replaces what the hero carries by the saved choice. The index is the hero's, from 0, not a
// backpack's.
void BackpackManager::PutOn(SceneObject& hero, int32_t index) const {
    const Ref<SceneObject> back = PlayerModelController::FindChildByName(&hero, "back");
    if (!back) return;
    // Removed before the new one is looked up, so a hero ends up with a bare back when none is
    // carried or a template is missing.
    if (SceneObject* worn = back->child(wornName)) engine::destroy(worn);
    const auto carried = getBackpackConfigByItemID(getCurBackpackItemID());
    if (!carried) return;
    const SceneObject* places = engine::resources::loadTemplate("Figures/Worn");
    const SceneObject* bag =
        engine::resources::loadTemplate(engine::str("Models/World/Bags/Backpack", carried->index));
    if (!places || !bag) return;
    SceneObject& worn = engine::clone(*places, back.get());
    worn.setName(wornName);
    // Hero index 2 looks for "Hero3", a place fitted to that figure. Without one the bag hangs
    // directly on the worn object.
    SceneObject* own = worn.child(engine::str("Hero", index + 1));
    engine::clone(*bag, own ? own : &worn);
    // After the bag has been cloned, so that it is part of the object when the layer is set.
    TobrinMonoUtil::SetLayer(&worn, back->layer());
}

bool BackpackManager::isBuyVailable() const {
    // One backpack that is both not owned and affordable is enough; an empty table gives false.
    for (const auto& [index, backpack] : backpacks)
        if (!backpack->isGet() && GameHelper::isPayable(backpack->unlockPayConfigID)) return true;
    return false;
}

bool BackpackManager::isUpgradeVailable(const BackpackConfig& record) {
    const int32_t level = record.Iitem()->Level();
    // The level is tested first, so no price is looked up at the top. At level 3 of 5 the third
    // entry is the price of the next step.
    return level < record.maxLevel && GameHelper::isPayable(record.getUpgradePayConfigIDByLevel(level));
}

const IManager::Records& BackpackManager::IData() {
    if (records.size() != backpacks.size()) {
        records.clear();
        for (const auto& [index, backpack] : backpacks) records.push_back(backpack);
    }
    return records;
}

std::vector<int32_t> BackpackManager::ICurrentIDs() {
    // The single choice goes through getCurBackpackItemID and setCurBackpackItemID; calling the
    // list forms is an error in the caller.
    throw std::logic_error("One backpack is carried, not several");
}

void BackpackManager::setICurrentIDs(std::vector<int32_t>) {
    throw std::logic_error("One backpack is carried, not several");
}

}
