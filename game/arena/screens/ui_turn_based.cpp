/*
 * Lets the player page through the heroes before a turn-based level, unlock the one shown or start
 * with it. Show opens the panel and passes the caller's callback to init, which picks the current
 * hero. Paging goes through OnClickRoleByIndex, which may offer a pack and then redraws with
 * Refresh. The wing, equipment and pet screens get a closure from Leave that reopens this panel
 * with the same callback. m_roleAttr can be null, so the handlers that read it check it first.
 */
#include "game/arena/screens/ui_turn_based.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/ui_package_waist_band.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_ui.h"
#include "game/heroes/wings/ui_wing.h"
#include "game/heroes/wings/wing_config.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/ui_map_manager.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_config.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet.h"

#include "engine/base/random.h"

namespace game {

DESCRIBE(UITurnBased, AutoFitLanguage,
         FIELDS(m_model, m_index, m_buttonBuy, m_stringBuy, m_stringBuyNot, m_listImage)
             METHODS(Refresh, OnClickPre, OnClickNext, OnClickRoleByIndex, OnClickStartGame, OnClickWing,
                     OnClickEquipment, OnClickPet, OnClickVIP, Close, OnLevel, OnClose, Show, init)
                 FIELD_AS("m_roleAttr", m_roleAttr, engine::NotStored))

void UITurnBased::Show(const CallBack_Void& callback) {
    open();
    instance->init(callback);
}

void UITurnBased::init(const CallBack_Void& callback) {
    m_callback = callback;
    // The cast gives null if the current data is no RoleAttr. Then m_index keeps its earlier value
    // and Refresh draws nothing.
    m_roleAttr = std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()));
    if (m_roleAttr) m_index = m_roleAttr->showIndex;
    Refresh();
}

void UITurnBased::onEnabled() {
    Panel::onEnabled();
    GameHelper::addListenerLevel({this, &UITurnBased::OnLevel});
}
void UITurnBased::onDisabled() {
    GameHelper::removeListenerLevel({this, &UITurnBased::OnLevel});
    Panel::onDisabled();
}
void UITurnBased::OnLevel(int32_t) {
    Refresh();
}

void UITurnBased::Refresh() {
    if (!m_roleAttr) return;
    m_model->init(m_roleAttr->Iitem(), false, 0, true);
    m_model->PlayRoleStandBy();
    m_model->SetParticalSystem(2);
    // The lambda holds its own shared pointer to this hero, so its answer doesn't change when
    // m_roleAttr moves on to another page.
    m_buttonBuy->init(
        m_roleAttr->getPayConfigIDUnlock(), [hero = m_roleAttr] { return !hero->isGet(); }, m_stringBuy,
        m_stringBuyNot, TypeButtonPay::Unlock, 0);
    // showIndex counts from 1, the list from 0: a hero with showIndex 3 lights m_listImage[2].
    for (size_t i = 0; i < m_listImage.size(); ++i)
        m_listImage[i]->setActive(m_roleAttr->showIndex == static_cast<int32_t>(i) + 1);
}

// ---------------------------------------------------------------- pages

void UITurnBased::OnClickPre() {
    // Pages run from 1 to getRoleCount() and wrap: with 5 heroes, going back from 1 leads to 5,
    // and OnClickNext leads from 5 to 1.
    OnClickRoleByIndex(m_index == 1 ? RoleManager::instance().getRoleCount() : m_index - 1);
}
void UITurnBased::OnClickNext() {
    OnClickRoleByIndex(m_index == RoleManager::instance().getRoleCount() ? 1 : m_index + 1);
}

void UITurnBased::OnClickRoleByIndex(int32_t index) {
    OfferPack();
    m_index = index;
    m_roleAttr = RoleManager::instance().getRoleAttrsByIndex(index);
    Refresh();
}

// The server says how often, in percent.
void UITurnBased::OfferPack() {
    // A pack that the lookup doesn't find counts as not owned.
    const auto isOwned = [](int32_t itemID) {
        const auto pack = GameHelper::getDataByItemID(PackageManager::instance(), itemID);
        return pack && pack->isGet();
    };
    // The cast comes before the division, since 25 / 100 in integers would be 0 instead of 0.25.
    // The default 0 gives a chance of 0, which a random value of 0 or more can't fall below, so
    // nothing is offered.
    const float chance = static_cast<float>(GameHelper::GetIntParamNet("turnbase_pop_package", 0)) / 100;
    if (engine::random::value() >= chance || isOwned(120)) return;
    // Owning 128 narrows the draw from range(0, 2) to range(0, 1); 0 stands for UIPackageRole.
    const int32_t offers = isOwned(128) ? 1 : 2;
    if (engine::random::range(0, offers) == 0)
        UIPackageRole::Show();
    else
        UIPackageWaistBand::Show();
}

// ---------------------------------------------------------------- start

void UITurnBased::OnClickStartGame() {
    constexpr int32_t page = 10000;
    if (!m_roleAttr || !object().isActive()) return;
    // A hero who isn't owned never starts the level here. Fragments are tried first, and dealPay
    // follows only if they don't unlock him; either way the player has to tap again to start.
    if (!m_roleAttr->isGet()) {
        if (!GameHelper::unlockForFragments(m_roleAttr, {}, page))
            GameHelper::dealPay(m_roleAttr, DealReason::Unlock, {}, -3, page);
        return;
    }
    // The choice is set and saved before the callback runs, so the level it starts finds the shown
    // hero as the current one.
    RoleManager::instance().setICurrentID(m_roleAttr->itemID);
    DataController::instance->SaveGameData(false, false, false);
    // Moving the callback to a local empties the member, so it can't be started twice, and it
    // stays usable after close().
    const CallBack_Void start = std::exchange(m_callback, {});
    close();
    if (start) start();
}

// ---------------------------------------------------------------- other screens

void UITurnBased::Close() {
    close();
    LevelMapUI::Hide();
}

// Gives the way back, which doesn't need this panel: where memory is short it ends here.
CallBack_Void UITurnBased::Leave() {
    // Both values are read before Close(), which hides the map; read later, isOnMap would no
    // longer tell where the player came from.
    const bool isOnMap = LevelMapUI::instance && LevelMapUI::instance->object().isActive();
    const CallBack_Void start = m_callback;
    Close();
    UIModelShow::Show();
    return [isOnMap, start] {
        UIModelShow::Hide();
        if (isOnMap) UIMapManager::instance->ShowMap(false);
        Show(start);
    };
}

void UITurnBased::OnClickWing() {
    const auto wing = m_roleAttr ? m_roleAttr->wingConfig() : nullptr;
    // Leave() closes this panel as it builds the closure, so it may be called only when there is a
    // wing to show.
    if (wing) UIWing::Show(wing->itemID, Leave());
}

void UITurnBased::OnClickEquipment() {
    const auto weapon = m_roleAttr ? m_roleAttr->equipmentConfig() : nullptr;
    if (weapon) EquipmentUI::Show(Leave(), weapon);
}

void UITurnBased::OnClickPet() {
    const int32_t carried = GameDataManager::getVali(G_DataType::Pet_ID);
    // -1 means that no pet is carried; otherwise the item ID lies 31 higher, so 2 becomes 33.
    // Without a pet the screen still opens, with index -1.
    const auto pet = carried == -1 ? nullptr : PetManager::instance().getPetAttributeByItemID(carried + 31);
    UIPet::Show(Leave(), pet ? pet->m_Config->index : -1);
}

void UITurnBased::OnClickVIP() {
    UIVIP::Show(-1, -1, {});
}

}
