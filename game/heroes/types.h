#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What a hero brings to a run.
enum class RoleSkill : int32_t { None, FreeRevive, Shield };
ENUM_NAMES(RoleSkill)

// A bonus is an amount or a percentage.
enum class AdditionType : int32_t { NONE, NUMBIC, Rate };
ENUM_NAMES(AdditionType)

}
