/*
 * Gets the player the hero or pack shown in the hub, by payment, fragments, jigsaw or video trial.
 * Payment splits by platform: on GP fragments are tried first and the store's answer is then
 * applied here, while elsewhere dealPay handles the deal and the callback just logs it. Payment
 * and video callbacks hold the clicked hero as a shared pointer, so a late answer still concerns
 * him when the page has moved on. Both trial routes end in BeginTrial.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/heroes/hero_pack.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/heroes/ui_main_fragment.h"
#include "game/menu/hub/ui_main.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/text.h"

// The hub's ways to a hero who isn't owned yet.
namespace game {

namespace {

constexpr int32_t page = 10003, fragmentPage = 10000, position = -3;
constexpr int32_t trialVideo = -2;

std::string nameOf(const RoleAttr& hero) {
    return GameHelper::GetStrByCHS(stageName(*hero.Iitem()));
}

void logGain(const RoleAttr& hero) {
    DataController::instance->SendGainLog(hero.itemID, 1, page, DataController::LevelId());
}

}

// Index 0 leaves hero null, and so does a missing roleAttr(). The record sold is then package(),
// which is why each later use of hero is guarded.
void UIMain::OnClickUnlock() {
    const std::shared_ptr<RoleAttr> hero = m_roleIndex == 0 ? nullptr : roleAttr();
    const std::shared_ptr<IPayData> record = hero ? std::shared_ptr<IPayData>(hero) : package();
    // Stops a click on something already owned before any payment begins.
    if (!record || record->isGet()) return;
    if (!GameHelper::IsGP()) {
        const CallBack_Void_B log = [hero](bool isPaid) {
            if (isPaid && hero) logGain(*hero);
        };
        return GameHelper::dealPay(record, DealReason::Unlock, log, position, page);
    }
    // True ends the click, so the store is reached when fragments didn't settle it. A pack has no
    // hero and skips this step.
    if (hero && GameHelper::unlockForFragments(hero, {}, fragmentPage)) return;
    const CallBack_Void_B apply{this, [this, hero, record](bool isPaid) {
                                    if (isPaid) {
                                        // The store route settles the deal here, at the record's
                                        // minimum level; the dealPay route above makes no such
                                        // call.
                                        record->dealSuccess(DealReason::Unlock, record->getMinLevel());
                                        if (hero) logGain(*hero);
                                        if (hero && HeroPack::isMissing(*hero)) HeroPack::Offer(*hero);
                                    }
                                    BuyCallback(isPaid);
                                }};
    GPChargeManager::GpitemCharge(DealReason::Unlock, record, true, record->Iitem()->itemId, 1, apply, page);
}

// Ignores a failed payment, another platform and a null _roleAttr, so apply can call it for both
// outcomes.
void UIMain::BuyCallback(bool isSuc) {
    if (isSuc && GameHelper::IsGP() && _roleAttr)
        UIShareFaceBook::Show(engine::format(GameHelper::GetStrByKey("KeyShareText03"), nameOf(*_roleAttr)));
}

void UIMain::OnClickPackageCheck() {
    if (PackageConfigUI::s_isBigButton()) OnClickUnlock();
}

// ---------------------------------------------------------------- fragments and jigsaw

void UIMain::OnClickUnlockFragment() {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (!hero || hero->isGet()) return;
    if (!GameHelper::unlockForFragments(hero, {}, fragmentPage)) UIMainFragment::Show(hero);
}

void UIMain::OnClickPuzzle() {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (!hero) return;
    // Jigsaws count from 0 and showIndex from 1: a showIndex of 3 opens jigsaw 2. The hub is
    // redrawn when the callback comes.
    LightPuzzleUI::Show(hero->showIndex - 1, PuzzleType::role, {this, [this] { Refresh(false, true); }},
                        false);
}

// ---------------------------------------------------------------- the dialog before a run

void UIMain::callback_buyRole(bool isOK) {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (!hero || hero->isGet()) return UIMainBuyRole::Hide();
    if (!isOK) return RefreshLoadRole();
    // The dialog is hidden once payment succeeds; a refused payment returns first and doesn't
    // touch it.
    const CallBack_Void_B bought = [hero](bool isPaid) {
        if (!isPaid) return;
        UIMainBuyRole::Hide();
        if (HeroPack::isMissing(*hero)) HeroPack::Download(*hero);
    };
    GameHelper::dealPay(hero, DealReason::Unlock, bought, position, page);
}

// ---------------------------------------------------------------- trial

void UIMain::OnclickGptryUseVideoBtn() {
    const auto watched = [this, hero = roleAttr()](bool isSuc) { // perhaps another one is shown by then
        if (isSuc && hero) BeginTrial(hero);
    };
    UniversalVideoManager::PlayVideo(trialVideo, 0, 0, {this, watched});
}

void UIMain::OnclickIosTryUseVideobtn() {
    OnclickGptryUseVideoBtn();
}

// Takes the hero shown when the result arrives, whereas the video callback above keeps the one
// from the click.
void UIMain::OnResult(bool isSuc) {
    if (const std::shared_ptr<RoleAttr> hero = roleAttr(); isSuc && hero) BeginTrial(hero);
}

void UIMain::BeginTrial(const std::shared_ptr<RoleAttr>& hero) {
    GameHelper::ShowAlertTipStright(engine::format(GameHelper::GetStrByCHS("{0}试用成功"), nameOf(*hero)));
    // Set before Refresh so that the redraw can already see the trial. The buttons below come
    // after it so that the redraw can't undo them.
    RoleManager::instance().setCurFreeRoleID(hero->itemID);
    Refresh(false, true);
    // If the player has turned to another hero, these buttons belong to that one and stay as they
    // are.
    if (hero == roleAttr()) {
        m_freeUseButton->setActive(false);
        GPTryUseBtn->setActive(false);
        m_buttonRoleUnlock->object().setActive(false);
        m_buttonIosUnlock->object().setActive(true);
    }
    // Counts one trial off, for example from 3 to 2, whether or not the hero is still shown.
    hero->setFreeUseCountRecord(hero->FreeUseCountRecord() - 1);
}

}
