/*
 * Lets the game show ads, ask whether any are ready, and tell the time that the daily limits go
 * by. The ad calls look at closeAds and then go on to __InternalHelper, PushDataManager or
 * BannerController; when it is set they give ERROR, false, 0 or an empty text. The clock works
 * apart from that switch: AdHelper sets it from the server's answer, and the day keys of the
 * counters are made from it.
 */
#include "game/sdk/ads/ads_api.h"

#include "game/sdk/ads/ad_callbacks.h"
#include "game/sdk/ads/banner_controller.h"
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/internal_helper.h"
#include "game/sdk/ads/loader_manager.h"
#include "game/sdk/ads/push_data_manager.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(LAdsAPI, void,
         STATICS(closeAds, TimeSinceGetAdConfig)
             METHODS(InitSDK, ShowBanner, GetBannerHeight, HideBanner, HasBannerShow, ShowFloatIcon,
                     CloseFloatIcon, hasReadyAd, canPlayToday, getDisplayPosInfo, checkCanShowEnter))

namespace {

using Unit = std::shared_ptr<AdDetail>;

constexpr char firstEnterTime[] = "firstEnterGameTime";

// -3 gives Video; 0 and 5 give AD, so 0 counts as an ordinary place.
AdType poolOf(int32_t position) {
    return position < 0 ? AdType::Video : AdType::AD;
}

}

void LAdsAPI::InitSDK() {
    engine::logInfo("Init Ads Module");
    // The switch has to be set before this point to keep the helpers from starting.
    if (closeAds) return;
    setFirstInitTime(engine::DateTime::now());
    EnterGameTime = engine::DateTime::now();
    Handler::Instance();
    __InternalHelper::init();
    ADChargeCallback::newInstance();
}

// The callback isn't called when ads are closed, and in the editor it runs before this returns.
// Otherwise the result is PLAYING whatever showAd answers, and the status comes with the callback.
AdStatus LAdsAPI::ShowAd(int32_t position, const engine::Delegate<void(bool, AdStatus)>& callback) {
    if (closeAds) return AdStatus::ERROR;
    if (engine::device().editor) {
        callback(true, AdStatus::READY);
        return AdStatus::READY;
    }
    __InternalHelper::showAd(
        position, poolOf(position), false, "",
        [callback](bool isSuccess, float, const Unit&, AdStatus status) { callback(isSuccess, status); });
    return AdStatus::PLAYING;
}

AdStatus LAdsAPI::ShowAd(int32_t position, const engine::Delegate<void(bool, float)>& callback) {
    if (closeAds) return AdStatus::ERROR;
    if (engine::device().editor) {
        callback(true, 0);
        return AdStatus::READY;
    }
    // Here the caller gets the status that showAd returns.
    return __InternalHelper::showAd(
        position, poolOf(position), false, "",
        [callback](bool isSuccess, float ecpm, const Unit&, AdStatus) { callback(isSuccess, ecpm); });
}

AdStatus LAdsAPI::ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                             const CallBack_Void_B& callback) {
    LoaderManager::notifyLog(engine::str("ShowBanner: ", bottom, ", ", bgColor_argb));
    if (closeAds) return AdStatus::ERROR;
    // Recorded before showing, so that BannerController can repeat the call with the same values
    // once a banner is loaded.
    BannerController::request(position, bgColor_argb, bottom, callback);
    return __InternalHelper::showAd(
        position, AdType::Banner, bottom, bgColor_argb,
        [callback](bool isSuccess, float, const Unit&, AdStatus) { callback(isSuccess); });
}

int32_t LAdsAPI::GetBannerHeight() {
    return closeAds ? 0 : __InternalHelper::GetBannerHeight();
}
void LAdsAPI::HideBanner() {
    if (!closeAds) __InternalHelper::HideBanner();
}
bool LAdsAPI::HasBannerShow() {
    return !closeAds && __InternalHelper::IsBannerShown();
}

AdStatus LAdsAPI::ShowFloatIcon(int32_t position, const std::string& offsetX, const std::string& offsetY,
                                const CallBack_Void_B& callback) {
    LoaderManager::notifyLog("ShowFloatIcon: " + offsetX + ", " + offsetY);
    if (closeAds) return AdStatus::ERROR;
    return __InternalHelper::showAd(
        position, AdType::FloatIcon, offsetX, offsetY,
        [callback](bool isSuccess, float, const Unit&, AdStatus) { callback(isSuccess); });
}

void LAdsAPI::CloseFloatIcon() {
    if (!closeAds) __InternalHelper::CloseFloatIcon();
}

bool LAdsAPI::hasReadyAd(int32_t position, AdType poolType) {
    if (closeAds) return false;
    return engine::device().editor || __InternalHelper::getNextPlayAd(position, poolType);
}
bool LAdsAPI::canPlayToday(int32_t pos, AdType type) {
    if (closeAds) return false;
    return engine::device().editor || PushDataManager::checkCanPlayToday(pos, type);
}
std::string LAdsAPI::getDisplayPosInfo(AdType type) {
    return closeAds ? "" : __InternalHelper::getDisplayPosInfo(type);
}
// The day's limit is asked first, and only a place with plays left goes on to __InternalHelper.
// Type and place stand in the opposite order to canPlayToday.
bool LAdsAPI::checkCanShowEnter(AdType type, int32_t pos) {
    if (closeAds) return false;
    return engine::device().editor ||
           (canPlayToday(pos, type) && __InternalHelper::checkCanShowAdEnter(type, pos));
}

// --- clock

engine::DateTime LAdsAPI::FirstInitTime() {
    const auto saved = engine::DateTime::parse(engine::preferences().getText(firstEnterTime));
    return saved ? *saved : engine::DateTime::now();
}
// Only the day is stored, so the time of day is lost on reading back.
void LAdsAPI::setFirstInitTime(engine::DateTime value) {
    engine::preferences().setText(firstEnterTime, value.text("yyyy-MM-dd"));
}

// -1 means that no server date has come yet, and the device's clock serves. After that the running
// time is added: with setNow at 40 seconds and a call at 100, the result is the given date plus 60
// seconds.
engine::DateTime LAdsAPI::Now() {
    if (TimeSinceGetAdConfig == -1) return engine::DateTime::now();
    return EnterGameTime.plusSeconds(engine::frame::realtime() - TimeSinceGetAdConfig);
}
// Both values belong together: the date, and the running time at which it was set, which is a
// moment rather than a span.
void LAdsAPI::setNow(engine::DateTime value) {
    EnterGameTime = value;
    TimeSinceGetAdConfig = engine::frame::realtime();
}

}
