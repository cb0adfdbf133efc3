/*
 * Holds the result types of free rank replies: the open boards with their rewards, the rows of one
 * board and the outcome of an upload. The results read themselves from JSON through Parse.
 */
#pragma once

#include "game/sdk/bridge/server_result.h"
#include "game/server/types.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <vector>

namespace game {

// Places from one to another.
struct LCFreeRankLv {
    // Both places are part of the span, so 5 to 5 is the single place 5.
    int32_t StartLv = 0, EndLv = 0;
    bool IsSingle() const { return StartLv == EndLv; }
};

// A kind of board that is open now.
struct LCFreeRankItemConfig : IResult {
    struct Reward {
        LCFreeRankLv Lv;
        engine::OrderedMap<int32_t, int32_t> Items;
    };
    std::string RankType;
    int32_t CurrentPeriod = 0;
    int64_t CurrentPeriodStartTime = 0, CurrentPeriodEndTime = 0;
    std::vector<Reward> Rewards; // in the server's order

    bool Parse(const engine::Json& dict) override;
};

struct LCFreeRankConfig : BaseResult, IResult {
    std::vector<LCFreeRankItemConfig> OpenRanks;
    int64_t ServerTime = 0; // in seconds

    bool Parse(const engine::Json& dict) override;
};

struct LCFreeRankItem : IResult {
    int32_t RankNum = 0;
    std::string Uid;
    int32_t Score = 0;
    std::string Ext;

    bool Parse(const engine::Json& dict) override;
    void CopyTo(LCFreeRankItem& to) const;
    void FillToJson(engine::Json& json) const;
};

struct LCFreeRankList : BaseResult, IResult {
    std::vector<LCFreeRankItem> Ranks;
    LCFreeRankItem MyRank;
    int64_t LastRefreshTime = 0, NextRefreshTime = 0;
    int32_t TotalRanks = 0;

    // The own row starts at 99999 and keeps it until Parse meets a my_info object.
    LCFreeRankList() { MyRank.RankNum = 99999; }
    bool Parse(const engine::Json& dict) override;
};

struct LCFreeRankUploadResult : BaseResult, IResult {
    // Stays INVALID when no reply was parsed, as in the result of a refused send.
    LCFreeRankUploadCode Reason = LCFreeRankUploadCode::INVALID;

    bool Parse(const engine::Json& dict) override;
};

}
