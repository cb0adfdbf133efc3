/*
 * Lists the enumerators of the enums that types.h marks with ENUM_NAMES, so that their names are
 * known at run time.
 */
#include "game/pickups/types.h"

#include "engine/base/describe.h"

namespace game {

// Holds names without numbers; those come from the header, where TypeProp starts at 3. A new
// enumerator has to be added in both places. Num is 57 and not the count, as four more follow it.
DESCRIBE_ENUM(SpawnType, Shikuai1, Shikuai2, Shikuai3, Tiaotai, Gold, Gudingpxie, Qiqiuzhadan, Lansedaxiang,
              Xiaomatou, Yidongeyu, Gudingeyu, Xiaohuangya, Tiaochushuimianqingwa, Yuwang, Shuilei, Yuqun,
              Fumu, Xinbiao, Shandongyanshi1, Shandongyanshi2, Shizhu1, Shizhu2, Zhongrushi, Gudingshirenyu,
              Daijiqingwa, Shirenhua1, Piaofumuban, Haitun, Shirenhua2, ShaYuTou, HaitunTou, HuidongPanxie,
              HuidongEyu, YidongShirenyu, YidongShirenyuHong, YidongShirenyuLan, Boss1, 上跳石头,
              下滑单道木牌, 下滑双道木牌, 下滑三道木牌, 下滑树, 大渔网, 大石头1, 大石头2, 小石头门, 大石头门,
              木桶, 加速带, 单道障碍树, 单道上走树, 三道下滑树, 汉堡, NPC小人, 障碍物, 收集物, 道具, Num,
              道具赛道具, 小怪, Fish, 防守关障碍物)
DESCRIBE_ENUM(SpawnGroupType, 曲线, 手动)
DESCRIBE_ENUM(SpawnGroupTriggerType, 默认距离激活, 自定义距离激活, 触发器激活)
DESCRIBE_ENUM(SpawnGroupShowType, 同时出现, 顺序出现)
DESCRIBE_ENUM(SpawnGroupEffectType, 原地生成, 匀速下落, 抛物线)
DESCRIBE_ENUM(PropSpawnType, Magnet, Flyer, Shield, PetItem, GrowUp, DriverTiger, 手枪, 试玩手枪, 回合制怒气,
              助战道具)
DESCRIBE_ENUM(TypeProp, Double, Shield, Clear, DoubleCoin, Magnet)
DESCRIBE_ENUM(LocalPickUpType, 积分, 金币, 钻石, 碎片, 卡片, 宝箱, 抽奖券, 蓝色能量)

}
