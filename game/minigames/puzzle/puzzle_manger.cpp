/*
 * Loads the three jigsaw tables and answers questions about them by type and showIndex. Each table
 * fills two maps that share the same PuzzleConfig objects, one by gift and one by place. Lookups
 * go through shown, which picks the map for a type, and counts of pieces are taken from
 * ItemManager at each call. initData has to run before the lookups find anything.
 */
#include "game/minigames/puzzle/puzzle_manger.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"

#include <algorithm>

namespace game {

DESCRIBE(PuzzleManger, void,
         METHODS(initData, OnCfgUpdateResult, getPuzzleCount, AvailablePuzzle, AmountPuzzle)
             RECORDS(getAttrByIndex, UnacquiredPuzzleItemList))

PuzzleManger& PuzzleManger::instance() {
    static PuzzleManger manager;
    return manager;
}

void PuzzleManger::initData() {
    load("puzzleCfg", mPuzzleRoleAttrs, mPuzzleRoleShow);
    load("puzzleMechaCfg", mPuzzleMechaAttrs, mPuzzleMechaShow);
    load("puzzlePetCfg", mPuzzlePetAttrs, mPuzzlePetShow);
}

void PuzzleManger::load(const char* table, Jigsaws& byGift, Jigsaws& byIndex) {
    // Emptied first, so that a reload leaves no rows behind that the table has dropped.
    byGift.clear();
    byIndex.clear();
    std::vector<std::shared_ptr<PuzzleConfig>> rows;
    FileUtil::loadConfig(table, rows, [](const std::string& name) { instance().OnCfgUpdateResult(name); });
    for (const auto& row : rows) {
        // Has to come before the row is handed out: the piece lists are empty until then.
        row->Init();
        // Of two rows with the same key, the later one stays.
        byGift[row->giftID] = row;
        byIndex[row->showIndex] = row;
    }
}

// Whichever table has changed, all three are read again, and pointers handed out earlier keep the
// old rows.
void PuzzleManger::OnCfgUpdateResult(const std::string&) {
    initData();
}

const PuzzleManger::Jigsaws& PuzzleManger::shown(PuzzleType type) const {
    // Static, because a reference to it is returned.
    static const Jigsaws none;
    switch (type) {
    case PuzzleType::role:
        return mPuzzleRoleShow;
    case PuzzleType::mecha:
        return mPuzzleMechaShow;
    case PuzzleType::pet:
        return mPuzzlePetShow;
    }
    return none;
}

// The type is written into the shared row even though the method is const, so AvailablePuzzle and
// AmountPuzzle set it too.
std::shared_ptr<PuzzleConfig> PuzzleManger::getAttrByIndex(int32_t index, PuzzleType type) const {
    const auto* found = shown(type).find(index);
    if (!found) {
        engine::logError("error index");
        return nullptr;
    }
    (*found)->puzzleTypeValue = type;
    return *found;
}

int32_t PuzzleManger::getPuzzleCount(PuzzleType type) const {
    return static_cast<int32_t>(shown(type).size());
}

int32_t PuzzleManger::AvailablePuzzle(int32_t index, PuzzleType type) const {
    const auto jigsaw = getAttrByIndex(index, type);
    if (!jigsaw) return 0;
    // Counts kinds of pieces, not copies: three of one piece and none of another make 1.
    return static_cast<int32_t>(std::ranges::count_if(jigsaw->groupItems, [](int32_t piece) {
        return ItemManager::instance->GetItem(piece)->Count() > 0;
    }));
}

int32_t PuzzleManger::AmountPuzzle(int32_t index, PuzzleType type) const {
    const auto jigsaw = getAttrByIndex(index, type);
    return jigsaw ? static_cast<int32_t>(jigsaw->groupItems.size()) : 0;
}

std::vector<std::shared_ptr<PuzzleConfig>> PuzzleManger::UnacquiredPuzzleItemList(PuzzleType type) const {
    std::vector<std::shared_ptr<PuzzleConfig>> open;
    for (const auto& [index, jigsaw] : shown(type))
        if (!jigsaw->isGet()) open.push_back(jigsaw);
    return open;
}

bool PuzzleManger::isSpare(int32_t piece) const {
    // The piece itself is the quick answer; only without it are the jigsaws searched, and the
    // first that contains it decides.
    if (ItemManager::instance->GetItem(piece)->Count() >= 1) return true;
    for (const PuzzleType type : {PuzzleType::role, PuzzleType::mecha, PuzzleType::pet})
        for (const auto& [index, jigsaw] : shown(type))
            if (std::ranges::find(jigsaw->groupItems, piece) != jigsaw->groupItems.end())
                return jigsaw->isGet();
    return false;
}

}
