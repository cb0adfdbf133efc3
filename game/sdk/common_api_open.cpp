/*
 * Defines the platform calls without a platform behind them: every function reports its own name
 * through notBuilt and has at most an empty value to return. Callbacks are ignored, so code that
 * waits for AccountCancellation or getInnerPushConfig gets no answer from here.
 */
#include "game/sdk/common_api.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The result is a null pointer, so test it before reading a field.
std::shared_ptr<LInnerPushModel> LInnerPushModel::parse(const engine::Json&, LInnerPushType) { engine::notBuilt("LInnerPushModel::parse"); return {}; }
void LCommonAPI::AccountCancellation(const CallBack_Void_B&) { engine::notBuilt("LCommonAPI::AccountCancellation"); }
// Being static, none outlives the call and the reference stays valid; its numbers are 0 and its
// strings empty.
const GameInfo& LCommonAPI::GetGameInfo() { engine::notBuilt("LCommonAPI::GetGameInfo"); static GameInfo none; return none; }
std::string LCommonAPI::GetGameLicense() { engine::notBuilt("LCommonAPI::GetGameLicense"); return {}; }
void LCommonAPI::ShowPersionInfo(const std::string&) { engine::notBuilt("LCommonAPI::ShowPersionInfo"); }
void LCommonAPI::ShowSDKInfo() { engine::notBuilt("LCommonAPI::ShowSDKInfo"); }
void LInnerPushAPI::getInnerPushConfig(const Callback&) { engine::notBuilt("LInnerPushAPI::getInnerPushConfig"); }
// The empty braces give false: the package counts as not installed.
bool LSDKHelper::IsInstalledPkg(const std::string&) { engine::notBuilt("LSDKHelper::IsInstalledPkg"); return {}; }
void UserJumpAPI::jumpUserprivacyPage() { engine::notBuilt("UserJumpAPI::jumpUserprivacyPage"); }
void UserJumpAPI::jumpUserServerPage() { engine::notBuilt("UserJumpAPI::jumpUserServerPage"); }
std::string LSDKInterfaceUtils::getRndString(int32_t) { engine::notBuilt("LSDKInterfaceUtils::getRndString"); return {}; }

}
