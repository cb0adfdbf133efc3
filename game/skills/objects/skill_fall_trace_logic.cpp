#include "game/skills/objects/skill_fall_trace_logic.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/skills/objects/skill.h"

namespace game {

DESCRIBE(SkillTrackBase, SkillLogicBase, FIELDS(target, obstacleComp, distance, index, otherTypeTarget))
DESCRIBE(SkillFallTraceLogic, SkillTrackBase,
         FIELDS(interval, rangeShift, rangeDistance, fallAngle, startPoint, endPoint, localEndPoint,
                targetPos, hitEffect, hitEffectShowTime, waitRecycle, hitEffectTimer, StartHeight, gravity,
                curSpeed, moveDir))

}
