#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace game {

// Three things to gather, and what that brings: a row of "taskCardAttrs".
class TaskCardsItem {
    DESCRIBED(TaskCardsItem)
public:
    int32_t ID = 1;
    std::string taskStrs;   // "text_item_number#…"
    std::string rewardStrs; // "item_number#…"

    std::vector<std::string> m_taskInfoList;
    std::vector<int32_t> m_taskItemIDList, m_taskNumberList, m_rewardItemIDList, m_rewardNumberList;

    void init();
};

// How far a task is.
struct TaskCardsData {
    DESCRIBED(TaskCardsData)
    int32_t itemID = -1, itemNumber = 0;

    void initTaskCardsData() { *this = {}; }
};

// Cards are worked through one after the other. What the runner picks up counts for the present one.
class TaskCardsManager {
    DESCRIBED(TaskCardsManager)
public:
    using Progress = std::vector<TaskCardsData>;
    static constexpr char c_task_cards_attrs[] = "taskCardAttrs";
    static constexpr int32_t c_tasks = 3;

    std::map<int32_t, std::shared_ptr<TaskCardsItem>> cards;

    static TaskCardsManager& intance();
    static TaskCardsManager& instance() { return intance(); } // the name that scripts know
    void Initialize() { loadTaskCardsManager(); }
    void loadTaskCardsManager();
    void OnCfgUpdateResult(const std::string& name);

    int32_t m_curTask() const;
    void setCurTask(int32_t id);
    std::shared_ptr<TaskCardsItem> getTaskCards(int32_t id) const;
    Progress getCompleteTaskCardsProgressList() const;
    void saveCopmleteTaskCardsProgressList(const Progress& records);
    void resetCompleteTaskCardProgressList();
    void AddTaskID();
    TaskCardsData getCurrentTaskCardsWithID(int32_t itemID) const;
    bool getCompleteTaskCardsWithItemID(int32_t itemID) const;
    int32_t getCompleteTaskCardsWithItemID(int32_t itemID, const Progress& records) const; // or -1
    void Gather(int32_t itemID, int32_t count);

    void saveTaskCardsData(const TaskCardsData& record);
    void getTaskCardsData(TaskCardsData& record) const;

private:
    TaskCardsManager() = default;
};

}
