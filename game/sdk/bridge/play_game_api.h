/*
 * Declares sign-in, multiplayer rooms and the two ways to hear of their events. A caller can pass
 * a listener with a request or subscribe to the static delegates in PlayGameAPI. SignAPI answers
 * through one-time callbacks; RealGameAPI requests report through an OnPlayGameListener.
 */
#pragma once

#include "game/core/values/callbacks.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// A player who signed in.
struct PlayGameUserInfo {
    // Parse fills these by position. As all three are strings, a changed order would still compile
    // and put the values in the wrong fields.
    std::string displayName, playerId, name;

    // None for what is no JSON object.
    static std::shared_ptr<PlayGameUserInfo> Parse(const std::string& data);
};

// What happens in one room.
class OnPlayGameListener {
public:
    using Ids = std::vector<std::string>;
    // Lets an implementation be destroyed through the interface.
    virtual ~OnPlayGameListener() = default;
    // Comes without a room id, as do OnInRoomError and OnGameStart.
    virtual void OnNoLogin() = 0;
    virtual void OnInRoomError() = 0;
    virtual void OnRoomCreated(const std::string& roomId) = 0;
    // The peer events carry a list, so one call can tell of several players.
    virtual void OnPeerJoined(const std::string& roomId, const Ids& peerIds) = 0;
    virtual void OnRoomConnecting(const std::string& roomId) = 0;
    virtual void OnConnectedToRoom(const std::string& roomId) = 0;
    virtual void OnPeersConnected(const std::string& roomId, const Ids& peerIds) = 0;
    virtual void OnRoomConnected(const std::string& roomId) = 0;
    virtual void OnGameStart() = 0;
    virtual void OnLeftRoom(const std::string& roomId) = 0;
    virtual void OnDisconnectedFromRoom(const std::string& roomId) = 0;
    virtual void OnPeerLeft(const std::string& roomId, const Ids& peerIds) = 0;
    virtual void OnPeersDisconnected(const std::string& roomId, const Ids& peerIds) = 0;
    virtual void OnJoinedRoom(const std::string& roomId) = 0;
    // The string is the error text; no room id comes with it.
    virtual void OnError(const std::string& message) = 0;
    virtual void OnMessage(const std::string& playerId, const std::string& playerName,
                           const std::string& message) = 0;
};

// What happens outside of rooms.
class OnPlayGameGlobalListener {
public:
    virtual ~OnPlayGameGlobalListener() = default;
    // fullData is null when the player's data could not be read as a JSON object; playerId and
    // playerName are then empty.
    virtual void OnGetPlayerId(const std::string& playerId, const std::string& playerName,
                               const std::shared_ptr<PlayGameUserInfo>& fullData) = 0;
    virtual void OnInvitationReceived(const std::string& invitorId, const std::string& invitorName) = 0;
    virtual void OnInvitationRemoved(const std::string& playerId) = 0;
};

// Sign-in and rooms for several players. Its events tell everybody what the listener of a request hears.
class PlayGameAPI {
public:
    using OfRoom = engine::Delegate<void(const std::string& roomId)>;
    using OfPeers =
        engine::Delegate<void(const std::string& roomId, const std::vector<std::string>& peerIds)>;

    // The members are static and outlive scenes and rooms. A subscriber with a shorter life has to
    // be taken off before it goes.
    struct GameDelegate {
        static inline CallBack_Void OnNoLoginDelegate, OnInRoomErrorDelegate, OnGameStartDelegate;
        // The event handlers build these names from the event name plus "Delegate", so a new room
        // event needs a member that follows the pattern.
        static inline OfRoom OnRoomCreatedDelegate, OnRoomConnectingDelegate, OnConnectedToRoomDelegate,
            OnRoomConnectedDelegate, OnJoinedRoomDelegate, OnLeftRoomDelegate, OnDisconnectedFromRoomDelegate;
        static inline OfPeers OnPeerJoinedDelegate, OnPeersConnectedDelegate, OnPeerLeftDelegate,
            OnPeersDisconnectedDelegate;
        static inline CallBack_Void_S OnErrorDelegate;
        static inline engine::Delegate<void(const std::string& playerId, const std::string& playerName,
                                            const std::string& message)>
            OnMessageDelegate;
    };
    // Kept apart from GameDelegate because these events do not belong to a joined room.
    struct GlobalDelegate {
        static inline engine::Delegate<void(const std::string& invitorId, const std::string& invitorName)>
            OnInvitationReceivedDelegate;
        static inline CallBack_Void_S OnInvitationRemovedDelegate;
        static inline engine::Delegate<void(const std::string& playerId, const std::string& playerName,
                                            const std::shared_ptr<PlayGameUserInfo>& fullData)>
            OnGetPlayerIdDelegate;
    };

    // Both arguments may be empty, and Java then gets an empty name in that place. The callback
    // receives true when the silent sign-in answers with some data.
    static void Init(const std::shared_ptr<OnPlayGameGlobalListener>& listener,
                     const CallBack_Void_B& slientLoginCallback);
};

struct SignAPI {
    // The callback gets true if the reply holds data, false if it is empty.
    static void loginPlayGame(const CallBack_Void_B& callback);
    // The bool is true only for status 1. The string is the data of the reply, also on failure.
    static void logoutPlayGame(const engine::Delegate<void(bool, const std::string&)>& _callback);
};

// Each request that takes a listener creates its own receiving object. With a null listener none
// is created, and the request is still sent.
struct RealGameAPI {
    using Listener = std::shared_ptr<OnPlayGameListener>;
    // Both limits count the other players, so a game for four in total means 3. They go to Java
    // unchecked.
    static void startQuickGame(int32_t minOtherPlayer, int32_t maxOtherPlayer, const Listener& listener);
    static void startInvite(int32_t minOtherPlayer, int32_t maxOtherPlayer, const Listener& listener);
    static void startSeeInvites(const Listener& listener);
    static void startAcceptInvites(const std::string& invitorId, const Listener& listener);
    static void startLeaveRoom();
    // Any bytes will do.
    static void sendMessageToPlayer(const std::string& playerId, const std::string& message);
    // Sends a single byte. An int argument is reduced modulo 256, so 300 arrives as 44.
    static void sendMessageToPlayer(const std::string& playerId, uint8_t message);
    static void sendMessageToRoom(const std::string& message);
    static void sendMessageToRoom(uint8_t message);
};

}
