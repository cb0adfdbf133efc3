#pragma once

#include "game/minigames/puzzle/puzzle_config.h"

#include "engine/base/ordered_map.h"

namespace game {

// The jigsaws of heroes, robots and pets. What is collected are items like any others.
class PuzzleManger {
    DESCRIBED(PuzzleManger)
public:
    using Jigsaws = engine::OrderedMap<int32_t, std::shared_ptr<PuzzleConfig>>;

    Jigsaws mPuzzleRoleAttrs, mPuzzleMechaAttrs, mPuzzlePetAttrs; // by what they give
    Jigsaws mPuzzleRoleShow, mPuzzleMechaShow, mPuzzlePetShow;    // by showIndex

    static PuzzleManger& instance();
    void initData();
    void OnCfgUpdateResult(const std::string& name);

    std::shared_ptr<PuzzleConfig> getAttrByIndex(int32_t index, PuzzleType type) const; // or none
    int32_t getPuzzleCount(PuzzleType type) const;
    int32_t AvailablePuzzle(int32_t index, PuzzleType type) const; // pieces that the player has
    int32_t AmountPuzzle(int32_t index, PuzzleType type) const;
    std::vector<std::shared_ptr<PuzzleConfig>> UnacquiredPuzzleItemList(PuzzleType type) const;
    bool isSpare(int32_t piece) const; // the player has it, or what its jigsaw gives

private:
    PuzzleManger() = default;
    void load(const char* table, Jigsaws& byGift, Jigsaws& byIndex);
    const Jigsaws& shown(PuzzleType type) const;
};

}
