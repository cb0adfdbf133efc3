/*
 * Defines the members of AdHelper so that each only reports its name through engine::notBuilt.
 * Nothing is requested, parsed or counted: setters drop their values, and getters return 0, false
 * or an empty text. The functions are those of ad_helper.cpp, so a program can link only one of
 * the two files.
 */
#include "game/sdk/ads/ad_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// A reference can't be empty, so a static object is returned that outlives the call.
AdHelper& AdHelper::Instance() { engine::notBuilt("AdHelper::Instance"); static AdHelper none; return none; }
void AdHelper::LoadADConfig() { engine::notBuilt("AdHelper::LoadADConfig"); }
void AdHelper::ParseADConfig(const engine::Json&) { engine::notBuilt("AdHelper::ParseADConfig"); }
std::string AdHelper::GetDayKey() { engine::notBuilt("AdHelper::GetDayKey"); return {}; }
std::string AdHelper::GetUniqueKey(const AdDetail&) { engine::notBuilt("AdHelper::GetUniqueKey"); return {}; }
int32_t AdHelper::GetPushItemAlreadyPlayTimesToday(const AdDetail&) { engine::notBuilt("AdHelper::GetPushItemAlreadyPlayTimesToday"); return {}; }
void AdHelper::AddPushItemAlreadyPlayTimesToday(const AdDetail&) { engine::notBuilt("AdHelper::AddPushItemAlreadyPlayTimesToday"); }
void AdHelper::SetPushItemAlreadyPlayTimesToday(const AdDetail&, int32_t) { engine::notBuilt("AdHelper::SetPushItemAlreadyPlayTimesToday"); }
// False reads as a unit whose plays are used up.
bool AdHelper::isPushItemHasPlayTimeToday(const AdDetail&) { engine::notBuilt("AdHelper::isPushItemHasPlayTimeToday"); return {}; }
int32_t AdHelper::GetAdPlayedTimesToDayAtPosition(int32_t) { engine::notBuilt("AdHelper::GetAdPlayedTimesToDayAtPosition"); return {}; }
void AdHelper::AddAdPlayedTimesToDayAtPosition(int32_t) { engine::notBuilt("AdHelper::AddAdPlayedTimesToDayAtPosition"); }
void AdHelper::SetAdPlayedTimesToDayAtPosition(const std::string&, int32_t) { engine::notBuilt("AdHelper::SetAdPlayedTimesToDayAtPosition"); }
void AdHelper::OnConfig(std::string) { engine::notBuilt("AdHelper::OnConfig"); }

}
