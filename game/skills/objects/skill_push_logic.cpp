#include "game/skills/objects/skill_push_logic.h"

#include "game/enemies/enemy_track_info.h"
#include "game/skills/objects/skill.h"

namespace game {

DESCRIBE(SkillPushLogic, SkillLogicBase,
         FIELDS(startDistance, rayDistance, isMoveCollider, trackInfo, distance, trackId, curDistance,
                backOutRoadDis, lastTrackDis, isRunAfterLevel, interval, skillObjs, startShakeTime,
                startShakeTimer, isSkillPush, useCameraMode, camObj, moveDelayTime, moveDelayTimer,
                closeCameraTime, closeCameraTimer) METHODS(Init, ShowSkillObjs))

}
