/*
 * Offers the game one static entrance to the SDK and hands calls on to four parts: push for
 * advertisements, analys and log for events, user for account, sharing and platform pages. Init
 * stores the callback, makes the four parts anew and starts them. Server switches are read from
 * the user's remote parameters first, then from serverDynamicData, then from the caller's default.
 * Storage refusal is a small event of its own, with a flag for late listeners. At the end
 * GameShowData turns JSON into an entry for another game.
 */
#include "game/sdk/wqzsdk.h"

#include "game/sdk/ads/push.h"
#include "game/sdk/analystics.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/bridge/sdk_link_ui.h"
#include "game/sdk/sdk_log.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/user.h"
#include "game/sdk/wqz_control.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(WQZSDK, void,
         STATICS(push, analys, user, log, serverControlData, isAlreadyRefuseStoragePermission)
             METHODS(GetServerParamB, GetServerParamI, GetServerParamF, GetServerParamS, SDKPlat,
                     isFirstOpenDay, ShowAdAndVideo, ShowAdAndVideoWithEcpm, ShowFloatIcon, closeFloatIcon,
                     HasBannerShow, GetBannerHeight, HideBanner, hasAdType, checkCanDisplayVideoEnter,
                     canPlayToday, canShowMoreGame, SendGPLog, SendStreamEvent, SendStreamEventJson,
                     SetFirebaseUserProperty, SendTiktok, SendStartGameLog, SendGameOverLog, SendConsumeLog,
                     SendPageLog, sendCompleLevelEvent, sendCompletedTutorialEvent, showComplaintDialog,
                     jumpToGP, showGoogleReviewPage, uploadRankScore, getRankData, ShareFacebook,
                     ShareFacebookDynmic, jumpToFBPage, sendGameRequest, sendJoinGroupPageShowLog,
                     getCountryCode, getLanguage, isInstallFB, showToast, showTestToast, requestPermission,
                     SetParamJson, getActivityPage, checkObbStoragePermission, ExitGame, checkIsVideoReady,
                     checkIsScreenAdReady))

// They exist before the start, but have nobody behind them yet.
std::shared_ptr<SDKCallback> WQZSDK::mInf;
// Made at program start so that calls before Init don't meet a null pointer. Init replaces all
// four, so don't keep a copy from before it.
std::shared_ptr<Push> WQZSDK::push = std::make_shared<Push>();
std::shared_ptr<Analystics> WQZSDK::analys = std::make_shared<Analystics>();
std::shared_ptr<User> WQZSDK::user = std::make_shared<User>();
std::shared_ptr<__LogSender> WQZSDK::log = std::make_shared<__LogSender>();

namespace {

// Key under which the date of the first start is stored; changing it makes the next start count as
// the first.
constexpr char firstOpenDay[] = "first_open_day_";

std::string today() {
    // Storing and comparing both use this text, so a changed format would stop a day already
    // stored from matching.
    return engine::DateTime::now().text("y_M_d");
}

// What the last package lists said.
std::string tableText(const std::string& key) {
    // A missing key becomes an empty text, which the number readers below pass on to the parser.
    const auto found = WQZSDK::serverDynamicData.find(key);
    return found == WQZSDK::serverDynamicData.end() ? "" : found->second;
}

}

void WQZSDK::Init(std::shared_ptr<SDKCallback> callback) {
    engine::logGame("Init WQZSDK");
    // mInf doubles as the mark that the start was made: a second call returns here and its
    // callback is ignored.
    if (mInf) return;
    // A null argument gets the default callback, so mInf is set from here on. User_GP::doInit
    // copies it, which is why this comes before user->Init().
    mInf = callback ? std::move(callback) : std::make_shared<DefaultSDKCallback>();
    // Written only while the entry is empty, so later starts keep the first date; flush stores it
    // without waiting for a later save.
    if (engine::preferences().getText(firstOpenDay).empty()) {
        engine::preferences().setText(firstOpenDay, today());
        engine::preferences().flush();
    }
    analys = std::make_shared<Analystics>();
    push = std::make_shared<Push>();
    user = std::make_shared<User>();
    log = std::make_shared<__LogSender>();
    user->Init();
    analys->Init();
    log->Init();
    push->Init();
    UniversalVideoManager::Connect();
    // On a device User_GP finds this object by its name to attach the nickname reply, so the name
    // must stay the same in both places. The check for an instance avoids a second one.
    if (engine::device().platform == engine::Platform::Android && !engine::device().editor &&
        !SDKLinkUI::Instance())
        SceneObject::create("SDKLinkUI").add<SDKLinkUI>();
}

UPlatType WQZSDK::SDKPlat() {
    return WQZControl::mPlat;
}

bool WQZSDK::isFirstOpenDay() {
    // Compares whole dates as text: true during the day of the first start, false on the following
    // days. Before the first Init there is no entry, so the answer is false.
    return engine::preferences().getText(firstOpenDay) == today();
}

void WQZSDK::addOnRefuseStoragePermissionEvent(const CallBack_Void& handler) {
    _onRefuseStoragePermissionEvent += handler;
    // The refusal may come before anybody listens, so the event is raised again for a late
    // handler. Earlier handlers hear it too and must bear repeated calls.
    if (isAlreadyRefuseStoragePermission) _onRefuseStoragePermissionEvent();
}
void WQZSDK::removeOnRefuseStoragePermissionEvent(const CallBack_Void& handler) {
    _onRefuseStoragePermissionEvent -= handler;
}

void WQZSDK::checkObbStoragePermission(const std::string& testRes, const std::string& tips) {
    // Copies testRes, because the check runs again when the refusal comes, and this call may have
    // returned by then.
    const auto isThere = [testRes] {
        return !engine::resources::findFile(testRes, ".bytes .txt .xml .png .jpg .ogg .wav .glb").empty();
    };
    // In the editor a testRes that can't be found is taken for a wrong argument and logged at
    // once.
    if (engine::device().editor && !isThere())
        engine::logError("资源加载失败， 请确认checkObbStoragePermission接口传的testRes资源存在[" + testRes +
                         "]");
    // If the refusal is already known, the handler runs before this returns. The resource is
    // looked for at that moment, and the dialog appears only when it isn't found.
    addOnRefuseStoragePermissionEvent([=] {
        engine::logGame("OnRefuseStoragePermissionEvent...");
        if (!isThere()) user->showTipsDialog(tips);
    });
}

// --- the server's switches

std::string WQZSDK::GetServerParamS(const std::string& key, const std::string& defaultVal) {
    // The remote value wins over the table. A table entry that is present but empty is returned as
    // it is; the default is for an absent key.
    if (user->hasRemoteParam(key)) return user->getRemoteStringParam(key, defaultVal);
    const auto found = serverDynamicData.find(key);
    return found == serverDynamicData.end() ? defaultVal : found->second;
}
bool WQZSDK::GetServerParamB(const std::string& key, bool defaultVal) {
    if (user->hasRemoteParam(key)) return user->getRemoteBooleanParam(key, defaultVal);
    // "1" gives true, "0" and "-1" give false, and a text without a number gives the default.
    const auto value = engine::parseInt(tableText(key));
    return value ? *value > 0 : defaultVal;
}
int32_t WQZSDK::GetServerParamI(const std::string& key, int32_t defaultVal) {
    // The remote getter works in 64 bits and the result is cut to 32, so a remote value must lie
    // within int32_t.
    if (user->hasRemoteParam(key)) return static_cast<int32_t>(user->getRemoteLongParam(key, defaultVal));
    return engine::parseInt(tableText(key), defaultVal);
}
float WQZSDK::GetServerParamF(const std::string& key, float defaultVal) {
    // The remote value arrives as a double and is narrowed, so about seven digits of it survive.
    if (user->hasRemoteParam(key))
        return static_cast<float>(user->getRemoteDoubleParam(key, static_cast<double>(defaultVal)));
    return engine::parseFloat(tableText(key), defaultVal);
}

// --- advertisements

void WQZSDK::ShowAdAndVideo(int32_t position, const AdResultCallback& resultCB) {
    push->ShowAdAndVideo(position, resultCB);
}
void WQZSDK::ShowAdAndVideoWithEcpm(int32_t position, const AdEcpmCallback& resultCB) {
    push->ShowAdAndVideoWithEcpm(position, resultCB);
}
void WQZSDK::ShowFloatIcon(int32_t position, int32_t offsetX, int32_t offsetY,
                           const AdResultCallback& resultCB) {
    // The offsets travel as text: 10 and -5 become "10" and "-5".
    push->ShowFloatIcon(position, std::to_string(offsetX), std::to_string(offsetY), resultCB);
}
void WQZSDK::closeFloatIcon() {
    push->closeFloatIcon();
}
// Chooses the bottom and an empty colour text for the caller; the shorter forms all end in the one
// with four arguments.
void WQZSDK::ShowBanner(int32_t position, const CallBack_Void_B& resultCB) {
    ShowBanner(position, "", true, resultCB);
}
void WQZSDK::ShowBanner(int32_t position, bool bottom, const CallBack_Void_B& resultCB) {
    ShowBanner(position, "", bottom, resultCB);
}
void WQZSDK::ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                        const CallBack_Void_B& resultCB) {
    push->ShowBanner(position, bgColor_argb, bottom, resultCB);
}
int32_t WQZSDK::GetBannerHeight() {
    engine::logInfo("GetBannerHeight");
    return push->GetBannerHeight();
}
void WQZSDK::HideBanner() {
    push->HideBanner();
}
bool WQZSDK::HasBannerShow() {
    return push->HasBannerShow();
}
bool WQZSDK::canPlayToday(int32_t pos, PushType type) {
    return push->canPlayToday(pos, type);
}
void WQZSDK::checkIsVideoReady(const CallBack_Void_B& callback) {
    push->isVideoReady(callback);
}
void WQZSDK::checkIsScreenAdReady(int32_t position, const CallBack_Void_B& callback) {
    push->isAdReady(position, callback);
}
bool WQZSDK::checkCanDisplayVideoEnter(int32_t position) {
    return push->checkCanDisplayVideoEnter(position);
}
// Tells the caller false at once and uses none of the other arguments.
void WQZSDK::ShowNative(int32_t, int32_t, int32_t, int32_t, const CallBack_Void_B& _callback, int32_t) {
    _callback(false);
}
void WQZSDK::ShowNativeHorizontalCenter(int32_t position, int32_t yOfBottom, int32_t sizeOfHeight,
                                        const CallBack_Void_B& _callback, int32_t bgColor) {
    // With ShowNative as it is, the callback gets false here too, before this returns.
    ShowNative(position, -1, yOfBottom, sizeOfHeight, _callback, bgColor);
}

// --- logs

void WQZSDK::SendGPLog(const std::string& category, const std::string& action, const std::string& label) {
    analys->SendLog(category, action, label);
}
void WQZSDK::SendStreamEvent(const std::string& eventName, const std::string& param, bool newUserEvent) {
    engine::logGame(engine::str("SendStreamEvent:", eventName, ", ", param, ", ", newUserEvent));
    analys->SendStreamEvent(eventName, param, newUserEvent);
}
void WQZSDK::SendStreamEventJson(const std::string& eventName, const std::string& json, bool newUserEvent) {
    engine::logGame(engine::str("SendStreamEventJson:", eventName, ", ", json, ", ", newUserEvent));
    analys->SendStreamEventJson(eventName, json, newUserEvent);
}
void WQZSDK::SetFirebaseUserProperty(const std::string& key, const std::string& value) {
    analys->SetFirebaseUserProperty(key, value);
}
void WQZSDK::SendTiktok(int32_t type, const std::string& value) {
    analys->SendTiktok(type, value);
}
void WQZSDK::SendStartGameLog() {
    log->SendStartGameLog();
}
void WQZSDK::SendGameOverLog(bool isWin, int32_t revieveCount, float distance, float score,
                             int32_t gameTimeSeconds, int32_t coinCollection) {
    log->SendGameOverLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);
}
void WQZSDK::SendConsumeLog(bool isBuyItem, int32_t costCount, int32_t coinOrDiamondId, int32_t itemIdFor,
                            int32_t consumePath) {
    log->SendConsumeLog(isBuyItem, costCount, coinOrDiamondId, itemIdFor, consumePath);
}
void WQZSDK::SendPageLog(bool isPage, const std::string& from, const std::string& to,
                         const std::string& mark) {
    log->SendPageLog(isPage, from, to, mark);
}
void WQZSDK::sendFBEvent(const std::string& eventName) {
    user->sendFBEvent(eventName);
}
void WQZSDK::sendFBEvent(const std::string& eventName, const std::map<std::string, std::string>& data) {
    user->sendFBEvent(eventName, data);
}
void WQZSDK::sendFBEvent(const std::string& eventName, double value) {
    user->sendFBEvent(eventName, value);
}
void WQZSDK::sendCompleLevelEvent(int32_t level) {
    // Level 12 sends fb_level with the text "12", since the map holds only texts.
    sendFBEvent("fb_mobile_level_achieved", {{"fb_level", std::to_string(level)}});
}
void WQZSDK::sendCompletedTutorialEvent() {
    sendFBEvent("fb_mobile_tutorial_completion");
}

// --- pages and friends

void WQZSDK::showComplaintDialog() {
    user->showActivityDialog();
}
void WQZSDK::jumpToGP() {
    user->jumpToGP();
}
void WQZSDK::showGoogleReviewPage() {
    user->showGoogleReviewPage();
}
void WQZSDK::ExitGame() {
    user->exitGame();
}
void WQZSDK::uploadRankScore(int32_t score, const CallBack_Void_S& callback) {
    user->uploadRankScore(score, callback);
}
void WQZSDK::getRankData(const CallBack_Void_S& callback) {
    user->getRankData(callback);
}
void WQZSDK::ShareFacebook(const CallBack_Void_B& result, const std::string& imagePath) {
    user->shareFackbook(result, imagePath);
}
void WQZSDK::ShareFacebookDynmic(const CallBack_Void_B& result) {
    // This word takes the place of an image path.
    user->shareFackbook(result, "dynmic");
}
void WQZSDK::jumpToFBPage(const std::string& url) {
    user->jumpToFBPage(url);
}
void WQZSDK::sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks) {
    user->sendGameRequest(message, callbacks);
}
void WQZSDK::sendJoinGroupPageShowLog() {
    user->sendJoinGroupPageShow();
}
bool WQZSDK::isInstallFB() {
    return user->isInstallFB();
}
std::string WQZSDK::getCountryCode() {
    return user->getCountryCode();
}
std::string WQZSDK::getLanguage() {
    return user->getLanguage();
}
void WQZSDK::showToast(const std::string& message) {
    engine::logGame("ShowToast: " + message);
    user->showToast(message);
}
void WQZSDK::showTestToast(const std::string& message) {
    user->showTestToast(message);
}
void WQZSDK::requestPermission(const std::string& name) {
    user->requestPermission(name);
}
void WQZSDK::SetParamJson(int32_t score, int32_t levelMax, const std::string& itemStr) {
    user->SetParamJson(score, levelMax, itemStr);
}
bool WQZSDK::getActivityPage() {
    return user->getActivityPage();
}

// --- other games

void WQZSDK::GetGamePromotionData(bool, int32_t,
                                  const engine::Delegate<void(const GameShowDatas&)>& _onGotDatas) {
    engine::logGame("GetGamePromotionData");
    // The receiver gets an empty result before this returns, so it has to cope with having no
    // games to show.
    _onGotDatas({});
}

std::shared_ptr<GameShowData> GameShowData::Parse(const std::string& text) {
    return Parse(JsonHelper::ParseToJson(text));
}

std::shared_ptr<GameShowData> GameShowData::Parse(const engine::Json& json) {
    // The id must be a number, and screen a number or absent. An id of "7" with screen "1" gives a
    // horizontal entry; without screen the "0" makes isHorizontal false; a missing id gives null,
    // which callers must test for.
    const auto id = engine::parseInt(json.getText("id"));
    const auto screen = engine::parseInt(json.getText("screen", "0"));
    if (!json.isObject() || !id || !screen) return {};
    auto data = std::make_shared<GameShowData>();
    data->id = *id;
    data->title = json.getText("title");
    data->icon = json.getText("icon");
    data->description = json.getText("description");
    data->downloadUrl = json.getText("download_link");
    data->img = json.getText("img");
    data->banner = json.getText("banner");
    data->packageName = json.getText("url_scheme");
    data->isHorizontal = *screen == 1;
    // The entry owns this delegate, so a shared pointer captured here would keep the entry alive
    // for ever. Once the entry is gone, lock() hands a null pointer to CallPushEvent.
    data->clickEvt = [item = std::weak_ptr(data)](int32_t position) {
        WQZSDK::CallPushEvent(item.lock(), position);
    };
    return data;
}

std::string GameShowData::TryGetForDic(const engine::Json& dic, const std::string& key,
                                       const std::string& def) {
    return dic.getText(key, def);
}

}
