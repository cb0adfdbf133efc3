/*
 * Reports each notice by function name through engine::notBuilt, without the values that came with
 * it. The Get functions are not here, as the header defines them inline.
 */
#include "game/sdk/bridge/sdk_callback.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DefaultSDKCallback::OnMailCountChanged(int32_t) { engine::notBuilt("DefaultSDKCallback::OnMailCountChanged"); }
void DefaultSDKCallback::UseUIMode(int32_t) { engine::notBuilt("DefaultSDKCallback::UseUIMode"); }
void DefaultSDKCallback::OnGotServerData(const std::string&, const std::vector<GRewardItem>&) { engine::notBuilt("DefaultSDKCallback::OnGotServerData"); }
void DefaultSDKCallback::JumpPage(const std::string&) { engine::notBuilt("DefaultSDKCallback::JumpPage"); }
void DefaultSDKCallback::ShowTips(const std::string&) { engine::notBuilt("DefaultSDKCallback::ShowTips"); }

}
