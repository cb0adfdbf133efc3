/*
 * Gives the handlers of OnPlayGameSDKCallback bodies that report their own qualified name to
 * engine::notBuilt. The message strings are not parsed, and neither the static delegates nor the
 * two listeners are called, so an event ends here. These are ordinary definitions outside the
 * class: a second definition of the same methods in one program breaks the link.
 */
#include "game/sdk/bridge/on_play_game_sdk_callback.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void OnPlayGameSDKCallback::OnNoLogin() { engine::notBuilt("OnPlayGameSDKCallback::OnNoLogin"); }
void OnPlayGameSDKCallback::OnInRoomError() { engine::notBuilt("OnPlayGameSDKCallback::OnInRoomError"); }
// The parameter is unnamed because the string is never unpacked; no room id is taken from it.
void OnPlayGameSDKCallback::OnRoomCreated(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnRoomCreated"); }
void OnPlayGameSDKCallback::OnRoomConnecting(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnRoomConnecting"); }
void OnPlayGameSDKCallback::OnConnectedToRoom(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnConnectedToRoom"); }
void OnPlayGameSDKCallback::OnRoomConnected(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnRoomConnected"); }
void OnPlayGameSDKCallback::OnJoinedRoom(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnJoinedRoom"); }
void OnPlayGameSDKCallback::OnLeftRoom(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnLeftRoom"); }
void OnPlayGameSDKCallback::OnDisconnectedFromRoom(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnDisconnectedFromRoom"); }
// The peer handlers build no list of ids, so malformed text in the message makes no difference
// here.
void OnPlayGameSDKCallback::OnPeerJoined(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnPeerJoined"); }
void OnPlayGameSDKCallback::OnPeersConnected(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnPeersConnected"); }
void OnPlayGameSDKCallback::OnPeerLeft(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnPeerLeft"); }
void OnPlayGameSDKCallback::OnPeersDisconnected(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnPeersDisconnected"); }
void OnPlayGameSDKCallback::OnGameStart() { engine::notBuilt("OnPlayGameSDKCallback::OnGameStart"); }
void OnPlayGameSDKCallback::OnError(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnError"); }
void OnPlayGameSDKCallback::OnMessage(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnMessage"); }
// No PlayGameUserInfo is created, and mGlobalListener is left untouched.
void OnPlayGameSDKCallback::OnGetPlayerId(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnGetPlayerId"); }
void OnPlayGameSDKCallback::OnInvitationReceived(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnInvitationReceived"); }
void OnPlayGameSDKCallback::OnInvitationRemoved(const std::string&) { engine::notBuilt("OnPlayGameSDKCallback::OnInvitationRemoved"); }

}
