#include "game/sdk/bridge/sdk_getter.h"

namespace game {

DESCRIBE(SDKAction, Component, METHODS(onResult))
DESCRIBE(SDKGetterInf, Component, METHODS(getUserData, GetActivityNeedDataJson))

}
