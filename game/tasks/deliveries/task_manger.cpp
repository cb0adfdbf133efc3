/*
 * Chooses the day's deliveries, tracks which are done and keeps a history. The table's rows lie in
 * m_dictWord and carry their state themselves; saveTaskIds names the rows of the day, and a saved
 * JSON document mirrors ids, states and history. initData has to run first, as the queries look up
 * saveTaskIds in the table each time. A finished run goes from MissionComplete through
 * DirecCompMission, which marks the row, adds it to the history and has UpdateCurrentDayMission
 * write the states.
 */
#include "game/tasks/deliveries/task_manger.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/run/game_run_send.h"
#include "game/menu/hub/ui_main.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/deliveries/collect_flags.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace game {

DESCRIBE(TaskManger, void,
         METHODS(GetTaskCompleteNum, IsTaskComplete, MissionComplete, DirecCompMission,
                 UpdateDailyMissionData, DebugDailyMissData, DailyMissionData, missionDeliveredNum, initData,
                 TargetPos, setMissionDeliveredNum, UpdateCurrentDayMission, SaveSingleTask,
                 setDailyMissionData, GetTimeStamp, OnCfgUpdateResult)
             RECORDS(GetTaskConfig, DayMissions, GetMission, GetCurMission, GetRandomMission, HistoryMissions,
                     m_taskIds) FIELD_AS("saveTaskIds", saveTaskIds, engine::NotStored))

namespace {

constexpr char c_fileName[] = "TaskConfig", missionData[] = "MissionDataStorege",
               dayKey[] = "ServerDateofDay";
// The day's record has its ids in one text under "taskIDs"; an entry of the history has a single
// number under "taskID".
constexpr char timeKey[] = "time", taskValue[] = "taskID", taskValues[] = "taskIDs", stateKey[] = "state",
               historyMission[] = "history_mission", dayMission[] = "day_mission";
// One zero for each of tasksADay: the two have to change together.
constexpr char freshStates[] = "0#0#0", deliveredKey[] = "missionDeliveredNum";
constexpr size_t tasksADay = 3, historyLength = 20;
constexpr int32_t petToken = 22;

engine::Json now() {
    return static_cast<int64_t>(TaskManger::GetTimeStamp());
}

// All states start at 0, so this suits newly chosen ids and not an update of the current ones.
engine::Json dayRecord(const std::string& ids) {
    return engine::Json::object({{stateKey, freshStates}, {timeKey, now()}, {taskValues, ids}});
}

}

TaskManger& TaskManger::instance() {
    static TaskManger manager;
    return manager;
}

double TaskManger::GetTimeStamp() {
    return std::round(engine::DateTime::utcNow() - engine::DateTime::of(1970, 1, 1));
}

void TaskManger::initData() {
    // OnCfgUpdateResult runs this again when the table changes. Without the clearing, each old id
    // would count as a duplicate and keep its old row.
    m_dictWord.clear();
    std::vector<Task> rows;
    FileUtil::loadConfig(c_fileName, rows, {this, &TaskManger::OnCfgUpdateResult});
    // Of two rows with the same id the first one stays.
    for (const Task& row : rows)
        if (m_dictWord.contains(row->taskId))
            engine::logError(engine::str("The table TaskConfig has two rows for ", row->taskId));
        else
            m_dictWord[row->taskId] = row;
    // The new rows all have state 0, so the saved states must be read into them; true would write
    // those zeros over the player's progress.
    UpdateCurrentDayMission(false);
}

void TaskManger::OnCfgUpdateResult(const std::string&) {
    initData();
}

// --- tasks of the day

TaskManger::Task TaskManger::GetTaskConfig(int32_t taskId) const {
    // An id that the table lacks gives a null row, which callers have to check for.
    const Task* row = m_dictWord.find(taskId);
    if (!row) engine::logGame("error taskconfig");
    return row ? *row : nullptr;
}

// "1#4#6" gives 1, 4 and 6. A part that is no number becomes 0 and so keeps the places of the
// others.
TaskManger::Ids TaskManger::idsOf(const std::string& text) {
    Ids ids;
    if (!text.empty())
        for (const std::string& part : engine::split(text, "#")) ids.push_back(engine::parseInt(part, 0));
    return ids;
}

// Keeps the order of the ids but leaves out those without a row, so the result can be shorter than
// the text.
std::vector<TaskManger::Task> TaskManger::rowsOf(const std::string& ids) const {
    std::vector<Task> rows;
    for (const int32_t id : idsOf(ids))
        if (const Task row = GetTaskConfig(id)) rows.push_back(row);
    return rows;
}

std::vector<int32_t> TaskManger::m_taskIds() const {
    Ids ids;
    for (const auto& [id, row] : m_dictWord) ids.push_back(id);
    return ids;
}

std::vector<TaskManger::Task> TaskManger::DayMissions() const {
    if (saveTaskIds.empty()) engine::logError("There are no deliveries today");
    return rowsOf(saveTaskIds);
}

TaskManger::Task TaskManger::GetMission() const {
    const auto rows = DayMissions();
    // The order of saveTaskIds decides: "1#4#6" with the states 1, 0, 0 gives the row of 4.
    for (const Task& row : rows)
        if (row->state == 0) return row;
    return rows.empty() ? nullptr : rows.back();
}

TaskManger::Task TaskManger::GetCurMission() const {
    const auto rows = DayMissions();
    for (const Task& row : rows)
        if (row->taskId == AssignmentSceneUI::cityId) return row;
    return rows.empty() ? nullptr : rows.back();
}

TaskManger::Task TaskManger::GetRandomMission() const {
    const auto rows = DayMissions();
    if (rows.empty()) return {};
    return engine::random::pick(rows);
}

int32_t TaskManger::GetTaskCompleteNum() const {
    const auto rows = DayMissions();
    return static_cast<int32_t>(
        std::count_if(rows.begin(), rows.end(), [](const Task& row) { return row->state == 1; }));
}

bool TaskManger::IsTaskComplete() const {
    // A day without tasks counts as complete, since 0 equals 0.
    return GetTaskCompleteNum() == static_cast<int32_t>(DayMissions().size());
}

engine::Vector3 TaskManger::TargetPos() const {
    const Task next = GetMission();
    return next ? next->targetPos() : engine::Vector3();
}

// --- the saved document

std::string TaskManger::DailyMissionData() {
    return PlayerUtils::GetString(missionData, "");
}
void TaskManger::setDailyMissionData(const std::string& text) {
    PlayerUtils::Save(missionData, text);
}
void TaskManger::DebugDailyMissData() {
    engine::logInfo("DailyMissionData is " + DailyMissionData());
}

// None at the first start, or when it is damaged: then all begins anew.
engine::Json TaskManger::document() {
    const std::string text = DailyMissionData();
    if (text.empty()) return {};
    engine::Json saved = engine::Json::parse(text);
    // Read through a const reference, so that the check can't add the key to the document. A text
    // without a day's record is given up as a whole, its history included.
    if (std::as_const(saved)[dayMission].isObject()) return saved;
    engine::logError("The saved deliveries can't be read: they begin anew");
    return {};
}

void TaskManger::UpdateCurrentDayMission(bool isWrite) {
    // Held to the end of the method, so it spans the writing of the day number as well as of the
    // document.
    const auto saved = engine::preferences().group();
    const int32_t today = engine::DateTime::now().dayOfYear();
    DataController::setCurTaskEnterTimes(0);
    engine::Json data = document();
    if (data.isNull()) {
        // At a first start the flagged rows are the day's tasks, and no delivery has been paid
        // yet.
        saveTaskIds = GetFirstTaskIDs();
        data[dayMission] = dayRecord(saveTaskIds);
        for (const CollectFlag& flag : collectFlags) flag.set(false);
    } else {
        const engine::Json day = data[dayMission];
        saveTaskIds = day.getText(taskValues);
        std::string states = day.getText(stateKey);
        // Either way states and rows agree afterwards: one is made from the other.
        if (isWrite)
            states = UpdateMissionState(saveTaskIds);
        else
            ReadMissionState(saveTaskIds, states);
        // Equality is all that counts, so an earlier day number starts a new day as well.
        if (engine::preferences().getInt(dayKey, 0) == today) {
            // The ids and the time at which they were chosen stay as they are.
            data[dayMission][stateKey] = states;
        } else {
            // The states from above belong to the old tasks and are dropped here. A delivery
            // finished just after midnight thus remains in the history, while the new tasks all
            // begin at 0.
            saveTaskIds = GetDayTaskIDs();
            data[dayMission] = dayRecord(saveTaskIds);
        }
    }
    // Has to come after the comparison above, or a new day would look like the current one.
    engine::preferences().setInt(dayKey, today);
    setDailyMissionData(data.text());
    // Needs saveTaskIds and the states of the rows, so it comes last.
    CheckOldTask();
}

// Deliveries of a version without these flags count as paid.
void TaskManger::CheckOldTask() const {
    // Done once for a player. At a first start all states are 0, so it sets no flag and just notes
    // that the check is done.
    if (DataController::IsCheckOldTask()) return;
    const auto rows = DayMissions();
    for (size_t i = 0; i < std::min(rows.size(), collectFlags.size()); ++i)
        if (rows[i]->state == 1) collectFlags[i].set(true);
    DataController::setIsCheckOldTask(true);
}

// The reverse of ReadMissionState: rows with the states 1, 0, 0 give "1#0#0", in the order of the
// ids.
std::string TaskManger::UpdateMissionState(const std::string& ids) const {
    Ids states;
    for (const Task& row : rowsOf(ids)) states.push_back(row->state);
    return engine::join(states, "#");
}

void TaskManger::ReadMissionState(const std::string& ids, const std::string& states) const {
    const Ids tasks = idsOf(ids), values = idsOf(states);
    // Matched by place: "1#4#6" with "1#0#0" marks the row of 1 as delivered. If one text is
    // shorter, the rows beyond it keep their state.
    for (size_t i = 0; i < std::min(tasks.size(), values.size()); ++i)
        if (const Task row = GetTaskConfig(tasks[i])) row->state = values[i];
}

// --- which tasks

std::string TaskManger::GetFirstTaskIDs() const {
    Ids ids;
    // Takes the first three flagged rows in the table's order; with fewer flagged rows the day has
    // fewer tasks.
    for (const auto& [id, row] : m_dictWord)
        if (row->flag && ids.size() < tasksADay) ids.push_back(id);
    return engine::join(ids, "#");
}

// At most one of them is of the current ones. A table without such a choice keeps these.
std::string TaskManger::GetDayTaskIDs() {
    const Ids current = idsOf(saveTaskIds);
    // The rows are shared with the table. One that stayed at 1 would count as delivered as soon as
    // it was drawn again, on this day or a later one.
    for (const Task& row : rowsOf(saveTaskIds)) row->state = 0;
    // Draws until a choice fits: with 1, 4, 6 as current ones, 4, 2, 9 is taken and 4, 6, 9 is
    // not. The limit ends the loop for a table that has no fitting choice.
    for (int attempt = 0; attempt < 1000; ++attempt) {
        const Ids drawn = RandomIDs();
        const auto known = std::count_if(drawn.begin(), drawn.end(), [&](int32_t id) {
            return std::find(current.begin(), current.end(), id) != current.end();
        });
        if (drawn.size() == tasksADay && known <= 1) return engine::join(drawn, "#");
    }
    engine::logError("The table TaskConfig has no other deliveries for a new day");
    // The same ids again, but their states are back at 0, so they can be delivered once more.
    return saveTaskIds;
}

// Three of different types, if there are.
TaskManger::Ids TaskManger::RandomIDs() const {
    std::vector<Task> pool;
    for (const auto& [id, row] : m_dictWord) pool.push_back(row);
    Ids drawn;
    while (!pool.empty() && drawn.size() < tasksADay) {
        // A copy, since the erasing below moves the pool's elements while the type is still being
        // compared.
        const Task task = engine::random::pick(pool);
        drawn.push_back(task->taskId);
        // Removes the drawn row too, so no id comes twice and the loop ends. A table with two
        // types yields two ids, which GetDayTaskIDs turns down.
        std::erase_if(pool, [&](const Task& other) { return other->type == task->type; });
    }
    return drawn;
}

// Changes the tasks whatever the date. The day number isn't written, so if a new day has begun,
// the next UpdateCurrentDayMission draws once more.
void TaskManger::UpdateDailyMissionData() {
    engine::Json data = document();
    if (data.isNull()) return UpdateCurrentDayMission(false);
    DataController::setCurTaskEnterTimes(0);
    // The current ids have to be known before the draw, which allows at most one of them. Only the
    // day's record is replaced below, so the history stays.
    saveTaskIds = std::as_const(data)[dayMission].getText(taskValues);
    engine::logInfo("更新当日任务");
    saveTaskIds = GetDayTaskIDs();
    data[dayMission] = dayRecord(saveTaskIds);
    setDailyMissionData(data.text());
    engine::logInfo("accountData1111 is " + data.text());
}

// --- deliveries

int32_t TaskManger::missionDeliveredNum() {
    return PlayerUtils::GetInt(deliveredKey, 0);
}
void TaskManger::setMissionDeliveredNum(int32_t value) {
    PlayerUtils::Save(deliveredKey, value);
}

// A run without menus has chosen none.
TaskManger::Task TaskManger::ofTheRun() const {
    // Can change AssignmentSceneUI::cityId as a side effect. The result is still null if the id
    // has no row afterwards.
    if (!m_dictWord.contains(AssignmentSceneUI::cityId)) AssignmentSceneUI::ChooseCity();
    return GetTaskConfig(AssignmentSceneUI::cityId);
}

void TaskManger::MissionComplete() {
    static constexpr std::array events{"第一次快递送达", "第二次快递送达", "第三次快递送达"};
    const auto saved = engine::preferences().group();
    // Read before it is raised, so it doubles as the index of the event: 0 at the first delivery,
    // 2 at the third, and from 3 on no event is sent.
    const int32_t delivered = missionDeliveredNum();
    if (delivered == 0) DataController::setFirstPackageisDeliverd(true);
    if (GameHelper::IsGP() && delivered >= 0 && delivered < 3)
        GameHelper::SendGPFirebaseLog("Entergamelog", events[static_cast<size_t>(delivered)], false);
    DataController::PackageisSucceed = true;
    DataController::setGamePackageSendTimes(DataController::GamePackageSendTimes() + 1);
    if (DataController::instance)
        DataController::instance->SendPositionLog(DataController::GamePackageSendTimes());

    ItemManager::instance->AddItem(petToken, 1);
    if (UIManager::instance)
        UIManager::instance->showAlertTip(engine::format(GameHelper::GetStrByKey("KeyGetItem1"),
                                                         GameHelper::GetStrByKey("PetUnlcokTokenName"), 1));
    setMissionDeliveredNum(delivered + 1);
    const Task row = ofTheRun();
    // Goes before DirecCompMission, which sets the state to 1 and would keep the tips from
    // showing. A city that was delivered already gives no tip.
    if (const Ref<GameRunSend> tips = GameRunSend::instance; tips && row && row->state != 1) {
        tips->SetSecondTip();
        // This delivery isn't in the count yet: with one done before it, the tip gets 1 + 1 = 2.
        tips->SetTaskProgressTip(GetTaskCompleteNum() + 1);
    }
    DirecCompMission();
    UIMain::_MissionEndCallback = [] { UIShareFaceBook::Show(GameHelper::GetStrByKey("KeyShareText02")); };
}

void TaskManger::DirecCompMission() {
    const Task row = ofTheRun();
    if (!row) return;
    const auto saved = engine::preferences().group();
    // Must be set before UpdateCurrentDayMission(true), which makes the saved states from the
    // rows.
    row->state = 1;
    // This call and the next each load the document and save it again, so the second keeps the
    // entry that the first has added.
    SaveSingleTask(row->taskId);
    UpdateCurrentDayMission(true);
}

// --- history

void TaskManger::SaveSingleTask(int32_t taskId) {
    engine::Json data = document();
    if (data.isNull()) return;
    const auto old = std::as_const(data)[historyMission].members();
    // Leaves room for one more entry. With 20 old ones first is 1, so 19 stay and the new one
    // becomes "20"; with 5 it is 0 and the new one becomes "6".
    const size_t first = old.size() >= historyLength ? old.size() - historyLength + 1 : 0;
    engine::Json history = engine::Json::object();
    // Numbers the kept entries from 1 without gaps, because HistoryMissions looks them up by
    // counting.
    for (size_t i = first; i < old.size(); ++i) history[std::to_string(i - first + 1)] = old[i].second;
    history[std::to_string(old.size() - first + 1)] =
        engine::Json::object({{timeKey, now()}, {taskValue, taskId}});
    data[historyMission] = std::move(history);
    setDailyMissionData(data.text());
    engine::logInfo("accountData2222 is " + data.text());
}

std::vector<Mission> TaskManger::HistoryMissions() const {
    std::vector<Mission> missions;
    const engine::Json data = document();
    const engine::Json& history = data[historyMission];
    // The keys begin at "1", the oldest entry.
    for (size_t i = 1; i <= history.size(); ++i) {
        const engine::Json& entry = history[std::to_string(i)];
        missions.emplace_back(entry.getInt(taskValue), entry.getLong(timeKey));
    }
    return missions;
}

}
