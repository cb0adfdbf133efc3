/*
 * Lists the names of the economy enums for the engine's descriptions. An enumerator added to or
 * renamed in the header has to be changed here as well, since the lists are kept by hand.
 */
#include "game/economy/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(PayPosCustom, AUTO, UnDefine, None, 主菜单界面, 选人界面, 宠物界面, 机甲界面, 技能界面,
              备战界面, 游戏中界面, 暂停界面, 死亡复活界面, 结算界面, 提升战力界面, VIP界面, 商店界面,
              七日登录界面, AD, 道具推送界面, 道具购买界面, 机甲推送界面, 联动礼包, 新手礼包, 机甲礼包,
              特惠礼包, 人物礼包, 宠物礼包, 主宰礼包, 联通专享礼包, 推送封面到选人, 推送选人到宠物,
              推送选人到机甲, 推送游戏到死亡复活, 推送死亡复活到结算, 推送loading到封面, 推送暂停到选人,
              推送选人到封面, 推送选人到备战, 推送结算到选人, 推动备战到发布任务, 十连抽界面, 礼包界面)

DESCRIBE_ENUM(DealReason, Unlock, Upgrade, QuickUpgrade, QuickReborn, Other, UnlockExtended)
DESCRIBE_ENUM(TypeButtonPay, None, Unlock, Upgrade, Reborn, QuickUpgrade, QuickReborn)

}
