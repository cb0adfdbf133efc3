/*
 * Gives the methods of Analystics and GameEvents bodies that only report their own qualified name
 * to engine::notBuilt. They return nothing and their arguments go unused, so no event leaves
 * through them.
 */
#include "game/sdk/analystics.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Does not ask WQZControl for an implementation, so no IAnaly object is prepared by this call.
void Analystics::Init() { engine::notBuilt("Analystics::Init"); }
void Analystics::SetFirebaseUserProperty(const std::string&, const std::string&) { engine::notBuilt("Analystics::SetFirebaseUserProperty"); }
void Analystics::SendTiktok(int32_t, const std::string&) { engine::notBuilt("Analystics::SendTiktok"); }
void Analystics::SendLog(const std::string&, const std::string&, const std::string&) { engine::notBuilt("Analystics::SendLog"); }
void Analystics::SendStreamEvent(const std::string&, const std::string&, bool) { engine::notBuilt("Analystics::SendStreamEvent"); }
void Analystics::SendStreamEventJson(const std::string&, const std::string&, bool) { engine::notBuilt("Analystics::SendStreamEventJson"); }
// The GameEvents methods do not go through Analystics::SendLog or SendStreamEvent; each one
// reports under its own name.
void GameEvents::sendEnterMainPage() { engine::notBuilt("GameEvents::sendEnterMainPage"); }
void GameEvents::sendEnterLevelPage() { engine::notBuilt("GameEvents::sendEnterLevelPage"); }
void GameEvents::sendEnterRolePage() { engine::notBuilt("GameEvents::sendEnterRolePage"); }
void GameEvents::sendStartTutorial() { engine::notBuilt("GameEvents::sendStartTutorial"); }
void GameEvents::sendEndTutorial() { engine::notBuilt("GameEvents::sendEndTutorial"); }
// The number is dropped, so calls with different arguments report the same text.
void GameEvents::sendGameStart(int32_t) { engine::notBuilt("GameEvents::sendGameStart"); }
void GameEvents::sendGameResult(int32_t, bool) { engine::notBuilt("GameEvents::sendGameResult"); }
void GameEvents::sendLevelUp(const std::string&, int64_t) { engine::notBuilt("GameEvents::sendLevelUp"); }
// The double is the amount type here and in sendEarnVirtualCurrency, while sendLevelUp takes an
// int64_t.
void GameEvents::sendSpendVirtualCurrency(const std::string&, const std::string&, double) { engine::notBuilt("GameEvents::sendSpendVirtualCurrency"); }
void GameEvents::sendEarnVirtualCurrency(const std::string&, double) { engine::notBuilt("GameEvents::sendEarnVirtualCurrency"); }

}
