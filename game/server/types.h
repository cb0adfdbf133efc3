/*
 * Holds the enums that the server code shares, with fixed 32-bit storage and partly fixed numbers.
 * Where a value is written out, the following ones count up from it, so inserting an enumerator in
 * the middle shifts those behind it.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
// Declared only, which keeps the full describe header out of the files that include this one.
struct EnumNames;
}

namespace game {

// Why the player is told that something can't be done.
enum class NOTE_FROM : int32_t { OPEN_RANK = 1, GET_RANK_DATA, OPEN_GAME_CENTER };
enum class NOTE_REASON : int32_t { NO_NET };
ENUM_NAMES(NOTE_FROM)
ENUM_NAMES(NOTE_REASON)

enum class SDKType : int32_t { None, Qihoo, Baidu, QQ, PPS, AnZhi, Momo, LeTV, Lenvov, MI };
ENUM_NAMES(SDKType)

// Why money was spent, and on which screen.
enum class PayReason : int32_t { Buy = 1, Unlock_Level, Upgrade_Weapon, Upgrade_Role };
// Counts on from AD = 1, so 选人界面 is 2 and 结束重新开始游戏界面 is 24; 25 to 29 are unused.
enum class PayPos : int32_t {
    UnDefine = -2,
    None = -1,
    AD = 1,
    选人界面,
    武器界面,
    宠物界面,
    坐骑界面,
    换肤界面,
    选关界面,
    关前推送界面,
    结算推送界面,
    升级界面,
    游戏中升级界面,
    商店界面,
    十连抽界面,
    大转盘界面,
    VIP界面,
    运行界面,
    死亡复活界面,
    提升能力界面,
    账号升级界面,
    掉落礼包,
    大礼包界面,
    关卡结算界面,
    翻牌界面,
    结束重新开始游戏界面,
    游戏自定义开始 = 30,
};
ENUM_NAMES(PayReason)
ENUM_NAMES(PayPos)

enum class LogType : int32_t {
    死亡日志 = 1,
    消费日志 = 2,
    产出日志 = 5,
    // Follows 5, so this is 6 and the next two are 7 and 8; 3, 4 and 9 are unused.
    临时日志,
    点击日志,
    页面跳转日志,
    界面展示日志 = 10,
};
ENUM_NAMES(LogType)

// How the server took a score.
enum class LCFreeRankUploadCode : int32_t {
    INVALID = 0,
    SUCCESS = 1,
    CONFIG_NOT_FOUNT = 1000,
    // The failures count up from 1000: this is 1001, and DATA_REPEAT is 1005.
    SCORE_ERROR,
    DB_ERROR,
    BLACK_USER,
    DATA_TIME_ERROR,
    DATA_REPEAT,
};
ENUM_NAMES(LCFreeRankUploadCode)

}
