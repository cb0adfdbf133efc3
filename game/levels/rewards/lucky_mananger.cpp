/*
 * Loads the lucky rewards, turns each row's text into items and keeps the rows by ID. The ID of
 * the current reward lives in the player's saved values and not in the manager, so a reload of the
 * table does not move it.
 */
#include "game/levels/rewards/lucky_mananger.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(LuckyReward, void,
         FIELDS(ID, reward) METHODS(Parse) FIELD_AS("listItem", listItem, engine::NotStored))
DESCRIBE(LuckyMananger, void,
         METHODS(init, getCount, setNextLuckReward, m_curRewardID, setM_curRewardID)
             RECORDS(getLuckyRewardByID, getCurLuckyReward))

static constexpr char currentKey[] = "luckyManager_cur";

// "1,100#200,300" becomes two items: 100 of item 1 and 300 of item 200. The list is emptied first,
// so parsing again does not double it.
void LuckyReward::Parse() {
    listItem.clear();
    for (const std::string& entry : engine::split(reward, "#")) {
        const std::vector<std::string> parts = engine::split(entry, ",");
        const auto id = engine::parseInt(parts.front()), count = engine::parseInt(parts.back());
        // An entry without a comma has the same front and back, so the size test is what rejects
        // it. A bad entry is logged and the others still count.
        if (parts.size() == 2 && id && count)
            listItem.push_back(ItemManager::instance->CloneItem(*id, *count));
        else
            engine::logError("The table LuckyAtts has no item and count in " + entry);
    }
}

LuckyMananger& LuckyMananger::instance() {
    static LuckyMananger manager;
    return manager;
}

// Also the reload callback, so it starts from an empty map.
void LuckyMananger::init() {
    m_dictLucky.clear();
    std::vector<std::shared_ptr<LuckyReward>> rows;
    FileUtil::loadConfig("LuckyAtts", rows, [this](const std::string&) { init(); });
    for (const auto& row : rows) {
        if (m_dictLucky.contains(row->ID)) {
            engine::logError(engine::str("The table LuckyAtts has two rows for ", row->ID));
            // The first row with an ID wins.
            continue;
        }
        row->Parse();
        m_dictLucky[row->ID] = row;
    }
}

std::shared_ptr<LuckyReward> LuckyMananger::getLuckyRewardByID(int32_t ID) const {
    const auto* row = m_dictLucky.find(ID);
    return row ? *row : nullptr;
}

int32_t LuckyMananger::m_curRewardID() const {
    // Starts at 0 for a player who has nothing saved.
    return PlayerUtils::GetInt(currentKey, 0);
}
void LuckyMananger::setM_curRewardID(int32_t value) {
    PlayerUtils::Save(currentKey, value);
}

}
