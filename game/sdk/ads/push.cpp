/*
 * Translates between the game's facade and the ad module. Calls on Push go to LAdsAPI, and its
 * answers are turned into a PushType, an AdPlayResultCode and a value before the caller's callback
 * sees them. VexAdResultCallback covers the other direction: it receives results as text, parses
 * them and raises OnResultEvt with the same four arguments. Push keeps no state, so what is asked
 * always depends on the arguments and on LAdsAPI.
 */
#include "game/sdk/ads/push.h"

#include "game/sdk/ads/ads_api.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <stdexcept>

namespace game {

DESCRIBE(Push, void,
         METHODS(ShowAdAndVideo, ShowAdAndVideoWithEcpm, ShowFloatIcon, closeFloatIcon, ShowBanner,
                 GetBannerHeight, HideBanner, HasBannerShow, canPlayToday, isVideoReady, isAdReady,
                 getVideoPosInfo, checkCanDisplayVideoEnter, canShowMoreGame))
DESCRIBE(VexAdResultCallback, Component,
         METHODS(OnSuccess, OnFail, OnSkip, OnNoData, OnPlaying, OnLimit, OnCD, OnWQZWallReward, toString))

namespace {

// The sign of the position decides the kind: -1 is reported as Video, 0 and 5 as AD.
PushType kindOf(int32_t position) {
    return position < 0 ? PushType::Video : PushType::AD;
}

// Knows only success or not; finer reasons have to be told apart by the caller, as ShowAdAndVideo
// does for the limit.
AdPlayResultCode codeOf(bool isSuccess) {
    return isSuccess ? AdPlayResultCode::成功 : AdPlayResultCode::未知;
}

}

void Push::Init() {
    LAdsAPI::InitSDK();
}

void Push::ShowAdAndVideo(int32_t position, const AdResultCallback& _callback) {
    engine::logGame(engine::str("ShowAdAndVideo >>> ", position));
    // Captures by copy because the answer may arrive after this method has returned, when
    // references to its parameters would be dangling.
    LAdsAPI::ShowAd(position, [=](bool isSuccess, AdStatus status) {
        // The status counts only for a failure: a success stays 成功 whatever status comes with it.
        const bool isLimit = !isSuccess && status == AdStatus::PALY_TIMES_LIMIT;
        _callback(isSuccess, kindOf(position), isLimit ? AdPlayResultCode::上限 : codeOf(isSuccess), 0);
    });
}

void Push::ShowAdAndVideoWithEcpm(int32_t position, const AdEcpmCallback& _callback) {
    engine::logGame(engine::str("ShowAdAndVideo Ecpm >>> ", position));
    // This answer carries the ecpm instead of a status, so a reached limit cannot be told apart
    // and arrives as 未知, like any other failure.
    LAdsAPI::ShowAd(position, [=](bool isSuccess, float ecpm) {
        _callback(isSuccess, kindOf(position), codeOf(isSuccess), ecpm);
    });
}

void Push::ShowFloatIcon(int32_t position, const std::string& offsetX, const std::string& offsetY,
                         const AdResultCallback& _callback) {
    engine::logGame(engine::str("ShowFloatIcon >>> ", position));
    LAdsAPI::ShowFloatIcon(position, offsetX, offsetY, [=](bool isSuccess) {
        // There is no ecpm in this answer, so the value is always 0.
        _callback(isSuccess, kindOf(position), codeOf(isSuccess), 0);
    });
}

void Push::closeFloatIcon() {
    engine::logGame("closeFloatIcon");
    LAdsAPI::CloseFloatIcon();
}

void Push::ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                      const CallBack_Void_B& _callback) {
    engine::logGame(engine::str("ShowBanner>>>", position));
    LAdsAPI::ShowBanner(position, bgColor_argb, bottom, _callback);
}
int32_t Push::GetBannerHeight() {
    return LAdsAPI::GetBannerHeight();
}
void Push::HideBanner() {
    LAdsAPI::HideBanner();
}
bool Push::HasBannerShow() {
    return LAdsAPI::HasBannerShow();
}

bool Push::canPlayToday(int32_t pos, PushType type) {
    // Every type other than AD is asked about as Video.
    return LAdsAPI::canPlayToday(pos, type == PushType::AD ? AdType::AD : AdType::Video);
}
void Push::isVideoReady(const CallBack_Void_B& callback) {
    // The check is done at once, so the callback runs before this method returns. Videos are asked
    // for with position 0, whatever position will be shown later.
    callback(LAdsAPI::hasReadyAd(0, AdType::Video));
}
void Push::isAdReady(int32_t position, const CallBack_Void_B& callback) {
    callback(LAdsAPI::hasReadyAd(position, AdType::AD));
}
std::string Push::getVideoPosInfo() {
    // Logged on each call: the message tells callers to use checkCanDisplayVideoEnter, because
    // this method differs between platforms.
    engine::logError("由于该方法在不同平台的实现不一样，请改用checkCanDisplayVideoEnter方法调用");
    return LAdsAPI::getDisplayPosInfo(AdType::Video);
}
bool Push::checkCanDisplayVideoEnter(int32_t position) {
    return LAdsAPI::checkCanShowEnter(AdType::Video, position);
}

void Push::ShowNative(int32_t, int32_t, int32_t, int32_t, const CallBack_Void_B& callback, int32_t) {
    // Answers at once that nothing was shown, so a waiting caller can go on.
    callback(false);
}
void Push::GetGamePromotionData(
    bool, int32_t,
    const engine::Delegate<void(const std::vector<std::shared_ptr<GameShowData>>&)>& callback) {
    // An empty list rather than silence, again before the method returns.
    callback({});
}

// --- results in the facade's terms

namespace {

// Turns a failed parse into an exception that carries the whole received text, so no result is
// raised with a made-up number.
template <class T> T needed(const std::optional<T>& number, const std::string& data) {
    if (!number) throw std::runtime_error("no ad result: " + data);
    return *number;
}

// "1"
PushType readKind(const std::string& data) {
    return static_cast<PushType>(needed(engine::parseInt(data), data));
}

// "1_30.5"
void tellValue(const AdEcpmCallback& listener, bool isSuccess, AdPlayResultCode code,
               const std::string& data) {
    const std::vector<std::string> parts = engine::split(data, "_");
    const PushType kind = readKind(parts[0]);
    // The value is required: "1_30.5" gives kind 1 and value 30.5, while "1" alone has no second
    // part and throws before the listener is called. Parts after the second are ignored.
    const float value = needed(parts.size() > 1 ? engine::parseFloat(parts[1]) : std::nullopt, data);
    listener(isSuccess, kind, code, value);
}

}

void VexAdResultCallback::onWake() {
    // Results can arrive after the scene has changed, and the object has to be there to receive
    // them.
    object().surviveSceneChange();
}

void VexAdResultCallback::OnSuccess(const std::string& data) {
    engine::logGame("OnSuccess");
    // The data is the kind alone, so the value is 0. The kind is parsed while the arguments are
    // built: unreadable data throws and the event is not raised. The methods below work the same
    // way and differ in the code they pass.
    OnResultEvt(true, readKind(data), AdPlayResultCode::成功, 0);
}
void VexAdResultCallback::OnFail(const std::string& data) {
    engine::logGame("OnFail");
    OnResultEvt(false, readKind(data), AdPlayResultCode::未知, 0);
}
void VexAdResultCallback::OnSkip(const std::string& data) {
    engine::logGame("OnSkip");
    OnResultEvt(false, readKind(data), AdPlayResultCode::跳过, 0);
}
void VexAdResultCallback::OnNoData(const std::string& data) {
    engine::logGame("OnNoData");
    OnResultEvt(false, readKind(data), AdPlayResultCode::无数据, 0);
}
void VexAdResultCallback::OnPlaying(const std::string& data) {
    engine::logGame("OnPlaying");
    OnResultEvt(false, readKind(data), AdPlayResultCode::其他广告播放中, 0);
}
void VexAdResultCallback::OnLimit(const std::string& data) {
    engine::logGame("OnLimit");
    OnResultEvt(false, readKind(data), AdPlayResultCode::上限, 0);
}
void VexAdResultCallback::OnCD(const std::string& data) {
    engine::logGame("OnCD:" + data);
    // A failure that still carries a value, so the data has the two-part form.
    tellValue(OnResultEvt, false, AdPlayResultCode::CD, data);
}
void VexAdResultCallback::OnWQZWallReward(const std::string& data) {
    engine::logGame("OnWQZWallReward:" + data);
    // Reported as an ordinary 成功, so listeners can tell it from OnSuccess only by its value.
    tellValue(OnResultEvt, true, AdPlayResultCode::成功, data);
}
std::string VexAdResultCallback::toString() {
    engine::logGame("toString");
    return "[VexAdResultCallback]";
}

}
