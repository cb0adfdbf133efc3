/*
 * Describes the names of both enums in the order of their values.
 */
#include "game/tasks/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(RandomMissionType, None, Mibo, TresureBox, CoinBag, PropItem, PlayerRank)
DESCRIBE_ENUM(BoxType, 游戏获得, 视频获得, 金币购买, 钻石购买, 周期获得)

}
