#include "game/skills/objects/skill_coin_logic.h"

#include "game/enemies/enemy_track_info.h"
#include "game/skills/objects/skill.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(SkillCoinLogic, SkillLogicBase,
         FIELDS(coinMinDistance, coinDeltaDistance, targetDistance, row, moveSpeed, startDistance,
                moveDistance, trackInfo, hitpoints, trackId, camera, UICamera, cameraShowTime,
                cameraShowTimer, isRunAfterLevel, isDefending) METHODS(Init, Initalization, CheckSlope))

}
