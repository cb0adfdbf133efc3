/*
 * Decides at each way between screens whether an offer opens by itself. The server's text is
 * parsed into rules once, and Show() tries those that belong to the given point. push() lets a
 * rule through if it has pushes left, its offer is still wanted and the random draw succeeds; it
 * then notes the callback and the pay position and opens the screen. Both notes are shared static
 * state that lasts until resetPayPos() clears them and calls the callback.
 */
#include "game/economy/packs/package_push_manage.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/types.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/vip_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE_ENUM(TypePos, None, loading到封面, 封面到选人, 选人到宠物, 选人到机甲, 选人到备战, 暂停到选人,
              游戏内到死亡复活, 死亡复活到结算, 结算到选人, 选人到封面, 发布任务界面)
DESCRIBE(PackagePushManage, void, METHODS(Show, s_stringPush, setPayPos, resetPayPos) STATICS(s_payPos))

namespace {

constexpr int32_t vipLevels = 6, freePack = 7, firstPack = 119;

// The screen that a kind of push opens, by its item; 0 opens nothing.
int32_t screenOf(int32_t type) {
    switch (type) {
    case 1:
        return 130;
    case 2:
        // Where IsGP() holds, this kind has no screen, and push() stops at the 0.
        return GameHelper::IsGP() ? 0 : 123;
    case 3:
        return 120;
    case 4:
        return 132;
    case 5:
        return 133;
    case vipLevels:
        return static_cast<int32_t>(ItemID::VIP);
    default:
        return 0;
    }
}

bool isWanted(int32_t type) {
    if (type == vipLevels) return !GameHelper::getListAvailableUnlock(VIPManager::instance()).empty();
    if (type == freePack) return GameHelper::IsIos();
    // The pack that decides is 119 plus the type: type 1 asks about pack 120, type 5 about 124. It
    // need not be the pack whose screen screenOf() opens. A pack missing from the table means no
    // push.
    const auto gate = PackageManager::instance().getPackConfigByItemID(type + firstPack);
    return gate && !gate->isGet();
}

// "3_2_50_1" is type 3 at point 2 with a chance of 50 percent, at most once. Entries with fewer
// than four parts are dropped, and parts after the fourth are ignored.
std::vector<PackagePushItem> parse(const std::string& text) {
    std::vector<PackagePushItem> rules;
    for (const std::string& entry : engine::split(text, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        if (parts.size() < 4) continue;
        PackagePushItem rule;
        // An unreadable number leaves the field's default, which keeps the rule quiet: no point is
        // -1, and a maximum of 0 allows no push.
        rule.PushTypes = engine::parseInt(parts[0], rule.PushTypes);
        rule.pushPos = engine::parseInt(parts[1], rule.pushPos);
        rule.pushProbalility = engine::parseInt(parts[2], rule.pushProbalility);
        rule.pushCountMax = engine::parseInt(parts[3], rule.pushCountMax);
        rules.push_back(rule);
    }
    return rules;
}

}

std::string PackagePushManage::s_stringPush() {
    return ButtonPayConfig::s_isGlobalOpen() ? GameHelper::GetStringParamNet("ShowGiftsbox", "") : "";
}

void PackagePushManage::Show(TypePos pos, const CallBack_Void& callback) {
    const std::string text = s_stringPush();
    if (text.empty()) return;
    // The rules carry their own pushCount, so they are parsed only while the list is empty;
    // parsing at each call would set the counts back to 0.
    if (s_listItem.empty()) s_listItem = parse(text);
    // Drops the callback of an earlier push, so a screen closed after this call can't run it when
    // no rule succeeds.
    s_callback = {};
    try {
        // Rules for the same point are tried independently, so one call can open more than one
        // screen; the callback is held just once.
        for (PackagePushItem& rule : s_listItem)
            if (rule.pushPos == static_cast<int32_t>(pos)) push(rule, callback);
    } catch (const std::exception& error) {
        TobrinLog::Log("数据解析失败!", error.what());
    }
}

void PackagePushManage::push(PackagePushItem& rule, const CallBack_Void& callback) {
    if (rule.pushCount >= rule.pushCountMax || !isWanted(rule.PushTypes)) return;
    // A draw of 30 passes a rule of 50 percent but not one of 30.
    if (engine::random::range(0, 100) >= rule.pushProbalility) return;
    ++rule.pushCount;
    const int32_t screen = screenOf(rule.PushTypes);
    if (screen == 0) return;
    // Set before the screen opens, so that getPayPos() already names this push while it is being
    // built.
    s_callback = callback;
    s_payPos = getPayPos(static_cast<TypePos>(rule.pushPos));
    PackPanels::open(screen);
}

PayPosCustom PackagePushManage::getPayPos(TypePos pos) {
    switch (pos) {
    case TypePos::loading到封面:
        return PayPosCustom::推送loading到封面;
    case TypePos::封面到选人:
        return PayPosCustom::推送封面到选人;
    case TypePos::选人到宠物:
        return PayPosCustom::推送选人到宠物;
    case TypePos::选人到机甲:
        return PayPosCustom::推送选人到机甲;
    case TypePos::选人到备战:
        return PayPosCustom::推送选人到备战;
    case TypePos::暂停到选人:
        return PayPosCustom::推送暂停到选人;
    case TypePos::游戏内到死亡复活:
        return PayPosCustom::推送游戏到死亡复活;
    case TypePos::死亡复活到结算:
        return PayPosCustom::推送死亡复活到结算;
    case TypePos::结算到选人:
        return PayPosCustom::推送结算到选人;
    case TypePos::选人到封面:
        return PayPosCustom::推送选人到封面;
    case TypePos::发布任务界面:
        return PayPosCustom::推动备战到发布任务;
    case TypePos::None:
        break;
    }
    return PayPosCustom::None;
}

void PackagePushManage::resetPayPos() {
    s_payPos = PayPosCustom::None;
    // The member is emptied before the call, so the callback runs once, and a push that it starts
    // can store a new callback without losing it afterwards.
    const CallBack_Void closed = std::exchange(s_callback, {});
    closed();
}

}
