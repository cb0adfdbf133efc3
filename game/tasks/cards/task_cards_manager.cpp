/*
 * Keeps the player's present task card and how much of each of its three tasks is gathered. The
 * cards come from a table and are held by id; the present id and the counters are saved under
 * player keys and read anew on each call. Gather raises the counters, AddTaskID moves to the next
 * card, and resetCompleteTaskCardProgressList overwrites the counters. Since these are separate
 * steps, the caller has to combine them.
 */
#include "game/tasks/cards/task_cards_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

#include <algorithm>

namespace game {

DESCRIBE(TaskCardsItem, void,
         FIELDS(ID, taskStrs, rewardStrs) FIELD_AS("m_taskInfoList", m_taskInfoList, engine::NotStored)
             FIELD_AS("m_taskItemIDList", m_taskItemIDList, engine::NotStored)
                 FIELD_AS("m_taskNumberList", m_taskNumberList, engine::NotStored)
                     FIELD_AS("m_rewardItemIDList", m_rewardItemIDList, engine::NotStored)
                         FIELD_AS("m_rewardNumberList", m_rewardNumberList, engine::NotStored))
DESCRIBE(TaskCardsData, void, FIELDS(itemID, itemNumber) METHODS(initTaskCardsData))
DESCRIBE(TaskCardsManager, void,
         METHODS(Initialize, m_curTask, setCurTask, resetCompleteTaskCardProgressList, AddTaskID, Gather,
                 loadTaskCardsManager, OnCfgUpdateResult)
             RECORDS(getTaskCards, getCompleteTaskCardsProgressList, getCurrentTaskCardsWithID)
                 OVERLOAD(getCompleteTaskCardsWithItemID, bool(int32_t) const))

namespace {

constexpr char currentKey[] = "task_cur_order", idKey[] = "taskcardsData_itemid",
               numberKey[] = "taskcardsData_itemNumber";

// The key holds the task's place on the card, 0 to 2, and neither card nor item. A new card
// therefore takes over the old counts unless they are reset.
std::string counterKey(int32_t task) {
    return engine::str("task_cards_data_progress_", task);
}

void append(std::vector<int32_t>& list, const std::vector<std::string>& parts, size_t i) {
    // A part that is missing or isn't a number adds nothing, so the lists can end up with
    // different lengths. loadTaskCardsManager checks for that.
    if (const auto number = i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt)
        list.push_back(*number);
}

}

void TaskCardsItem::init() {
    // Entries are parted by # and their pieces by _. From "a_7_20" come the info "a", item 7 and
    // number 20; a reward "7_20" has no info, so its item comes first. The lists are appended to,
    // so init may run just once for a row.
    for (const std::string& entry : engine::split(taskStrs, "#")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        m_taskInfoList.push_back(parts[0]);
        append(m_taskItemIDList, parts, 1);
        append(m_taskNumberList, parts, 2);
    }
    for (const std::string& entry : engine::split(rewardStrs, "#")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        append(m_rewardItemIDList, parts, 0);
        append(m_rewardNumberList, parts, 1);
    }
}

TaskCardsManager& TaskCardsManager::intance() {
    static TaskCardsManager manager;
    return manager;
}

void TaskCardsManager::loadTaskCardsManager() {
    std::vector<std::shared_ptr<TaskCardsItem>> rows;
    // The callback leads back here when the table is updated, and the cards are then built again
    // from new rows.
    FileUtil::loadConfig(c_task_cards_attrs, rows, {this, &TaskCardsManager::OnCfgUpdateResult});
    cards.clear();
    for (const auto& row : rows) {
        row->init();
        const auto tasks = static_cast<size_t>(c_tasks);
        // Other methods index entries 0 to 2 without a check and rely on this one. A card that
        // falls short is logged and left out, which can leave a gap in the ids.
        if (row->m_taskItemIDList.size() < tasks || row->m_taskNumberList.size() < tasks)
            engine::logError(engine::str("A card of the table taskCardAttrs hasn't three tasks: ", row->ID));
        else
            cards[row->ID] = row;
    }
}

void TaskCardsManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_task_cards_attrs) loadTaskCardsManager();
}

// ---------------------------------------------------------------- the present card

// An id without a card stands for the next one that there is.
int32_t TaskCardsManager::m_curTask() const {
    // With cards 1, 2 and 4, a saved 3 gives 4, while a saved 5 is past the end and gives 1. The
    // saved value itself isn't changed. Without cards it is returned as it is, and getTaskCards
    // then finds nothing.
    const int32_t saved = PlayerUtils::GetInt(currentKey, 0);
    if (cards.empty()) return saved;
    const auto found = cards.lower_bound(saved);
    return found == cards.end() ? cards.begin()->first : found->first;
}
void TaskCardsManager::setCurTask(int32_t id) {
    PlayerUtils::Save(currentKey, id);
}

std::shared_ptr<TaskCardsItem> TaskCardsManager::getTaskCards(int32_t id) const {
    const auto found = cards.find(id);
    return found == cards.end() ? nullptr : found->second;
}

void TaskCardsManager::AddTaskID() {
    const int32_t next = m_curTask() + 1;
    // Compares an id with the number of cards, which suits ids that run from 1 without gaps. With
    // five cards, 5 is followed by 6, so 0 is saved, and m_curTask turns that into card 1.
    setCurTask(static_cast<int32_t>(cards.size()) < next ? 0 : next);
}

// ---------------------------------------------------------------- what was gathered

TaskCardsManager::Progress TaskCardsManager::getCompleteTaskCardsProgressList() const {
    Progress records;
    // Without a card the list is empty; otherwise it has three records in the order of the tasks.
    if (const auto card = getTaskCards(m_curTask()))
        for (int32_t i = 0; i < c_tasks; ++i)
            records.push_back(
                {card->m_taskItemIDList[static_cast<size_t>(i)], PlayerUtils::GetInt(counterKey(i), 0)});
    return records;
}

void TaskCardsManager::saveCopmleteTaskCardsProgressList(const Progress& records) {
    const auto saved = engine::preferences().group();
    // Only the numbers are saved, by position; the item ids in the records are ignored.
    for (size_t i = 0; i < records.size(); ++i)
        PlayerUtils::Save(counterKey(static_cast<int32_t>(i)), records[i].itemNumber);
}

void TaskCardsManager::resetCompleteTaskCardProgressList() {
    saveCopmleteTaskCardsProgressList(Progress(static_cast<size_t>(c_tasks)));
}

TaskCardsData TaskCardsManager::getCurrentTaskCardsWithID(int32_t itemID) const {
    TaskCardsData target;
    const auto card = getTaskCards(m_curTask());
    // The default record is the answer both without a card and for an item the card doesn't ask
    // for. Otherwise itemNumber is the amount wanted, not the amount gathered.
    if (!card) return target;
    const auto& ids = card->m_taskItemIDList;
    const auto found = std::find(ids.begin(), ids.end(), itemID);
    if (found != ids.end())
        target.itemNumber = card->m_taskNumberList[static_cast<size_t>(found - ids.begin())];
    return target;
}

bool TaskCardsManager::getCompleteTaskCardsWithItemID(int32_t itemID) const {
    // True means that the item belongs to the present card, however much of it is gathered.
    return getCompleteTaskCardsWithItemID(itemID, getCompleteTaskCardsProgressList()) >= 0;
}

int32_t TaskCardsManager::getCompleteTaskCardsWithItemID(int32_t itemID, const Progress& records) const {
    const auto found = std::find_if(records.begin(), records.end(), [itemID](const TaskCardsData& record) {
        return record.itemID == itemID;
    });
    // Gives the place of the first match, which is also the number in its counter key, or -1.
    return found == records.end() ? -1 : static_cast<int32_t>(found - records.begin());
}

// Nothing is written once a task is full.
void TaskCardsManager::Gather(int32_t itemID, int32_t count) {
    const auto card = getTaskCards(m_curTask());
    // Without a card the loop doesn't run. It goes on after a match, so two tasks with the same
    // item both get the full count.
    for (int32_t i = 0; card && i < c_tasks; ++i) {
        const auto task = static_cast<size_t>(i);
        if (card->m_taskItemIDList[task] != itemID) continue;
        const int32_t gathered = PlayerUtils::GetInt(counterKey(i), 0), target = card->m_taskNumberList[task];
        // The count stops at the target: 18 of 20 plus 5 is saved as 20.
        if (gathered < target) PlayerUtils::Save(counterKey(i), std::min(gathered + count, target));
    }
}

void TaskCardsManager::saveTaskCardsData(const TaskCardsData& record) {
    PlayerUtils::Save(idKey, record.itemID);
    PlayerUtils::Save(numberKey, record.itemNumber);
}

void TaskCardsManager::getTaskCardsData(TaskCardsData& record) const {
    // An item id of -1 tells that no record was saved yet.
    record = {PlayerUtils::GetInt(idKey, -1), PlayerUtils::GetInt(numberKey, 0)};
}

}
