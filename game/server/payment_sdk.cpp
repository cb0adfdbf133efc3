/*
 * Passes the game's requests for small platform services on to the IPay that
 * ServerLibControl::getPay gives, and holds the PAY_GP versions, which go to WQZSDK. The network
 * check asks the engine's device instead.
 */
#include "game/server/payment_sdk.h"

#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/server_lib_control.h"

#include "engine/device/device.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(PaymentSDK, Component,
         METHODS(isHaveInternet, InitOperator, SetMobileNet, exitGame, haveMoreGame, startMoreGame, isMusic,
                 getAbout, getHelp))

void PaymentSDK::onWake() {
    instance = this;
}

void PaymentSDK::onPaused(bool isPaused) {
    // The system may end a paused game without another call, so what was set has to be written by
    // now.
    if (isPaused) engine::preferences().flush();
}

bool PaymentSDK::isHaveInternet() {
    return engine::device().network() != engine::Network::None;
}
void PaymentSDK::InitOperator() {
    ServerLibControl::getPay().InitOperator();
}
void PaymentSDK::SetMobileNet(bool isOpen) {
    ServerLibControl::getPay().SetMobileNet(isOpen);
}
void PaymentSDK::exitGame() {
    // Comes before the exit, since that call may end the process and take unwritten preferences
    // with it.
    engine::preferences().flush();
    ServerLibControl::getPay().exitGame();
}
bool PaymentSDK::haveMoreGame() {
    return ServerLibControl::getPay().haveMoreGame();
}
void PaymentSDK::startMoreGame() {
    ServerLibControl::getPay().startMoreGame();
}
bool PaymentSDK::isMusic() {
    return ServerLibControl::getPay().isMusic();
}
std::string PaymentSDK::getAbout() {
    return ServerLibControl::getPay().getAbout();
}
std::string PaymentSDK::getHelp() {
    return ServerLibControl::getPay().getHelp();
}

void PAY_GP::exitGame() {
    WQZSDK::ExitGame();
}
std::string PAY_GP::getAbout() {
    // WQZSDK::user has to be set before this is called.
    return WQZSDK::user->getAbout();
}
std::string PAY_GP::getHelp() {
    return WQZSDK::user->getHelp();
}

}
