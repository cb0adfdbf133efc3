#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Up to 53 these are places in the obstacle table, counted from 0; the others name whole template tables.
enum class SpawnType : int32_t {
    Shikuai1,
    Shikuai2,
    Shikuai3,
    Tiaotai,
    Gold,
    Gudingpxie,
    Qiqiuzhadan,
    Lansedaxiang,
    Xiaomatou,
    Yidongeyu,
    Gudingeyu,
    Xiaohuangya,
    Tiaochushuimianqingwa,
    Yuwang,
    Shuilei,
    Yuqun,
    Fumu,
    Xinbiao,
    Shandongyanshi1,
    Shandongyanshi2,
    Shizhu1,
    Shizhu2,
    Zhongrushi,
    Gudingshirenyu,
    Daijiqingwa,
    Shirenhua1,
    Piaofumuban,
    Haitun,
    Shirenhua2,
    ShaYuTou,
    HaitunTou,
    HuidongPanxie,
    HuidongEyu,
    YidongShirenyu,
    YidongShirenyuHong,
    YidongShirenyuLan,
    Boss1, // also the boss table
    上跳石头,
    下滑单道木牌,
    下滑双道木牌,
    下滑三道木牌,
    下滑树,
    大渔网,
    大石头1,
    大石头2,
    小石头门,
    大石头门,
    木桶,
    加速带,
    单道障碍树,
    单道上走树,
    三道下滑树,
    汉堡,
    NPC小人,
    障碍物,
    收集物,
    道具,
    Num,
    道具赛道具,
    小怪,
    Fish, // in the boss table
    防守关障碍物,
};
ENUM_NAMES(SpawnType)

// How a row of pickups was authored, what shows it, in which order, and how each pickup arrives.
enum class SpawnGroupType : int32_t { 曲线, 手动 };
enum class SpawnGroupTriggerType : int32_t { 默认距离激活, 自定义距离激活, 触发器激活 };
enum class SpawnGroupShowType : int32_t { 同时出现, 顺序出现 };
enum class SpawnGroupEffectType : int32_t { 原地生成, 匀速下落, 抛物线 };
ENUM_NAMES(SpawnGroupType)
ENUM_NAMES(SpawnGroupTriggerType)
ENUM_NAMES(SpawnGroupShowType)
ENUM_NAMES(SpawnGroupEffectType)

// What lies on the road as a pickup: a spawnID is the place in the list `pickups` of Managers/SpawnManager,
// from 1.
namespace pickupID {
constexpr int32_t coin = 1, iceCream = 2, doubleCoin = 3, shield = 4, magnet = 5, medal = 6, pineapple = 7,
                  letter = 8, chest = 9, wings = 10, energy = 11, gift = 12;
}
// What lies on the road as a prop.
enum class PropSpawnType : int32_t {
    Magnet,
    Flyer, // leads to the rainbow road
    Shield,
    PetItem, // only without a pet
    GrowUp,
    DriverTiger,
    手枪,
    试玩手枪,
    回合制怒气,
    助战道具,
};
// Timed props of the run, started by SkillManager::UseProp.
enum class TypeProp : int32_t {
    Double = 3, // attack
    Shield,
    Clear, // the super skill
    DoubleCoin,
    Magnet,
};
ENUM_NAMES(PropSpawnType)
ENUM_NAMES(TypeProp)

// The numbers are those of the run's values of the same things.
enum class LocalPickUpType : int32_t {
    积分 = 36,
    金币 = 39,
    钻石 = 40,
    碎片 = 44,
    卡片 = 52,
    宝箱 = 53,
    抽奖券 = 57,
    蓝色能量 = 58,
};
ENUM_NAMES(LocalPickUpType)

}
