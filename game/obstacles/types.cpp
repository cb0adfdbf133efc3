/*
 * Gives the obstacle and building enums their lists of enumerator names, matching the ENUM_NAMES
 * declarations in the header.
 */
#include "game/obstacles/types.h"

#include "engine/base/describe.h"

namespace game {

// The names here repeat the header's enumerators in the same order, so a change there has to be
// made here too. A place in the list isn't always the value: in BrokenLineSpawnType the first name
// stands for 54, not 0.
DESCRIBE_ENUM(BuildStyle, 普通, 雪地, None)
DESCRIBE_ENUM(ObstacleType, 静态障碍, 两点移动, 原地漂浮, 曲线移动, 积木动画, 折线移动, 多功能)
DESCRIBE_ENUM(TriggerType, 普通, 上跳, 下滑)
DESCRIBE_ENUM(TriggerResult, 角色受伤, 生成物体, 点击击飞, 碰撞击飞, 加速, 弹跳, 收集, 生成收集物组,
              不销毁加角色受伤, 复活销毁加角色受伤, 中毒, 道路弯曲, 减速, 打击BOSS, 播放屏幕特效, 主角跟随,
              结束游戏, 无结果)
DESCRIBE_ENUM(ObstacleAudioType, 无, 无限循环, 动画触发, 碰撞触发, 距离触发)
DESCRIBE_ENUM(ObstacleAnimType, 无, 待机循环, 待机循环加距离触发, 播放一次加距离触发, 距离触发加待机循环,
              待机循环加碰撞触发, 随机动画, 循环抵达目标点触发, 距离触发加循环抵达目标点静止,
              距离触发加随机动画, 距离触发一个动画, 时间触发连环动画, 原点触发一个动画)
DESCRIBE_ENUM(ParticleType, 无, 距离触发, 碰撞触发)
DESCRIBE_ENUM(CameraParamType, 无, 替换相机参数加自动恢复)
DESCRIBE_ENUM(ResurrectionType, 原地复活, 自定义点复活)
DESCRIBE_ENUM(ActiveType, 距离激活, 触发器激活, 关键帧激活, 原点激活, 无条件激活)
DESCRIBE_ENUM(MoveSpaceType, 相对世界位置移动, 相对局部位置移动)
DESCRIBE_ENUM(KeyframeAnimType, 行走循环, 行走循环加关键帧动画)
DESCRIBE_ENUM(ObstacleContainerType, 两点移动, 曲线移动)
DESCRIBE_ENUM(BrokenLineOpenType, 扔物品, 抓物品)
DESCRIBE_ENUM(BrokenLineSpawnType, 障碍物, 收集物)
DESCRIBE_ENUM(BrokenLineType, 动画播放完触发, 折点触发)
DESCRIBE_ENUM(ObstacleEndPointsMode, AUTO, AUTOCLOSED, EXPLICIT)
DESCRIBE_ENUM(ObstacleWrapMode, ONCE, LOOP)

}
