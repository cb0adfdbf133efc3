/*
 * Defines the functions of LAdsAPI so that each reports its name through engine::notBuilt and does
 * no more. Questions are answered with false, 0 or an empty text, so no ad looks ready, and
 * callbacks handed in aren't called. The functions are those of ads_api.cpp, so a program can link
 * only one of the two files.
 */
#include "game/sdk/ads/ads_api.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LAdsAPI::InitSDK() { engine::notBuilt("LAdsAPI::InitSDK"); }
// Gives the status whose value is zero, and closeAds plays no part in it.
AdStatus LAdsAPI::ShowAd(int32_t, const engine::Delegate<void(bool, AdStatus)>&) { engine::notBuilt("LAdsAPI::ShowAd"); return {}; }
AdStatus LAdsAPI::ShowAd(int32_t, const engine::Delegate<void(bool, float ecpm)>&) { engine::notBuilt("LAdsAPI::ShowAd"); return {}; }
AdStatus LAdsAPI::ShowBanner(int32_t, const std::string&, bool, const CallBack_Void_B&) { engine::notBuilt("LAdsAPI::ShowBanner"); return {}; }
int32_t LAdsAPI::GetBannerHeight() { engine::notBuilt("LAdsAPI::GetBannerHeight"); return {}; }
void LAdsAPI::HideBanner() { engine::notBuilt("LAdsAPI::HideBanner"); }
bool LAdsAPI::HasBannerShow() { engine::notBuilt("LAdsAPI::HasBannerShow"); return {}; }
AdStatus LAdsAPI::ShowFloatIcon(int32_t, const std::string&, const std::string&, const CallBack_Void_B&) { engine::notBuilt("LAdsAPI::ShowFloatIcon"); return {}; }
void LAdsAPI::CloseFloatIcon() { engine::notBuilt("LAdsAPI::CloseFloatIcon"); }
bool LAdsAPI::hasReadyAd(int32_t, AdType) { engine::notBuilt("LAdsAPI::hasReadyAd"); return {}; }
bool LAdsAPI::canPlayToday(int32_t, AdType) { engine::notBuilt("LAdsAPI::canPlayToday"); return {}; }
std::string LAdsAPI::getDisplayPosInfo(AdType) { engine::notBuilt("LAdsAPI::getDisplayPosInfo"); return {}; }
bool LAdsAPI::checkCanShowEnter(AdType, int32_t) { engine::notBuilt("LAdsAPI::checkCanShowEnter"); return {}; }
engine::DateTime LAdsAPI::FirstInitTime() { engine::notBuilt("LAdsAPI::FirstInitTime"); return {}; }
void LAdsAPI::setFirstInitTime(engine::DateTime) { engine::notBuilt("LAdsAPI::setFirstInitTime"); }
// Gives a default DateTime and doesn't fall back on the device's clock.
engine::DateTime LAdsAPI::Now() { engine::notBuilt("LAdsAPI::Now"); return {}; }
void LAdsAPI::setNow(engine::DateTime) { engine::notBuilt("LAdsAPI::setNow"); }

}
