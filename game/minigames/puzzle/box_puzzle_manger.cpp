/*
 * Reads the table of boxes, turns each row's text into rewards, and draws from them when a box is
 * opened. initData fills the map from id to box, and it runs again when the table is updated.
 */
#include "game/minigames/puzzle/box_puzzle_manger.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(puzzleReward, void, FIELDS(itemId, count, probability))
DESCRIBE(BoxPuzzleCfg, void, FIELDS(id, content, puzzleRewards) METHODS(Init))
DESCRIBE(BoxPuzzleManger, void,
         FIELDS(BoxAmount) METHODS(initData, OnCfgUpdateResult, MaxRewardCount) RECORDS(getAttrByIndex))

void BoxPuzzleCfg::Init() {
    if (content.empty()) return;
    for (const std::string& entry : engine::split(content, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto number = [&parts](size_t i) {
            // An entry with too few parts gives no number here, so it is logged and left out
            // instead of being read past its end.
            return i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt;
        };
        const auto item = number(0), count = number(1), percent = number(2);
        // "12_3_50" becomes 3 of item 12 at 50 percent.
        if (item && count && percent)
            puzzleRewards.push_back({*item, *count, *percent});
        else
            engine::logError("A box's reward isn't item_count_percent: " + entry);
    }
}

std::vector<std::shared_ptr<Item>> BoxPuzzleCfg::Open() const {
    // Lives until the return, so the additions of one box fall within the same group.
    const auto saved = engine::preferences().group();
    std::vector<std::shared_ptr<Item>> given;
    for (const puzzleReward& reward : puzzleRewards) {
        // A reward of 30 percent is given for draws of 1 to 30 and passed over from 31 on.
        if (reward.probability < engine::random::range(1, 101)) continue;
        // The copy is for the caller to show. AddItem has already given the item, so the caller
        // mustn't add it again.
        given.push_back(ItemManager::instance->CloneItem(reward.itemId, reward.count));
        ItemManager::instance->AddItem(reward.itemId, reward.count);
    }
    return given;
}

BoxPuzzleManger& BoxPuzzleManger::instance() {
    static BoxPuzzleManger manager;
    return manager;
}

void BoxPuzzleManger::initData() {
    // Drops boxes that a newer table no longer has; one still held elsewhere lives on through its
    // shared_ptr.
    mPuzzleAttrs.clear();
    std::vector<std::shared_ptr<BoxPuzzleCfg>> rows;
    FileUtil::loadConfig("boxPuzzleCfg", rows,
                         [](const std::string& name) { instance().OnCfgUpdateResult(name); });
    for (const auto& row : rows) {
        row->Init();
        // Of two rows with the same id the later one stays.
        mPuzzleAttrs[row->id] = row;
    }
}

void BoxPuzzleManger::OnCfgUpdateResult(const std::string&) {
    initData();
}

std::shared_ptr<BoxPuzzleCfg> BoxPuzzleManger::getAttrByIndex(int32_t id) const {
    if (const auto* found = mPuzzleAttrs.find(id)) return *found;
    engine::logError("error index");
    return nullptr;
}

}
