#pragma once

#include "engine/base/describe.h"
#include "engine/base/math.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Text;
template <class T> class Ref;
}

namespace game {

class Item;

// A word to collect letter by letter: a row of "wordAttr".
class WordTaskConfig {
    DESCRIBED(WordTaskConfig)
public:
    int32_t taskId = 0;
    std::string wordValue;
    int32_t musicIndex = 0;
    std::string GiftItem; // "item_count_level#…"

    std::vector<std::string> wordlist; // its letters

    void Init();
    const std::vector<std::shared_ptr<Item>>& listItemReward();
    void getAwaardGift();
    void ShowAlertTip();

private:
    std::vector<std::shared_ptr<Item>> rewards;
    bool hasRewards = false;
};

// The word of the day. Its letters lie on the road.
class WordTaskManger {
    DESCRIBED(WordTaskManger)
public:
    static constexpr char c_fileName[] = "wordAttr", boxState[] = "boxState";

    static WordTaskManger& instance();

    void initData();
    void OnCfgUpdateResult(const std::string& name);

    int32_t CurrentTaskID() const;
    void setCurrentTaskID(int32_t value);
    std::vector<int32_t> m_taskIds() const; // of the table
    std::string TaskKey() const;
    std::shared_ptr<WordTaskConfig> GetCurrentWordConfig() const; // none only without any word
    // For each letter: is it collected?
    void UnReleaseWordState(int32_t count, std::vector<int32_t>& states) const;
    // The lit labels are the collected letters.
    void UpdateTaskData(const std::vector<engine::Ref<engine::Text>>& labels, engine::Color highlight);
    bool IsComplete() const;
    bool BoxState() const;
    // Pays for a complete word, once.
    void ShowTip();
    void GetAward();

private:
    WordTaskManger() = default;
    void UpdateSaveTime();

    engine::OrderedMap<int32_t, std::shared_ptr<WordTaskConfig>> m_dictWord;
};

}
