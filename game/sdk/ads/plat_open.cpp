/*
 * Defines IPlat::ToJson and the PlatGP methods without touching the Java bridge: each reports its
 * name to engine::notBuilt and gives back the empty value of its type. The same functions are
 * defined in plat.cpp, so one program can link only one of the two files.
 */
#include "game/sdk/ads/plat.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

engine::Json IPlat::ToJson(AdType, const AdDetail&) const { engine::notBuilt("IPlat::ToJson"); return {}; }
bool PlatGP::HasAdType(const std::string&, AdType) { engine::notBuilt("PlatGP::HasAdType"); return {}; }
void PlatGP::ShowAd(int32_t, AdType, const AdDetail&) { engine::notBuilt("PlatGP::ShowAd"); }
// The callback is left uncalled, so a caller cannot count on a config answer from here.
void PlatGP::GetAdConfig(const CallBack_Void_S&) { engine::notBuilt("PlatGP::GetAdConfig"); }
std::string PlatGP::GetDefaultAdConfig() { engine::notBuilt("PlatGP::GetDefaultAdConfig"); return {}; }
void PlatGP::LoadAd(AdType, const AdDetails&) { engine::notBuilt("PlatGP::LoadAd"); }
// A height of 0 agrees with IsBannerShown, which gives false.
int32_t PlatGP::GetBannerHeight() { engine::notBuilt("PlatGP::GetBannerHeight"); return {}; }
bool PlatGP::IsBannerShown() { engine::notBuilt("PlatGP::IsBannerShown"); return {}; }
void PlatGP::HideBanner() { engine::notBuilt("PlatGP::HideBanner"); }
void PlatGP::CloseFloatIcon() { engine::notBuilt("PlatGP::CloseFloatIcon"); }
void PlatGP::setEventObjName(const std::string&) { engine::notBuilt("PlatGP::setEventObjName"); }
void PlatGP::SendKVLog(const std::string&, AdType, int32_t, const std::string&, const std::string&) { engine::notBuilt("PlatGP::SendKVLog"); }
void PlatGP::SendFirebaseLog(const std::string&, const std::string&) { engine::notBuilt("PlatGP::SendFirebaseLog"); }
void PlatGP::SendFacebookLog(const std::string&, const std::string&) { engine::notBuilt("PlatGP::SendFacebookLog"); }
void PlatGP::log(const std::string&) { engine::notBuilt("PlatGP::log"); }

}
