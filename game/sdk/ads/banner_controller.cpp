/*
 * Keeps the last banner request and repeats it through LAdsAPI::ShowBanner when a banner has
 * loaded. The path is a loop: ShowBanner calls request, and onBannerLoaded calls ShowBanner with
 * what request stored.
 */
#include "game/sdk/ads/banner_controller.h"

#include "game/sdk/ads/ads_api.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(BannerController, void,
         STATICS(isBannerShowRequest, autoShowWhenLoaded, mCurrentPosition, bgColor, bottom)
             METHODS(request, cancelReplaceLogic))

void BannerController::request(int32_t position, const std::string& color, bool isBottom,
                               const CallBack_Void_B& callback) {
    mCurrentPosition = position;
    bgColor = color;
    bottom = isBottom;
    mCallback = callback;
    isBannerShowRequest = true;
}

void BannerController::onBannerLoaded() {
    // The request isn't cleared here, so later loads show a banner too, until cancelReplaceLogic
    // ends it.
    if (!isBannerShowRequest || !autoShowWhenLoaded) return;
    const CallBack_Void_B callback = mCallback; // the call stores it anew
    LAdsAPI::ShowBanner(mCurrentPosition, std::string(bgColor), bottom, callback);
}

void BannerController::doCheckReplace(const std::shared_ptr<AdDetail>& unit) {
    mCurrentBannerItem = unit;
}

void BannerController::cancelReplaceLogic() {
    isBannerShowRequest = false;
    if (mTimer) mTimer->stop();
    mTimer.reset();
}

}
