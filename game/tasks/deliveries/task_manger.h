#pragma once

#include "game/tasks/deliveries/task_config.h"

#include "engine/base/json.h"
#include "engine/base/ordered_map.h"

namespace game {

// The deliveries of the day: three parcels for three cities, and a history of the last twenty.
class TaskManger {
    DESCRIBED(TaskManger)
public:
    using Task = std::shared_ptr<TaskConfig>;

    static TaskManger& instance();

    void initData();
    void OnCfgUpdateResult(const std::string& name);

    Task GetTaskConfig(int32_t taskId) const; // or none
    std::vector<int32_t> m_taskIds() const;   // of the table
    std::vector<Task> DayMissions() const;
    // --- of the day; none when there are no tasks
    Task GetMission() const;       // the next one, or the last when all are delivered
    Task GetCurMission() const;    // the chosen one, else the last
    Task GetRandomMission() const; // any
    bool IsTaskComplete() const;
    int32_t GetTaskCompleteNum() const;
    engine::Vector3 TargetPos() const;

    std::vector<Mission> HistoryMissions() const; // the oldest first
    static int32_t missionDeliveredNum();
    static void setMissionDeliveredNum(int32_t value);

    // A run has reached the chosen city.
    void MissionComplete();
    // The same without a run: no reward, no count.
    void DirecCompMission();
    // Three others, now.
    void UpdateDailyMissionData();
    // Goes on to the next day's tasks when it has begun. With isWrite the states of the rows are saved, else
    // the saved ones are read.
    void UpdateCurrentDayMission(bool isWrite);
    void SaveSingleTask(int32_t taskId); // into the history

    static std::string DailyMissionData();
    static void setDailyMissionData(const std::string& text);
    static void DebugDailyMissData();
    static double GetTimeStamp(); // whole seconds since 1970, UTC

private:
    using Ids = std::vector<int32_t>;

    TaskManger() = default;
    Task ofTheRun() const;
    static engine::Json document();
    static Ids idsOf(const std::string& text);
    std::vector<Task> rowsOf(const std::string& ids) const;
    std::string GetFirstTaskIDs() const;
    std::string GetDayTaskIDs();
    Ids RandomIDs() const;
    std::string UpdateMissionState(const std::string& ids) const;
    void ReadMissionState(const std::string& ids, const std::string& states) const;
    void CheckOldTask() const;

    engine::OrderedMap<int32_t, Task> m_dictWord; // in the order of the table
    std::string saveTaskIds;                      // of the day: "1#4#6"
};

}
