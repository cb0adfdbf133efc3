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

// How an enemy and the player come together: EnemyControl::CrossType.
enum class EnemyCrossType : int32_t { 相遇, 不相遇, 追赶, 倒退, 静止, 防守 };
ENUM_NAMES(EnemyCrossType)

// How an enemy comes in: EnemyControl::MoveType.
enum class EnemyMoveType : int32_t { 直线移动, 曲线移动, 抛物线 };
ENUM_NAMES(EnemyMoveType)

// How it moves about its place: EnemyControl::MovePathType.
enum class EnemyMovePathType : int32_t { 无, 两点移动, 曲线移动 };
ENUM_NAMES(EnemyMovePathType)

// How a killed enemy's coins spread: EnemyLostItemGroup::MoveType.
enum class EnemyLostItemMoveType : int32_t { 匀速, 加速, 减速 };
ENUM_NAMES(EnemyLostItemMoveType)

}
