/*
 * Passes questions and requests from the core to the delegates that the parts above have filled
 * in, and sends log events through WQZSDK.
 */
#include "game/core/helper/game_helper_hooks.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/economy/types.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

namespace game {

bool GameHelper::judgeLanType(engine::Language templan) {
    return _evtjudgeLanType(templan);
}

bool GameHelper::isposHasADS(int32_t pos) {
    return _evtIsHasADS(pos);
}

void GameHelper::IOSSDK_VexPushNotification(const std::string& content, int32_t time) {
    BridgeIOSSDK_VexPushNotification(content, time);
}

void GameHelper::ShowIOSCommentView(const std::string& str) {
    BridgeIOSSDK_ShowCommentView(str);
}

void GameHelper::SendGPFirebaseLog(std::string_view eventName, std::string_view pageId, bool newUser) {
    if (!IsGP()) return;
    std::string name(eventName);
    // On the first day the version becomes part of the name: "start" turns into "start1.2" for
    // version 1.2.
    if (WQZSDK::isFirstOpenDay()) name += engine::device().version;
    WQZSDK::SendStreamEvent(name, std::string(pageId), newUser);
}

std::string GameHelper::getStringSendLogPos(const Callback_I_ListString& callback) {
    // The callback gives a number, and the cast makes str write the name of the place instead.
    return engine::str(static_cast<PayPosCustom>(callback(s_listPanel)));
}

}
