/*
 * Groups the tasks of the table into chains by type and remembers one position for each chain.
 * loadCfg builds the chains in table order, getCurrentTask picks the task at each saved position,
 * and what happens in a run is passed to these tasks alone. The positions lie in PlayerUtils, not
 * in the chains, so loading the table again keeps them.
 */
#include "game/tasks/chains/task_manager.h"

#include "game/core/helper/game_helper_files.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"
#include "game/tasks/chains/task_item.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(TaskManager, Component,
         METHODS(init, getIndexByType, nextTaskByType, showFinishTips, writeCFG, SetTargetLevel,
                 SetTargetEnemy, loadCfg, OnCfgResult, SetTargetItem) RECORDS(getCurrentTask))

static std::string positionKey(int32_t type) {
    return engine::str("TaskMananger_", type);
}

void TaskManager::onWake() {
    instance = this;
    init();
}

void TaskManager::loadCfg() {
    Tasks rows;
    FileUtil::loadConfig(Task_Att_File_Name, rows, {this, &TaskManager::OnCfgResult});
    // Has to come before the clear: when no row was read, the chains loaded earlier stay in use.
    if (rows.empty()) return engine::logError("加载任务系统失败");
    m_dict.clear();
    for (size_t i = 0; i < rows.size(); ++i) {
        // The position counts through the whole table, not within a chain, so tasks of different
        // chains don't share a key.
        rows[i]->init(static_cast<int32_t>(i));
        m_dict[rows[i]->type].push_back(rows[i]);
    }
}

// A newer table may have a shorter chain: then it begins again.
int32_t TaskManager::getIndexByType(int32_t type) const {
    const int32_t saved = PlayerUtils::GetInt(positionKey(type), 0);
    const Tasks* chain = m_dict.find(type);
    return chain && saved >= 0 && saved < static_cast<int32_t>(chain->size()) ? saved : 0;
}

TaskManager::Tasks TaskManager::getCurrentTask() const {
    Tasks current;
    // loadCfg makes a chain only together with its first task, so the fallback index 0 exists.
    for (const auto& [type, chain] : m_dict)
        current.push_back(chain[static_cast<size_t>(getIndexByType(type))]);
    return current;
}

void TaskManager::nextTaskByType(int32_t type) {
    const Tasks* chain = m_dict.find(type);
    const int32_t next = getIndexByType(type) + 1;
    // With three tasks the saved position goes 0, 1, 2 and back to 0. A type without a chain saves
    // 0.
    PlayerUtils::Save(positionKey(type), chain && next < static_cast<int32_t>(chain->size()) ? next : 0);
}

void TaskManager::NextTask(const TaskItem& task) {
    nextTaskByType(task.type);
}

void TaskManager::SetTargetLevel(int32_t levelID, int32_t stars) const {
    // Tasks that aren't accepted get the call too and ignore it themselves.
    for (const auto& task : getCurrentTask()) task->SetTargetLevel(levelID, stars);
}

void TaskManager::SetTargetEnemy(int32_t enemyID) const {
    for (const auto& task : getCurrentTask()) task->SetTargetEnemy(enemyID);
}

void TaskManager::showFinishTips() const {
    GameHelper::ShowAlertTip("任务已完成!");
}

void TaskManager::writeCFG() const {
    GameHelper::writeFile(TaskItem(), Task_Att_File_Name, 3);
}

}
