#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What an enemy of a turn-based fight leaves.
enum class TypeEnemyTurnBasedDrop : int32_t { None, 怒气, 金币, 钻石 };
ENUM_NAMES(TypeEnemyTurnBasedDrop)

}
