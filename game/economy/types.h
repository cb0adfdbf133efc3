/*
 * Gives the economy code its shared enums for where a payment began, what it pays for and what a
 * button offers. Equal names don't have equal numbers: Unlock is 0 in DealReason but 1 in
 * TypeButtonPay, so a value can't be cast from one to the other.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Where the player was when a purchase or an offer began.
enum class PayPosCustom : int32_t {
    AUTO = -3,
    UnDefine = -2,
    None = -1,
    主菜单界面 = 1,
    选人界面 = 2,
    宠物界面 = 4,
    机甲界面 = 5,
    技能界面 = 6,
    备战界面 = 7,
    游戏中界面 = 8,
    暂停界面 = 9,
    死亡复活界面 = 10,
    结算界面 = 11,
    提升战力界面 = 12,
    VIP界面 = 13,
    商店界面 = 14,
    七日登录界面 = 15,
    // Same number as the entry above, so the two compare equal and can't both be cases of one
    // switch.
    AD = 15,
    道具推送界面 = 16,
    // Shares 16 with the entry above in the same way.
    道具购买界面 = 16,
    机甲推送界面 = 17,
    联动礼包 = 91,
    新手礼包 = 92,
    机甲礼包 = 93,
    特惠礼包 = 94,
    人物礼包 = 95,
    宠物礼包 = 97,
    主宰礼包 = 98,
    联通专享礼包 = 99,
    推送封面到选人 = 100,
    推送选人到宠物 = 101,
    推送选人到机甲 = 102,
    推送游戏到死亡复活 = 103,
    推送死亡复活到结算 = 104,
    推送loading到封面 = 105,
    推送暂停到选人 = 106,
    推送选人到封面 = 107,
    推送选人到备战 = 108,
    推送结算到选人 = 109,
    推动备战到发布任务 = 110,
    十连抽界面 = 111,
    礼包界面 = 112,
};
ENUM_NAMES(PayPosCustom)

// What is paid for.
enum class DealReason : int32_t { Unlock, Upgrade, QuickUpgrade, QuickReborn, Other, UnlockExtended };
ENUM_NAMES(DealReason)

// What a price button offers.
enum class TypeButtonPay : int32_t { None, Unlock, Upgrade, Reborn, QuickUpgrade, QuickReborn };
ENUM_NAMES(TypeButtonPay)

}
