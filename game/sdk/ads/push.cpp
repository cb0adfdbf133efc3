#include "game/sdk/ads/push.h"

namespace game {

DESCRIBE(VexAdResultCallback, Component,
         METHODS(OnSuccess, OnFail, OnSkip, OnNoData, OnPlaying, OnLimit, OnCD, OnWQZWallReward, toString))

}
