/*
 * Turns a table row into targets and rewards, and keeps track of how far the player is with them.
 * init splits the text columns into lists; the accepted flag and the counters lie in PlayerUtils
 * under keys made from the row's position, while owned items are looked up in ItemManager each
 * time. What happens in a run raises the level and enemy counters of an accepted task. getReward
 * pays, ends the task and moves its chain on. init has to run before any state is read, as key is
 * empty until then.
 */
#include "game/tasks/chains/task_item.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/stage_name.h"
#include "game/levels/table/model_level_util.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/chains/task_manager.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(TaskItem, void,
         FIELDS(type, getID_level_count, levelID_star_count, enemyID_count, rewardID_count, spriteNameLeft,
                spriteNameRight, description) METHODS(isStart, setIsStart, isFinish, getReward, setID,
                                                      SetTargetLevel, SetTargetEnemy, SetTargetItem)
             FIELD_AS("key", key, engine::NotStored) FIELD_AS("listReward", listReward, engine::NotStored))

namespace {

// "3_1_10,4_1_5": as many numbers in each entry as the array holds.
template <size_t count> std::vector<std::array<int32_t, count>> numbers(const std::string& text) {
    // An entry with too few parts or with something that is no number is logged and left out, and
    // the others stay. Read in threes, "3_1_10,4_1" gives just {3, 1, 10}. Parts beyond the
    // array's size are ignored.
    std::vector<std::array<int32_t, count>> entries;
    if (engine::trim(text).empty()) return entries;
    for (const std::string& entry : engine::split(text, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        std::array<int32_t, count> values{};
        bool isRead = parts.size() >= count;
        for (size_t i = 0; isRead && i < count; ++i) {
            const auto number = engine::parseInt(parts[i]);
            isRead = number.has_value();
            values[i] = number.value_or(0);
        }
        if (isRead)
            entries.push_back(values);
        else
            engine::logError("The table taskAttr has an unreadable entry: " + entry);
    }
    return entries;
}

// True for an empty list, so a kind of target that the row doesn't name never holds a task back. A
// row without targets is finished as soon as it is accepted.
bool areMet(const auto& targets) {
    return std::all_of(targets.begin(), targets.end(), [](const auto& target) { return target.isMet(); });
}

}

// ---------------------------------------------------------------- targets

int32_t TaskItem::ItemGet::current() const {
    return ItemManager::instance->GetItem(id)->Count();
}
bool TaskItem::ItemGet::isMet() const {
    return current() >= count && ItemManager::instance->GetItem(id)->Level() >= level;
}

int32_t TaskItem::ItemLevel::current() const {
    // For the row at position 2, level 7 and 3 stars the key is "taskItem_2_l_cc_7_3". The count
    // is no part of it, so a changed count in the table keeps what was reached.
    return PlayerUtils::GetInt(engine::str(key, "_cc_", id, "_", star), 0);
}
void TaskItem::ItemLevel::add() const {
    PlayerUtils::Save(engine::str(key, "_cc_", id, "_", star), current() + 1);
}

int32_t TaskItem::ItemEnemy::current() const {
    return PlayerUtils::GetInt(engine::str(key, "_cc_", id), 0);
}
void TaskItem::ItemEnemy::add() const {
    PlayerUtils::Save(engine::str(key, "_cc_", id), current() + 1);
}

// ---------------------------------------------------------------- the task

void TaskItem::setID(int32_t position) {
    // The accepted flag is saved under this very key and the counters under longer ones. Since it
    // holds the position in the table, moving a row hands its saved state to another task.
    key = engine::str("taskItem_", position);
}

void TaskItem::init(int32_t position) {
    setID(position);
    // Appends to the lists without clearing them, so init is meant to run once for each object.
    for (const auto& [id, level, count] : numbers<3>(getID_level_count))
        listGet.push_back({id, level, count, key + "_g"});
    for (const auto& [id, star, count] : numbers<3>(levelID_star_count))
        listLevel.push_back({id, star, count, key + "_l"});
    for (const auto& [id, count] : numbers<2>(enemyID_count)) listEnemy.push_back({id, count, key + "_e"});
    for (const auto& [id, count] : numbers<2>(rewardID_count))
        listReward.push_back(ItemManager::instance->CloneItem(id, count));
}

bool TaskItem::isStart() const {
    return PlayerUtils::GetInt(key, 0) == 1;
}
void TaskItem::setIsStart(bool isStarted) {
    PlayerUtils::Save(key, isStarted ? 1 : 0);
}

bool TaskItem::isFinish() const {
    return isStart() && areMet(listGet) && areMet(listLevel) && areMet(listEnemy);
}

std::vector<TaskItem::Progress> TaskItem::progress() const {
    std::vector<Progress> all;
    const auto add = [&all](const auto& targets) {
        for (const auto& target : targets) all.push_back({target.current(), target.count});
    };
    // For a target of level 4 and count 1, an item at level 2 reads 2/4, where the number owned
    // would read 1/1 and hide what is lacking.
    for (const ItemGet& target : listGet) // one thing at a level: how high it is
        if (target.count == 1 && target.level > 1)
            all.push_back({ItemManager::instance->GetItem(target.id)->Level(), target.level});
        else
            all.push_back({target.current(), target.count});
    // Owned items come first, then levels, then enemies. A caller that shows just the first few
    // drops targets from the end.
    add(listLevel), add(listEnemy);
    return all;
}

void TaskItem::SetTargetLevel(int32_t levelID, int32_t stars) const {
    if (!isStart()) return;
    for (const ItemLevel& target : listLevel)
        if (target.id == levelID && target.star <= stars && !target.isMet()) target.add();
}

void TaskItem::SetTargetEnemy(int32_t enemyID) const {
    if (listEnemy.empty() || !isStart()) return;
    for (const ItemEnemy& target : listEnemy)
        if (target.id == enemyID && !target.isMet()) target.add();
}

// Pays on each call without asking isFinish, so the caller has to ask first.
void TaskItem::getReward() {
    std::string tip =
        engine::str(GameHelper::GetStrByCHS("恭喜您任务完成"), "\n", GameHelper::GetStrByCHS("获得:"));
    {
        // The inner block ends the group before the tip, the sound and the feast, so these come
        // after the items, the flag and the chain's new position are set.
        const auto saved = engine::preferences().group();
        for (const auto& item : listReward) {
            ItemManager::instance->AddItem(item->itemId, item->Count());
            tip += engine::str(GameHelper::GetStrByCHS(stageName(*item)), "x", item->Count(), "\n");
        }
        setIsStart(false);
        if (const Ref<TaskManager> tasks = TaskManager::instance) tasks->nextTaskByType(type);
    }
    GameHelper::ShowAlertTipStright(tip);
    MusicManager::PlayGetReward();
    RewardFeast::Show(listReward);
}

}
