/*
 * Holds the enumerations shared by the menus, the payment regions and the play logs, each with an
 * ENUM_NAMES line for its names. The log enumerations count up from separate bases, so that pages,
 * buttons, tutorials and first steps have numbers that do not overlap.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What the hero shows in the menus, and where their camera goes.
enum class RoleAni : int32_t { None, Select, Idle, Upgrade };
enum class CameraType : int32_t { 主角, 机甲, 备战 };
ENUM_NAMES(RoleAni)
ENUM_NAMES(CameraType)

enum class IOSPayArea : int32_t { 国外版, 国内版 };
ENUM_NAMES(IOSPayArea)

// --- numbers of the play logs

enum class LogPageId : int32_t {
    // Entries without a number count on from here: the first page is 10001 and the last 10019.
    // Inserting one in the middle would renumber those after it, so new pages belong at the end.
    None = 10000,
    七日登录界面,
    VIP特权界面,
    选人界面,
    人物技能界面,
    宝箱界面,
    机甲界面,
    机甲技能界面,
    宠物界面,
    宠物技能界面,
    备战界面,
    发布任务界面,
    游戏UI界面,
    接力界面,
    复活界面,
    首页,
    pk赛等待界面,
    新年奖励界面,
    单局任务完成奖励界面,
    每日广告视频界面,
};
enum class LogBtnID : int32_t {
    // The buttons run from 11001 to 11030, and their order fixes these numbers too.
    None = 11000,
    宝箱界面入口,
    Pemba救援队礼包入口,
    Brimble人物礼包入口,
    Tarro礼包入口,
    机甲礼包入口,
    宠物技能按钮,
    机甲技能按钮,
    角色技能按钮,
    双倍金币按钮,
    护盾按钮,
    吸铁石按钮,
    接力按钮,
    开始游戏按钮,
    特权按钮,
    签到按钮,
    特权额外领取按钮,
    Pk赛按钮,
    Pk赛开始游戏按钮,
    新年奖励兑换Zunno,
    新年奖励兑换Selvo,
    新年奖励兑换双倍金币,
    新年奖励兑换磁铁,
    新年奖励兑换2钻石,
    新年奖励兑换500金币,
    新年奖励兑换100鞭炮,
    新年奖励兑换50鞭炮,
    主界面新年活动入口按钮,
    宠物界面宠物礼包按钮,
    每日广告视频按钮,
    打开转盘界面按钮,
};
enum class LogTutorialId : int32_t {
    None = 12000,
    强制引导,
    宝箱引导,
    机甲技能引导,
    人物技能引导,
};
// The first steps of a new player.
enum class LogArrive : int32_t {
    // Stays at 0, apart from the steps, which run from 20002 to 20039.
    none,
    首次点击主菜单开始游戏 = 20002,
    选人界面首次点击开始游戏,
    机甲准备界面首次点击试用,
    机甲准备界面首次点击放弃试用,
    Tavik展示界面首次点击开始游戏,
    进入游戏后角色首次飞出指挥所,
    飞出指挥所后角色首次变形动画,
    新手引导中的上跳,
    新手引导中的下滑,
    新手引导中的左滑,
    新手引导中的右滑,
    新手引导中的上跳加右滑,
    第一次免费复活,
    第一次结算界面的X和重新开始统计为1次点击事件并记录,
    选人界面第二次点击开始游戏,
    机甲准备界面第二次点击试用,
    机甲准备界面第二次点击放弃试用,
    Tavik展示界面第二次点击开始游戏,
    进入游戏后角色第二次飞出指挥所,
    飞出指挥所后角色第二次变形动画,
    第二次结算界面的X和重新开始统计为1次点击事件并记录,
    选人界面第三次点击开始游戏,
    机甲准备界面第三次点击试用,
    机甲准备界面第三次点击放弃试用,
    Tavik展示界面第三次点击开始游戏,
    进入游戏后角色第三次飞出指挥所,
    飞出指挥所后角色第三次变形动画,
    第三次结算界面的X和重新开始统计为1次点击事件并记录,
    游戏场景最开始展示,
    脚本初始化,
    游戏准备加载,
    加载运行判断用于判断加载的逻辑是否有报错,
    简易流程开始游戏按钮第一次点击,
    选人界面第一次开始游戏之前点击换人,
    选人界面第二次开始游戏之前点击换人,
    结算界面第一次点击任务,
    结算界面第二次点击任务,
    结算界面第三次点击任务,
};
ENUM_NAMES(LogPageId)
ENUM_NAMES(LogBtnID)
ENUM_NAMES(LogTutorialId)
ENUM_NAMES(LogArrive)

}
