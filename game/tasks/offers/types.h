/*
 * Two enums with fixed 32-bit values: the places of videos, and the activities, whose numbers from
 * 0 serve UIActivityIntroduction as indexes.
 */
#pragma once

#include "engine/base/describe.h"

#include <cstdint>

namespace game {

// Where a video plays, by the numbers of one store.
enum class IosVideoType : int32_t {
    // The places count down from -1 to -21 without a gap.
    none = 0,
    视频礼包 = -1,
    选人界面 = -2,
    钻石金币不足界面 = -3,
    商店界面 = -4,
    复活界面 = -5,
    宠物界面 = -6,
    备战界面 = -7,
    机甲技能界面 = -8,
    Pemba视频礼包界面 = -9,
    死亡复活试用界面 = -10,
    最高分双倍奖励 = -11,
    拼图界面 = -12,
    备战界面视频宝箱 = -13,
    电视机视频礼包 = -14,
    刷新任务按钮 = -15,
    角色技能试用 = -16,
    结算双倍奖励 = -17,
    结算界面宝箱 = -18,
    每日视频奖励 = -19,
    转盘广告抽奖 = -20,
    限时广告宝箱 = -21,
};
ENUM_NAMES(IosVideoType)

enum class TypeActivity : int32_t { Fish, Shoot, Run };
ENUM_NAMES(TypeActivity)

}
