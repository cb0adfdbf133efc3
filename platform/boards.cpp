/*
 * Builds a ranking anew at each request from the "boards" settings, the list of rivals and the
 * player's kept score; the finished table is never stored. A score goes in through submitScore,
 * and the next call of board finds it and gives it a place. Weeks are counted here as well, in UTC
 * and from Monday to Monday.
 */
#include "platform/boards.h"

#include "platform/services.h"

#include "engine/base/date.h"

#include <algorithm>
#include <cmath>

namespace platform {
namespace {

// 1 January 1970 was a Thursday, so week 0 starts four days later.
constexpr int64_t weekLength = 7 * 86400, firstMonday = 4 * 86400;

const Json& settings(const std::string& name) {
    return known("boards")["boards"][name];
}

std::string playerId() {
    return known("account").getText("uid");
}

}

bool hasBoard(const std::string& name) {
    return settings(name).isObject();
}

std::vector<Row> board(const std::string& name) {
    std::vector<Row> rows;
    const auto& rivals = known("boards")["rivals"].items();
    // At least 1, because the scores below divide by it.
    const double lowest = std::max(1.0, settings(name).getDouble("lowest", 100));
    const double highest = settings(name).getDouble("highest", 100000);
    const size_t count = rivals.size();
    for (size_t i = 0; i < count; ++i) {
        // Runs from 0 to 1: three rivals between 100 and 100000 get 100, 3162 and 100000. A single
        // rival takes the lowest score, without a division by zero.
        const double share = count > 1 ? static_cast<double>(i) / static_cast<double>(count - 1) : 0;
        Row row;
        row.nickname = rivals[(i * 7 + name.size()) % count].toText(); // another order on each board
        row.uid = "rival" + std::to_string(i);
        row.score = std::round(lowest * std::pow(highest / lowest, share));
        rows.push_back(row);
    }
    if (const Json& own = kept("scores")[name]; own.isObject()) {
        Row row;
        row.uid = playerId();
        row.nickname = kept("nickname").toText(known("account").getText("nickname"));
        row.score = own.getDouble("score");
        row.ext = own.getDouble("ext", -1);
        row.info = own.getText("info");
        row.isPlayer = true;
        rows.push_back(row);
    }
    // The player's row was added last, so on equal scores a rival stays ahead.
    std::stable_sort(rows.begin(), rows.end(), [](const Row& a, const Row& b) { return a.score > b.score; });
    for (size_t i = 0; i < rows.size(); ++i) rows[i].rank = static_cast<int32_t>(i) + 1;
    return rows;
}

Row playerOn(const std::string& name) {
    for (const Row& row : board(name))
        if (row.isPlayer) return row;
    return {};
}

void submitScore(const std::string& name, double score, double ext, const std::string& info) {
    Json& own = kept("scores")[name];
    // An equal score changes nothing either: ext and info stay those of the earlier one.
    if (own.isObject() && own.getDouble("score") >= score) return;
    own = Json::object();
    own["score"] = score;
    own["ext"] = ext;
    own["info"] = info;
    keep();
}

int32_t week() {
    return static_cast<int32_t>((engine::DateTime::utcNow().secondsSinceEpoch() - firstMonday) / weekLength);
}
int64_t endOfWeek() {
    return firstMonday + (week() + int64_t{1}) * weekLength;
}

}
