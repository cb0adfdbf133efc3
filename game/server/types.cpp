/*
 * Lists the enumerators of types.h by name, without their numbers, which the header alone sets.
 * One that is renamed or removed there must be changed here too, and a new one is missing from the
 * names until it is added.
 */
#include "game/server/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(NOTE_FROM, OPEN_RANK, GET_RANK_DATA, OPEN_GAME_CENTER)
DESCRIBE_ENUM(NOTE_REASON, NO_NET)
DESCRIBE_ENUM(SDKType, None, Qihoo, Baidu, QQ, PPS, AnZhi, Momo, LeTV, Lenvov, MI)
DESCRIBE_ENUM(PayReason, Buy, Unlock_Level, Upgrade_Weapon, Upgrade_Role)
DESCRIBE_ENUM(PayPos, UnDefine, None, AD, 选人界面, 武器界面, 宠物界面, 坐骑界面, 换肤界面, 选关界面,
              关前推送界面, 结算推送界面, 升级界面, 游戏中升级界面, 商店界面, 十连抽界面, 大转盘界面, VIP界面,
              运行界面, 死亡复活界面, 提升能力界面, 账号升级界面, 掉落礼包, 大礼包界面, 关卡结算界面,
              翻牌界面, 结束重新开始游戏界面, 游戏自定义开始)
DESCRIBE_ENUM(LogType, 死亡日志, 消费日志, 产出日志, 临时日志, 点击日志, 页面跳转日志, 界面展示日志)
DESCRIBE_ENUM(LCFreeRankUploadCode, INVALID, SUCCESS, CONFIG_NOT_FOUNT, SCORE_ERROR, DB_ERROR, BLACK_USER,
              DATA_TIME_ERROR, DATA_REPEAT)

}
