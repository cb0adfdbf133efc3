#pragma once

#include "game/engine.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class TaskItem;

// Chains of tasks. Each has one present task; after its last one it begins again.
class TaskManager : public Component {
    DESCRIBED(TaskManager)
public:
    using Tasks = std::vector<std::shared_ptr<TaskItem>>;
    static constexpr char Task_Att_File_Name[] = "taskAttr";

    static inline Ref<TaskManager> instance;
    engine::OrderedMap<int32_t, Tasks> m_dict; // by type

    void init() { loadCfg(); }
    void loadCfg();
    void OnCfgResult(const std::string&) { loadCfg(); }

    Tasks getCurrentTask() const; // one of each chain
    int32_t getIndexByType(int32_t type) const;
    void nextTaskByType(int32_t type);
    void NextTask(const TaskItem& task);
    void showFinishTips() const;
    void writeCFG() const; // a table to begin with, for developers

    // What happened in a run. The boss that runs ahead is the enemy -1.
    void SetTargetLevel(int32_t levelID, int32_t stars) const;
    void SetTargetEnemy(int32_t enemyID) const;
    void SetTargetItem(int32_t) const {}

protected:
    void onWake() override;
};

}
