#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Levels that aren't played in order. Their names are part of saved keys.
enum class TypeLevelSpecial : int32_t {
    经典模式 = 501,
    Boss争霸 = 502,
    回合游戏503 = 503,
    回合游戏504 = 504,
    回合游戏505 = 505,
    回合游戏506 = 506,
    回合游戏507 = 507,
    回合游戏VS = 520,
    特殊关卡 = 600,
};
ENUM_NAMES(TypeLevelSpecial)

enum class LevelStatue : int32_t { Close, Open, Lock };
ENUM_NAMES(LevelStatue)
enum class LevelCompleteType : int32_t { Distance, Time };

// May the player enter?
enum class EnterGameResult : int32_t { Success, Last_Level_Not_Complete, Lock_Physical, Lock_Star };

enum class PlayMusicID : int32_t { 获得奖励, 切换界面, 按钮点击, 返回按钮 };
ENUM_NAMES(PlayMusicID)

// What lies in a drop box.
enum class DropType : int32_t { Coin, Prop };
ENUM_NAMES(DropType)

}
