#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What an obstacle is to computer-run runners: nothing, something to dodge, something to take.
enum class AIType : int32_t { 忽略, 普通, 道具 };
ENUM_NAMES(AIType)

// How a level's own rival enters.
enum class NpcOpenType : int32_t { 从后方跑出, 前方待机触发跑, 迎面受惊吓掉头跑 };
ENUM_NAMES(NpcOpenType)

// How a killed enemy's coins spread: EnemyLostItemGroup::MoveType.
enum class EnemyLostItemMoveType : int32_t { 匀速, 加速, 减速 };
ENUM_NAMES(EnemyLostItemMoveType)

}
