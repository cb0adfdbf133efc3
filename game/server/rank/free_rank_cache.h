#pragma once

#include "game/server/rank/free_rank.h"

#include <map>
#include <optional>

namespace game {

// The rows known of one board.
struct LCFreeRankCacheItem {
    std::string RankType;
    std::map<int32_t, LCFreeRankItem> Ranks; // by place
    int64_t LastRefreshTime = 0, NextRefreshTime = 0;
    LCFreeRankItem MyRank;
    int32_t TotalRanks = 0;

    bool Valid() const;
    const LCFreeRankItem* Get(int32_t rank) const;
    void Add(const LCFreeRankItem& item);
};

// Answers from what is known until the board's next refresh, by the server's clock.
struct LCFreeRankCache {
    static inline std::map<std::string, LCFreeRankCacheItem> Cache;
    static inline int64_t ServerTimeOnGotServerConfig = 0;
    static inline float GameTimeOnGotServerConfig = 0;

    static int64_t CurrentServerTime();
    static void OnGotServerConfig(const LCFreeRankConfig* config);
    // Texts like the server's own; none when it must be asked.
    static std::optional<std::string> GetFromCache(const std::string& rankType, int32_t startRank,
                                                   int32_t limit);
    static std::optional<std::string> GetTop3AndNearFromCache(const std::string& rankType, int32_t nearLimit);
    static void AddCache(const std::string& rankType, const LCFreeRankList* list);
};

}
