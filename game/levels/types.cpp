/*
 * Gives the level enums their names at run time; a new enumerator belongs in its list here too.
 */
#include "game/levels/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(TypeLevelSpecial, 经典模式, Boss争霸, 回合游戏503, 回合游戏504, 回合游戏505, 回合游戏506,
              回合游戏507, 回合游戏VS, 特殊关卡)
DESCRIBE_ENUM(LevelStatue, Close, Open, Lock)
DESCRIBE_ENUM(PlayMusicID, 获得奖励, 切换界面, 按钮点击, 返回按钮)
DESCRIBE_ENUM(DropType, Coin, Prop)

}
