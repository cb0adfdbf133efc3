/*
 * Sends Play Games requests to Java and sets up the scene objects that receive the answers. A
 * request that wants an answer first creates an object under a fresh name and then hands that name
 * to Java, which uses it as the address for the reply. An empty name stands for a caller that
 * wants no answer. One-time answers go to OnStringResult, room events to OnPlayGameSDKCallback.
 */
#include "game/sdk/bridge/play_game_api.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/on_play_game_sdk_callback.h"
#include "game/sdk/bridge/sdk_message.h"
#include "game/sdk/bridge/string_reply.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/bridge.h"

namespace game {

namespace {

// The one place that names the Java class. Arguments go over in the order given.
template <class... T> void java(const char* method, const T&... arguments) {
    engine::bridge::call("com.zored.playgames.PlayGameAPI", method, arguments...);
}

// Waits on an object of this name for one answer. Nobody waits without a callback, and the name is empty.
std::string waitFor(const std::string& name, const engine::Delegate<void(const SDKMessage&)>& callback) {
    if (!callback) return {};
    // The callback is captured by value, since the answer comes after waitFor has returned and a
    // reference would dangle.
    SceneObject::create(name).add<OnStringResult>().callback = [callback](const std::string& reply) {
        callback(SDKMessage::Parse(reply));
    };
    return name;
}

engine::Delegate<void(const SDKMessage&)> hasData(const CallBack_Void_B& callback) {
    // An empty callback must stay empty: wrapped in a lambda it would look set, and waitFor would
    // create an object for nobody.
    if (!callback) return {};
    // Success is judged by the data alone: any text gives true, an empty string false.
    return [callback](const SDKMessage& reply) { callback(!reply.data.empty()); };
}

// Added to object names to keep the objects of separate requests apart.
std::string ticks() {
    return std::to_string(engine::uniqueTicks());
}

// Hears of a room from now on.
std::string hear(const char* name, const std::shared_ptr<OnPlayGameListener>& listener) {
    if (!listener) return {};
    SceneObject& object = SceneObject::create(name + ticks());
    object.add<OnPlayGameSDKCallback>().mListener = listener;
    return object.name();
}

}

std::shared_ptr<PlayGameUserInfo> PlayGameUserInfo::Parse(const std::string& data) {
    const engine::Json json = JsonHelper::ParseToJson(data);
    if (json.isNull()) return {};
    // The values follow the declaration order of the fields. The type is spelled out because
    // make_shared initializes with parentheses, which an aggregate accepts only from C++20 on.
    return std::make_shared<PlayGameUserInfo>(
        PlayGameUserInfo{json.getText("displayName"), json.getText("playerId"), json.getText("name")});
}

void PlayGameAPI::Init(const std::shared_ptr<OnPlayGameGlobalListener>& listener,
                       const CallBack_Void_B& slientLoginCallback) {
    // One value serves both names, and the prefixes tell them apart: 42 gives
    // GoogleGame_Init_Result_42 and GoogleGame_SignSlient_Result_42.
    const std::string time = ticks();
    std::string global;
    if (listener) {
        global = "GoogleGame_Init_Result_" + time;
        SceneObject::create(global).add<OnPlayGameSDKCallback>().mGlobalListener = listener;
    }
    const std::string sign = waitFor("GoogleGame_SignSlient_Result_" + time, hasData(slientLoginCallback));
    java("doInit", engine::bridge::currentActivity, sign, global);
}

void SignAPI::loginPlayGame(const CallBack_Void_B& callback) {
    java("doPlayZoredSignManual", waitFor("GoogleGame_Sign_Result_" + ticks(), hasData(callback)));
}

void SignAPI::logoutPlayGame(const engine::Delegate<void(bool, const std::string&)>& _callback) {
    // Stays empty without a _callback, so no object is made. Otherwise status 1 gives true and any
    // other status false, with the data passed along in both cases.
    engine::Delegate<void(const SDKMessage&)> reply;
    if (_callback) reply = [_callback](const SDKMessage& said) { _callback(said.status == 1, said.data); };
    java("doPlayZoredLogout", waitFor("GoogleGame_Signout_Result_" + ticks(), reply));
}

void RealGameAPI::startQuickGame(int32_t minOtherPlayer, int32_t maxOtherPlayer, const Listener& listener) {
    // hear runs while the arguments are evaluated, so the receiving object exists before Java
    // learns its name.
    java("doQuickGame", minOtherPlayer, maxOtherPlayer, hear("GoogleGame_Quickgame_Result_", listener));
}
void RealGameAPI::startInvite(int32_t minOtherPlayer, int32_t maxOtherPlayer, const Listener& listener) {
    java("doInvite", minOtherPlayer, maxOtherPlayer, hear("GoogleGame_Invite_Result_", listener));
}
void RealGameAPI::startSeeInvites(const Listener& listener) {
    java("doSeeInvites", hear("GoogleGame_SeeInvite_Result_", listener));
}
void RealGameAPI::startAcceptInvites(const std::string& invitorId, const Listener& listener) {
    java("doAcceptInvites", invitorId, hear("GoogleGame_AcceptInvite_Result_", listener));
}
void RealGameAPI::startLeaveRoom() {
    java("doLeaveRoom");
}
void RealGameAPI::sendMessageToPlayer(const std::string& playerId, const std::string& message) {
    java("sendMessageToPlayer", playerId, message);
}
void RealGameAPI::sendMessageToPlayer(const std::string& playerId, uint8_t message) {
    // Parentheses make one character: 65 gives "A", and 0 gives a string of length 1 that holds a
    // zero byte, not an empty one.
    sendMessageToPlayer(playerId, std::string(1, static_cast<char>(message)));
}
void RealGameAPI::sendMessageToRoom(const std::string& message) {
    java("sendMessageToRoom", message);
}
void RealGameAPI::sendMessageToRoom(uint8_t message) {
    sendMessageToRoom(std::string(1, static_cast<char>(message)));
}

}
