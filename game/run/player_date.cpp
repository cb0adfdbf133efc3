/*
 * Registers PlayerDate's fields and methods by name and gives a new object its own
 * ObstacleDebuffInfo, so that debuffInfo is set from construction on and Dizziness can read
 * debuffInfo->isDebuff without a null check.
 */
#include "game/run/player_date.h"

#include "game/run/buff_prop_info.h"
#include "game/run/character_control.h"
#include "game/run/obstacle_debuff_info.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(PlayerDate, void,
         FIELDS(isHavePet, isTakePet, debuffInfo, isTakeDriver, isDriving, buffInfo, isBuffProtect, character,
                comboCount, comboCD, useShieldCount, lastComboTime, ls1, ls2)
             METHODS(onStartGame, updateInfo, onGotComboObj, canHitBuyOtherCharacter, canUseBufferItem,
                     isCanGoOnWhenDied, isCanUseShield))

PlayerDate::PlayerDate() : debuffInfo(std::make_shared<ObstacleDebuffInfo>()) {}

}
