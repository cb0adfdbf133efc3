/*
 * Supplies the member names of the enums that types.h declares with ENUM_NAMES. The lists repeat
 * the enums by hand, so a member added or renamed there must be changed here too, or its name and
 * its value no longer belong together.
 */
#include "game/track/data/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(SegmentType, None, Sequence)
DESCRIBE_ENUM(BuildLoadType, 允许动态加载, 仅允许静态加载)
DESCRIBE_ENUM(PipeRoadType, 无, 变道换路径, 禁止变道)
DESCRIBE_ENUM(TrackMaterialType, Snow, Water, River, 高架桥, 钢管, 室外, 室内, TrackMateriaifencha1,
              TrackMateriaifencha2, 室内2, 特殊关卡, 彩虹)
DESCRIBE_ENUM(WaypointInterpolatorType, 三次插值样条曲线, 直线, 贝塞尔曲线, 圆弧曲线)
DESCRIBE_ENUM(ObstacleMoreState, 初始化, 激活)
DESCRIBE_ENUM(ObstacleMoreItemType, 显示, 隐藏, 移动, 旋转, 动画)
DESCRIBE_ENUM(ObstacleDebuffType, NPC, 自己)
DESCRIBE_ENUM(BackEnemyAttackType, 冲向主角, 逃跑, 持续僵持)
DESCRIBE_ENUM(DontMeetEnemyMoveType, 仅空中移动, 空中落地移动)
DESCRIBE_ENUM(DefendEnemyMoveType, 冲向主角攻击, 曲线移动不攻击, 静止)
DESCRIBE_ENUM(BossDataDropItemObsType, 障碍物, 收集物)
DESCRIBE_ENUM(PlebRunState, 正常行走, 逆向行走)
DESCRIBE_ENUM(PlebDataPickupType, 积分, 金币, 钻石, 碎片, 卡片, 宝箱, 抽奖券)

}
