#pragma once

#include "game/core/values/callbacks.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace game {

class IManager;

// What the core asks of the parts above it, without knowing them. They add their answers when they come up;
// until then the answer is no.
namespace GameHelper {

inline SendUseLog evtSendUseLog;
inline PlayVideoDelegate evtPlayVideo;
inline game::judgeLanType _evtjudgeLanType;
inline isHasADS _evtIsHasADS;
inline CallBack_Void ShowStoreUI, UIUniversalViewCallback;
inline engine::Delegate<void(const std::string& board, int32_t score)> BridgeGP_setRanks;
inline engine::Delegate<void(const std::string& content, int32_t time)> BridgeIOSSDK_VexPushNotification;
inline CallBack_Void_S BridgeIOSSDK_ShowCommentView;

// Is this the player's language?
bool judgeLanType(engine::Language templan);
// Is there an advertisement for this place?
bool isposHasADS(int32_t pos);
void IOSSDK_VexPushNotification(const std::string& content, int32_t time);
void ShowIOSCommentView(const std::string& str);
void SendGPFirebaseLog(std::string_view eventName, std::string_view pageId, bool newUser);

// The name of the place that the callback finds for the open panels.
std::string getStringSendLogPos(const Callback_I_ListString& callback);

// Nobody listens to these.
inline void sendLogButton(std::string_view, std::string_view, std::string_view) {}
inline void sendLogPage(std::string_view, std::string_view, std::string_view) {}
inline void initManager(IManager*) {}
inline void showVideo() {}

}

}
