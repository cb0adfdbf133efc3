/*
 * Sells a hero during a run and, once he is owned, lets him take over. Show fills the dialog and
 * wraps the caller's callback as the offer's answer. The purchase and the jigsaw meet in OnPaid,
 * which loads his asset pack if it isn't on the device and then goes to StartRelay. Closing
 * without him answers false instead.
 */
#include "game/menu/heroes/ui_universal_view_role.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/run/game_run_relay.h"
#include "game/hud/run/game_run_ui.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIUniversalViewRole, Offer,
         FIELDS(m_roleItemID, m_text, m_textOK, m_textJigsaw) METHODS(OnClickOK, OnClickShowPuzzle, OnClose))

static const DeveloperScreens::Entry universalViewRoleScreen(UIUniversalViewRole::c_name, [] {
    UIUniversalViewRole::Show(RoleManager::instance().getRoleAttr(101), 101, {}, 1000);
});

namespace {

// Pack and jigsaw numbers are both derived from the distance to firstHero, so the item numbers
// must stay consecutive.
constexpr int32_t firstHero = 100, lastHero = 105, logPage = 10000;

bool isCoin(const Cost& cost) {
    return cost.itemId == static_cast<int32_t>(ItemID::Coin);
}

}

void UIUniversalViewRole::Show(const std::shared_ptr<RoleAttr>& payData, int32_t roleItemID,
                               const CallBack_Void& callBack, int32_t depth) {
    depth == -1 ? open() : openOnTop(depth);
    UIUniversalViewRole& dialog = *instance;
    dialog.hero = payData;
    dialog.m_roleItemID = roleItemID;
    // The caller's callback takes no result, so the wrapper drops it.
    dialog.offer(payData, [callBack](bool) { callBack(); });

    const Cost cost = Cost::ofRow(payData->getPayConfigIDUnlock());
    // A count of 500 in coins gives "500 " and the coin's name; any other currency is named as
    // diamonds. Without a cost the price stays empty.
    const std::string price =
        cost ? engine::str(cost.count, " ", GameHelper::GetStrByKey(isCoin(cost) ? "KeyCoin" : "KeyDia"))
             : "";
    dialog.m_text->text = engine::format(GameHelper::GetStrByKey("KeyRelayBuyRole"),
                                         GameHelper::GetStrByCHS(stageName(*payData->Iitem())), price);
    dialog.m_textJigsaw->text = GameHelper::GetStrByKey("KeyJigsaw");
}

void UIUniversalViewRole::OnClickOK() {
    if (!hero) return;
    // A row without a cost skips this check and goes straight to buy. On a shortage the dialog
    // stays open under the message.
    if (const Cost cost = Cost::ofRow(hero->getPayConfigIDUnlock()); cost && !cost.canPay()) {
        const std::string message = isCoin(cost) ? "金币不足" : "钻石不足";
        return UIUniversalView::Show(message, message, "", "", "", {});
    }
    buy({this, &UIUniversalViewRole::OnPaid}, logPage);
}

void UIUniversalViewRole::OnPaid(bool isPaid) {
    if (!isPaid) return;
    // Packs count from 1: hero 103 gives "player4". The first hero is taken as present and needs
    // no check.
    const std::string pack = engine::str("player", m_roleItemID - firstHero + 1);
    if (m_roleItemID == firstHero || AppBundleAgent::HasAssetInLocal(pack, pack)) return StartRelay();
    const CallBack_Void start{this, &UIUniversalViewRole::StartRelay};
    // If loading fails, OnClose answers the caller, so the run can go on without the hero although
    // he is owned.
    AppBundleAgent::LoadAssetBundle<SceneObject>(DataController::instance, pack, pack, true, false,
                                                 [start](const auto&) { start(); },
                                                 {this, &UIUniversalViewRole::OnClose});
}

void UIUniversalViewRole::StartRelay() {
    m_callback = {}; // nobody has to go on without him
    close();
    const Ref<GameRunUI> display = GameRunUI::instance;
    // Outside a run there is nothing to take over, and closing the dialog was enough.
    if (!display) return;
    display->m_gameRunRelay->OnClose();
    // Marked before StartRelay so that the mark is already there when the run takes him up.
    hero->isRelay = true;
    KVUIInterface::instance->StartRelay(hero->showIndex - 1);
}

void UIUniversalViewRole::OnClickShowPuzzle() {
    // Heroes 101 to 105 give jigsaws 1 to 5; any other number opens jigsaw 0.
    const bool hasJigsaw = m_roleItemID > firstHero && m_roleItemID <= lastHero;
    LightPuzzleUI::Show(hasJigsaw ? m_roleItemID - firstHero : 0, PuzzleType::role,
                        {this, &UIUniversalViewRole::OnPuzzleClosed}, true);
}

void UIUniversalViewRole::OnPuzzleClosed() {
    // The jigsaw reports no result, so ownership tells whether it was completed. If it wasn't, the
    // dialog stays open.
    OnPaid(hero->isGet());
}

void UIUniversalViewRole::OnClose() {
    // Closed first, so the callback finds the dialog already gone.
    close();
    answer(false);
}

}
