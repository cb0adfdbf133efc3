/*
 * Runs a small result panel with two ways on: over a paused run it can resume play, and after a
 * finished one it pays the coins and goes to the menu. Show hands the pause flag to init, which
 * stores it before SendPlayLog reads it. Both buttons pass their next step to close as a callback,
 * which runs after the panel has closed.
 */
#include "game/hud/results/game_over_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/game_over_summaries.h"
#include "game/hud/results/run_coins.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/rank/competition_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/panels/developer_screens.h"

namespace game {

DESCRIBE(GameOverUI, AutoFitLanguage,
         FIELDS(m_endlessType, m_isPause, m_runUI)
             METHODS(Show, Hide, init, SendPlayLog, Refresh, OnClose, OnClickMenu, OnClickLog, goto_menu))

static const DeveloperScreens::Entry gameOverScreen(GameOverUI::c_name, [] {
    KVUIInterface::instance->SaveGameStateAndPause();
    GameRunUI::Hide();
    GameOverUI::Show(false);
});

void GameOverUI::Show(bool isPause) {
    open();
    instance->init(isPause);
}

void GameOverUI::Hide() {
    // The empty callback means that neither the run nor the menu follows.
    if (instance) instance->close({});
}

std::shared_ptr<ModelLevelMessage> GameOverUI::m_message() {
    const ModelLevelManager& levels = ModelLevelManager::instance();
    // Level ID -1 stands for no level and gives null, which SendPlayLog tests before it asks for
    // the mode.
    return levels.CurLevelID() == -1 ? nullptr : levels.getModelLevelMessage(levels.CurLevelID());
}

void GameOverUI::init(bool isPause) {
    m_endlessType = static_cast<GameModel>(GameDataManager::getVali(G_DataType::Game_Mode));
    m_isPause = isPause;
    MusicManager::PlayGameOver();
    SendPlayLog();
    Refresh();
}

void GameOverUI::SendPlayLog() {
    // A paused run can still score more, so its score is neither ranked nor stored.
    if (m_isPause) return;
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    if (RankManager::instance) RankManager::instance->HandlePlayerScoreOnGameOver(score);
    GameDataManager::setVal(G_DataType::Score_Game, score);
    const auto level = m_message();
    if (!level || !level->isRunEndless()) return;
    CompetitionManager::Instance()->addCompetitionData({}, 0, 0, 0);
    UIRank::Show(false, true);
}

void GameOverUI::Refresh() {
    m_endlessType == GameModel::经典模式 ? m_runUI->Show() : m_runUI->Hide();
}

void GameOverUI::close(const CallBack_Void& callback) {
    Panel::close();
    callback();
}

void GameOverUI::OnClose() {
    if (!object().isActive()) return;
    close([this] { m_isPause ? KVUIInterface::instance->ResumeGame(false) : goto_menu(); });
}

void GameOverUI::OnClickMenu() {
    if (object().isActive()) close({this, &GameOverUI::goto_menu});
}

void GameOverUI::goto_menu() {
    // Asks for the run's coins before EndGame. If another screen has already paid this run, the
    // call adds nothing.
    creditRunCoins(KVUIInterface::instance->GetPlayerSingleRoundCurrency(ItemID::Coin));
    KVUIInterface::instance->mInf->EndGame();
    KVUIInterface::instance->GotoMenuScene(3, true);
}

}
