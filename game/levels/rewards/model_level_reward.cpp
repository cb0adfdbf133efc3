/*
 * Holds the rewards tied to level numbers and pays them out. The manager loads the table on first
 * use and has each row turn its text into items; getRewardByLevel then finds the row that is due.
 * Whether a reward was collected is a saved value per LevelID, apart from the row itself, so it
 * outlasts a reload.
 */
#include "game/levels/rewards/model_level_reward.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/stage_name.h"
#include "game/levels/table/model_level_util.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(ModelLevelReward, void,
         FIELDS(LevelID, RewardItem) METHODS(init, isGet, setIsGet, getReward)
             FIELD_AS("listItem", listItem, engine::NotStored))
DESCRIBE(ModelLevelRewardManage, void, METHODS(initLog) RECORDS(getRewardByLevel))

void ModelLevelReward::init() {
    // Lets init run again on the same row without doubling its items.
    listItem.clear();
    for (const std::string& entry : engine::split(RewardItem, "#"))
        for (const auto& item : ModelLevelUtil::ChangeStringToItems(entry)) listItem.push_back(item);
}

bool ModelLevelReward::isGet() const {
    // LevelID is part of the key, so changing it in the table makes a collected reward count as
    // new.
    return PlayerUtils::GetInt(engine::str("Model_level_Reward__", LevelID), 0) == 1;
}
void ModelLevelReward::setIsGet(bool value) {
    PlayerUtils::Save(engine::str("Model_level_Reward__", LevelID), value ? 1 : 0);
}

// Does not ask isGet, so the caller has to, as ModelLevelRewardButton::OnClickGet does. Otherwise
// the items would be added a second time.
void ModelLevelReward::getReward() {
    std::string tip = GameHelper::GetStrByCHS("恭喜您获得:");
    {
        // Held to the end of this block, so the flag and the items are written within one group,
        // and the tip comes after it.
        const auto saved = engine::preferences().group();
        setIsGet(true);
        for (const auto& item : listItem) {
            ItemManager::instance->AddItem(item->itemId, item->Count());
            tip += engine::str(GameHelper::GetStrByCHS(stageName(*item)), "X", item->Count(), "\n");
        }
    }
    UIManager::instance->showAlertTip(tip);
}

ModelLevelRewardManage& ModelLevelRewardManage::instance() {
    static ModelLevelRewardManage manager;
    return manager;
}

void ModelLevelRewardManage::load() {
    m_dictRewards.clear();
    std::vector<std::shared_ptr<ModelLevelReward>> rows;
    FileUtil::loadConfig(c_path, rows, [this](const std::string&) { load(); });
    for (const auto& row : rows) {
        if (m_dictRewards.contains(row->LevelID)) {
            engine::logError(engine::str("The table ModelLevelRewardAttrs has two rows for ", row->LevelID));
            // The first row for a level stays.
            continue;
        }
        row->init();
        m_dictRewards[row->LevelID] = row;
    }
}

void ModelLevelRewardManage::initLog() const {
    TobrinLog::Error("ModelLevelRewardManage       ");
}

std::shared_ptr<ModelLevelReward> ModelLevelRewardManage::getRewardByLevel(int32_t level) const {
    // Takes the first match, so it relies on the map running through rising levels. With rows 5,
    // 10 and 15, level 7 gives 10, level 10 gives 10 too, and 16 gives none.
    for (const auto& [id, reward] : m_dictRewards)
        if (id >= level) return reward;
    return {};
}

}
