/*
 * Lists the value names of six enumerations for the engine, each in the order of types.h.
 */
#include "game/enemies/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(AIType, 忽略, 普通, 道具)
DESCRIBE_ENUM(NpcOpenType, 从后方跑出, 前方待机触发跑, 迎面受惊吓掉头跑)
DESCRIBE_ENUM(EnemyCrossType, 相遇, 不相遇, 追赶, 倒退, 静止, 防守)
DESCRIBE_ENUM(EnemyMoveType, 直线移动, 曲线移动, 抛物线)
DESCRIBE_ENUM(EnemyMovePathType, 无, 两点移动, 曲线移动)
DESCRIBE_ENUM(EnemyLostItemMoveType, 匀速, 加速, 减速)

}
