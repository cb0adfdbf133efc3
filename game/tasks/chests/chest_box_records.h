#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// A kind of chest: a row of "ChestBoxShowItem".
class ChestBoxShowItem {
    DESCRIBED(ChestBoxShowItem)
public:
    int32_t boxId = 0;
    int32_t boxType = 0;  // a BoxType
    int32_t boxPrice = 0; // coins or diamonds
    bool isCyclicity = false;
    int32_t cycleTime = 0;   // seconds until it's free again; for chests of runs, until they open
    std::string rewardCount; // a draw from each of these jackpots: "0_1_2"
    std::string spriteIcon;

    // Saved. 1: paid, and waiting to be taken.
    int32_t boxStatus() const;
    void setBoxStatus(int32_t value);
    int32_t OpenBoxTime() const; // when its cycle began
    void setOpenBoxTime(int32_t value);
};

// A row of "ChestBoxJackpot". They are numbered as they stand in the table.
struct ChestBoxJackpot {
    DESCRIBED(ChestBoxJackpot)
    int32_t jackpotID = 0;
    std::string jackpotContent; // "item_count_weight|…"
};

struct JackpotItem {
    DESCRIBED(JackpotItem)
    int32_t itemid = 0, itemcount = 0, weight = 0; // percent
};

struct ChestBoxJackpotList {
    DESCRIBED(ChestBoxJackpotList)
    int32_t jackpotId = 0;
    std::vector<JackpotItem> jackpotItemList;

    ChestBoxJackpotList() = default;
    ChestBoxJackpotList(int32_t id, const std::string& content);
};

// A place for a chest found in a run.
class BoxInGameitem {
    DESCRIBED(BoxInGameitem)
public:
    int32_t boxid = 0;
    std::string rewardcount;
    int32_t waitTime = 0;

    // Saved. -1 empty, 0 closed, 1 being opened.
    int32_t boxStatus() const;
    void setBoxStatus(int32_t value);
    int32_t OpenGameBoxTime() const; // since when
    void setOpenGameBoxTime(int32_t value);
};

}
