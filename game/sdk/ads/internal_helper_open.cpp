/*
 * Gives __InternalHelper's methods bodies that report their name through engine::notBuilt and
 * return an empty value. No rule is checked, no platform is called and the static maps of the
 * header stay untouched. These definitions and those in internal_helper.cpp have the same
 * signatures, so one program can link only one of the two.
 */
#include "game/sdk/ads/internal_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void __InternalHelper::init() { engine::notBuilt("__InternalHelper::init"); }
// The callback is not called, not even with a refusal, so code that waits for it gets no answer.
AdStatus __InternalHelper::showAd(int32_t, AdType, bool, const std::string&, const Result&) { engine::notBuilt("__InternalHelper::showAd"); return {}; }
AdStatus __InternalHelper::showAd(int32_t, AdType, const std::string&, const std::string&, const Result&) { engine::notBuilt("__InternalHelper::showAd"); return {}; }
// An empty pointer, which callers already have to expect when nothing is loaded.
std::shared_ptr<AdDetail> __InternalHelper::getNextPlayAd(int32_t, AdType) { engine::notBuilt("__InternalHelper::getNextPlayAd"); return {}; }
std::string __InternalHelper::getDisplayPosInfo(AdType) { engine::notBuilt("__InternalHelper::getDisplayPosInfo"); return {}; }
bool __InternalHelper::checkCanShowAdEnter(AdType, int32_t) { engine::notBuilt("__InternalHelper::checkCanShowAdEnter"); return {}; }
std::string __InternalHelper::getAdName(AdType) { engine::notBuilt("__InternalHelper::getAdName"); return {}; }
int32_t __InternalHelper::getPos(const std::string&, const std::string&) { engine::notBuilt("__InternalHelper::getPos"); return {}; }
std::string __InternalHelper::getAdDetailKey(const AdDetail&) { engine::notBuilt("__InternalHelper::getAdDetailKey"); return {}; }
int32_t __InternalHelper::GetBannerHeight() { engine::notBuilt("__InternalHelper::GetBannerHeight"); return {}; }
bool __InternalHelper::IsBannerShown() { engine::notBuilt("__InternalHelper::IsBannerShown"); return {}; }
void __InternalHelper::HideBanner() { engine::notBuilt("__InternalHelper::HideBanner"); }
void __InternalHelper::CloseFloatIcon() { engine::notBuilt("__InternalHelper::CloseFloatIcon"); }

}
