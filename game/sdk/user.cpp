/*
 * Passes account, mail, ranking, sharing and remote setting calls on to the platform object that
 * WQZControl supplies. Init comes first, as it creates the component that receives platform
 * callbacks and hands it over. Most methods forward their arguments as they are; the remote
 * getters add a fallback to the default, and the two methods with a NicknameCallback turn the
 * reply into a success flag plus the raw text. ThirdUser is separate and reads a user record from
 * JSON.
 */
#include "game/sdk/user.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/sdk_callback_inf.h"
#include "game/sdk/bridge/string_reply.h"
#include "game/sdk/wqz_control.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

namespace game {

// sendFBEvent is overloaded, so each described form needs its signature spelled out. The form that
// takes Datas is not in this list.
DESCRIBE(User, void,
         METHODS(getInf, updateUserInfo, delMails, hasRemoteParam, getRemoteStringParam,
                 getRemoteBooleanParam, getRemoteLongParam, getRemoteDoubleParam, getCountryCode, getLanguage,
                 getNickName, getChannelId, getUid, getAdPage, showMailDialog, getNeverReadMailNum,
                 getMailList, getHelp, getAbout, jumpToFBPage, sendGameRequest, shareFackbook,
                 showActivityDialog, jumpToGP, showGoogleReviewPage, sendJoinGroupPageShow, isInstallFB,
                 exitGame, uploadRankScore, getRankData, showToast, showTestToast, requestPermission,
                 showTipsDialog, SetParamJson, getActivityPage)
             OVERLOAD(sendFBEvent, void(const std::string&))
                 OVERLOAD(sendFBEvent, void(const std::string&, double)))

namespace {

// The platform object is looked up on each call and not cached here.
IUser& user() {
    return WQZControl::getUserImpl();
}

}

void IUser::updateUserInfoResultCallback(const std::string& reply) {
    if (!mUpdateNicknameCallback) return;
    // An empty reply counts as success. Of the others, {\"status\":1} reports true, while an
    // object without a status falls back to -1 and reports false.
    if (reply.empty()) return mUpdateNicknameCallback(true, reply);
    const engine::Json json = engine::Json::parse(reply);
    // A text that is no JSON has failed; a bare value says nothing.
    if (json.isNull())
        mUpdateNicknameCallback(false, reply);
    else if (json.isObject())
        mUpdateNicknameCallback(json.getInt("status", -1) == 1, reply);
}

void IUser::printNotImpl(const std::string& method) {
    engine::logGame(engine::str(method, "方法在平台(", WQZControl::platName(), ")没有实现"));
}

void User::Init() {
    // The receiver must exist before doInit, which takes it as its argument; getInf later returns
    // the same one.
    callback = &SceneObject::create("JavaCallback11").add<SDKCallbackInf>();
    user().doInit(callback);
}

Ref<SDKCallbackInf> User::getInf() const {
    return callback;
}

void User::updateUserInfo(const std::string& nickname, const std::string& phone,
                          const NicknameCallback& callback) {
    // The callback is stored before the request, so that a reply that comes at once finds it.
    // There is a single slot: a second update before the first reply replaces the earlier
    // callback, and both replies would go to the newer one.
    user().mUpdateNicknameCallback = callback;
    user().updateUserInfo(nickname, phone);
}

void User::delMails(const std::string& mailIds, const NicknameCallback& callback) {
    // The reply travels by name: the platform gets the name of the receiving object and the method
    // to call on it. The lambda copies the callback because the text may come after this method
    // has returned.
    auto& reply = OnStringResult::createCallback("delMails", [callback](const std::string& text) {
        callback(JsonHelper::ParseToJson(text).getInt("status") == 1, text);
    });
    // When the request is refused at once, the failure is reported here with an empty text.
    if (!user().delMail(mailIds, reply.object().name(), OnStringResult::METHOD)) callback(false, "");
}

bool User::hasRemoteParam(const std::string& key) {
    // A key counts as present only if its text form is not empty. The typed getters below rest on
    // this, so a parameter set to an empty text gives the caller's default, just like a missing
    // one.
    return !user().getRemoteStringParam(key, "").empty();
}
std::string User::getRemoteStringParam(const std::string& key, const std::string& defaultVal) {
    return hasRemoteParam(key) ? user().getRemoteStringParam(key, defaultVal) : defaultVal;
}
bool User::getRemoteBooleanParam(const std::string& key, bool defaultVal) {
    // The typed value is requested only after the presence check, so the caller's default decides
    // for a missing key.
    return hasRemoteParam(key) ? user().getRemoteBooleanParam(key, defaultVal) : defaultVal;
}
int64_t User::getRemoteLongParam(const std::string& key, int64_t defaultVal) {
    return hasRemoteParam(key) ? user().getRemoteLongParam(key, defaultVal) : defaultVal;
}
double User::getRemoteDoubleParam(const std::string& key, double defaultVal) {
    // In the editor the default is returned before the platform object is asked at all; the other
    // getters have no such shortcut.
    if (engine::device().editor) return defaultVal;
    return hasRemoteParam(key) ? user().getRemoteDoubleParam(key, defaultVal) : defaultVal;
}

// From here to SetParamJson the methods only forward. They check no arguments and keep no state,
// so the behaviour on odd input is decided by the platform object.
std::string User::getCountryCode() {
    return user().getCountry();
}
std::string User::getLanguage() {
    return user().getLanguage();
}
std::string User::getNickName() {
    return user().getNickName();
}
std::string User::getChannelId() {
    return user().getChannelId();
}
std::string User::getUid() {
    return user().getUid();
}
std::string User::getHelp() {
    return user().getHelp();
}
std::string User::getAbout() {
    return user().getAbout();
}
bool User::isInstallFB() {
    return user().isInstallFB();
}
bool User::getActivityPage() {
    return user().getActivityPage();
}
int32_t User::getNeverReadMailNum() {
    return user().getNeverReadMailNum();
}

void User::getAdPage() {
    user().getAdPage();
}
void User::showMailDialog() {
    user().showMailDialog();
}
void User::getMailList(const CallBack_Void_S& callback) {
    user().getMailList(callback);
}
void User::jumpToFBPage(const std::string& url) {
    user().jumpToFBPage(url);
}
void User::sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks) {
    user().sendGameRequest(message, callbacks);
}
void User::shareFackbook(const CallBack_Void_B& result, const std::string& imagePath) {
    user().shareFackbook(result, imagePath);
}
void User::showActivityDialog() {
    user().showActivityDialog();
}
void User::jumpToGP() {
    user().jumpToGP();
}
void User::showGoogleReviewPage() {
    user().showGoogleReviewPage();
}
void User::sendJoinGroupPageShow() {
    user().sendJoinGroupPageShow();
}
void User::exitGame() {
    user().exitGame();
}
void User::uploadRankScore(int32_t score, const CallBack_Void_S& callback) {
    user().uploadRankScore(score, callback);
}
void User::getRankData(const CallBack_Void_S& callback) {
    user().getRankData(callback);
}
void User::sendFBEvent(const std::string& eventName) {
    user().sendFBEvent(eventName);
}
// Carries several named values with the event, where the next overload carries a single number.
void User::sendFBEvent(const std::string& eventName, const Datas& datas) {
    user().sendFBEvent(eventName, datas);
}
void User::sendFBEvent(const std::string& eventName, double value) {
    user().sendFBEvent(eventName, value);
}
void User::showToast(const std::string& msg) {
    user().showToast(msg);
}
void User::showTestToast(const std::string& message) {
    user().showTestToast(message);
}
void User::requestPermission(const std::string& name) {
    user().requestPermission(name);
}
void User::showTipsDialog(const std::string& msg) {
    user().showTipsDialog(msg);
}
void User::SetParamJson(int32_t score, int32_t levelMax, const std::string& itemStr) {
    user().SetParamJson(score, levelMax, itemStr);
}

std::shared_ptr<ThirdUser> ThirdUser::Parse(const std::string& text) {
    const engine::Json json = JsonHelper::ParseToJson(text);
    // Text that yields no JSON gives a null pointer, so callers must test the result before using
    // it.
    if (json.isNull()) return {};
    auto user = std::make_shared<ThirdUser>();
    user->id = json.getText("id");
    user->name = json.getText("name");
    user->gender = json.getText("gender");
    user->locale = json.getText("locale");
    // The key differs from the field here: avatar is filled from \"icon\".
    user->avatar = json.getText("icon");
    user->score = json.getInt("score");
    return user;
}

std::string ThirdUser::ToString() const {
    // Produces name=value lines for reading, not the JSON that Parse expects.
    return engine::str("id=", id, "\nname=", name, "\ngender=", gender, "\nlocale=", locale,
                       "\nscore=", score, "\navatar=", avatar, "\n");
}

}
