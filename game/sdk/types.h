#pragma once

#include "engine/base/delegate.h"
#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// The family of platforms that a module was built for.
enum class UPlatType : int32_t { GP, IOS, CN, HARMONYOS };
ENUM_NAMES(UPlatType)

// Kinds of advertisements, and how one ended.
enum class PushType : int32_t { AD = 0, Video = 1, WQZWall = 3 };
enum class AdPlayResultCode : int32_t { 成功 = 0, CD = 2, 上限, 其他广告播放中, 无数据, 跳过, 未知 };
ENUM_NAMES(PushType)
ENUM_NAMES(AdPlayResultCode)

using AdResultCallback =
    engine::Delegate<void(bool isSuccess, PushType type, AdPlayResultCode code, int32_t value)>;
using AdEcpmCallback =
    engine::Delegate<void(bool isSuccess, PushType type, AdPlayResultCode code, float ecpm)>;

// What the server gives or takes.
enum class GRewardType : int32_t {
    添加物品,
    升级物品,
    解锁到指定关卡,
    解锁后面关卡,
    开启全关卡,
    消耗物品,
    类型未知,
};
ENUM_NAMES(GRewardType)

enum class LInnerPushType : int32_t { ICON, Banner };
ENUM_NAMES(LInnerPushType)

// Whose servers a test request goes to.
enum class USDKType : int32_t { 安卓, 国内IOS, 海外IOS };
ENUM_NAMES(USDKType)

}
