/*
 * Registers the value names of the road's three enums, in declared order.
 */
#include "game/road/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(MapType, 指定, 随机, 打组, 特殊, 随机组, 分叉路)
DESCRIBE_ENUM(GroundType, Normal, IsLoading, Rainbow, Boss, Tutorial, Choose)
DESCRIBE_ENUM(TimeTravelExitType, 默认, 进出口相连, 出口在道路尽头)

}
