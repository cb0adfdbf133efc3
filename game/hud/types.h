#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// The value of G_DataType::Game_Mode.
enum class GameModel : int32_t { None, 冒险模式, 回合模式, 经典模式, Boss模式, PK模式 };
ENUM_NAMES(GameModel)

// After a death: the way to the result, or back into the run.
enum class PushPageType : int32_t { Normal, Resurrect };
ENUM_NAMES(PushPageType)

// What is offered to the player.
enum class PushTypes : int32_t {
    Random = 1,
    Role,
    Skin,
    Pet,
    Rider,
    RoleGift,
    PetGift,
    RiderGift,
    Prop,
    Equip,
    Backpack,
    Hat,
    Ship,
    Mech,
};
ENUM_NAMES(PushTypes)

}
