#include "game/enemies/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(AIType, 忽略, 普通, 道具)
DESCRIBE_ENUM(NpcOpenType, 从后方跑出, 前方待机触发跑, 迎面受惊吓掉头跑)
DESCRIBE_ENUM(EnemyLostItemMoveType, 匀速, 加速, 减速)

}
