/*
 * Shows the arena lobby with the player's league, next to other players and match results that are
 * drawn at random. UITurnBasedArena::init reads level and league from TurnBasedData, and Refresh
 * draws them and starts the routine that keeps changing the cards and the online number.
 * OnClickStart closes the lobby and hands over to UITurnBasedVS.
 */
#include "game/arena/screens/ui_turn_based_arena.h"

#include "game/arena/screens/league_view.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/arena/screens/ui_turn_based_vs.h"
#include "game/core/helper/game_helper.h"
#include "game/ui/panels/card_list.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UITurnBasedArenaCard, Component,
         FIELDS(m_imageIcon, m_textName, m_textRegion) METHODS(init, Refresh))
DESCRIBE(UITurnBasedTips, Component, FIELDS(m_animation, m_textTips, m_stringFormat) METHODS(OnRestart))
DESCRIBE(UITurnBasedArena, AutoFitLanguage,
         FIELDS(m_listCard, m_FoffsetY, m_sliderLevel, m_textprogress, m_imageInfo, m_textInfoName, m_level,
                m_FrefreshOnline, m_textNumber, m_numberMin, m_numberMax)
             METHODS(Show, init, Refresh, RefreshOnline, OnClickStart, OnClose))

void UITurnBasedArenaCard::Refresh() {
    GameHelper::SetSpriteCustom(m_imageIcon, TurnBasedData::s_stringRandomIcon());
    m_textName->text = TurnBasedData::s_stringRandomDefaultName();
    m_textRegion->text = GameHelper::GetStrByCHS(TurnBasedData::s_stringRandomRegion());
}

void UITurnBasedTips::OnRestart() {
    if (m_animation) m_animation->restart();
    const std::string who = TurnBasedData::s_stringRandomDefaultName();
    const std::string other = TurnBasedData::s_stringRandomDefaultName();
    // An even chance: 0.3 gives 失败, 0.7 gives 胜利. The format and the result are translated
    // separately, before they are put together.
    const char* const result = engine::random::value() < 0.5f ? "失败" : "胜利";
    m_textTips->text =
        engine::format(GameHelper::GetStrByCHS(m_stringFormat), who, other, GameHelper::GetStrByCHS(result));
}

// ---------------------------------------------------------------- the lobby

void UITurnBasedArena::Show() {
    open();
    instance->init();
}

void UITurnBasedArena::init() {
    m_stringInfo = TurnBasedData::s_levelInfo();
    m_level = TurnBasedData::s_level();
    Refresh();
}

void UITurnBasedArena::Refresh() {
    RefreshOnline();
    showLeague(m_imageInfo, m_stringInfo.first, m_sliderLevel, m_textprogress);
    m_textInfoName->text = GameHelper::GetStrByCHS(m_stringInfo.second);
}

void UITurnBasedArena::RefreshOnline() {
    // RefreshOnline1 never returns by itself, so without this a further Refresh would leave two
    // loops changing the same cards.
    stopRoutines();
    startRoutine(RefreshOnline1());
}

Routine UITurnBasedArena::RefreshOnline1() {
    constexpr size_t players = 5;
    while (true) {
        // The offset is negative in y, so m_FoffsetY is a positive distance downwards.
        copyCards(m_listCard, players, {0, -m_FoffsetY, 0});
        for (const auto& card : m_listCard) card->init();
        m_textNumber->text = engine::str(engine::random::range(m_numberMin, m_numberMax));
        // The interval is read again on each pass, so a changed m_FrefreshOnline counts from the
        // next wait on.
        co_await engine::seconds(m_FrefreshOnline);
    }
}

void UITurnBasedArena::OnClickStart() {
    // A tap that comes while the panel is inactive must not open the next screen again.
    if (!object().isActive()) return;
    close();
    UITurnBasedVS::Show();
}

}
