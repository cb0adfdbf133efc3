#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/describe.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

enum class PuzzleType : int32_t { role, mecha, pet };
ENUM_NAMES(PuzzleType)

// A jigsaw: a row of its type's table. Who holds all its pieces gets the hero, robot or pet on it.
class PuzzleConfig {
    DESCRIBED(PuzzleConfig)
public:
    int32_t id = 0;
    std::string groupItemIds; // the pieces, "4000|4001|…"
    int32_t showIndex = 0;    // its place among those of its type
    int32_t giftID = 0;
    int32_t boxID = 0;
    std::string exchange;   // "item_count_level", or nothing
    std::string maxAmounts; // how many of each piece it takes, "1|1|…"
    std::vector<int32_t> groupItems, ItemMaxs;
    PuzzleType puzzleTypeValue = PuzzleType::role; // it was last asked for as one of these

    void Init();
    const std::shared_ptr<Item>& Iitem() const; // what it gives
    bool isGet() const;
    std::vector<std::shared_ptr<Item>> UnacquiredPuzzlePieceList() const; // without any of them
    bool isComplete() const; // every piece is there, as often as it takes
    std::shared_ptr<Item> ItemReward();
    // Exchanges so many of an item, each for one `ItemReward`.
    void dealSuccess(int32_t itemId, int32_t count, const CallBack_Void& callBack);

private:
    mutable std::shared_ptr<Item> item;
    std::shared_ptr<Item> reward;
};

}
