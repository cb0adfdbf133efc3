/*
 * Reports each call through engine::notBuilt; the two functions that return text give an empty
 * string, which is not the JSON object a reader of the activity data may expect.
 */
#include "game/sdk/bridge/sdk_getter.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SDKAction::onResult(const std::string&) { engine::notBuilt("SDKAction::onResult"); }
void SDKAction::onWake() { engine::notBuilt("SDKAction::onWake"); }
std::string SDKGetterInf::getUserData() { engine::notBuilt("SDKGetterInf::getUserData"); return {}; }
std::string SDKGetterInf::GetActivityNeedDataJson() { engine::notBuilt("SDKGetterInf::GetActivityNeedDataJson"); return {}; }
void SDKGetterInf::onWake() { engine::notBuilt("SDKGetterInf::onWake"); }

}
