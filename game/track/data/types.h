/*
 * Enums that the road's records use as fields and as type ids. ENUM_NAMES declares the names of an
 * enum, and types.cpp lists them. The type ids of generators and modifiers have no such names;
 * they work by number.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
// A declaration is enough for ENUM_NAMES, so users of this header don't depend on the full
// definition.
struct EnumNames;
}

// Stored by member name: a renamed member is lost in every road file.
namespace game {

enum class SegmentType : int32_t { None, Sequence };
enum class BuildLoadType : int32_t { 允许动态加载, 仅允许静态加载 };
enum class PipeRoadType : int32_t { 无, 变道换路径, 禁止变道 };
ENUM_NAMES(SegmentType)
ENUM_NAMES(BuildLoadType)
ENUM_NAMES(PipeRoadType)

enum class TrackMaterialType : int32_t {
    Snow,
    Water,
    River,
    高架桥,
    钢管,
    室外,
    室内,
    TrackMateriaifencha1,
    TrackMateriaifencha2,
    室内2,
    特殊关卡,
    彩虹,
};
enum class WaypointInterpolatorType : int32_t { 三次插值样条曲线, 直线, 贝塞尔曲线, 圆弧曲线 };
ENUM_NAMES(TrackMaterialType)
ENUM_NAMES(WaypointInterpolatorType)

// Type ids of the generator and modifier records.
enum class TrackMeshGeneratorType : int32_t { None, Default, Default3D, Empty, Water };
enum class RoadShoulderMeshGeneratorType : int32_t { None, Default };
enum class SidewallMeshGeneratorType : int32_t { None, Wall, Cave, Empty, Hill };
enum class ExtraSidewallMeshGeneratorType : int32_t { None, BigCave };
// The position is the id: waypoint_modifier.cpp registers its classes under 0 and 1 to match. A
// new member goes at the end, or the ids after it shift.
enum class WaypointModifierType : int32_t { None, CaveLighting };

enum class ObstacleMoreState : int32_t { 初始化, 激活 };
enum class ObstacleMoreItemType : int32_t { 显示, 隐藏, 移动, 旋转, 动画 };
enum class ObstacleDebuffType : int32_t { NPC, 自己 };
ENUM_NAMES(ObstacleMoreState)
ENUM_NAMES(ObstacleMoreItemType)
ENUM_NAMES(ObstacleDebuffType)

enum class BackEnemyAttackType : int32_t { 冲向主角, 逃跑, 持续僵持 };
enum class DontMeetEnemyMoveType : int32_t { 仅空中移动, 空中落地移动 };
enum class DefendEnemyMoveType : int32_t { 冲向主角攻击, 曲线移动不攻击, 静止 };
ENUM_NAMES(BackEnemyAttackType)
ENUM_NAMES(DontMeetEnemyMoveType)
ENUM_NAMES(DefendEnemyMoveType)

enum class BossDataDropItemObsType : int32_t { 障碍物, 收集物 };
enum class PlebRunState : int32_t { 正常行走, 逆向行走 };
// The numbers are those of the run's values of the same things.
enum class PlebDataPickupType : int32_t {
    // Write a number for each new member: without one, a member placed after 金币 would become 40
    // and equal 钻石.
    积分 = 36,
    金币 = 39,
    钻石 = 40,
    碎片 = 44,
    卡片 = 52,
    宝箱 = 53,
    抽奖券 = 57
};
ENUM_NAMES(BossDataDropItemObsType)
ENUM_NAMES(PlebRunState)
ENUM_NAMES(PlebDataPickupType)

}
