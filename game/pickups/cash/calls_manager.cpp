/*
 * Loads three config tables into maps by row ID and answers questions from them.
 * getCallsInterValWithClear and getRedIntervalWithClear step through their rows and return
 * "interval,price" as text, while the reward methods compare an amount with the goals of the rows.
 * Both stepping methods share m_accessID, so a step or restart in one moves the other too. The
 * other methods keep flags in the saved values and check which items are owned. Until a table is
 * loaded, its lookups find nothing.
 */
#include "game/pickups/cash/calls_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <algorithm>
#include <initializer_list>

namespace game {

DESCRIBE(CallsItem, void, FIELDS(ID, minInterval, maxInterval, price))
DESCRIBE(RedPaperDistance, void, FIELDS(ID, minInterval, maxInterval, price))
DESCRIBE(RedPaperItem, void, FIELDS(ID, rewardID, rewardNumber, goal, payID))
DESCRIBE(CallsManager, void,
         FIELDS(m_accessID, m_countryID)
             METHODS(Initialize, OnCfgUpdateResult, getCallsInterValWithClear, getRedIntervalWithClear,
                     getCountryID, setCountryID, getBollonProgress, setBollonProgress, getAllBollonProgress,
                     isQMRPackage, isQZPackage, isVDNPackage, getQMRPackage) RECORDS(getRedPerReward))

namespace {

constexpr int32_t mostMoney = 100;
constexpr char nothing[] = "-1,0";

template <class Row> void load(const char* table, std::map<int32_t, std::shared_ptr<Row>>& rows) {
    std::vector<std::shared_ptr<Row>> list;
    // OnCfgUpdateResult goes along as the callback; it loads the table of the given name again
    // through this same function.
    FileUtil::loadConfig(table, list, {&CallsManager::instance(), &CallsManager::OnCfgUpdateResult});
    rows.clear();
    // If an ID occurs twice, emplace keeps the first row.
    for (const auto& row : list) rows.emplace(row->ID, row);
}

template <class Row> std::string pairOf(const Row& row) {
    const int32_t given = GameDataManager::getVali(G_DataType::红包, 1);
    // The price must keep the total below 100: with 95 given, a price of 4 passes, while 5 gives
    // "-1,0".
    if (given + row.price >= mostMoney) return nothing;
    return engine::str(engine::random::range(row.minInterval, row.maxInterval), ",", row.price);
}

// One item that is missing or has a count of 0 makes this false, and so does a missing
// ItemManager.
bool owns(std::initializer_list<int32_t> items) {
    return std::ranges::all_of(items, [](int32_t id) {
        const auto item = ItemManager::instance ? ItemManager::instance->GetItem(id) : nullptr;
        return item && item->Count() != 0;
    });
}

// Counted by day for the second flag.
std::string flagKey(int32_t i) {
    // Flag 1 gets a new key each day and so reads as unset on the next one. Flag 0 stays under
    // "ballonPackageUI0".
    const std::string day = i == 1 ? engine::DateTime::today().text("yyyy-MM-dd") : "";
    return engine::str("ballonPackageUI", i, day);
}

}

CallsManager& CallsManager::instance() {
    // Built on the first call; later calls return the same object.
    static CallsManager manager;
    return manager;
}

void CallsManager::Initialize() {
    load(c_calls_attrs_name, m_dicCallsItems);
    load(c_redPaper_attrs_name, m_dicRedPaperItems);
    load(c_redPaperDistance_attrs_name, m_dicRedPaperDistance);
}

void CallsManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_calls_attrs_name) load(c_calls_attrs_name, m_dicCallsItems);
    if (name == c_redPaper_attrs_name) load(c_redPaper_attrs_name, m_dicRedPaperItems);
    if (name == c_redPaperDistance_attrs_name) load(c_redPaperDistance_attrs_name, m_dicRedPaperDistance);
}

// Rows are numbered from 1, and the last one repeats.
int32_t CallsManager::NextRow(size_t rowCount, bool restart) {
    // With 5 rows a restart returns 1 and stores 2; once 5 is reached, 5 is stored again and
    // again. An empty table stores 0, which finds no row, so the callers answer "-1,0".
    const int32_t row = restart ? 1 : m_accessID;
    m_accessID = std::min(row + 1, static_cast<int32_t>(rowCount));
    return row;
}

std::string CallsManager::getCallsInterValWithClear(bool restart) {
    const auto row = m_dicCallsItems.find(NextRow(m_dicCallsItems.size(), restart));
    return row == m_dicCallsItems.end() ? nothing : pairOf(*row->second);
}

std::string CallsManager::getRedIntervalWithClear(bool restart) {
    const auto row = m_dicRedPaperDistance.find(NextRow(m_dicRedPaperDistance.size(), restart));
    // Has to come before the log, which reads the price of the row.
    if (row == m_dicRedPaperDistance.end()) return nothing;
    TobrinLog::Error(engine::str("getRedIntervalWithClear:0:", GameDataManager::getVali(G_DataType::红包, 0),
                                 " 1: ", GameDataManager::getVali(G_DataType::红包, 1),
                                 " price: ", row->second->price));
    return pairOf(*row->second);
}

// Goes through the rows by rising ID and returns the first whose goal lies beyond the amount. With
// goals 10, 20, 30 an amount of 20 gives the row of 30, since an equal goal counts as reached. The
// result is null when all goals are reached.
std::shared_ptr<RedPaperItem> CallsManager::getRedPerReward(int32_t amount) const {
    for (const auto& [id, row] : m_dicRedPaperItems)
        if (row->goal > amount) return row;
    return {};
}

std::vector<std::shared_ptr<RedPaperItem>> CallsManager::getRandomRedPaperReward(int32_t amount,
                                                                                 int32_t& count) const {
    std::vector<std::shared_ptr<RedPaperItem>> rewards;
    for (const auto& [id, row] : m_dicRedPaperItems)
        if (row->goal <= amount) rewards.push_back(row);
    // Taken before the list is cut to three: with five goals reached, count is 5 and three random
    // rows come back, still in the order of their IDs.
    count = static_cast<int32_t>(rewards.size());
    while (rewards.size() > 3) rewards.erase(rewards.begin() + engine::random::place(rewards));
    return rewards;
}

bool CallsManager::getBollonProgress(int32_t i) const {
    // Only a saved 1 counts as set; a missing entry reads as 0.
    return PlayerUtils::GetInt(flagKey(i), 0) == 1;
}

void CallsManager::setBollonProgress(int32_t i, int32_t value) {
    PlayerUtils::Save(flagKey(i), value);
}

// Flag 1 has to be set today, so this can turn false again at the change of day though all the
// items are still owned.
bool CallsManager::getAllBollonProgress() const {
    return getBollonProgress(0) && getBollonProgress(1) && isQMRPackage() && isQZPackage() && isVDNPackage();
}

bool CallsManager::isQMRPackage() const {
    // All three items are needed; two of them are not enough.
    return owns({103, 930, 853});
}

bool CallsManager::isQZPackage() const {
    return owns({100});
}

bool CallsManager::isVDNPackage() const {
    return owns({100});
}

}
