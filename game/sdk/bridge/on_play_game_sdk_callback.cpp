#include "game/sdk/bridge/on_play_game_sdk_callback.h"

namespace game {

DESCRIBE(OnPlayGameSDKCallback, Component,
         METHODS(OnNoLogin, OnInRoomError, OnRoomCreated, OnRoomConnecting, OnConnectedToRoom,
                 OnRoomConnected, OnJoinedRoom, OnLeftRoom, OnDisconnectedFromRoom, OnPeerJoined,
                 OnPeersConnected, OnPeerLeft, OnPeersDisconnected, OnGameStart, OnError, OnMessage,
                 OnGetPlayerId, OnInvitationReceived, OnInvitationRemoved))

}
