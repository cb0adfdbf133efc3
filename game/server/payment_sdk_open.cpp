/*
 * Gives PaymentSDK methods that pass their own name to engine::notBuilt and do no other work.
 * Their signatures are those of payment_sdk.cpp, so a program can link just one of the two files.
 */
#include "game/server/payment_sdk.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Gives false, which makes QuorlinSDK::addRankData and getGameRank stop before they ask a server.
bool PaymentSDK::isHaveInternet() { engine::notBuilt("PaymentSDK::isHaveInternet"); return {}; }
void PaymentSDK::InitOperator() { engine::notBuilt("PaymentSDK::InitOperator"); }
void PaymentSDK::SetMobileNet(bool) { engine::notBuilt("PaymentSDK::SetMobileNet"); }
void PaymentSDK::exitGame() { engine::notBuilt("PaymentSDK::exitGame"); }
bool PaymentSDK::haveMoreGame() { engine::notBuilt("PaymentSDK::haveMoreGame"); return {}; }
void PaymentSDK::startMoreGame() { engine::notBuilt("PaymentSDK::startMoreGame"); }
bool PaymentSDK::isMusic() { engine::notBuilt("PaymentSDK::isMusic"); return {}; }
std::string PaymentSDK::getAbout() { engine::notBuilt("PaymentSDK::getAbout"); return {}; }
std::string PaymentSDK::getHelp() { engine::notBuilt("PaymentSDK::getHelp"); return {}; }
void PaymentSDK::onWake() { engine::notBuilt("PaymentSDK::onWake"); }
void PaymentSDK::onPaused(bool) { engine::notBuilt("PaymentSDK::onPaused"); }

}
