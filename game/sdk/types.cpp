/*
 * Lists the enumerators of the SDK's enums by name for the engine. An enumerator added in a header
 * must be added here as well.
 */
#include "game/sdk/types.h"

#include "game/sdk/ads/types.h"
#include "game/sdk/ui/types.h"

#include "engine/base/describe.h"

namespace game {

// A place in a list isn't the value: PushType jumps from 1 to 3, AdPlayResultCode from 0 to 2.
DESCRIBE_ENUM(UPlatType, GP, IOS, CN, HARMONYOS)
DESCRIBE_ENUM(PushType, AD, Video, WQZWall)
DESCRIBE_ENUM(AdPlayResultCode, 成功, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知)
DESCRIBE_ENUM(GRewardType, 添加物品, 升级物品, 解锁到指定关卡, 解锁后面关卡, 开启全关卡, 消耗物品, 类型未知)
DESCRIBE_ENUM(LInnerPushType, ICON, Banner)
DESCRIBE_ENUM(USDKType, 安卓, 国内IOS, 海外IOS)

DESCRIBE_ENUM(AdType, Null, AD, Video, Banner, ScreenVideo, NativeModel, NatveRendering, OpenScreen,
              InformationFlow, FloatIcon)
DESCRIBE_ENUM(AdStatus, NO_ADVANCE, RATE_SKIP, NO_CONFIG, NO_READY, ERROR, PLAYING, PALY_TIMES_LIMIT, READY)

DESCRIBE_ENUM(IosThirdADType, home键, 主界面, 暂停界面, 死亡复活界面, 机甲界面, 宠物界面)

}
