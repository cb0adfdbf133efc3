/*
 * Declares the component that receives Play Games events by method name. Handlers with a string
 * parameter get a packed message, not the bare value.
 */
#pragma once

#include "game/engine.h"

namespace game {

class OnPlayGameGlobalListener;
class OnPlayGameListener;

// Receives the events of a room for as long as the scene lasts.
class OnPlayGameSDKCallback : public Component {
    DESCRIBED(OnPlayGameSDKCallback)
public:
    // Set for objects that follow a room request. Null means that only the static delegates hear
    // the event.
    std::shared_ptr<OnPlayGameListener> mListener;
    // Set by PlayGameAPI::Init on an object of its own, whose mListener stays null. Sharing
    // ownership keeps the listener alive as long as the component.
    std::shared_ptr<OnPlayGameGlobalListener> mGlobalListener;

    void OnNoLogin();
    void OnInRoomError();
    void OnRoomCreated(const std::string& data);
    void OnRoomConnecting(const std::string& data);
    void OnConnectedToRoom(const std::string& data);
    void OnRoomConnected(const std::string& data);
    void OnJoinedRoom(const std::string& data);
    void OnLeftRoom(const std::string& data);
    void OnDisconnectedFromRoom(const std::string& data);
    void OnPeerJoined(const std::string& data);
    void OnPeersConnected(const std::string& data);
    void OnPeerLeft(const std::string& data);
    void OnPeersDisconnected(const std::string& data);
    void OnGameStart();
    void OnError(const std::string& data);
    void OnMessage(const std::string& data);
    void OnGetPlayerId(const std::string& data);
    void OnInvitationReceived(const std::string& data);
    void OnInvitationRemoved(const std::string& data);
};

}
