#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What a skill record fires. Only Fly, Mech and PetSkill have levels of their own.
enum class SkillTypeV2 : int32_t {
    None,
    SpeedUp,
    Fly,
    Magnet,
    GrowUp,
    ClearObstacle,
    Resurrect,
    DeathGoOn,
    ObstacleToGold,
    Shield,
    Mech,
    PetSkill,
};
ENUM_NAMES(SkillTypeV2)

// A shield, a magnet or double coins, whoever gives them. Pets' skills have times of their own.
constexpr float propSeconds = 10;

// The timed effects on a runner.
enum class SkillType : int32_t {
    NONE,
    GrowUp,
    MAGNET,
    SPEEDUP,
    FLY_BY_PET,
    CLEANOBSTACLE,
    SHIELD,
    OBSTACLE_TO_GOLD,
    FLY_BY_ITEM, // any flight
    RIDE_DRIVER,
    RIDE_TIGER,
    ChangeMusic,
    SnowBall,
    SkillMusic,
    DoubleCoin,
    ShipEat = 16,
    ShipFire,
};
enum class SkillLauncher : int32_t { NONE, PLAYER, PET, NPC, Driver };
ENUM_NAMES(SkillType)
ENUM_NAMES(SkillLauncher)

// What a skill's object does on the road: Skill::SkillType.
enum class SkillObjectType : int32_t { 曲线追踪, 道路推进, 高空坠落, 铺金币, 护盾, 吸铁石 };
ENUM_NAMES(SkillObjectType)

// How the camera swings around the hero in the close-up of the super and mech skills.
enum class YiJiBiShaState : int32_t { 转到面前, 等待, 转回去 };
ENUM_NAMES(YiJiBiShaState)

}
