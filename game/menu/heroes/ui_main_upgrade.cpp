/*
 * Switches the hub between the hero page and the upgrade view, and raises the hero's level. The
 * shared state is m_isUpgrade: SetUpgrade writes it, and RefreshObject and the end of SwapFighting
 * read it. Opening swaps the objects at once, while closing brings the page's objects back after
 * the longest tween. After the first upgrade, a single level costs a video if one is ready and a
 * payment otherwise; the quick upgrade goes through dealPay or, on GP, the store.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/widgets/temp_switch_tex.h"
#include "game/ui/widgets/ui_mask_hide.h"

#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"

#include <algorithm>

// The hub's upgrade view, which opens over the hero.
namespace game {

namespace {

constexpr int32_t page = 10003, position = -3, levelVideo = -33;
constexpr char guidanceKey[] = "UpgradeGuidFingerInner"; // 1: the player knows the button

void celebrate() {
    KVUIInterface::instance->mInf->PlayRoleAni(RoleAni::Upgrade);
    KVUIInterface::instance->mInf->ShowSelectLevelUpEffect();
}

// Has the shape of a payment callback, so dealPay takes it directly and a refused payment ends at
// the first line. The video route calls it with true after raising the level itself.
void celebrateAloud(bool isUpgraded) {
    if (!isUpgraded) return;
    celebrate();
    MusicManager::PlayAudioNew("RoleUpgrade", true);
}

}

// ---------------------------------------------------------------- the view

void UIMain::SetUpgrade(bool isUpgrade) {
    petBtn->setActive(!isUpgrade);
    // Set before the refresh below, and by callers before SwapFighting and RefreshObject, since
    // those take their state from it.
    m_isUpgrade = isUpgrade;
    RefreshUpgradeObject();
}

// m_listObjectToUpgrade is what shows outside the view, m_listObjectToUnlock what shows inside it.
// The third list also waits for the tutorials to be finished.
void UIMain::RefreshObject() {
    for (const Ref<SceneObject>& one : m_listObjectToUpgrade) one->setActive(!m_isUpgrade);
    for (const Ref<SceneObject>& one : m_listObjectToUnlock) one->setActive(m_isUpgrade);
    show(m_listAfterLessons, !m_isUpgrade && KVUIInterface::instance->mInf->GetIsAllToturialFinish());
}

// Called by its name from CloseUpgrade, so the two strings there must match it. It reads
// m_isUpgrade when it fires: if the view was reopened during the delay, the view's objects stay.
void UIMain::invoke_showUnlock() {
    RefreshObject();
}

void UIMain::RefreshMask(bool) {
    m_maskItem->init(true);
}

void UIMain::SwapFighting() {
    // The flag is read when the mask completes, not when it starts, so the last of two quick
    // switches decides what is shown and whether the upgrade music plays.
    m_maskItem->init(false).onComplete({this, [this] {
                                            m_maskItem->init(true);
                                            RefreshItemMask(m_isUpgrade);
                                            if (m_isUpgrade) MusicManager::PlayUpgradeMenu();
                                        }});
}

void UIMain::OnClickToUpgrade() {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (!hero) return;
    // The finger shows for hero 100 until OnClickRoleUpgrade has stored 1 under the key.
    UpgradeGuidFingerInner->setActive(engine::preferences().getInt(guidanceKey) == 0 && hero->itemID == 100);
    for (const auto& one : m_listAniamtionToUpgrade) one->play();
    for (const auto& one : m_listAnimationToUnlock) one->playBackwards();
    SetUpgrade(true);
    SwapFighting();
    RefreshObject();
    // The very first upgrade is paid for in UpgradeByOne, so the button shows the price without
    // asking for a video. Index 1 at level 1 starts with the price too.
    if (!DataController::HasKivoFirstUpgrade() || (m_roleIndex == 1 && GameHelper::getLevel(*hero) == 1))
        ShowUpgradeFace(false);
    else
        WQZSDK::checkIsVideoReady({this, &UIMain::ShowUpgradeFace});
}

// What belongs to the page comes back once the view has gone.
void UIMain::CloseUpgrade() {
    SetUpgrade(false);
    float longest = 0;
    for (const auto& one : m_listAniamtionToUpgrade) {
        one->playBackwards();
        // A tween ends after its delay plus its duration: 0.3 + 0.1 and 0.25 + 0.2 give a wait of
        // 0.45. An empty list gives 0.
        longest = std::max(longest, one->duration + one->delay);
    }
    for (const auto& one : m_listAnimationToUnlock) one->restart();
    for (const Ref<SceneObject>& one : m_listObjectToUnlock) one->setActive(false);
    SwapFighting();
    // Drops a call still pending from an earlier close, so the wait counts from this one.
    cancelCalls("invoke_showUnlock");
    callLater("invoke_showUnlock", longest);
}

// ---------------------------------------------------------------- one level: for a video if there is one

void UIMain::ShowUpgradeFace(bool isVideoReady) {
    roleUpgradeADIcon->setActive(isVideoReady);
    roleUpgradePay->setActive(!isVideoReady);
}

void UIMain::OnClickRoleUpgrade() {
    // Any click on the button counts as learned, even for a hero who isn't owned yet.
    engine::preferences().setInt(guidanceKey, 1);
    UpgradeGuidFingerInner->setActive(false);
    if (const std::shared_ptr<RoleAttr> hero = roleAttr(); hero && hero->isGet()) {
        if (GameHelper::isMaxLevel(*hero)) return GameHelper::ShowAlertTip("角色已满级!");
        UpgradeByOne(hero);
    }
    for (const auto& price : object().getAllBelow<tempSwitchTex>()) price->Refresh();
}

void UIMain::UpgradeByOne(const std::shared_ptr<RoleAttr>& hero) {
    const auto pay = [hero] {
        GameHelper::dealPay(hero, DealReason::Upgrade, celebrateAloud, position, page);
    };
    if (!DataController::HasKivoFirstUpgrade()) { // always paid, so that the player sees how it goes
        // Stored before the payment answers, so a refused payment uses up the first time as well.
        // The face is then set for the next click.
        DataController::setHasKivoFirstUpgrade(true);
        WQZSDK::checkIsVideoReady({this, &UIMain::ShowUpgradeFace});
        return pay();
    }
    const CallBack_Void_B raise = [hero](bool isSeen) {
        // The level may have reached the top while the video ran, so it is checked again here. The
        // next line also reads it afresh: 4 becomes 5.
        if (!isSeen || GameHelper::isMaxLevel(*hero)) return;
        ItemManager::instance->UpgradeItemTo(hero->itemID, GameHelper::getLevel(*hero) + 1);
        celebrateAloud(true);
    };
    // Readiness may have changed since the view opened. It is asked again, and the button's face
    // is made to agree with what is about to happen.
    WQZSDK::checkIsVideoReady({this, [this, pay, raise](bool isReady) {
                                   ShowUpgradeFace(isReady);
                                   if (isReady)
                                       UniversalVideoManager::PlayVideo(levelVideo, 0, 0, raise);
                                   else
                                       pay();
                               }});
}

// ---------------------------------------------------------------- the rest of the stage at once

void UIMain::OnClickQuickUpgrade() {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (!hero || !hero->isGet() || GameHelper::isMaxLevel(*hero)) return;
    if (!GameHelper::IsGP())
        return GameHelper::dealPay(hero, DealReason::QuickUpgrade, celebrateAloud, position, page);
    const CallBack_Void_B apply = [hero](bool isPaid) {
        if (!isPaid) return;
        // The store route applies the level itself, up to getRebornLevel, and celebrates without
        // the sound that celebrateAloud adds.
        hero->dealSuccess(DealReason::QuickUpgrade, GameHelper::getRebornLevel(*hero));
        celebrate();
    };
    GPChargeManager::GpitemCharge(DealReason::QuickUpgrade, hero, true, hero->itemID, 1, apply, page);
}

}
