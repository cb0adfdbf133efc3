/*
 * Reads and writes the saved state of chests, and turns the text of a jackpot into its items.
 * Status and times are not fields: each call goes to the saved settings, under a key that holds
 * the chest's id, so a change counts at once for every object with the same key. A status is saved
 * as a number, a time as text.
 */
#include "game/tasks/chests/chest_box_records.h"

#include "game/core/values/player_utils.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(ChestBoxShowItem, void,
         FIELDS(boxId, boxType, boxPrice, isCyclicity, cycleTime, rewardCount, spriteIcon)
             METHODS(boxStatus, setBoxStatus, OpenBoxTime, setOpenBoxTime))
DESCRIBE(ChestBoxJackpot, void, FIELDS(jackpotID, jackpotContent))
DESCRIBE(JackpotItem, void, FIELDS(itemid, itemcount, weight))
DESCRIBE(ChestBoxJackpotList, void, FIELDS(jackpotId, jackpotItemList))
DESCRIBE(BoxInGameitem, void,
         FIELDS(boxid, rewardcount, waitTime)
             METHODS(boxStatus, setBoxStatus, OpenGameBoxTime, setOpenGameBoxTime))

namespace {

// Gives 0 both for a key that was never saved and for text that is no number, so callers can't
// tell the two apart.
int32_t savedNumber(const std::string& key) {
    return engine::parseInt(PlayerUtils::GetString(key, "0"), 0);
}

}

int32_t ChestBoxShowItem::boxStatus() const {
    return engine::preferences().getInt(engine::str("boxStatus", boxType, boxId), -1);
}
void ChestBoxShowItem::setBoxStatus(int32_t value) {
    engine::preferences().setInt(engine::str("boxStatus", boxType, boxId), value);
}
// The key holds boxId without boxType, so boxId has to differ between all kinds of chest, or they
// share one time.
int32_t ChestBoxShowItem::OpenBoxTime() const {
    return savedNumber(engine::str("OpenBoxTime", boxId));
}
void ChestBoxShowItem::setOpenBoxTime(int32_t value) {
    PlayerUtils::Save(engine::str("OpenBoxTime", boxId), std::to_string(value));
}

ChestBoxJackpotList::ChestBoxJackpotList(int32_t id, const std::string& content) : jackpotId(id) {
    for (const std::string& entry : engine::split(content, "|")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto number = [&](size_t i) {
            return i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt;
        };
        // "2_100_60|1_5" gives item 2 with count 100 and weight 60; the second entry has no
        // weight, so it is logged and skipped.
        if (const auto item = number(0), count = number(1), weight = number(2); item && count && weight)
            jackpotItemList.push_back({*item, *count, *weight});
        else
            engine::logError("The table ChestBoxJackpot has no item, count and weight in " + entry);
    }
}

int32_t BoxInGameitem::boxStatus() const {
    return engine::preferences().getInt(engine::str("boxStatus_0", boxid), -1);
}
void BoxInGameitem::setBoxStatus(int32_t value) {
    engine::preferences().setInt(engine::str("boxStatus_0", boxid), value);
}
int32_t BoxInGameitem::OpenGameBoxTime() const {
    return savedNumber(engine::str("OpenGameBoxTime", boxid));
}
void BoxInGameitem::setOpenGameBoxTime(int32_t value) {
    PlayerUtils::Save(engine::str("OpenGameBoxTime", boxid), std::to_string(value));
}

}
