/*
 * Reports each call through engine::notBuilt and leaves the banner state untouched, so a request
 * isn't remembered and a loaded banner isn't shown.
 */
#include "game/sdk/ads/banner_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void BannerController::request(int32_t, const std::string&, bool, const CallBack_Void_B&) { engine::notBuilt("BannerController::request"); }
void BannerController::onBannerLoaded() { engine::notBuilt("BannerController::onBannerLoaded"); }
void BannerController::doCheckReplace(const std::shared_ptr<AdDetail>&) { engine::notBuilt("BannerController::doCheckReplace"); }
void BannerController::cancelReplaceLogic() { engine::notBuilt("BannerController::cancelReplaceLogic"); }

}
