/*
 * Draws an opponent, counts down, reveals him and starts the match. init writes his name, region,
 * hero and portrait to TurnBasedData, and the display methods read them back from there.
 * RefreshAnimation1 runs the sequence as one coroutine and holds m_isLock until the opponent's
 * model stands. After that, whichever comes first takes the lock: the start button, closing, or
 * the routine's own call of OnClickStart.
 */
#include "game/arena/screens/ui_turn_based_vs.h"

#include "game/arena/screens/turn_based_data.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/levels/map/map_item_turn_based_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UITurnBasedVS, EraserReveal,
         FIELDS(m_objectTime, m_textTime, m_stringTimeFormat) FIELDS(m_modelRole, m_textRoleName,
                                                                     m_imageRoleName, m_imageRoleIcon)
             FIELDS(m_modelRoleVS, m_textRoleNameVS, m_textRoleRegionVS, m_imageRoleIconVS, m_imageRoleNameVS)
                 FIELDS(m_isLock, m_Itime)
                     METHODS(init, Refresh, RefreshAnimation, OnClickStart, OnClose, Show)
                         FIELD_AS("m_roleAttr", m_roleAttr, engine::NotStored))

namespace {

constexpr char portrait[] = "真人头像";

}

void UITurnBasedVS::Show() {
    open();
    instance->init();
}

void UITurnBasedVS::init() {
    constexpr int32_t firstHero = 100;
    // Set here and not in the routine, which counts it down: a Refresh halfway goes on with the
    // seconds left, and one after the countdown goes straight to the reveal.
    m_Itime = 3;
    m_isLock = true;
    m_roleAttr = std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance()));
    TurnBasedData::setS_nameVS(TurnBasedData::s_stringRandomDefaultName());
    TurnBasedData::setS_regionVS(TurnBasedData::s_stringRandomRegion());
    const auto heroes = static_cast<int32_t>(RoleManager::instance().IData().size());
    // Takes for granted that the heroes' item IDs follow one another from 100: a draw of 4 gives
    // 104.
    TurnBasedData::setS_itemIDVS(firstHero + engine::random::range(0, heroes));
    TurnBasedData::setS_stringBigImageVS(engine::str(engine::random::range(1, 4)));
    Refresh();
}

void UITurnBasedVS::RefreshAnimation() {
    // Two sequences at once would both count m_Itime down.
    stopRoutines();
    startRoutine(RefreshAnimation1());
}

void UITurnBasedVS::ShowPlayer() {
    if (m_roleAttr) {
        m_modelRole->init(m_roleAttr->Iitem(), false, 0, true);
        m_modelRole->PlayRoleStandBy();
        GameHelper::SetSpriteCustom(m_imageRoleName, m_roleAttr->bigImage);
    }
    m_textRoleName->text = TurnBasedData::s_name();
    GameHelper::SetSpriteCustom(m_imageRoleIcon, portrait + TurnBasedData::s_stringBigImage());
    // The opponent's portrait is set before the countdown; his name, region and hero follow in
    // ShowOpponent.
    GameHelper::SetSpriteCustom(m_imageRoleIconVS, portrait + TurnBasedData::s_stringBigImageVS());
}

void UITurnBasedVS::ShowOpponent() {
    if (const auto hero = RoleManager::instance().getRoleAttrsByItemID(TurnBasedData::s_itemIDVS()))
        GameHelper::SetSpriteCustom(m_imageRoleNameVS, hero->bigImage);
    m_textRoleNameVS->text = TurnBasedData::s_nameVS();
    m_textRoleRegionVS->text = GameHelper::GetStrByCHS(TurnBasedData::s_regionVS());
}

Routine UITurnBasedVS::RefreshAnimation1() {
    constexpr float untilStart = 2.5f;
    m_isLock = true;
    ResetA(1);
    ShowPlayer();
    m_objectEraser->setActive(false);
    m_objectTime->setActive(true);
    // The text is written before the decrement, so 3, 2 and 1 appear for a second each and 0 is
    // never shown.
    while (m_Itime > 0) {
        m_textTime->text = engine::format(m_stringTimeFormat, m_Itime);
        MusicManager::PlayOneShotUI("Countdown");
        --m_Itime;
        co_await engine::seconds(1);
    }
    m_objectTime->setActive(false);
    ShowOpponent();
    m_objectEraser->setActive(true);
    co_await Erase();
    m_objectEraser->setActive(false);
    m_modelRoleVS->init(TurnBasedData::s_itemIDVS(), false, false, -1);
    m_modelRoleVS->PlayRoleStandBy();
    co_await engine::nextFrame();
    const auto hero = RoleManager::instance().getRoleAttrsByItemID(TurnBasedData::s_itemIDVS());
    const auto weapon = hero ? hero->equipmentConfig() : nullptr;
    // Adding 1 keeps 0 free for a weapon that is missing or not owned: an owned one with no
    // rebirths sends 1, with two it sends 3.
    m_modelRoleVS->SendMessageByModel(
        "PlayWingShowAni", weapon && weapon->isGet() ? GameHelper::getRebornCount(*weapon) + 1 : 0);
    // Unlocking before the wait gives the player 2.5 seconds to start sooner or to close.
    m_isLock = false;
    co_await engine::seconds(untilStart);
    OnClickStart();
}

// Whatever is tapped first counts, also while the screen goes.
void UITurnBasedVS::OnClickStart() {
    // Reads and takes the lock in one step: an old value of true means that the reveal still runs
    // or that another call came first.
    if (std::exchange(m_isLock, true)) return;
    close();
    MapItemTurnBasedUI::Begin(TypeLevelSpecial::回合游戏VS);
}

void UITurnBasedVS::OnClose() {
    if (std::exchange(m_isLock, true)) return;
    // Ends the wait in RefreshAnimation1, which would otherwise go on towards the start.
    stopRoutines();
    close();
}

}
