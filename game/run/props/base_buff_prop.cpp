#include "game/run/props/base_buff_prop.h"

#include "game/run/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(BaseBuffProp, Component,
         FIELDS(type, spawnID, buffKeepDuration, showRate, isShow, needhideModel, rewardItem, autoCreateTime,
                isTriggerd, isReward, rewardRate, isRandomRate, money, curReCreateTime)
             METHODS(Serialize, activeThis))

}
