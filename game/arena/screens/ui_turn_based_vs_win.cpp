/*
 * Shows the league after a won match and then gives a bonus card. UITurnBasedVSWin::init adds the
 * progress before Refresh reads the league, and both its button and its closing lead to
 * UITurnBasedVSWinGetReward. That panel draws health or attack, stores the bonus and uncovers the
 * card; its OnClose reports OnGameOver(0) to the level.
 */
#include "game/arena/screens/ui_turn_based_vs_win.h"

#include "game/arena/screens/league_view.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UITurnBasedVSWin, AutoFitLanguage,
         FIELDS(m_imageLevel, m_textLevel, m_sliderLevel)
             METHODS(Show, init, Refresh, OnClickGetReward, OnClose))
DESCRIBE(UITurnBasedVSWinGetReward, EraserReveal,
         FIELDS(m_objectHP, m_objectAttack, m_isAddHP) METHODS(Show, init, Refresh, OnClose))

void UITurnBasedVSWin::Show() {
    open();
    instance->init();
}

void UITurnBasedVSWin::init() {
    hasLeft = false;
    // Belongs in init and not in Refresh, where a mere redraw would count the win again.
    TurnBasedData::addProgress();
    Refresh();
    MusicManager::PlayOneShotUI("winResult");
}

void UITurnBasedVSWin::Refresh() {
    m_stringInfo = TurnBasedData::s_levelInfo();
    showLeague(m_imageLevel, m_stringInfo.second, m_sliderLevel, m_textLevel);
}

void UITurnBasedVSWin::OnClickGetReward() {
    if (std::exchange(hasLeft, true)) return;
    close();
    UITurnBasedVSWinGetReward::Show();
}

// ---------------------------------------------------------------- the card

void UITurnBasedVSWinGetReward::Show() {
    open();
    instance->init();
}

void UITurnBasedVSWinGetReward::init() {
    hasLeft = false;
    // Below 0.5 it is health: a draw of 0.3 with s_addHP at 2 stores 3. The bonus is stored before
    // the card is uncovered, so closing early doesn't lose it.
    m_isAddHP = engine::random::value() < 0.5f;
    if (m_isAddHP)
        TurnBasedData::setS_addHP(TurnBasedData::s_addHP() + 1);
    else
        TurnBasedData::setS_addAttack(TurnBasedData::s_addAttack() + 1);
    Refresh();
}

void UITurnBasedVSWinGetReward::Refresh() {
    m_objectHP->setActive(m_isAddHP);
    m_objectAttack->setActive(!m_isAddHP);
    stopRoutines();
    startRoutine(RefreshEraser1());
}

Routine UITurnBasedVSWinGetReward::RefreshEraser1() {
    ResetA(1);
    m_objectEraser->setActive(true);
    co_await Erase();
    m_objectEraser->setActive(false);
    MusicManager::PlayOneShotUI("getRewardClip");
}

void UITurnBasedVSWinGetReward::OnClose() {
    if (std::exchange(hasLeft, true)) return;
    close();
    ModelLevelUIController::ModelLevelImpl().OnGameOver(0);
}

}
