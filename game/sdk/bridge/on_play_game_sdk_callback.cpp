/*
 * Turns the text messages of the Play Games bridge into typed events. A handler unpacks its string
 * with SDKMessage, calls the matching static delegate of PlayGameAPI and then the listener stored
 * on this component, if one is set. Room events go to mListener, while player and invitation
 * events go to mGlobalListener.
 */
#include "game/sdk/bridge/on_play_game_sdk_callback.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/play_game_api.h"
#include "game/sdk/bridge/sdk_message.h"

namespace game {

// These names are the handlers that can be found through the description. A handler that is
// renamed or added must be changed here as well.
DESCRIBE(OnPlayGameSDKCallback, Component,
         METHODS(OnNoLogin, OnInRoomError, OnRoomCreated, OnRoomConnecting, OnConnectedToRoom,
                 OnRoomConnected, OnJoinedRoom, OnLeftRoom, OnDisconnectedFromRoom, OnPeerJoined,
                 OnPeersConnected, OnPeerLeft, OnPeersDisconnected, OnGameStart, OnError, OnMessage,
                 OnGetPlayerId, OnInvitationReceived, OnInvitationRemoved))

using Game = PlayGameAPI::GameDelegate;
using Global = PlayGameAPI::GlobalDelegate;

namespace {

// The "ids" entry is itself JSON text inside the message, so it takes a second parse. The text
// ["a","b"] gives a vector of a and b, in that order.
std::vector<std::string> peerIds(const SDKMessage& message) {
    std::vector<std::string> ids;
    // Kept in a named local so that it outlives the loop: a temporary in the loop head could be
    // gone while its items are still being read.
    const engine::Json list = engine::Json::parse(message.tryGet("ids", ""));
    for (const engine::Json& id : list.items()) ids.push_back(id.toText());
    return ids;
}

}

// Only the listener is tested; the delegate is called unconditionally. The field is read after the
// delegate returns, so a subscriber that clears mListener also stops the second call.
void OnPlayGameSDKCallback::OnNoLogin() {
    Game::OnNoLoginDelegate();
    if (mListener) mListener->OnNoLogin();
}
void OnPlayGameSDKCallback::OnInRoomError() {
    Game::OnInRoomErrorDelegate();
    if (mListener) mListener->OnInRoomError();
}
void OnPlayGameSDKCallback::OnGameStart() {
    Game::OnGameStartDelegate();
    if (mListener) mListener->OnGameStart();
}

// Everybody hears of it first, then the listener of the request.
#define ROOM_EVENT(name)                                                                                     \
    void OnPlayGameSDKCallback::name(const std::string& data) {                                              \
        const std::string roomId = SDKMessage::Parse(data).data;                                             \
        Game::name##Delegate(roomId);                                                                        \
        if (mListener) mListener->name(roomId);                                                              \
    }
// The ids are parsed once and the same vector serves both calls.
#define PEER_EVENT(name)                                                                                     \
    void OnPlayGameSDKCallback::name(const std::string& data) {                                              \
        const SDKMessage message = SDKMessage::Parse(data);                                                  \
        const auto ids = peerIds(message);                                                                   \
        Game::name##Delegate(message.data, ids);                                                             \
        if (mListener) mListener->name(message.data, ids);                                                   \
    }
// The macro pastes the name three times: for OnRoomCreated it defines the handler, calls
// OnRoomCreatedDelegate and calls mListener->OnRoomCreated. All three must therefore share the
// name. OnError uses this form too, though its string is an error message and no room id.
ROOM_EVENT(OnRoomCreated)
ROOM_EVENT(OnRoomConnecting)
ROOM_EVENT(OnConnectedToRoom)
ROOM_EVENT(OnRoomConnected)
ROOM_EVENT(OnJoinedRoom)
ROOM_EVENT(OnLeftRoom)
ROOM_EVENT(OnDisconnectedFromRoom)
ROOM_EVENT(OnError)
PEER_EVENT(OnPeerJoined)
PEER_EVENT(OnPeersConnected)
PEER_EVENT(OnPeerLeft)
PEER_EVENT(OnPeersDisconnected)

void OnPlayGameSDKCallback::OnMessage(const std::string& data) {
    // The sender travels in the entries "id" and "name", and the message itself is the data. A
    // missing entry becomes an empty string.
    const SDKMessage message = SDKMessage::Parse(data);
    const std::string id = message.tryGet("id", ""), name = message.tryGet("name", "");
    Game::OnMessageDelegate(id, name, message.data);
    if (mListener) mListener->OnMessage(id, name, message.data);
}

void OnPlayGameSDKCallback::OnGetPlayerId(const std::string& data) {
    // The data is a JSON object of its own. If it is not one, player is null, id and name are
    // empty, and the event is still sent, so receivers must test player. The name comes from
    // displayName, not from the field called name.
    const auto player = PlayGameUserInfo::Parse(SDKMessage::Parse(data).data);
    const std::string id = player ? player->playerId : "", name = player ? player->displayName : "";
    Global::OnGetPlayerIdDelegate(id, name, player);
    if (mGlobalListener) mGlobalListener->OnGetPlayerId(id, name, player);
}

void OnPlayGameSDKCallback::OnInvitationReceived(const std::string& data) {
    const SDKMessage message = SDKMessage::Parse(data);
    const std::string id = message.tryGet("id", "");
    // Here the data is passed on as the inviter's name.
    Global::OnInvitationReceivedDelegate(id, message.data);
    if (mGlobalListener) mGlobalListener->OnInvitationReceived(id, message.data);
}

void OnPlayGameSDKCallback::OnInvitationRemoved(const std::string& data) {
    // This event has no separate "id" entry; the data is the id.
    const std::string id = SDKMessage::Parse(data).data;
    Global::OnInvitationRemovedDelegate(id);
    if (mGlobalListener) mGlobalListener->OnInvitationRemoved(id);
}

}
