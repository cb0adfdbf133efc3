/*
 * Gives the methods of Push and VexAdResultCallback bodies that report their own qualified name to
 * engine::notBuilt. Arguments are left unnamed because nothing reads them, and methods with a
 * result then return an empty value. No state is kept between calls, so showing and hiding a
 * banner do not influence each other here.
 */
#include "game/sdk/ads/push.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Push::Init() { engine::notBuilt("Push::Init"); }
// The callback is not called from this body, so a caller must not hold back its own work until an
// answer comes.
void Push::ShowAdAndVideo(int32_t, const AdResultCallback&) { engine::notBuilt("Push::ShowAdAndVideo"); }
void Push::ShowAdAndVideoWithEcpm(int32_t, const AdEcpmCallback&) { engine::notBuilt("Push::ShowAdAndVideoWithEcpm"); }
void Push::ShowFloatIcon(int32_t, const std::string&, const std::string&, const AdResultCallback&) { engine::notBuilt("Push::ShowFloatIcon"); }
void Push::closeFloatIcon() { engine::notBuilt("Push::closeFloatIcon"); }
void Push::ShowBanner(int32_t, const std::string&, bool, const CallBack_Void_B&) { engine::notBuilt("Push::ShowBanner"); }
// The result is 0, so a layout that subtracts this height keeps its full size.
int32_t Push::GetBannerHeight() { engine::notBuilt("Push::GetBannerHeight"); return {}; }
void Push::HideBanner() { engine::notBuilt("Push::HideBanner"); }
// False both before and after ShowBanner, as neither body records anything.
bool Push::HasBannerShow() { engine::notBuilt("Push::HasBannerShow"); return {}; }
bool Push::canPlayToday(int32_t, PushType) { engine::notBuilt("Push::canPlayToday"); return {}; }
// Readiness would travel through the callback and not through a return value; this body leaves the
// callback alone, so neither true nor false is delivered.
void Push::isVideoReady(const CallBack_Void_B&) { engine::notBuilt("Push::isVideoReady"); }
void Push::isAdReady(int32_t, const CallBack_Void_B&) { engine::notBuilt("Push::isAdReady"); }
// An empty string, not a null: std::string has no null state.
std::string Push::getVideoPosInfo() { engine::notBuilt("Push::getVideoPosInfo"); return {}; }
bool Push::checkCanDisplayVideoEnter(int32_t) { engine::notBuilt("Push::checkCanDisplayVideoEnter"); return {}; }
void Push::ShowNative(int32_t, int32_t, int32_t, int32_t, const CallBack_Void_B&, int32_t) { engine::notBuilt("Push::ShowNative"); }
void Push::GetGamePromotionData(bool, int32_t, const engine::Delegate<void(const std::vector<std::shared_ptr<GameShowData>>&)>&) { engine::notBuilt("Push::GetGamePromotionData"); }
// The result handlers take one string and drop it. Nothing is passed on to another callback from
// here.
void VexAdResultCallback::OnSuccess(const std::string&) { engine::notBuilt("VexAdResultCallback::OnSuccess"); }
void VexAdResultCallback::OnFail(const std::string&) { engine::notBuilt("VexAdResultCallback::OnFail"); }
void VexAdResultCallback::OnSkip(const std::string&) { engine::notBuilt("VexAdResultCallback::OnSkip"); }
void VexAdResultCallback::OnNoData(const std::string&) { engine::notBuilt("VexAdResultCallback::OnNoData"); }
void VexAdResultCallback::OnPlaying(const std::string&) { engine::notBuilt("VexAdResultCallback::OnPlaying"); }
void VexAdResultCallback::OnLimit(const std::string&) { engine::notBuilt("VexAdResultCallback::OnLimit"); }
void VexAdResultCallback::OnCD(const std::string&) { engine::notBuilt("VexAdResultCallback::OnCD"); }
void VexAdResultCallback::OnWQZWallReward(const std::string&) { engine::notBuilt("VexAdResultCallback::OnWQZWallReward"); }
std::string VexAdResultCallback::toString() { engine::notBuilt("VexAdResultCallback::toString"); return {}; }
void VexAdResultCallback::onWake() { engine::notBuilt("VexAdResultCallback::onWake"); }

}
