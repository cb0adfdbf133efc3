/*
 * Registers the names of both enums from types.h; the lists give names without numbers, and the
 * numbers stay in the header.
 */
#include "game/tasks/offers/types.h"

namespace game {

DESCRIBE_ENUM(IosVideoType, none, 视频礼包, 选人界面, 钻石金币不足界面, 商店界面, 复活界面, 宠物界面,
              备战界面, 机甲技能界面, Pemba视频礼包界面, 死亡复活试用界面, 最高分双倍奖励, 拼图界面,
              备战界面视频宝箱, 电视机视频礼包, 刷新任务按钮, 角色技能试用, 结算双倍奖励, 结算界面宝箱,
              每日视频奖励, 转盘广告抽奖, 限时广告宝箱)
DESCRIBE_ENUM(TypeActivity, Fish, Shoot, Run)

}
