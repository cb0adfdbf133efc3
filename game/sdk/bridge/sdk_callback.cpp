/*
 * Writes each platform notice as one log line, a fixed prefix followed by the value received, and
 * keeps nothing.
 */
#include "game/sdk/bridge/sdk_callback.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

void DefaultSDKCallback::OnMailCountChanged(int32_t count) {
    engine::logInfo(engine::str("OnMailCountChanged:", count));
}
void DefaultSDKCallback::UseUIMode(int32_t modeId) {
    engine::logInfo(engine::str("UseUIMode:", modeId));
}
// Only the raw text is written; the parsed items are ignored.
void DefaultSDKCallback::OnGotServerData(const std::string& data, const std::vector<GRewardItem>&) {
    engine::logInfo("OnGotServerData:" + data);
}
void DefaultSDKCallback::JumpPage(const std::string& data) {
    engine::logInfo("JumpPage:" + data);
}
// Goes through logGame, while the other notices use logInfo.
void DefaultSDKCallback::ShowTips(const std::string& tip) {
    engine::logGame("ShowTips:" + tip);
}

}
