/*
 * Offers a second weapon during a run. Show narrows the choice to two, init takes the one that
 * isn't in hand as the next, and RefreshImage draws it. A tap changes weapons if the next one is
 * owned; otherwise buy() pauses the run and opens an offer, whose answer resumes it.
 */
#include "game/hud/buttons/game_run_equipment_switching_button.h"

#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/upgrades/ui_strenthen.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/run/game_run_ui.h"

#include "engine/ui/image.h"

namespace game {

DESCRIBE(GameRunEquipmentSwitchingButton, Component,
         FIELDS(m_listUnlock, m_payDataNext, m_imageNext)
             METHODS(init, Refresh, RefreshImage, OnClickSwicthing, game_Hide, buy, callback_close,
                     callback_close1))

namespace {

// With Weapon_Id at -1 no weapon counts as in hand.
bool isInHand(const std::shared_ptr<IPayData>& weapon) {
    return weapon->Iitem()->itemId == GameDataManager::getVali(G_DataType::Weapon_Id);
}

}

void GameRunEquipmentSwitchingButton::Show(Weapons listUnlock) {
    m_listUnlock = std::move(listUnlock);
    object().setActive(true);
    // Weapons that could be unlocked fill the list up to two, so a player who owns just one still
    // has something to buy.
    for (const auto& weapon : GameHelper::getListAvailableUnlock(EquipmentManage::instance())) {
        if (m_listUnlock.size() >= 2) break;
        m_listUnlock.push_back(weapon);
    }
    if (m_listUnlock.size() >= 3) {
        Weapons two;
        // Keeps the first weapon not in hand, then the one in hand. With 850, 851 and 852 in the
        // list and 852 in hand, 850 and 852 remain.
        for (const bool wanted : {false, true}) {
            const auto found = std::ranges::find(m_listUnlock, wanted, isInHand);
            if (found != m_listUnlock.end()) two.push_back(*found);
        }
        m_listUnlock = std::move(two);
    }
    init();
    RefreshImage();
}

// The id is set before change(), so it is in place when the event goes out.
void GameRunEquipmentSwitchingButton::game_Hide(int32_t id) {
    GameRunEquipmentUI::s_isShowStrenthID = id;
    change();
    m_listUnlock.clear();
    object().setActive(false);
}

// An empty list leaves the next weapon as it was. With no weapon in hand there is none to change
// to, and the tap does nothing.
void GameRunEquipmentSwitchingButton::init() {
    if (m_listUnlock.empty()) return;
    m_payDataNext = nullptr;
    if (GameDataManager::getVali(G_DataType::Weapon_Id) == -1) return;
    const auto next = std::ranges::find(m_listUnlock, false, isInHand);
    if (next != m_listUnlock.end()) m_payDataNext = *next;
}

void GameRunEquipmentSwitchingButton::RefreshImage() {
    std::string picture; // none for who has no weapon in hand
    // spriteName holds several pictures parted by '|', and the count of rebirths picks one.
    if (m_payDataNext)
        picture = GameHelper::splitByIndex(m_payDataNext->Iitem()->spriteName,
                                           GameHelper::getRebornCount(*m_payDataNext), '|');
    GameHelper::SetSpriteCustom(m_imageNext, picture);
}

void GameRunEquipmentSwitchingButton::OnClickSwicthing() {
    if (!KVUIInterface::instance->IsGameRunState() || !m_payDataNext) return;
    // The next weapon may be one of those that Show added without the player owning it.
    if (!m_payDataNext->isGet()) return buy();
    change();
    init();
    RefreshImage();
}

// The run takes the hero's weapon as it is now.
void GameRunEquipmentSwitchingButton::change() {
    DataController::instance->SaveGameData(false, false, false);
    const GameDataChangeEventUI changed;
    GameEventDispatcher::dispatcherEvent({}, &changed);
}

void GameRunEquipmentSwitchingButton::buy() {
    // The offer is handed to Pause as its callback; without the run's display nothing happens.
    if (const Ref<GameRunUI> display = GameRunUI::instance)
        display->Pause({this, &GameRunEquipmentSwitchingButton::offer});
}

void GameRunEquipmentSwitchingButton::offer() {
    // Bought or not, the game resumes. Only a purchase also hides the offer from here.
    const CallBack_Void_B answer{this,
                                 [this](bool isBought) { isBought ? callback_close() : callback_close1(); }};
    UIStrenthen::Show(m_payDataNext, -1, answer, false);
}

void GameRunEquipmentSwitchingButton::callback_close() {
    callback_close1();
    UIStrenthen::Hide();
}
void GameRunEquipmentSwitchingButton::callback_close1() {
    KVUIInterface::instance->ResumeGame(false);
}

}
