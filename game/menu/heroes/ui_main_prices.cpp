/*
 * Decides which of the hub's buttons are on for the current page, and sets up their prices and
 * labels. Page 0 holds a package instead of a hero and takes a short way out of both methods. For
 * a hero, the state is worked out afresh from ownership, trial, fragments and platform, so both
 * methods can be called again whenever one of these changes.
 */
#include "game/core/helper/game_helper_build.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/sdk/ui/universal_video_manager.h"

// What the hub offers for the hero on its page, and at what price.
namespace game {

namespace {

constexpr int32_t tryVideo = -16;

// Takes any payable record, so the package and the heroes share it. The lambda's copy keeps the
// record alive for as long as the button holds the check.
void showUnlock(const Ref<ButtonPayConfig>& button, const std::shared_ptr<IPayData>& record,
                const std::string& label) {
    button->init(
        record->getPayConfigIDUnlock(), [record] { return !record->isGet(); }, label, "",
        TypeButtonPay::Unlock, 0);
}

}

// On page 0 the early return leaves the hero buttons as they were.
void UIMain::RefreshRolePayButton() {
    if (m_roleIndex == 0) return showUnlock(m_buttonRoleUnlock, package(), m_stringUnlock);
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    showUnlock(m_buttonRoleUnlock, hero, m_stringUnlock);
    showUnlock(m_buttonIosUnlock, hero, m_stringUnlock);
    // Both upgrade buttons get the same setup, so either place shows the same price for the hero's
    // present level.
    for (const Ref<ButtonPayConfig>& button : {m_buttonUpgradeCenter, m_buttonUpgradeBottom})
        button->init(
            hero->getUpgradePayConfigID(GameHelper::getLevel(*hero)), [hero] { return hero->isGet(); },
            m_stringUpgrade, "", TypeButtonPay::Upgrade, GameHelper::getButtonSubscript(*hero));
    m_buttonQuickUpgrade->init(
        hero->getPayConfigIDQuickUpgrade(),
        [hero] { return hero->isGet() && !GameHelper::isMaxLevel(*hero); },
        GameHelper::isRebornMax(*hero) ? m_stringQuickUpgrade : m_stringQuickReborn, "",
        TypeButtonPay::QuickUpgrade, 0);

    // At home a trial and the jigsaw both need a video.
    const bool isWorld = !GameHelper::isAndroid();
    // Ownership ends trial and jigsaw alike. On Android they also depend on the video being
    // available; without it an unowned hero is only for sale.
    const bool isOpen = !hero->isGet() && (isWorld || UniversalVideoManager::isAdsOpen(tryVideo));
    const bool isOnTrial = RoleManager::instance().curFreeRoleID() == hero->itemID;
    const bool hasTrial = isOpen && hero->isFreeUse();
    // The trial goes first. An unowned hero with both shows the trial button and no jigsaw; once
    // the trial runs, that button goes and the jigsaw takes its place.
    const bool hasJigsaw = isOpen && hero->isUseFragment && (!hasTrial || isOnTrial);
    // Splits the unowned heroes between the two unlock buttons: m_buttonRoleUnlock if buying is
    // the only way, m_buttonIosUnlock beside a trial or jigsaw. They are never on together, and an
    // owned hero has neither.
    const bool isOnlyForSale = !hero->isGet() && !hasTrial && !hasJigsaw;
    m_freeUseButton->setActive(false);
    GPTryUseBtn->setActive(isWorld && hasTrial && !isOnTrial);
    AndroidTryuseBtn->setActive(!isWorld && hasTrial && !isOnTrial);
    btnJigsaw->setActive(hasJigsaw);
    m_buttonRoleUnlock->object().setActive(isOnlyForSale);
    m_buttonIosUnlock->object().setActive(!hero->isGet() && !isOnlyForSale);
    // Goes off when the hero is bought during the trial.
    m_useTip->setActive(isOnTrial && !hero->isGet());
}

// The skill buttons exclude each other: below the top level an owned hero has m_buttonSkill, at
// the top m_buttonSkillSpecial replaces it and the upgrade objects go.
void UIMain::RefreshUpgradeObject() {
    const std::shared_ptr<RoleAttr> hero = m_roleIndex == 0 ? nullptr : roleAttr();
    if (!hero) {
        for (const Ref<SceneObject>& one : {m_objectUpgradeCenter, m_buttonSkill, m_buttonSkillSpecial})
            one->setActive(false);
        return;
    }
    const bool isAtTop = GameHelper::isMaxLevel(*hero);
    m_buttonSkill->setActive(hero->isGet() && !isAtTop);
    m_buttonSkillSpecial->setActive(isAtTop);
    m_objectUpgradeNormal->setActive(!m_isUpgrade);
    m_objectUpgradeCenter->setActive(!isAtTop);
    m_objectUpgradeBottom->setActive(!isAtTop);
    RefreshFingers();
}

}
