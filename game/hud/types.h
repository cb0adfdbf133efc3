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

}
