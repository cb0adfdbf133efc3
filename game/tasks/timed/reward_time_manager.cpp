/*
 * Keeps the stages of each returning reward and the moment at which the present one can be
 * collected. The table is read into lists by version, while the place within a list and the moment
 * are saved values under keys made from the version. Collecting moves the place on, sets the next
 * moment from the new stage's time, and then calls the listeners.
 */
#include "game/tasks/timed/reward_time_manager.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/table/model_level_util.h"
#include "game/tasks/timed/reward_time_item.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(RewardTimeItem, void, FIELDS(version, time, stringReward) RECORDS(rewardItems) METHODS(count))
DESCRIBE(RewardTimeManager, void,
         METHODS(init, AddRewardTimeItemByVersion, OnCfgResult, initDebug)
             RECORDS(getRewardTimeItemByVersion))

namespace {

// One key for a whole reward, not for a single stage, so any stage of a version reads and writes
// the same place.
std::string stageKey(int32_t version) {
    return engine::str("RwardTimeItem_", version);
}
std::string momentKey(int32_t version) {
    return engine::str("reward_timeItemButton", version);
}

// A newer table may have fewer stages: then it begins again.
int32_t position(const std::vector<std::shared_ptr<RewardTimeItem>>& stages) {
    // The lists are never empty, as one is made only when a row is put into it. A saved 4 is kept
    // with five stages but becomes 0 with three.
    const int32_t saved = stages.front()->count();
    return saved >= 0 && saved < static_cast<int32_t>(stages.size()) ? saved : 0;
}

engine::DateTime after(const std::shared_ptr<RewardTimeItem>& stage) {
    return engine::DateTime::now().plusSeconds(stage ? stage->time : 0);
}

}

int32_t RewardTimeItem::count() const {
    return PlayerUtils::GetInt(stageKey(version), 0);
}
void RewardTimeItem::setcount(int32_t value) const {
    PlayerUtils::Save(stageKey(version), value);
}

const std::vector<std::shared_ptr<Item>>& RewardTimeItem::rewardItems() const {
    // The text is read on the first call only, and later calls return the same list. "2_500#1_500"
    // is cut into "2_500" and "1_500", each turned into items.
    if (!std::exchange(isRead, true))
        for (const std::string& entry : engine::split(stringReward, "#"))
            for (const auto& item : ModelLevelUtil::ChangeStringToItems(entry)) items.push_back(item);
    return items;
}

RewardTimeManager& RewardTimeManager::instance() {
    static RewardTimeManager manager;
    return manager;
}

void RewardTimeManager::init() {
    // Emptied first because a table update runs this again, and the rows would otherwise be added
    // to the old ones. Within a version, the stages follow the order of the rows.
    m_dictRewardTime.clear();
    std::vector<std::shared_ptr<RewardTimeItem>> rows;
    FileUtil::loadConfig(c_path, rows, [](const std::string& name) { instance().OnCfgResult(name); });
    for (const auto& row : rows) m_dictRewardTime[row->version].push_back(row);
}

void RewardTimeManager::OnCfgResult(const std::string& name) {
    if (name == c_path) init();
}

void RewardTimeManager::initDebug() const {
    TobrinLog::Error("RewardTimeSystem: initSuccess");
}

std::shared_ptr<RewardTimeItem> RewardTimeManager::getRewardTimeItemByVersion(int32_t version) const {
    const auto found = m_dictRewardTime.find(version);
    if (found == m_dictRewardTime.end()) return {};
    return found->second[static_cast<size_t>(position(found->second))];
}

engine::DateTime RewardTimeManager::getDateTimeByVersion(int32_t version) const {
    return GameHelper::getTimeByKey(momentKey(version), after(getRewardTimeItemByVersion(version)));
}

void RewardTimeManager::AddRewardTimeItemByVersion(int32_t version) {
    const auto found = m_dictRewardTime.find(version);
    if (found == m_dictRewardTime.end()) return;
    {
        const auto saved = engine::preferences().group();
        const auto& stages = found->second;
        // With three stages the place goes 0, 1, 2 and back to 0. This has to come before the
        // moment is set, which looks up the present stage to learn how long to wait.
        stages.front()->setcount((position(stages) + 1) % static_cast<int32_t>(stages.size()));
        GameHelper::setTimeByKey(momentKey(version), after(getRewardTimeItemByVersion(version)));
    }
    // Called after the group has ended and both values are set, so listeners read the new stage
    // and its moment.
    m_callback();
}

}
