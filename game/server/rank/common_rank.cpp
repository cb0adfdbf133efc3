/*
 * Sends scores to the rank module and turns its JSON answers into numbers and boards for the
 * callers. SetRanks and GetRanks put their callback at the end of a queue before sending, and the
 * On... methods take from the front, so answers must come in the order of the questions. A refused
 * send takes its entry back and answers the caller at once. GetRankR100 and getNearRanks do not
 * queue: their replies go to one-shot objects found by name.
 */
#include "game/server/rank/common_rank.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/server/rank/i_common_rank.h"
#include "game/server/rank/rank_front.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(CommonRank, Component,
         OVERLOAD(SetRanks, void(const std::string&, float, const std::string&, const SetRanksCallback&))
             OVERLOAD(SetRanks,
                      void(const std::string&, float, float, const std::string&, const SetRanksCallback&))
                 OVERLOAD(SetRanks, void(const std::string&, float, float, const std::string&,
                                         const std::string&, const SetRanksCallback&))
                     METHODS(GetRanks, GetRankR100, getNearRanks, OnSetRanksCallback, OnGetRanksCallback))
DESCRIBE(URankModule_StringCallback, StringReply)

namespace {

Ref<CommonRank> instance;

// A missing number is -1, one that can't be read 0.
float scoreOf(const engine::Json& value) {
    return value.isNull() ? -1 : engine::parseFloat(value.toText(), 0);
}

// The raw text goes along with the numbers. A reply with data {"score":"12"} gives 12 and, for the
// score_ext it lacks, -1.
void tellScores(const CommonRank::SetRanksCallback& callback, const std::string& data) {
    const engine::Json scores = JsonHelper::ParseToJson(data)["data"];
    callback(scoreOf(scores["score"]), scoreOf(scores["score_ext"]), data);
}

// With A and B waiting, the first answer goes to A and the second to B; a third finds the queue
// empty and goes to last. The entry is removed before its callback runs, so the callback may ask
// again.
template <class Callback> Callback takeWaiting(std::deque<Callback>& waiting, const Callback& last) {
    if (waiting.empty()) return last;
    const Callback first = waiting.front();
    waiting.pop_front();
    return first;
}

}

// --- one-shot replies

std::string URankModule_StringCallback::newInstance(const std::string& tag, const CallBack_Void_S& callback) {
    return callback ? create<URankModule_StringCallback>(tag, callback).object().name() : std::string();
}

bool URankModule_StringCallback::ask(const std::string& tag, const CallBack_Void_S& callback,
                                     const std::function<bool(const std::string& name)>& send) {
    const std::string name = newInstance(tag, callback);
    if (send(name)) return true;
    // A refused question gets no reply, so its object would wait for nothing. Without a callback
    // there is no object and the name is empty, hence the test.
    if (SceneObject* const object = SceneObject::find(name)) destroy(object);
    return false;
}

// --- rows and boards

void CommonRankItem::Parse(const engine::Json& json) {
    // A null value leaves the row as it was.
    if (json.isNull()) return;
    uid = json.getText("uid");
    nickname = json.getText("nickname");
    // A missing rank gives -1, one that can't be read 0, and "7" gives 7.
    rankNum = json["rank"].isNull() ? -1 : engine::parseInt(json.getText("rank"), 0);
    score = scoreOf(json["score"]);
    scoreExt = scoreOf(json["score_ext"]);
    info = json.getText("info");
}

std::string CommonRankItem::ToString() const {
    return engine::str("用户ID => ", uid, "\n昵称 => ", nickname, "\n名次 => ", rankNum, "\n分数 => ", score,
                       "\n其他 => ", scoreExt, "\n");
}

CommonRankData CommonRank::ParseCommonRankData(const std::string& data) {
    const auto rowOf = [](const engine::Json& json) {
        CommonRankItem row;
        row.Parse(json);
        return row;
    };
    CommonRankData board;
    board.data = data;
    const engine::Json json = JsonHelper::ParseToJson(data);
    // myRank stays empty unless the reply holds an object for it, so callers must test it.
    if (json["myRank"].isObject()) board.myRank = rowOf(json["myRank"]);
    // Entries that are no objects are skipped, so ranks can be shorter than the list that was
    // sent.
    for (const engine::Json& row : json["data"].items())
        if (row.isObject()) board.ranks.push_back(rowOf(row));
    board.period = json.getInt("period");
    board.nextSettleTime = json.getLong("nextTime");
    return board;
}

// --- questions

Ref<CommonRank> CommonRank::Instance() {
    return rankFront(instance);
}

void CommonRank::onWake() {
    object().surviveSceneChange();
}

// Sends -1 as the extra score, the value that scoreOf gives for a missing one.
void CommonRank::SetRanks(const std::string& rank_type, float score, const std::string& blackExtRulesJson,
                          const SetRanksCallback& callback) {
    SetRanks(rank_type, score, -1, blackExtRulesJson, callback);
}

void CommonRank::SetRanks(const std::string& rank_type, float score, float score_ext,
                          const std::string& blackExtRulesJson, const SetRanksCallback& callback) {
    submit(callback, [&] {
        return URankModuleHelper::getImpl().SetRanks(rank_type, score, score_ext, blackExtRulesJson);
    });
}

void CommonRank::SetRanks(const std::string& rank_type, float score, float score_ext,
                          const std::string& userInfo, const std::string& blackExtRulesJson,
                          const SetRanksCallback& callback) {
    submit(callback, [&] {
        return URankModuleHelper::getImpl().SetRanks(rank_type, score, score_ext, userInfo,
                                                     blackExtRulesJson);
    });
}

// The callback is queued before sending, so an answer that comes during the call finds it. On a
// refusal the last entry is removed, otherwise the next answer would go to the wrong caller; this
// relies on send not touching the queue when it returns false.
void CommonRank::submit(const SetRanksCallback& callback, const std::function<bool()>& send) {
    mSetRanksCallback = callback;
    waitingForScore_.push_back(callback);
    if (send()) return;
    waitingForScore_.pop_back();
    tellScores(callback, "");
}

void CommonRank::OnSetRanksCallback(const std::string& data) {
    tellScores(takeWaiting(waitingForScore_, mSetRanksCallback), data);
}

void CommonRank::GetRanks(const std::string& rank_type, int32_t limit, const std::string& blackExtRulesJson,
                          const GetRanksCallback& callback) {
    mGetRanksCallback = callback;
    waitingForBoard_.push_back(callback);
    if (URankModuleHelper::getImpl().GetRanks(rank_type, limit, blackExtRulesJson)) return;
    waitingForBoard_.pop_back();
    callback(ParseCommonRankData(""));
}

void CommonRank::OnGetRanksCallback(const std::string& data) {
    takeWaiting(waitingForBoard_, mGetRanksCallback)(ParseCommonRankData(data));
}

void CommonRank::GetRankR100(const std::string& rank_type, const std::string&,
                             const GetRanksCallback& callback) {
    // Not used for this reply, but a GetRanks answer that finds no one waiting goes to this
    // callback.
    mGetRanksCallback = callback;
    const auto onReply = [callback](const std::string& data) { callback(ParseCommonRankData(data)); };
    if (!URankModule_StringCallback::ask("GetRankR100", onReply, [&](const std::string& name) {
            return URankModuleHelper::getImpl().getR100(rank_type, name, "OnResult");
        }))
        callback(ParseCommonRankData(""));
}

void CommonRank::getNearRanks(const std::string& rank_type, int32_t count, const GetRanksCallback& callback) {
    mGetRanksCallback = callback;
    // The callback is copied, since the caller's reference may be gone when the reply comes.
    const auto onReply = [callback](const std::string& data) { callback(ParseCommonRankData(data)); };
    if (!URankModule_StringCallback::ask("getNearRanks", onReply, [&](const std::string& name) {
            return URankModuleHelper::getImpl().getNearRanks(rank_type, count, name, "OnResult");
        }))
        callback(ParseCommonRankData(""));
}

}
