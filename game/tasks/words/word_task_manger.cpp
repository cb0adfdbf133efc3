/*
 * Runs a word whose letters the player collects, with a gift once it is complete. initData reads
 * the words from the table and then lets UpdateSaveTime change the word if the day has changed.
 * Progress is saved as a row of 0s and 1s under a key made from the current word's ID:
 * UpdateTaskData writes it from the labels' colours and UnReleaseWordState reads it back. ShowTip
 * gives the gift once and marks the box, until a new day clears the mark.
 */
#include "game/tasks/words/word_task_manger.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(WordTaskConfig, void,
         FIELDS(taskId, wordValue, musicIndex, GiftItem) METHODS(getAwaardGift, ShowAlertTip, Init)
             RECORDS(listItemReward) FIELD_AS("wordlist", wordlist, engine::NotStored))
DESCRIBE(WordTaskManger, void,
         METHODS(CurrentTaskID, setCurrentTaskID, IsComplete, ShowTip, GetAward, initData, TaskKey, BoxState,
                 OnCfgUpdateResult) RECORDS(GetCurrentWordConfig, m_taskIds))

namespace {

constexpr char currentKey[] = "Current_Word_ID", dayKey[] = "NOW_Time";

bool isSame(engine::Color a, engine::Color b) {
    const float r = a.r - b.r, g = a.g - b.g, blue = a.b - b.b, alpha = a.a - b.a;
    // Compares the squared distance, so colours less than 0.00001 apart count as the same and
    // small rounding does no harm.
    return r * r + g * g + blue * blue + alpha * alpha < 1e-10f;
}

}

void WordTaskConfig::Init() {
    wordlist.clear();
    for (size_t at = 0, begin = 0; at < wordValue.size(); begin = at) {
        // Moves past one whole character, which may take several bytes: after one of three bytes,
        // begin is 0 and at is 3, and those three become one entry.
        engine::nextCharacter(wordValue, at);
        wordlist.push_back(wordValue.substr(begin, at - begin));
    }
}

const std::vector<std::shared_ptr<Item>>& WordTaskConfig::listItemReward() {
    if (hasRewards) return rewards;
    // Set before reading, so that an empty or faulty text is not read and logged again on each
    // call.
    hasRewards = true;
    if (GiftItem.empty()) return rewards;
    for (const std::string& entry : engine::split(GiftItem, "#")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto number = [&](size_t i) {
            return i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt;
        };
        // "5_2_1" is two of item 5 at level 1; note that CloneItem takes the level before the
        // count. "5_2" lacks a level, so it is logged and left out, and the other entries still
        // count.
        if (const auto id = number(0), count = number(1), level = number(2); id && count && level)
            rewards.push_back(ItemManager::instance->CloneItem(*id, *level, *count));
        else
            engine::logError("The table wordAttr has no item, count and level in " + entry);
    }
    return rewards;
}

void WordTaskConfig::getAwaardGift() {
    for (const auto& item : listItemReward()) {
        ItemManager::instance->AddItem(item->itemId, item->Count());
        // The higher level wins, so a gift never asks for a lower one: level 4 with a gift of
        // level 2 stays 4, and level 1 with a gift of level 3 becomes 3.
        const int32_t level = ItemManager::instance->GetItem(item->itemId)->Level();
        ItemManager::instance->UpgradeItemTo(item->itemId, std::max(level, item->Level()));
    }
}

void WordTaskConfig::ShowAlertTip() {
    std::string tip = GameHelper::GetStrByCHS("恭喜您");
    for (const auto& item : listItemReward())
        tip += engine::str(GameHelper::GetStrByCHS("获得 "),
                           GameHelper::GetStrByCHS(ItemManager::instance->GetItem(item->itemId)->name), "X",
                           item->Count(), "\n");
    GameHelper::ShowAlertTipStright(tip);
}

WordTaskManger& WordTaskManger::instance() {
    static WordTaskManger manager;
    return manager;
}

void WordTaskManger::initData() {
    m_dictWord.clear();
    std::vector<std::shared_ptr<WordTaskConfig>> rows;
    FileUtil::loadConfig(c_fileName, rows, {this, &WordTaskManger::OnCfgUpdateResult});
    for (const auto& row : rows) {
        // The first row of an ID stands; later ones are logged and skipped.
        if (m_dictWord.contains(row->taskId)) {
            engine::logError(engine::str("The table wordAttr has two rows for ", row->taskId));
            continue;
        }
        row->Init();
        m_dictWord[row->taskId] = row;
    }
    // Needs the filled table, since a new day picks from its IDs.
    UpdateSaveTime();
}

void WordTaskManger::OnCfgUpdateResult(const std::string&) {
    initData();
}

// Each day brings another word, which begins without letters.
void WordTaskManger::UpdateSaveTime() {
    engine::Preferences& saved = engine::preferences();
    const std::string today = engine::DateTime::now().text("yyyyMMdd"), before = saved.getText(dayKey);
    if (before == today) return;
    const auto group = saved.group();
    saved.setText(dayKey, today);
    // With no day saved before, only today is noted, and word and progress stay as they are.
    if (before.empty()) return;
    // Must come before the new ID is set, because TaskKey is made from the current one and would
    // otherwise name the next word's progress.
    saved.remove(TaskKey());
    saved.remove(boxState);
    std::vector<int32_t> others = m_taskIds();
    // With words 1, 2 and 3 and 2 as the current one, the pick is between 1 and 3. A single word
    // stays and starts again without letters.
    std::erase(others, CurrentTaskID());
    if (!others.empty()) setCurrentTaskID(engine::random::pick(others));
}

std::vector<int32_t> WordTaskManger::m_taskIds() const {
    std::vector<int32_t> ids;
    for (const auto& [id, word] : m_dictWord) ids.push_back(id);
    return ids;
}

int32_t WordTaskManger::CurrentTaskID() const {
    const int32_t first = m_dictWord.empty() ? 0 : m_dictWord.begin()->first;
    const int32_t id = engine::preferences().getInt(currentKey, first);
    // A saved ID that has left the table gives way to the first word, or to 0 when there are none.
    // The saved value itself isn't changed.
    return m_dictWord.contains(id) ? id : first;
}
void WordTaskManger::setCurrentTaskID(int32_t value) {
    engine::preferences().setInt(currentKey, value);
}

std::string WordTaskManger::TaskKey() const {
    return engine::str("MissionKey_", CurrentTaskID());
}

std::shared_ptr<WordTaskConfig> WordTaskManger::GetCurrentWordConfig() const {
    const auto* word = m_dictWord.find(CurrentTaskID());
    return word ? *word : nullptr;
}

void WordTaskManger::UnReleaseWordState(int32_t count, std::vector<int32_t>& states) const {
    // Every letter starts at 0, and a saved row counts only if its length fits. "1_0_1" fills
    // three states, but for a count of 4 all four stay 0.
    states.assign(static_cast<size_t>(std::max(count, 0)), 0);
    const std::vector<std::string> saved = engine::split(engine::preferences().getText(TaskKey()), "_");
    if (saved.size() == states.size())
        for (size_t i = 0; i < saved.size(); ++i) states[i] = engine::parseInt(saved[i], 0);
}

void WordTaskManger::UpdateTaskData(const std::vector<engine::Ref<engine::Text>>& labels,
                                    engine::Color highlight) {
    std::vector<int32_t> states;
    // The labels themselves hold the progress: a letter counts as collected when its colour is the
    // highlight.
    for (const auto& label : labels) states.push_back(isSame(label->color, highlight) ? 1 : 0);
    engine::preferences().setText(TaskKey(), engine::join(states, "_"));
}

bool WordTaskManger::IsComplete() const {
    const std::string saved = engine::preferences().getText(TaskKey());
    // Works because the states are written as 0 or 1 only: "1_1_1" is complete and "1_0_1" is not.
    // Nothing saved means nothing collected.
    return !saved.empty() && !engine::contains(saved, "0");
}

bool WordTaskManger::BoxState() const {
    return engine::preferences().getInt(boxState, 0) == 1;
}

void WordTaskManger::ShowTip() {
    const auto word = GetCurrentWordConfig();
    // The box mark keeps a complete word from giving its gift again on later calls.
    if (BoxState() || !IsComplete() || !word) return;
    {
        const auto saved = engine::preferences().group();
        // Marked in the same group as the gift, so that the two are saved together. The tip waits
        // until the group has ended.
        engine::preferences().setInt(boxState, 1);
        GetAward();
    }
    word->ShowAlertTip();
}

void WordTaskManger::GetAward() {
    if (const auto word = GetCurrentWordConfig()) word->getAwaardGift();
}

}
