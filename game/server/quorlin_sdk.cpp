/*
 * Carries the game's requests to the IQuor that ServerLibControl::getQuor gives. initSDK stores
 * the app id, starts the platform and records its channel, then asks for the package list. Ranking
 * answers come back through callbacks, and the one for getBeatRat goes on to RankManager. The
 * channel tests compare the platform's channel id with fixed texts, so they depend on the platform
 * having started.
 */
#include "game/server/quorlin_sdk.h"

#include "game/core/log/log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/server/payment_sdk.h"
#include "game/server/quor.h"
#include "game/server/quorlin_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/server/sdk_manager.h"
#include "game/server/server_lib_control.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <initializer_list>

namespace game {

DESCRIBE(QuorlinSDK, Component,
         FIELDS(appId, chanelId, testParamKey, testParamValue, isSDKInitialized, texActLogo, isAutoFitActLogo)
             METHODS(onGotPackageListData, onGotRankInfo, onGotBeatRat, giveUserReward, addUserItem, AddItem,
                     reduceUserItems, GetNeverReadMailNum, getUnReadMailNum, showMailDialogT, IsNameOK,
                     showActivityPage, JumpIntoGameType, activityIconPath, ShareoWXCallback, LeShiLoginStatus,
                     LoginQHSuccess, LoginAZSuccess, getPackageListData, getChannelID, getUid, getNickName,
                     IsHaveInternet, openKefu, addRankData, getGameRank, getBeatRat, UpdateNickName,
                     SetParamJson, showInitAd, openOldRank, getParamJson, ShowLotteryPage, IsShowLottery,
                     GetSignedDay, myGoods, jumpUserServerPage, jumpUserprivacyPage, shareWeiXin,
                     ShareToWechat, IsCanShareWX, IsCMMM, IsCM, IsCU, IsCX, getIs360Channel, isBaiduChannel,
                     IsOppoChannel, IsHuaweiChannel, IsVIVOChannel, is4399, isPPS, IsAliOS, isOperators))

namespace {

IQuor& quor() {
    return ServerLibControl::getQuor();
}

bool isOne(const std::string& channel, std::initializer_list<const char*> ids) {
    // The ids are compared with channel by their text, not by address, and an empty list gives
    // false.
    return std::find(ids.begin(), ids.end(), channel) != ids.end();
}

}

// --- start

void QuorlinSDK::initSDK() {
    // Stored before initAPI, so code that runs during the start can already read it.
    GameDataManager::setVal(G_DataType::GAME_APP_ID, appId);
    initAPI();
    getPackageListData();
}

void QuorlinSDK::initAPI() {
    Log::d("initAPI-V2");
    engine::logGame("QuormentSDK InitAPI");
    // In the editor this field must stay, as Quor_Editor::getChannelID answers with it. On a
    // device the platform gives the id.
    if (!engine::device().editor) chanelId.clear();
    // Has to come before the channel tests below, because they ask the platform for its channel
    // id.
    quor().doInitQuor(appId);
    if (const auto manager = SDKManager::Instance()) manager->Initialize();
    // The first match wins. For "0002160" the first three tests fail and IsCX holds, so CX is set.
    // An id that matches none, such as "0000699", leaves the current channel as it was.
    if (IsCMMM())
        GameDataManager::setCurrentChannel(GameChannel::CMMM);
    else if (IsCM())
        GameDataManager::setCurrentChannel(GameChannel::CM);
    else if (IsCU())
        GameDataManager::setCurrentChannel(GameChannel::CU);
    else if (IsCX())
        GameDataManager::setCurrentChannel(GameChannel::CX);
    // Stores the id itself, also when it matched none of the tests above.
    GameDataManager::setVal(G_DataType::Channel_ID, getChannelID());
}

void QuorlinSDK::getPackageListData() {
    quor().getPackageListData();
}
std::string QuorlinSDK::getChannelID() {
    return quor().getChannelID();
}
std::string QuorlinSDK::getUid() {
    return quor().getUid();
}
std::string QuorlinSDK::getNickName() {
    return quor().getNickName();
}
engine::Value QuorlinSDK::GetSDKJavaClass() {
    return quor().GetSDKJavaClass();
}
bool QuorlinSDK::IsHaveInternet() {
    // Asks the device, not the platform's servers, so it doesn't depend on initAPI.
    return PaymentSDK::isHaveInternet();
}
void QuorlinSDK::initLogFlag(const OnGetServiceData& callback) {
    quor().initLogFlag(callback);
}
void QuorlinSDK::openKefu() {
    quor().openKefu();
}
std::shared_ptr<LanguageInf> QuorlinSDK::getLangugae() {
    return QuorlinManager::mLanguageInf;
}

// --- rankings

void QuorlinSDK::addRankData(int32_t score) {
    if (!IsHaveInternet()) return;
    std::string startTime = "0";
    // With a game status of 0 the start time stays "0"; otherwise the stored one is sent.
    if (GameDataManager::getVali(G_DataType::Game_Status) != 0) {
        startTime = GameDataManager::getValstr(G_DataType::Game_Time_Start, true);
        Log::d("game start at : " + startTime);
    }
    engine::Json data = engine::Json::object();
    data["score"] = score;
    data["startTime"] = startTime;
    data["nickname"] = getNickName();
    data["distance"] = engine::DateTime::now().text("yyyy-MM-dd HH:mm:ss"); // so the server calls it
    Log::d("uploadScore:" + data.text());
    quor().addRankData(data.text());
}

void QuorlinSDK::getGameRank(const OnGetServiceData& callBack) {
    if (!IsHaveInternet()) {
        // Without a network callBack is not called; the registered screens get a note instead.
        // This needs QuorlinManager::instance.
        QuorlinManager::instance->mUIInf().showNotePanel(NOTE_FROM::GET_RANK_DATA, NOTE_REASON::NO_NET, "");
        return;
    }
    // Kept as well as passed on: the editor's server answers callBack directly, while an answer
    // that arrives in onGotRankInfo finds it here. A second request replaces the kept callback
    // even if the first is still waiting.
    getRankDataCallBack = callBack;
    quor().getGameRank(callBack);
}

void QuorlinSDK::onGotRankInfo(const std::string& data) {
    getRankDataCallBack(data);
}

void QuorlinSDK::getBeatRat(int32_t score) {
    // Bound to this component, so the answer arrives in onGotBeatRat; in the editor that is the
    // fixed "43%_124123", whatever the score.
    quor().getBeatRat(score, {this, &QuorlinSDK::onGotBeatRat});
}

void QuorlinSDK::onGotBeatRat(const std::string& data) {
    if (data.empty()) return;
    Log::d("onGotBeatRat:" + data);
    // With no RankManager the answer is dropped and not kept for later.
    if (RankManager::instance) RankManager::instance->onGotBeatOver(data);
}

// --- channels

bool QuorlinSDK::IsCMMM() {
    // Compared as text, so the leading zeros count: "1582" would not match.
    return getChannelID() == "0001582";
}
bool QuorlinSDK::IsCM() {
    // Read once, so the id in the log is the very one that is tested.
    const std::string id = getChannelID();
    Log::d("CM : " + id);
    return id == "1000000";
}
bool QuorlinSDK::IsCU() {
    const std::string id = getChannelID();
    Log::d("CU : " + id);
    return id == "2000000";
}
bool QuorlinSDK::IsCX() {
    const std::string id = getChannelID();
    Log::d("CX : " + id);
    return isOne(id, {"3000000", "0002160"});
}
bool QuorlinSDK::getIs360Channel() {
    const std::string id = getChannelID();
    Log::d("getIs360Channel:" + id);
    return id == "0000843";
}
bool QuorlinSDK::isBaiduChannel() {
    return isOne(getChannelID(), {"0001214", "0002150", "0000700"});
}
bool QuorlinSDK::IsOppoChannel() {
    return isOne(getChannelID(), {"0002275", "0001142"});
}
bool QuorlinSDK::IsHuaweiChannel() {
    return getChannelID() == "0000699";
}
bool QuorlinSDK::IsVIVOChannel() {
    return getChannelID() == "0002427";
}
bool QuorlinSDK::is4399() {
    const std::string id = getChannelID();
    Log::d("CX : " + id);
    return id == "0001062";
}
bool QuorlinSDK::isPPS() {
    const std::string id = getChannelID();
    Log::d("CX : " + id);
    return isOne(id, {"0002195", "0002196", "0002197", "0002341", "0002343"});
}
bool QuorlinSDK::IsAliOS() {
    return getChannelID() == "0002490";
}
bool QuorlinSDK::isOperators() {
    // Stops at the first match: for "0002160" IsCX holds and the other three aren't called. For an
    // id that matches none, all four run, and the log gets a line each from IsCX, IsCM and IsCU.
    return IsCX() || IsCM() || IsCMMM() || IsCU();
}

}
