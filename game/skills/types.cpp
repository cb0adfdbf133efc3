/*
 * Lists the enumerators of the skill enums for DESCRIBE_ENUM, in the order of their declarations.
 * SkillType's values skip 15, so from ShipEat on a name's place isn't its value.
 */
#include "game/skills/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(SkillTypeV2, None, SpeedUp, Fly, Magnet, GrowUp, ClearObstacle, Resurrect, DeathGoOn,
              ObstacleToGold, Shield, Mech, PetSkill)
DESCRIBE_ENUM(SkillType, NONE, GrowUp, MAGNET, SPEEDUP, FLY_BY_PET, CLEANOBSTACLE, SHIELD, OBSTACLE_TO_GOLD,
              FLY_BY_ITEM, RIDE_DRIVER, RIDE_TIGER, ChangeMusic, SnowBall, SkillMusic, DoubleCoin, ShipEat,
              ShipFire)
DESCRIBE_ENUM(SkillLauncher, NONE, PLAYER, PET, NPC, Driver)
DESCRIBE_ENUM(SkillObjectType, 曲线追踪, 道路推进, 高空坠落, 铺金币, 护盾, 吸铁石)
DESCRIBE_ENUM(YiJiBiShaState, 转到面前, 等待, 转回去)

}
