#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Of the buildings beside the road.
enum class BuildStyle : int32_t { 普通, 雪地, None };
ENUM_NAMES(BuildStyle)

// How an obstacle moves.
enum class ObstacleType : int32_t {
    静态障碍,
    两点移动, // MoveObstacleAttribute
    原地漂浮, // WaveObstacleAttribute
    曲线移动, // SplineObstacleAttribute
    积木动画, // one of several block figures
    折线移动, // BrokenLineAttribute
    多功能    // a timed list of small steps
};
// Contact that doesn't count: none, in a jump, in a slide.
enum class TriggerType : int32_t { 普通, 上跳, 下滑 };
// What touching an obstacle does.
enum class TriggerResult : int32_t {
    角色受伤,
    生成物体,
    点击击飞, // a tap does it
    碰撞击飞,
    加速,
    弹跳,
    收集,
    生成收集物组,
    不销毁加角色受伤,
    复活销毁加角色受伤, // kills; the revival clears it away
    中毒,
    道路弯曲,
    减速,
    打击BOSS, // nothing of its own
    播放屏幕特效,
    主角跟随, // carries the player
    结束游戏, // of a race
    无结果
};
enum class ObstacleAudioType : int32_t { 无, 无限循环, 动画触发, 碰撞触发, 距离触发 };
enum class ObstacleAnimType : int32_t {
    无,
    待机循环,
    待机循环加距离触发,
    播放一次加距离触发,
    距离触发加待机循环,
    待机循环加碰撞触发,
    随机动画,
    循环抵达目标点触发,
    距离触发加循环抵达目标点静止,
    距离触发加随机动画,
    距离触发一个动画,
    时间触发连环动画,
    原点触发一个动画
};
enum class ParticleType : int32_t { 无, 距离触发, 碰撞触发 };
enum class CameraParamType : int32_t { 无, 替换相机参数加自动恢复 };
enum class ResurrectionType : int32_t { 原地复活, 自定义点复活 };
ENUM_NAMES(ObstacleType)
ENUM_NAMES(TriggerType)
ENUM_NAMES(TriggerResult)
ENUM_NAMES(ObstacleAudioType)
ENUM_NAMES(ObstacleAnimType)
ENUM_NAMES(ParticleType)
ENUM_NAMES(CameraParamType)
ENUM_NAMES(ResurrectionType)

// What starts a motion.
enum class ActiveType : int32_t { 距离激活, 触发器激活, 关键帧激活, 原点激活, 无条件激活 };
enum class MoveSpaceType : int32_t { 相对世界位置移动, 相对局部位置移动 };
enum class KeyframeAnimType : int32_t { 行走循环, 行走循环加关键帧动画 };
enum class ObstacleContainerType : int32_t { 两点移动, 曲线移动 };
ENUM_NAMES(ActiveType)
ENUM_NAMES(MoveSpaceType)
ENUM_NAMES(KeyframeAnimType)
ENUM_NAMES(ObstacleContainerType)

// Of an obstacle on a broken line: it lets an item go, or takes one.
enum class BrokenLineOpenType : int32_t { 扔物品, 抓物品 };
enum class BrokenLineSpawnType : int32_t { 障碍物 = 54, 收集物 = 55 }; // as in SpawnType
// When the next animation follows.
enum class BrokenLineType : int32_t { 动画播放完触发, 折点触发 };
ENUM_NAMES(BrokenLineOpenType)
ENUM_NAMES(BrokenLineSpawnType)
ENUM_NAMES(BrokenLineType)

enum class ObstacleEndPointsMode : int32_t { AUTO, AUTOCLOSED, EXPLICIT };
enum class ObstacleWrapMode : int32_t { ONCE, LOOP };
ENUM_NAMES(ObstacleEndPointsMode)
ENUM_NAMES(ObstacleWrapMode)

}
