/*
 * Shows the figures of a paused run and leads the player back into it or out of it. Show fills the
 * texts and puts up a banner, which both ways out, OnClose and callback_menu, take down again.
 * OnClickMenu asks first only if a delivery is unfinished; the question's answer and the direct
 * way both arrive in callback_menu, which ends the run.
 */
#include "game/hud/death/pause_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PauseUI, AutoFitLanguage,
         FIELDS(currentCoin, currentDebris, currentTimes, m_endlessType, i)
             METHODS(Show, OnClose, OnHide, OnClickMenu, callback_menu, OnMenuLoaded))

void PauseUI::Show() {
    open();
    PauseUI& panel = *instance;
    // Kept from the moment of opening, because callback_menu needs the mode after it has ended the
    // game.
    panel.m_endlessType = static_cast<GameModel>(GameDataManager::getVali(G_DataType::Game_Mode));
    SDKManager::instance->sdkInstance->OnGamePause();
    panel.currentCoin->text = engine::str("X", GameDataManager::getVali(G_DataType::Coin_Collection));
    panel.currentDebris->text = engine::str("X", engine::toInt(DynamicData::RunScore()));
    panel.currentTimes->text = KVUIInterface::instance->GetPlayerRunTime();
    UniversalVideoManager::PlayVideo(2, 0, 0);
    UniversalVideoManager::ShowBanner(0, true);
    MusicManager::PlayAudioNew("PauseUI");
}

void PauseUI::OnClose() {
    close();
    KVUIInterface::instance->ResumeGame(true);
    UniversalVideoManager::HideBanner();
}

void PauseUI::OnClickMenu() {
    const auto delivery = TaskManger::instance().GetCurMission();
    // With no delivery, or one whose state is no longer 0, there is nothing to give up, so the run
    // ends without a question.
    if (!delivery || delivery->state != 0) {
        callback_menu(true);
        return;
    }
    UIUniversalView::Show("", "你还没有完成任务，确定放弃吗？", "", "确 定", "取 消",
                          {this, &PauseUI::callback_menu});
}

void PauseUI::callback_menu(bool isOK) {
    UIUniversalView::Hide();
    i = 1;
    // A refusal removes only the question; the pause panel stays open and the run stays paused.
    if (!isOK) return;
    KVUIInterface& game = *KVUIInterface::instance;
    game.mInf->EndGame();
    close();
    UniversalVideoManager::HideBanner();
    GameRunUI::Hide();
    if (game.mInf->isTutorial(-1)) GameHelper::HidePanelPoor(UIManager::instance, "TutorialPanel", false);
    // These two modes report 1 to OnGameOver and the rest report 3.
    const bool isFromHub = m_endlessType == GameModel::冒险模式 || m_endlessType == GameModel::PK模式;
    ModelLevelUIController::ModelLevelImpl().OnGameOver(isFromHub ? 1 : 3);
    // From here on only turn-based levels count: their score is handed in and saved even though
    // the player left early.
    if (!GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID())) return;
    const int32_t score = game.GetPlayerRunScoreWithAdd();
    // The rank manager may be absent; the score is still saved under Score_Game below.
    if (const auto bests = RankManager::instance) bests->HandlePlayerScoreOnGameOver(score);
    GameDataManager::setVal(G_DataType::Score_Game, score);
}

void PauseUI::OnMenuLoaded() {
    GameHelper::ShowPanelPoor(UIManager::instance, "MainPanel", 0);
}

}
