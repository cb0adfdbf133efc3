/*
 * Shows one hero's skill with its texts, times and a preview, and lets the player unlock, improve
 * or try it. Show fills the single instance and then calls Refresh, which relies on the hero and
 * skill being set. Purchases go through dealPay, and onLevel redraws the sheet when its skill's
 * level is reported. OnClose hands control back through the callback given to Show; without one,
 * an advert may play.
 */
#include "game/menu/heroes/ui_role_skill.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/menu/models/preview_helper.h"
#include "game/menu/models/skill_times.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/random.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIRoleSkill, ItemScreen,
         FIELDS(skillName, description, rest, lasts, heroName, unlock, upgrade, quickUpgrade, unlockLabel,
                upgradeLabel, topLabel, quickLabel, upgradeStart, upgradeEnd, topMark, tryButton, corner,
                preview) METHODS(OnClickUnlock, OnClickQuickUpgrade, OnClickTry, OnClose))

namespace {

constexpr int32_t position = -3, closingAdvert = 11;
constexpr int32_t logPage = 10000, unlockPage = static_cast<int32_t>(LogPageId::人物技能界面);
constexpr char timesKey[] = "OpenSkillTimes"; // since the player last wanted to buy one

bool isWorld() {
    return GameHelper::IsGP() || GameHelper::IsIos();
}

}

void UIRoleSkill::Show(const std::shared_ptr<RoleAttr>& roleAttr, int32_t skillID,
                       const CallBack_Void& callback) {
    // Counted before the buttons are drawn, so the first opening after a reset already reads as 1
    // in isTrialOffered.
    PlayerUtils::Save(timesKey, PlayerUtils::GetInt(timesKey, 0) + 1);
    open(1000);
    UIRoleSkill& sheet = *instance;
    sheet.hero = roleAttr;
    sheet.skill = SkillConfigManager::getSkill(skillID);
    sheet.callback = callback;
    sheet.preview->InitRole(roleAttr->itemID);
    MusicManager::PlayRoleSKill(roleAttr->showIndex - 1);
    sheet.Refresh();
}

void UIRoleSkill::onLevel(int32_t itemID) {
    if (skill && itemID == skill->itemID) Refresh();
}

// ---------------------------------------------------------------- what it shows

void UIRoleSkill::Refresh() {
    skillName->text = GameHelper::GetStrByCHS(skill->Iitem()->name);
    description->text = GameHelper::GetSentencesByCHS(skill->Iitem()->description);
    RefreshButtons();
    RefreshTimes();
    heroName->text = GameHelper::GetStrByCHS(stageName(*hero->Iitem()));
    show(corner, true);
}

void UIRoleSkill::RefreshButtons() {
    // The lambdas below hold this copy, so a button keeps asking about the skill it was set up for
    // even after the sheet's own field changes.
    const std::shared_ptr<SkillV2> sold = skill;
    const bool isOwned = sold->isGet(), isAtTop = GameHelper::isMaxLevel(*sold);
    const int32_t level = GameHelper::getLevel(*sold);
    // Passed as a function rather than a value, so the button can ask again after a purchase.
    const CallBack_Bool_V isGrowing = [sold] { return sold->isGet() && !GameHelper::isMaxLevel(*sold); };
    unlock->init(
        sold->unlockPayConfigId, [sold] { return !sold->isGet(); }, unlockLabel, "", TypeButtonPay::Unlock,
        0);
    // The last argument is the number of levels left: at level 3 of 10 it is 7.
    upgrade->init(sold->getUpgradePayConfigID(level), isGrowing, upgradeLabel, topLabel,
                  TypeButtonPay::Upgrade, sold->getMaxLevel() - level);
    // Stays active at the top level too, where isGrowing is false and the button moves to its
    // other place.
    upgrade->object().setActive(isOwned);
    upgrade->object().setLocalPosition(isAtTop ? upgradeEnd : upgradeStart);
    quickUpgrade->init(sold->quickUpgradePayConfigId, isGrowing, quickLabel, "", TypeButtonPay::QuickUpgrade,
                       0);
    show(topMark, isOwned && isAtTop);

    const bool isTrial = isTrialOffered();
    show(tryButton, isTrial);
    // Must follow unlock->init so that init can't bring the button back. While a trial is offered,
    // it takes the place of the unlock button.
    if (isTrial) unlock->object().setActive(false);
}

// The world's stores offer it less often to who never buys.
bool UIRoleSkill::isTrialOffered() const {
    if (skill->isGet() || skill->isTryUse()) return false;
    if (!isWorld()) return UniversalVideoManager::isAdsOpen(-17);
    // Up to the fifth opening since the last click on unlock, the trial is certain. From the sixth
    // on, a draw of 49 or less is needed, roughly every second time, and each refresh draws anew.
    return PlayerUtils::GetInt(timesKey, 0) <= 5 || engine::random::range(0, 100) <= 49;
}

void UIRoleSkill::RefreshTimes() {
    // A skill not owned yet shows the times of its lowest level, under text keys of their own.
    if (!skill->isGet()) {
        const int32_t first = skill->getMinLevel();
        rest->text = skillTime("KeycurCdTime", skill->getCDTimeByLevel(first));
        lasts->text = skillTime("KeyCurContinueTime", skill->getDurationByLevel(first));
    } else if (GameHelper::isMaxLevel(*skill)) {
        // The top level is handled before the general case, which would otherwise ask for a level
        // beyond the last.
        const int32_t last = skill->getMaxLevel();
        rest->text = skillTime("KeyCdTime", skill->getCDTimeByLevel(last));
        lasts->text = skillTime("KeyContinueTime", skill->getDurationByLevel(last));
    } else {
        // Shows the present value beside the coming one: at level 3, the times of levels 3 and 4.
        const int32_t next = skill->getThisLevel() + 1;
        rest->text = skillTime("KeyCdTime", skill->cdTime(), skill->getCDTimeByLevel(next));
        lasts->text = skillTime("KeyContinueTime", skill->duration(), skill->getDurationByLevel(next));
    }
}

// ---------------------------------------------------------------- what the player can do

void UIRoleSkill::OnClickUnlock() {
    if (!skill) return;
    GameHelper::sendLogButton("宠物视频展示", unlock->m_labelButton->text, "");
    // The same handler serves an owned skill, for which a click means one more level.
    if (skill->isGet()) {
        if (GameHelper::isMaxLevel(*skill)) return GameHelper::ShowAlertTip("已满级");
        return GameHelper::dealPay(skill, DealReason::Upgrade, {}, position, logPage);
    }
    // Reset by the wish to buy, whether or not the payment succeeds, so the next five openings
    // offer the trial again in the world's stores.
    PlayerUtils::Save(timesKey, 0);
    // Captures just the item number, so the log doesn't depend on what the sheet shows when the
    // answer comes.
    const auto log = [item = skill->itemID](bool isPaid) {
        if (isPaid) DataController::instance->SendGainLog(item, 1, unlockPage, DataController::LevelId());
    };
    GameHelper::dealPay(skill, DealReason::Unlock, log, position, unlockPage);
}

void UIRoleSkill::OnClickQuickUpgrade() {
    GameHelper::dealPay(skill, DealReason::QuickUpgrade, {}, position, logPage);
}

void UIRoleSkill::OnClickTry() {
    // Keeps the skill that was on show at the click. An unfinished video stores false.
    const CallBack_Void_B watched = [tried = skill](bool isWatched) {
        tried->setIsTryUse(isWatched);
        // The sheet may have been closed during the video, and closing it twice would run
        // OnClose's effects again.
        if (isWatched && instance && instance->isOn()) instance->OnClose();
    };
    // -17 is also the number whose adverts isTrialOffered checks outside the world's stores.
    UniversalVideoManager::PlayVideo(isWorld() ? -16 : -17, 0, 0, watched);
}

void UIRoleSkill::OnClose() {
    // Read before the callback is emptied below. With a callback, PauseGame isn't even called;
    // without one, the advert plays if PauseGame returns false.
    const bool isInRun = static_cast<bool>(callback); // it goes on at once
    if (!isInRun && !KVUIInterface::instance->PauseGame())
        UniversalVideoManager::PlayVideo(closingAdvert, 0, 0);
    close();
    MusicManager::StopUIAudio();
    // The field is emptied before the call, so a callback that opens this sheet again can set a
    // new one without losing it.
    std::exchange(callback, {})();
}

}
