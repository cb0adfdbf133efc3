/*
 * Describes ObstacleDebuffInfo, with void in place of a base, and gives each new one its own
 * debuffVO, so that pointer starts out filled.
 */
#include "game/run/obstacle_debuff_info.h"

#include "game/run/character_control.h"
#include "game/track/data/obstacle_records.h"

namespace game {

DESCRIBE(ObstacleDebuffInfo, void,
         FIELDS(characterControl, debuffVO, isDebuff, debuffTimeCurr, debuffValueCurr)
             METHODS(Init, Update, UpdateNPC, UpdateSelf, UpdateCheckDebuff, HitProp, RemovePleb))

ObstacleDebuffInfo::ObstacleDebuffInfo() : debuffVO(std::make_shared<ObstacleComponentDebuffVO>()) {}

}
