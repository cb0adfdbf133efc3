/*
 * Answers the game's ranking calls. The methods read their arguments by position, get rows from
 * board or hand a score to submitScore, and send the result as JSON to a callback; the value they
 * return is empty. Score boards and players against players share rowOf and boardReply, while the
 * free boards have their own row, reply and status codes. All of them draw on the same kept
 * scores, so a score sent through one group shows up in the others.
 */
#include "platform/boards.h"
#include "platform/services.h"

#include "engine/base/date.h"

#include <algorithm>
#include <cmath>

// Rankings: scores, players against players, and the boards that the server opens by kind.
namespace platform {
namespace {

Json ok() {
    Json reply = Json::object();
    reply["status"] = 1;
    reply["msg"] = "ok";
    return reply;
}

// --- score boards

Json rowOf(const Row& row) {
    Json json = Json::object();
    json["uid"] = row.uid;
    json["nickname"] = row.nickname;
    json["rank"] = row.rank;
    json["score"] = row.score;
    json["score_ext"] = row.ext;
    json["info"] = row.info;
    return json;
}

// Both ends of the range count, and ranks beyond the board just give fewer rows. The player's own
// row goes along in myRank even when it lies outside the range, and showNum is the size of the
// whole board, not of the part sent.
Json boardReply(const std::string& name, int32_t first, int32_t last) {
    Json reply = ok(), rows = Json::array();
    const std::vector<Row> all = board(name);
    for (const Row& row : all)
        if (row.rank >= first && row.rank <= last) rows.push(rowOf(row));
    Row own = playerOn(name);
    // Sets a player without a score apart from one who scored 0; the rank stays 0.
    if (own.rank == 0) own.score = -1;
    reply["myRank"] = rowOf(own);
    reply["showNum"] = all.size();
    reply["data"] = rows;
    reply["period"] = week();
    reply["nextTime"] = endOfWeek();
    return reply;
}

// rank_type, score, score_ext, maybe userInfo, rules, method
Value setRanks(const Arguments& arguments) {
    const double score = arguments[1].toDouble(), ext = arguments[2].toDouble();
    // With six arguments the fourth is userInfo; with five it is already the rules, so info stays
    // empty. The method's name is the last one in both cases, which is why it is looked up from
    // the end.
    submitScore(arguments.text(0), score, ext, arguments.size() > 5 ? arguments.text(3) : "");
    Json reply = ok(), data = Json::object();
    // The score just sent, which may be lower than the best one that submitScore keeps.
    data["score"] = score;
    data["score_ext"] = ext;
    reply["data"] = data;
    answer(linkUI, arguments.text(arguments.size() - 1), reply);
    return {};
}

Value getRanks(const Arguments& arguments) {
    answer(linkUI, arguments.text(3), boardReply(arguments.text(0), 1, arguments.number(1)));
    return {};
}

Value getR100(const Arguments& arguments) {
    answer(arguments.text(1), arguments.text(2), boardReply(arguments.text(0), 1, 100));
    return {};
}

Value getNearRank(const Arguments& arguments) {
    const int32_t count = arguments.number(1);
    // Without a score the player counts as first, so the top of the board is sent. Rank 41 with a
    // count of 5 gives 36 to 46; rank 2 gives -3 to 7, of which 1 to 7 exist.
    const int32_t own = std::max(1, playerOn(arguments.text(0)).rank);
    answer(arguments.text(2), arguments.text(3), boardReply(arguments.text(0), own - count, own + count));
    return {};
}

// --- players against players

Value setPvpArchive(const Arguments& arguments) {
    kept("archive") = arguments.text(0);
    keep();
    answer(linkUI, arguments.text(1), ok());
    return {};
}

Value getPvpArchive(const Arguments& arguments) {
    Json reply = ok();
    reply["data"] = kept("archive").toText();
    answer(linkUI, arguments.text(1), reply);
    return {};
}

Value getPvpRank(const Arguments& arguments) {
    answer(linkUI, arguments.text(4),
           boardReply(arguments.text(0), arguments.number(1), arguments.number(2)));
    return {};
}

Value setPvpRank(const Arguments& arguments) {
    // The second argument is a change, not a total: 600 and 20 make 620. Without a row the sum
    // starts from 0.
    const double score = playerOn(arguments.text(0)).score + arguments[1].toDouble();
    submitScore(arguments.text(0), score, -1, "");
    Json reply = ok();
    reply["data"] = score;
    answer(linkUI, arguments.text(2), reply);
    return {};
}

Value getPvpRival(const Arguments& arguments) {
    Json reply = ok();
    // For a uid that isn't on the board the reply is still ok, but has no data.
    for (const Row& row : board(arguments.text(0)))
        if (row.uid == arguments.text(1)) reply["data"] = rowOf(row);
    answer(linkUI, arguments.text(2), reply);
    return {};
}

Value getPvpNearUsers(const Arguments& arguments) {
    const double score = arguments[1].toDouble();
    auto rows = board(arguments.text(0));
    // Nearest score first: around 500, a 480 comes before 530 and 620. This sorts a copy, and the
    // rows keep the ranks they have on the board. Of two equally near rows the better one stays in
    // front.
    std::stable_sort(rows.begin(), rows.end(), [&](const Row& a, const Row& b) {
        return std::abs(a.score - score) < std::abs(b.score - score);
    });
    Json reply = ok(), data = Json::array();
    // Ten rivals at most; the player is left out.
    for (const Row& row : rows)
        if (!row.isPlayer && data.size() < 10) data.push(rowOf(row));
    reply["data"] = data;
    answer(linkUI, arguments.text(2), reply);
    return {};
}

Value getCommonData(const Arguments& arguments) {
    note("getCommonDataT" + arguments.toText());
    Json reply = ok();
    reply["actionCode"] = arguments.text(0);
    answer(linkUI, arguments.text(2), reply);
    return {};
}

Value checkCommonFilter(const Arguments& arguments) {
    // The caller names only the object here; the method is fixed.
    answer(arguments.text(2), "OnResult", ok());
    return {};
}

const Service ranks("com.vodur.id.sdks.account.rank.RankAPI", {
                                                                  {"setRanksT", setRanks},
                                                                  {"getRanksT", getRanks},
                                                                  {"getR100", getR100},
                                                                  {"getNearRank", getNearRank},
                                                                  {"setPvpArchiveT", setPvpArchive},
                                                                  {"getPvpArchiveT", getPvpArchive},
                                                                  {"getPvpRankT", getPvpRank},
                                                                  {"setPvpRankT", setPvpRank},
                                                                  {"getPvpRivalT", getPvpRival},
                                                                  {"getPvpNearUsersT", getPvpNearUsers},
                                                                  {"getCommonDataT", getCommonData},
                                                                  {"checkCommonFilterT", checkCommonFilter},
                                                              });

// --- free boards

constexpr int32_t unknownBoard = 1000, tooOld = 1004, repeated = 1005;

// Differs from rowOf: a player without a score has rank -1, the score loses its fraction, and ext
// carries the info text instead of the row's ext.
Json freeRow(const Row& row) {
    Json json = Json::object();
    json["rank"] = row.rank > 0 ? row.rank : -1;
    json["uid"] = row.uid;
    json["score"] = static_cast<int64_t>(row.score);
    json["ext"] = row.info;
    return json;
}

int64_t now() {
    return engine::DateTime::utcNow().secondsSinceEpoch();
}

// The test gets the size of the board as well as the rank, so that a caller can also count from
// the bottom. For a name without settings the reply is a bare status, without data.
Json freeReply(const std::string& name, const std::function<bool(int32_t rank, int32_t total)>& isWanted) {
    if (!hasBoard(name)) {
        Json reply = Json::object();
        reply["status"] = unknownBoard;
        return reply;
    }
    const auto rows = board(name);
    Json reply = ok(), data = Json::object(), list = Json::array();
    for (const Row& row : rows)
        if (isWanted(row.rank, static_cast<int32_t>(rows.size()))) list.push(freeRow(row));
    data["list"] = list;
    data["my_info"] = freeRow(playerOn(name));
    // Whole division rounds down to the minute: 125 gives 120, and the next flush is at 180.
    data["last_flush_time"] = now() / 60 * 60;
    data["next_flush_time"] = now() / 60 * 60 + 60;
    data["rank_sum"] = rows.size();
    data["time"] = now();
    reply["data"] = data;
    return reply;
}

Value getConfig(const Arguments& arguments) {
    Json reply = ok(), data = Json::object(), list = Json::array();
    for (const auto& [name, settings] : known("boards")["boards"].members()) {
        // A board without rewards isn't announced, though the other calls still answer for it.
        if (!settings.has("rewards")) continue;
        Json open = Json::object();
        open["type"] = name;
        open["cycle_num"] = week();
        // Every board runs by the same calendar week, so the start is seven days before the end.
        open["cyc_start_time"] = endOfWeek() - 7 * 86400;
        open["cyc_end_time"] = endOfWeek();
        Json rewards = Json::object(); // lists travel as texts
        for (const auto& [places, items] : settings["rewards"].members()) rewards[places] = items.text();
        open["reward_config"] = rewards;
        list.push(open);
    }
    data["time"] = now();
    data["list"] = list;
    reply["data"] = data;
    answer(arguments.text(0), arguments.text(1), reply);
    return {};
}

Value getFreeRanks(const Arguments& arguments) {
    const int32_t first = std::max(1, arguments.number(1)), count = arguments.number(2);
    answer(arguments.text(3), arguments.text(4), freeReply(arguments.text(0), [&](int32_t rank, int32_t) {
               // A first of 11 and a count of 10 give ranks 11 to 20. Subtracting, rather than
               // adding count to first, can't overflow when the game asks for a huge count.
               return rank >= first && rank - first < count;
           }));
    return {};
}

Value getFreeNearRank(const Arguments& arguments) {
    const int32_t own = playerOn(arguments.text(0)).rank, near = arguments.number(1);
    answer(arguments.text(2), arguments.text(3),
           freeReply(arguments.text(0), [&](int32_t rank, int32_t total) {
               // The top three are sent in any case. Beyond them a ranked player gets the
               // neighbours on both sides, and one without a score the bottom of the board: with
               // 50 rows and near 5, ranks 46 to 50.
               if (rank <= 3) return true;
               return own > 0 ? std::abs(rank - own) <= near : rank > total - near;
           }));
    return {};
}

// Makes both submitScore and increaseScore; they differ only in whether the sent score is added to
// the present one.
Method submit(bool isAdded) {
    return [isAdded](const Arguments& arguments) {
        const std::string name = arguments.text(0);
        Json& nonces = kept("nonces");
        const auto& used = nonces.items();
        Json reply = ok();
        // The first reason that fits decides the status. A time more than 600 seconds from now is
        // refused in either direction. A refused call doesn't store its nonce, so the same one may
        // be sent again.
        if (!hasBoard(name))
            reply["status"] = unknownBoard;
        else if (std::find(used.begin(), used.end(), Json(arguments.text(4))) != used.end())
            reply["status"] = repeated;
        else if (std::abs(arguments[3].toLong() - now()) > 600)
            reply["status"] = tooOld;
        else {
            // Keeps the latest 50 and then adds the new one, so the list never grows beyond 51.
            // The min stops a shorter list from being read from before its beginning. used belongs
            // to the list replaced here and must not be read after this.
            nonces = Json::array(
                {nonces.items().end() - static_cast<std::ptrdiff_t>(std::min<size_t>(50, nonces.size())),
                 nonces.items().end()});
            nonces.push(arguments.text(4));
            // For increaseScore, 600 and 25 make 625; without a row it starts from 0.
            const double before = isAdded ? playerOn(name).score : 0;
            submitScore(name, before + arguments[1].toDouble(), -1, arguments.text(2));
            // Needed although submitScore keeps too: it returns early when the score is no better,
            // and the nonce has to be stored all the same.
            keep();
        }
        answer(arguments.text(5), arguments.text(6), reply);
        return Value();
    };
}

const Service freeRanks("com.vodur.id.sdks.FreeRankAPI", {
                                                             {"getConfig", getConfig},
                                                             {"getRanksT", getFreeRanks},
                                                             {"getNearRank", getFreeNearRank},
                                                             {"submitScore", submit(false)},
                                                             {"increaseScore", submit(true)},
                                                         });

}

// A score below the best is answered with ok as well, though the board doesn't change.
Value uploadAccountScore(const Arguments& arguments) {
    submitScore("Account", arguments[0].toDouble(), -1, "");
    answer(linkUI, arguments.text(1), ok());
    return {};
}

Value getAccountRanks(const Arguments& arguments) {
    // The first 20 places; a player further down still finds the own row in myRank.
    answer(linkUI, arguments.text(0), boardReply("Account", 1, 20));
    return {};
}

}
