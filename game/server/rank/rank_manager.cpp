/*
 * Keeps the player's bests of the day, tells what share of players a score beats and loads the
 * game's ranking. onWake publishes the instance and onFirstFrame fetches quorlinManger and the
 * stored bests, so both must have run before HandlePlayerScoreOnDie or GetGameRank. These two
 * store their callback first, and the handlers of the answers call whichever was stored last.
 * SDKLevelFunction separately passes scores from a game hook to CommonRank.
 */
#include "game/server/rank/rank_manager.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/rank/common_rank.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>

namespace game {

DESCRIBE(RankManager, Component,
         FIELDS(quorlinManger) FIELDS(highestScore, highestDistance, overTime, userCount, imageUrl, detail)
             METHODS(SaveScore, SaveDistance, HandlePlayerScoreOnGameOver, MaxScore, MaxDistance, getBeatInfo,
                     onGotBeatOver, onGotRankInfo, setBeatInfo, HandlePlayerScoreOnDie, GetGameRank,
                     GetTimeFormatStr) FIELDS(mUserInfo, rankUsersInfo))
DESCRIBE(SDKLevelFunction, Component, METHODS(GPSetRanks))

namespace {

// These are the names of stored values, so changing one loses what players have saved under it.
// The two beat keys live in the engine's preferences, the others in PlayerUtils.
constexpr char bestDay[] = "highestScoreDay", bestScore[] = "highestScore",
               bestDistance[] = "highestDistance", mostScore[] = "highestScore_keep",
               mostDistance[] = "highestDistance_keep", beatPercent[] = "beat_percent",
               beatLeft[] = "beat_leaveScore";

// The default is an encoded zero, so a missing key takes the same path as a saved 0. Text that
// doesn't parse as a number also gives 0.
int32_t load(const char* key) {
    return engine::parseInt(MD5Code::Decode(PlayerUtils::GetString(key, MD5Code::Encode("0"))), 0);
}
// Values written here must be read with load. The day and the _keep values are stored plainly and
// don't go through this pair.
void save(const char* key, int32_t value) {
    PlayerUtils::Save(key, MD5Code::Encode(std::to_string(value)));
}

void submit(int32_t score) {
    SDKManager::instance->sdkInstance->SubmitScore(score);
}

// Nothing for a row that can't be read.
std::optional<QuorlinUserInfo> rowOf(const engine::Json& json) {
    const auto rank = engine::parseInt(json.getText("rank"));
    if (!rank || json["uid"].isNull() || json["nickname"].isNull() || json["score"].isNull()) return {};
    QuorlinUserInfo row;
    row.userId = json.getText("uid");
    row.nickName = json.getText("nickname");
    row.score = json.getText("score");
    row.rank = *rank;
    return row;
}

}

// --- the bests of the day

void RankManager::onWake() {
    instance = this;
}

void RankManager::onFirstFrame() {
    object().surviveSceneChange();
    quorlinManger = QuorlinManager::instance;
    const int32_t today = engine::DateTime::now().dayOfMonth();
    // The default -1 is no day of the month, so the first start also resets. The reset must come
    // before the loads below, or the fields would keep yesterday's bests.
    if (PlayerUtils::GetInt(bestDay, -1) != today) {
        PlayerUtils::Save(bestDay, today);
        save(bestScore, 0);
        save(bestDistance, 0);
    }
    highestScore = load(bestScore);
    highestDistance = load(bestDistance);
}

// Returns true just for a score above the day's stored best; an equal one gives false.
bool RankManager::SaveScore(int32_t score) {
    if (load(bestScore) < score) {
        PlayerUtils::Save(bestDay, engine::DateTime::now().dayOfMonth());
        save(bestScore, score);
        highestScore = score;
        return true;
    }
    if (MaxScore() < static_cast<float>(score)) setMaxScore(static_cast<float>(score));
    return false;
}

bool RankManager::SaveDistance(int32_t dis) {
    if (load(bestDistance) < dis) {
        save(bestDistance, dis);
        highestDistance = dis;
        return true;
    }
    if (MaxDistance() < static_cast<float>(dis)) setMaxDistance(static_cast<float>(dis));
    return false;
}

void RankManager::HandlePlayerScoreOnGameOver(int32_t score) {
    // An equal score goes on: with a best of 500, another 500 is not saved again but is still
    // submitted.
    if (score < highestScore) return;
    SaveScore(score);
    submit(score);
}

// Does nothing without an instance or when Game_Level is 0 or more.
void RankManager::KeepBestsOfRun() {
    if (!instance || GameDataManager::getVali(G_DataType::Game_Level) >= 0) return;
    instance->HandlePlayerScoreOnGameOver(KVUIInterface::instance->GetPlayerRunScoreWithAdd());
    instance->SaveDistance(engine::toInt(DynamicData::RunDistance()));
}

float RankManager::MaxScore() {
    return PlayerUtils::GetFloat(mostScore, 0);
}
void RankManager::setMaxScore(float value) {
    PlayerUtils::Save(mostScore, value);
}
float RankManager::MaxDistance() {
    return PlayerUtils::GetFloat(mostDistance, 0);
}
void RankManager::setMaxDistance(float value) {
    PlayerUtils::Save(mostDistance, value);
}

// --- the share of players beaten

void RankManager::HandlePlayerScoreOnDie(const OnHandlePlayerScoreOnDieCallback& callBack) {
    // The callback is kept because it can be called more than once: first with the connecting
    // text, then with a result.
    handleScoreCallback = callBack;
    const auto tell = [this](const std::string& text) {
        detail = text;
        handleScoreCallback(detail);
    };
    // Offline, this returns before SaveDistance and SaveScore, so nothing is stored by this call.
    if (!QuorlinSDK::IsHaveInternet()) {
        tell("[000000]网络不通!\n无法获取您的排行信息！[-]");
        return;
    }
    tell("[000000]网络连接中...[-]");
    const int32_t score = GameDataManager::getVali(G_DataType::Score_Game, true);
    const float distance = DynamicData::RunDistance();
    // When the running distance is 0 or less, the distance kept in the game data is used.
    SaveDistance(
        engine::toInt(distance > 0 ? distance : GameDataManager::getValf(G_DataType::Distance_Game, true)));
    // A new best of the day asks the server; any other score is answered at once from the stored
    // share.
    if (SaveScore(score))
        quorlinManger->quorlinSDK->getBeatRat(score);
    else
        tell(engine::str("[000000]恭喜你成功打败全国[ff0000]",
                         engine::formatNumber(getBeatInfo(score), "0.00"), "%的玩家。"));
}

// Scales the stored percent by score over remainder: 60 percent and 30000 left make a score of
// 5000 beat 10 percent. The result is held between 1 and 100, so a score of 0 gives 1 and 100000
// gives 100. Until setBeatInfo has stored numbers, the defaults are drawn at random on every call.
float RankManager::getBeatInfo(int32_t score) {
    const int32_t percent = engine::preferences().getInt(beatPercent, engine::random::range(30, 95));
    const int32_t left = engine::preferences().getInt(beatLeft, engine::random::range(20000, 40000));
    const float beaten = static_cast<float>(score) * static_cast<float>(percent) / static_cast<float>(left);
    return beaten >= 1 ? std::min(beaten, 100.0f) : 1; // also when there is nothing to divide
}

void RankManager::setBeatInfo(int32_t percent, int32_t leaveScore) {
    engine::preferences().setInt(beatPercent, percent);
    engine::preferences().setInt(beatLeft, leaveScore);
}

// Expects a share and a remainder joined by an underscore: "85%_1200" gives 85 and 1200. Anything
// with fewer parts or unreadable numbers is ignored, and the earlier text stays. A remainder below
// 1 means first place.
void RankManager::onGotBeatOver(const std::string& info) {
    const auto parts = engine::split(info, "_");
    if (parts.size() < 2) return;
    const auto percent = engine::parseInt(engine::replaceAll(parts[0], "%", "")),
               left = engine::parseInt(parts[1]);
    if (!percent || !left) return;
    detail = *left < 1 ? "[000000]恭喜你成功打败全国[ff0000]所有玩家[-]。\n成为第一名！"
                       : engine::str("[000000]你已经超过了全国[ff0000]", parts[0],
                                     "[-]的玩家。\n距离第一名还差", *left, "积分。");
    // Stored before the callback runs, so getBeatInfo already works with the new numbers if it is
    // called from there.
    setBeatInfo(*percent, *left);
    handleScoreCallback(detail);
}

// --- the game's ranking

void RankManager::GetGameRank(const OnServiceCallback& callBack) {
    // The old ranking is cleared before asking, so its rows don't remain if the answer fails.
    getGameRankCallback = callBack;
    mUserInfo = {};
    rankUsersInfo.clear();
    quorlinManger->quorlinSDK->getGameRank({this, &RankManager::onGotRankInfo});
}

void RankManager::onGotRankInfo(const std::string& data) {
    const engine::Json reply = JsonHelper::ParseToJson(data);
    // An unreadable reply ends here without calling the callback, as does a status of 1 whose data
    // is no object. Any other status does reach the callback, with the ranking still empty after
    // GetGameRank cleared it.
    if (reply.isNull()) return;
    if (reply.getText("status") == "1") {
        const engine::Json& ranks = reply["data"];
        if (!ranks.isObject()) return;
        const auto time = engine::parseInt(ranks.getText("time"));
        overTime = time ? GetTimeFormatStr(*time) : "";
        userCount = ranks.getText("count", "100000+");
        imageUrl = ranks.getText("images");
        if (const engine::Json& own = ranks["myrank"]; own.isObject()) {
            mUserInfo.nickName = "我";
            mUserInfo.mySelf = true;
            mUserInfo.score = own.getText("score", mUserInfo.score);
            mUserInfo.rank = own.getInt("rank");
        } else {
            // The server sent no row for the player, so the day's best is submitted. This answer
            // still goes on, with mUserInfo left as it was.
            submit(highestScore);
        }
        const auto& rows = ranks["rank"].items();
        // The list gets its full length first and filling stops at the first unreadable row. If
        // the third of ten is bad, there are ten entries, blank from the third on.
        rankUsersInfo.assign(rows.size(), {});
        for (size_t i = 0; i < rows.size(); ++i) {
            const auto row = rowOf(rows[i]);
            if (!row) break;
            rankUsersInfo[i] = *row;
        }
    }
    getGameRankCallback();
}

std::string RankManager::GetTimeFormatStr(int32_t time) {
    // 90061 seconds make 1 day, 1 hour and 1 minute, the last second being dropped. Less than a
    // minute, or a negative time, gives an empty text.
    const int32_t days = time / 86400, hours = time % 86400 / 3600, minutes = time % 3600 / 60;
    if (days <= 0 && hours <= 0 && minutes <= 0) return {};
    return engine::str(days, "天", hours, "时", minutes, "分");
}

// --- the end of a run

void SDKLevelFunction::onWake() {
    // From here on, scores sent through the hook reach GPSetRanks.
    GameHelper::BridgeGP_setRanks += {this, &SDKLevelFunction::GPSetRanks};
}

void SDKLevelFunction::GPSetRanks(const std::string& name, int32_t score) {
    engine::logGame("测试");
    CommonRank::Instance()->SetRanks(name, static_cast<float>(score), "", {});
    // The board of the runs shows this one at once.
    if (name == "BR_RunScore2019" && DataController::instance) DataController::instance->SetRankData();
}

}
