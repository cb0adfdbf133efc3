/*
 * Keeps the rows known of each board and answers ranking questions from them as JSON text.
 * AddCache fills the static Cache; the two Get functions find an entry through validEntry, collect
 * pointers to its rows and let reply write the text. They return nothing as soon as a needed row
 * is unknown. Expiry is judged by CurrentServerTime, which depends on OnGotServerConfig having
 * stored a pair of clock readings. The state is static and has no lock.
 */
#include "game/server/rank/free_rank_cache.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

bool LCFreeRankCacheItem::Valid() const {
    // The refresh second itself still counts: with NextRefreshTime 1000 the entry holds at 1000
    // and has expired at 1001.
    return NextRefreshTime >= LCFreeRankCache::CurrentServerTime();
}

const LCFreeRankItem* LCFreeRankCacheItem::Get(int32_t rank) const {
    // The pointer leads into the map and survives the adding of other rows, but not the clearing
    // or erasing of this entry.
    const auto found = Ranks.find(rank);
    return found == Ranks.end() ? nullptr : &found->second;
}

void LCFreeRankCacheItem::Add(const LCFreeRankItem& item) {
    Ranks[item.RankNum] = item;
}

namespace {

// Looking up an expired entry erases it, so pointers to its rows must not be kept from one
// question to the next.
const LCFreeRankCacheItem* validEntry(const std::string& rankType) {
    const auto found = LCFreeRankCache::Cache.find(rankType);
    if (found == LCFreeRankCache::Cache.end()) return nullptr;
    if (found->second.Valid()) return &found->second;
    LCFreeRankCache::Cache.erase(found);
    return nullptr;
}

std::string reply(const LCFreeRankCacheItem& entry, const std::vector<const LCFreeRankItem*>& rows) {
    using engine::Json;
    Json list = Json::array(), own = Json::object();
    for (const LCFreeRankItem* row : rows) {
        Json json = Json::object();
        row->FillToJson(json);
        list.push(json);
    }
    entry.MyRank.FillToJson(own);
    // The two flush times are those stored with the rows, while time is worked out afresh for each
    // answer.
    const Json data = Json::object({{"last_flush_time", entry.LastRefreshTime},
                                    {"next_flush_time", entry.NextRefreshTime},
                                    {"time", LCFreeRankCache::CurrentServerTime()},
                                    {"rank_sum", entry.TotalRanks},
                                    {"list", list},
                                    {"my_info", own}});
    return Json::object({{"status", 1}, {"msg", "ok"}, {"data", data}}).text();
}

// Adds the rows from one place to another that aren't there yet. False when one isn't known.
bool addRows(const LCFreeRankCacheItem& entry, int64_t first, int64_t last,
             std::vector<const LCFreeRankItem*>& rows) {
    // Places outside the board are cut off: -2 to 5 becomes 1 to 5. An empty range adds nothing
    // and still succeeds. After the cut each place fits the int32_t cast below.
    first = std::max<int64_t>(first, 1);
    last = std::min<int64_t>(last, entry.TotalRanks);
    for (int64_t rank = first; rank <= last; ++rank) {
        const LCFreeRankItem* row = entry.Get(static_cast<int32_t>(rank));
        if (!row) return false;
        // Comparing pointers is enough, because the rows all come from the same entry's map.
        if (std::find(rows.begin(), rows.end(), row) == rows.end()) rows.push_back(row);
    }
    return true;
}

}

// Adds the local seconds passed since the config came. Server time 1000 stored at local time 20
// gives 1015 at local time 35.7, as the fraction is dropped.
int64_t LCFreeRankCache::CurrentServerTime() {
    const double since = engine::frame::realtime() - static_cast<double>(GameTimeOnGotServerConfig);
    return ServerTimeOnGotServerConfig + static_cast<int64_t>(since);
}

// Both readings must be taken together, since CurrentServerTime relies on them marking the same
// moment. A null config leaves the earlier pair in place.
void LCFreeRankCache::OnGotServerConfig(const LCFreeRankConfig* config) {
    if (!config) return;
    ServerTimeOnGotServerConfig = config->ServerTime;
    GameTimeOnGotServerConfig = static_cast<float>(engine::frame::realtime());
}

std::optional<std::string> LCFreeRankCache::GetFromCache(const std::string& rankType, int32_t startRank,
                                                         int32_t limit) {
    const LCFreeRankCacheItem* entry = validEntry(rankType);
    std::vector<const LCFreeRankItem*> rows;
    // Widening before the sum keeps a large start and limit from overflowing. Start 11 with limit
    // 10 asks for 11 to 20, cut to 15 on a board of 15.
    if (!entry || !addRows(*entry, startRank, int64_t{startRank} + limit - 1, rows)) return std::nullopt;
    return reply(*entry, rows);
}

std::optional<std::string> LCFreeRankCache::GetTop3AndNearFromCache(const std::string& rankType,
                                                                    int32_t nearLimit) {
    const LCFreeRankCacheItem* entry = validEntry(rankType);
    if (!entry) return std::nullopt;
    std::vector<const LCFreeRankItem*> rows;
    // The first three places must be known outright; this loop does not cut at TotalRanks as
    // addRows does.
    for (int32_t rank = 1; rank <= 3; ++rank) {
        const LCFreeRankItem* row = entry->Get(rank);
        if (!row) return std::nullopt;
        rows.push_back(row);
    }
    // A negative place means the player is not on the board, and the last rows are taken instead.
    // With 50 rows and nearLimit 2, place 10 gives 8 to 12 and place -1 gives 49 to 50. At place 2
    // the range becomes 1 to 4, and just the fourth row is new.
    const int64_t own = entry->MyRank.RankNum, total = entry->TotalRanks;
    const bool isOnBoard = own >= 0;
    if (!addRows(*entry, isOnBoard ? own - nearLimit : total - nearLimit + 1,
                 isOnBoard ? own + nearLimit : total, rows))
        return std::nullopt;
    if (static_cast<int64_t>(rows.size()) < nearLimit) return std::nullopt;
    return reply(*entry, rows);
}

// A null or empty list creates no entry. Rows of current lists gather under one board, so places 1
// to 10 and 11 to 20 can together answer a question for 5 to 15.
void LCFreeRankCache::AddCache(const std::string& rankType, const LCFreeRankList* list) {
    if (!list || list->Ranks.empty()) return;
    LCFreeRankCacheItem& entry = Cache[rankType];
    entry.RankType = rankType;
    entry.LastRefreshTime = list->LastRefreshTime;
    entry.NextRefreshTime = list->NextRefreshTime;
    if (!entry.Valid()) entry.Ranks.clear();
    for (const LCFreeRankItem& row : list->Ranks) entry.Add(row);
    list->MyRank.CopyTo(entry.MyRank);
    entry.TotalRanks = list->TotalRanks;
}

}
