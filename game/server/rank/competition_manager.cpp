/*
 * Asks for the running score competition, uploads the score of a run and turns the replies into
 * CompetitionData. A request goes to the object that ServerLibControl supplies; if that says it
 * was not sent, the callback gets an empty pointer at once. Otherwise the reply comes to one of
 * the two on... methods, which parse it and call the stored callback. An unusable reply gives an
 * empty pointer too, so callbacks must test it.
 */
#include "game/server/rank/competition_manager.h"

#include "game/core/log/log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/server/quorlin_manager.h"
#include "game/server/server_lib_control.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <cmath>

namespace game {

DESCRIBE(CompetitionManager, Component,
         METHODS(getCompetitionData, addCompetitionData, onGotCompetitionData, onGotRankDataAfterUpload))

namespace {

using Answer = std::shared_ptr<CompetitionData>;

// Nothing for a row that can't be read.
std::optional<QuorlinUserInfo> rowOf(const engine::Json& json) {
    // A row needs a rank that reads as a number and a score that is there.
    const auto rank = engine::parseInt(json.getText("rank"));
    if (!rank || json["score"].isNull()) return {};
    QuorlinUserInfo row;
    row.userId = json.getText("uid");
    row.nickName = json.getText("nickname", row.nickName);
    row.score = json.getText("score");
    row.rank = *rank;
    return row;
}

Answer parse(const std::string& text, bool isRanksOnly) {
    const engine::Json reply = JsonHelper::ParseToJson(text), &data = std::as_const(reply)["data"];
    // The status must be the text 1 and data a non-empty object, otherwise the whole reply is
    // dropped.
    if (reply.getText("status") != "1" || !data.isObject() || data.size() == 0) return {};
    auto answer = std::make_shared<CompetitionData>();
    // An upload reply is read for its ranks alone, so id, title, time and pictures keep their
    // defaults.
    if (!isRanksOnly) {
        answer->overTime = data.getInt("time");
        answer->id = data.getText("id");
        answer->imgURL = data.getText("images");
        answer->bannerURL = data.getText("banner");
        answer->title = data.getText("title");
    }
    if (const engine::Json& own = data["myrank"]; own.isObject() && own.size() > 0) {
        QuorlinUserInfo& row = answer->mRankInfo.emplace();
        row.mySelf = true;
        row.score = own.getText("score", row.score);
        row.rank = own.getInt("rank");
    }
    // Reading stops at the first bad row: if the third of five can't be read, the first two are
    // kept.
    for (const engine::Json& entry : data["rank"].items()) {
        const auto row = rowOf(entry);
        if (!row) {
            Log::d("allRankJson error.");
            break;
        }
        answer->otherRankInfos.push_back(*row);
    }
    Log::d(engine::str("rank rows: ", answer->otherRankInfos.size()));
    return answer;
}

}

// Logs the data and sends nothing; false makes the manager answer its caller with an empty
// pointer.
bool ServerLib_Competition::Competition_Editor::addCompetitionData(const std::string& data) {
    engine::logInfo("上传竞技场数据 : " + data);
    return false;
}

Ref<CompetitionManager> CompetitionManager::Instance() {
    // The component is put on QuorlinManager's object, so QuorlinManager::instance must be set
    // before the first call.
    if (!instance) instance = &QuorlinManager::instance->object().getOrAdd<CompetitionManager>();
    return instance;
}

void CompetitionManager::getCompetitionData(const GetCompetitionDataCallback& callback) {
    comptitionCallback = callback;
    if (!ServerLibControl::getCompetition().getCompetitionData()) callback({});
}

void CompetitionManager::addCompetitionData(const GetCompetitionDataCallback& callback, float expAdd,
                                            float petAdd, float vipAdd) {
    onCallbackForUpload = callback;
    const int32_t score = GameDataManager::getVali(G_DataType::Score_Game, true);
    engine::Json data = engine::Json::object();
    data["baseScore"] = static_cast<float>(score);
    data["expAdd"] = expAdd;
    data["petAdd"] = petAdd;
    data["vipAdd"] = vipAdd;
    data["distance"] = DynamicData::RunDistance();
    // The bonuses are added up, not multiplied with each other. A score of 101 with 0.25, 0.25 and
    // 0 gives 1.5 * 101 = 151.5, sent as 151.
    data["totalScore"] = engine::toInt(std::floor((1.0 + expAdd + petAdd + vipAdd) * score));
    data["totalTime"] = engine::toInt(std::floor(DynamicData::RunTime()));
    if (!ServerLibControl::getCompetition().addCompetitionData(data.text())) callback({});
}

void CompetitionManager::onGotCompetitionData(const std::string& data) {
    comptitionCallback(parse(data, false));
}
void CompetitionManager::onGotRankDataAfterUpload(const std::string& data) {
    onCallbackForUpload(parse(data, true));
}

}
