/*
 * Each member function here passes its own qualified name to engine::notBuilt and makes no use of
 * its arguments. Listeners and callbacks handed in are neither kept nor called, so a caller that
 * waits for an answer hears nothing from these bodies. The signatures must stay in step with the
 * header.
 */
#include "game/sdk/bridge/play_game_api.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The text is not looked at; the returned pointer is null, so test it before use.
std::shared_ptr<PlayGameUserInfo> PlayGameUserInfo::Parse(const std::string&) { engine::notBuilt("PlayGameUserInfo::Parse"); return {}; }
void PlayGameAPI::Init(const std::shared_ptr<OnPlayGameGlobalListener>&, const CallBack_Void_B&) { engine::notBuilt("PlayGameAPI::Init"); }
void SignAPI::loginPlayGame(const CallBack_Void_B&) { engine::notBuilt("SignAPI::loginPlayGame"); }
void SignAPI::logoutPlayGame(const engine::Delegate<void(bool, const std::string&)>&) { engine::notBuilt("SignAPI::logoutPlayGame"); }
void RealGameAPI::startQuickGame(int32_t, int32_t, const Listener&) { engine::notBuilt("RealGameAPI::startQuickGame"); }
void RealGameAPI::startInvite(int32_t, int32_t, const Listener&) { engine::notBuilt("RealGameAPI::startInvite"); }
void RealGameAPI::startSeeInvites(const Listener&) { engine::notBuilt("RealGameAPI::startSeeInvites"); }
void RealGameAPI::startAcceptInvites(const std::string&, const Listener&) { engine::notBuilt("RealGameAPI::startAcceptInvites"); }
void RealGameAPI::startLeaveRoom() { engine::notBuilt("RealGameAPI::startLeaveRoom"); }
// Both overloads report the same name, so the report does not tell which one was called. The same
// holds for sendMessageToRoom.
void RealGameAPI::sendMessageToPlayer(const std::string&, const std::string&) { engine::notBuilt("RealGameAPI::sendMessageToPlayer"); }
void RealGameAPI::sendMessageToPlayer(const std::string&, uint8_t) { engine::notBuilt("RealGameAPI::sendMessageToPlayer"); }
void RealGameAPI::sendMessageToRoom(const std::string&) { engine::notBuilt("RealGameAPI::sendMessageToRoom"); }
void RealGameAPI::sendMessageToRoom(uint8_t) { engine::notBuilt("RealGameAPI::sendMessageToRoom"); }

}
