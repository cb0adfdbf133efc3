/*
 * Reads the JSON replies about free ranks into the result types: the open boards with their
 * rewards by place, the rows of a board and the outcome of an upload. Rows, boards and rewards
 * that can't be read are skipped one by one. The others are appended to what is there, so each
 * reply needs a fresh object.
 */
#include "game/server/rank/free_rank.h"

#include "engine/base/text.h"

namespace game {

namespace {

// "5" or "4-10". None for what holds no numbers.
std::optional<LCFreeRankLv> readPlaces(const std::string& name) {
    // Without a dash the whole name is the number, so "5" gives 5 to 5; "4-10" gives 4 to 10.
    const size_t dash = name.find('-');
    const auto first = engine::parseInt(name.substr(0, dash));
    const auto last = dash == std::string::npos ? first : engine::parseInt(name.substr(dash + 1));
    if (!first || !last) return std::nullopt;
    return LCFreeRankLv{*first, *last};
}

// A text that holds a list of "1_item_count". None for anything else.
std::optional<engine::OrderedMap<int32_t, int32_t>> readItems(const std::string& text) {
    const engine::Json list = engine::Json::parse(text);
    if (!list.isArray()) return std::nullopt;
    engine::OrderedMap<int32_t, int32_t> items;
    for (const engine::Json& entry : list.items()) {
        // "1_205_3" gives item 205 with the count 3; the first part is not looked at. A later
        // entry for the same item replaces the count.
        const auto parts = engine::split(entry.toText(), "_");
        // One bad entry drops the whole list, so a reward is not kept with part of its items.
        if (parts.size() < 3) return std::nullopt;
        const auto key = engine::parseInt(parts[1]), value = engine::parseInt(parts[2]);
        if (!key || !value) return std::nullopt;
        items[*key] = *value;
    }
    return items;
}

}

bool LCFreeRankItemConfig::Parse(const engine::Json& dict) {
    RankType = dict.getText("type");
    if (RankType.empty()) return false;
    CurrentPeriod = dict.getInt("cycle_num");
    CurrentPeriodStartTime = dict.getLong("cyc_start_time");
    CurrentPeriodEndTime = dict.getLong("cyc_end_time");
    for (const auto& [name, value] : dict["reward_config"].members()) {
        const auto places = readPlaces(name);
        const auto items = readItems(value.toText());
        if (places && items) Rewards.push_back({*places, *items});
    }
    return true;
}

bool LCFreeRankConfig::Parse(const engine::Json& dict) {
    ParseFromJson(dict);
    const engine::Json& data = dict["data"];
    if (!data.isObject()) return false;
    ServerTime = data.getLong("time");
    for (const engine::Json& entry : data["list"].items())
        if (LCFreeRankItemConfig rank; entry.isObject() && rank.Parse(entry)) OpenRanks.push_back(rank);
    // True as soon as the list has entries, even if none of them could be read as a board.
    return data["list"].size() > 0;
}

bool LCFreeRankItem::Parse(const engine::Json& dict) {
    if (!dict.isObject()) return false;
    // A missing rank becomes -1 and makes the row fail, though the other fields are filled all the
    // same.
    RankNum = dict.getInt("rank", -1);
    Uid = dict.getText("uid");
    Score = dict.getInt("score");
    Ext = dict.getText("ext");
    return RankNum >= 0;
}

void LCFreeRankItem::CopyTo(LCFreeRankItem& to) const {
    to = *this;
}

void LCFreeRankItem::FillToJson(engine::Json& json) const {
    json["rank"] = RankNum;
    json["uid"] = Uid;
    json["score"] = Score;
    json["ext"] = Ext;
}

bool LCFreeRankList::Parse(const engine::Json& dict) {
    ParseFromJson(dict);
    const engine::Json& data = dict["data"];
    if (!data.isObject()) return false;
    for (const engine::Json& entry : data["list"].items())
        if (LCFreeRankItem row; row.Parse(entry)) Ranks.push_back(row);
    // The result is ignored: without a my_info object MyRank keeps 99999, and with one that lacks
    // a rank it gets -1.
    MyRank.Parse(data["my_info"]);
    LastRefreshTime = data.getLong("last_flush_time");
    NextRefreshTime = data.getLong("next_flush_time");
    TotalRanks = data.getInt("rank_sum");
    return true;
}

bool LCFreeRankUploadResult::Parse(const engine::Json& dict) {
    ParseFromJson(dict);
    // The status code becomes the reason by number, so the enum's values must match the server's
    // codes.
    Reason = static_cast<LCFreeRankUploadCode>(StatusCode());
    return true;
}

}
