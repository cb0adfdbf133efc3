/*
 * Defines the kinds of run mission and of chest. RandomMissionManager casts numbers to the former,
 * so their order matters.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

enum class RandomMissionType : int32_t { None, Mibo, TresureBox, CoinBag, PropItem, PlayerRank };
ENUM_NAMES(RandomMissionType)

// How a chest is had.
enum class BoxType : int32_t { 游戏获得, 视频获得, 金币购买, 钻石购买, 周期获得 };
ENUM_NAMES(BoxType)

}
