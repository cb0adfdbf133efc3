/*
 * Gives the listed methods of both video managers bodies that only report their name to
 * engine::notBuilt. The callbacks are unnamed and never invoked here, so a caller that waits for
 * one gets no answer from these bodies. isAdsOpen returns false, which tells a screen not to offer
 * the video, and ColorToString returns an empty string. The static heights and the isHidebanner
 * flag keep the values they had.
 */
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UniversalVideoManager::PlayVideo(int32_t, int32_t, int32_t, const CallBack_Void_B&, const CallBack_Void&) { engine::notBuilt("UniversalVideoManager::PlayVideo"); }
bool UniversalVideoManager::isAdsOpen(int32_t) { engine::notBuilt("UniversalVideoManager::isAdsOpen"); return {}; }
void UniversalVideoManager::ShowBanner(int32_t, bool, bool, const CallBack_Void_B&, bool) { engine::notBuilt("UniversalVideoManager::ShowBanner"); }
void UniversalVideoManager::HideBanner() { engine::notBuilt("UniversalVideoManager::HideBanner"); }
void UniversalVideoManager::SetBannerHeight() { engine::notBuilt("UniversalVideoManager::SetBannerHeight"); }
void UniversalVideoManager::SetCameraH(float) { engine::notBuilt("UniversalVideoManager::SetCameraH"); }
std::string UniversalVideoManager::ColorToString(const engine::Color&) { engine::notBuilt("UniversalVideoManager::ColorToString"); return {}; }
void UniversalVideoManager::PlayVideoByOpenViewTimes(IosThirdADType, const std::string&) { engine::notBuilt("UniversalVideoManager::PlayVideoByOpenViewTimes"); }
void UniversalVideoManager::DeleteVideoKey() { engine::notBuilt("UniversalVideoManager::DeleteVideoKey"); }
void GPVideoManager::PlayGpFreeVideo(int32_t, int32_t, int32_t, const CallBack_Void_B&) { engine::notBuilt("GPVideoManager::PlayGpFreeVideo"); }

}
