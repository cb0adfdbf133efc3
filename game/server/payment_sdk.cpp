#include "game/server/payment_sdk.h"

namespace game {

DESCRIBE(PaymentSDK, Component,
         METHODS(isHaveInternet, InitOperator, SetMobileNet, exitGame, haveMoreGame, startMoreGame, isMusic,
                 getAbout, getHelp))

}
