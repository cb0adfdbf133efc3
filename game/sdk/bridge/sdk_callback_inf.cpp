#include "game/sdk/bridge/sdk_callback_inf.h"

namespace game {

DESCRIBE(SDKCallbackInf, Component,
         METHODS(onMailCountChanged, giveUserReward, reduceUserItems, commonMethod, onGotPackListData,
                 jumpPage, UseUIMode))

}
