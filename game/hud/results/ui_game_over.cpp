/*
 * Decides which screen follows a run, and drives the result panel with its numbers, its doubling
 * offer and its ways out. Show may be entered repeatedly: the quest panel calls it on closing, and
 * screens already seen are passed over because the best score is saved and the reward list
 * emptied. On the panel, init zeroes the numbers and restarts the intros, and FirstOnComplete and
 * LastOnComplete fill in the values. Leaving goes through close, or through close2, which only
 * hides the panel so that it can return from the tasks.
 */
#include "game/hud/results/ui_game_over.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/ui_vip.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/results/bonus_text.h"
#include "game/hud/results/game_over_result.h"
#include "game/hud/results/high_score_scene.h"
#include "game/hud/results/quest_reward_ui.h"
#include "game/hud/results/run_coins.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"
#include "engine/web/web.h"

namespace game {

DESCRIBE(UIGameOver, AutoFitLanguage,
         FIELDS(m_modelRole, m_textCoin, m_textDistance, m_textScore, txt_ScoreAdd, txt_CoinAdd, VideoCorner,
                ImgFinger, GuidDouble, BtnRestart, boxShowTime, storePage, videoButton, FirstAnim, LastAnim,
                pushBtn, pushIcon)
             METHODS(Show, init, FirstOnComplete, LastOnComplete, PlayroleSound, OnClickVideobtn, OnResult,
                     OnClickTutorialBtn, OnclickRankUI, OnClickVIP, OnClickJumpGPStore, OnClickTaskButton,
                     OnClose, close, close2, SetThisActive, Refresh, RefreshHighScore, submitScore,
                     SetRanksCallBack, Test) STATICS(isVideoMulity, isHighScore))

namespace {

// The number saved under this key is the guide's progress: 0 points at the doubling, 1 at the
// rankings, and from 2 on neither is shown.
constexpr char guideKey[] = "isCLickRank";
constexpr int32_t firstHero = 100;

int32_t runCoins() {
    return GameDataManager::getVali(G_DataType::Coin_Collection);
}

int32_t coinBonus() {
    return KVUIInterface::instance->GetPlayerSingleRoundCurrencyAdd(ItemID::Coin);
}

void guide(int32_t times, std::initializer_list<int32_t> steps) {
    // The count starts at 1 and the list at 0, so the second time sends the second step. Beyond
    // the end of the list nothing is sent.
    if (times >= 1 && times <= static_cast<int32_t>(steps.size()))
        DataController::SendGuideLog(steps.begin()[times - 1]);
}

}

// ---------------------------------------------------------------- which screen comes

void UIGameOver::Show() {
    if (instance && instance->object().isActive()) return;
    if (UIGameResult::comesBack()) return; // a level has its own
    // Opens the doubling again for this run, as OnResult refuses while it is set.
    isVideoMulity = false;
    GameRunUI::Hide();
    MusicManager::KeepMenuBGM(); // what the run ended with is paused
    MusicManager::SetMenuBGMVolume(0.4f);
    // At once: the game may be closed on one of the screens before the result.
    creditRunCoins(KVUIInterface::instance->GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin));
    QuestRewardUI::Pay();
    const bool isLevel = GameDataManager::getVali(G_DataType::Game_Level) >= 0;
    isLevel ? UIGameResult::submitScore() : submitScore();
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    // Equalling the best is not enough: 500 against 500 goes straight on.
    if (score > DataController::HighBestScore()) {
        isHighScore = true;
        // Saved before the scene starts, because the scene displays this value and the next entry
        // must no longer see a new best.
        DataController::setHighBestScore(score);
        KVUIInterface::instance->mInf->SetHighScoreSceneActive(true);
        // Without a scene instance the flow simply continues with the rewards or the result.
        if (HighScoreScene::instance) return HighScoreScene::instance->ShowHighScoreScene();
    }
    // Pay has left the rewards here for display. The quest panel takes them over, so its own call
    // back to Show gets past this line.
    if (!QuestRewardUI::getRewardList.empty()) return QuestRewardUI::Show();
    UniversalVideoManager::ShowBanner(1, false, false, {}, false);
    if (isLevel) return UIGameResult::Show();
    openOnTop(200);
    instance->init();
    if (const Ref<GameOverResult> result = GameOverResult::instance) {
        result->ShowRoleModel(true, true);
        const int32_t helper = GameRunUI::instance ? GameRunUI::instance->curGameFirstHelpRoleIndex() : -1;
        // A helper is shown only if there was one and the hero has ID 100. In the other cases the
        // hero stands alone with the single box.
        result->isSingleOver = helper == -1 || GameDataManager::getCurrentRoleId() != firstHero;
        if (!result->isSingleOver) result->ShowHelpRoleModel(helper);
        show(result->SingleOverBox, result->isSingleOver);
        // The box parent follows one frame later.
        if (result->isSingleOver) instance->startRoutine(instance->waitShowSingleBox());
    }
}

Routine UIGameOver::waitShowSingleBox() {
    co_await engine::nextFrame();
    if (GameOverResult::instance) show(GameOverResult::instance->BoxParent, true);
}

void UIGameOver::AwaitBox() {
    // Ends an earlier wait first, so that opening the panel again does not leave two of them
    // running.
    stopRoutines("waitShowBox");
    startRoutine(waitShowBox(), "waitShowBox");
}

Routine UIGameOver::waitShowBox() {
    co_await engine::seconds(boxShowTime);
    if (GameOverResult::instance) show(GameOverResult::instance->m_Box, true);
}

// ---------------------------------------------------------------- the panel

void UIGameOver::onWake() {
    Panel::onWake();
    // OfferDouble moves this button, so its original place must be kept before the first call.
    if (BtnRestart) besideVideo_ = BtnRestart->localPosition();
}

// The panel may have shown another run.
void UIGameOver::init() {
    // Old values would otherwise stay visible until the intros are over.
    for (const Ref<UITextAdd>& number : {m_textScore, m_textDistance, m_textCoin})
        if (number) number->init(0, ResultType::None, 0);
    showBonus(txt_ScoreAdd, 0);
    showBonus(txt_CoinAdd, 0);
    for (const Ref<engine::TweenAnimation>& intro : {FirstAnim, LastAnim})
        if (intro) intro->restart();
    AwaitBox();
    RefreshHighScore();
    // The finger appears after the doubling guide is done and before the rankings have been
    // opened, and only where rankings exist.
    show(ImgFinger, GameHelper::IsGP() && PlayerUtils::GetInt(guideKey, 0) == 1);
    const bool canDouble = UniversalVideoManager::isAdsOpen(-18);
    OfferDouble(canDouble);
    show(GuidDouble, canDouble && PlayerUtils::GetInt(guideKey, 0) == 0);
    WordTaskManger::instance().ShowTip();
}

void UIGameOver::OfferDouble(bool isOffered) {
    show(VideoCorner->parent(), isOffered);
    // Without the video button beside it, the restart button moves to its parent's origin.
    if (BtnRestart) BtnRestart->setLocalPosition(isOffered ? besideVideo_ : Vector3());
}

void UIGameOver::RefreshHighScore() {
    show(VideoCorner, GameHelper::IsGP() || GameHelper::IsIos());
}

void UIGameOver::onEnabled() {
    show(pushBtn, DataController::instance && DataController::instance->isOpenPush);
    const int32_t chosen = engine::random::range(0, 2);
    // The draw is compared with each index, so at most one icon is visible.
    for (size_t i = 0; i < pushIcon.size(); ++i) show(pushIcon[i], static_cast<int32_t>(i) == chosen);
    // Sounds are numbered from 1 and heroes from 100: hero 100 plays GameOverResult1, hero 103
    // GameOverResult4.
    MusicManager::PlayAudioNew(
        engine::str("GameOverResult", GameDataManager::getCurrentRoleId() - firstHero + 1), true);
}

void UIGameOver::onDisabled() {
    // Keeps the delayed box from appearing after the panel has gone.
    stopRoutines("waitShowBox");
}

void UIGameOver::FirstOnComplete() {
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    // Only visible numbers are started, so the panel must be active before this is called.
    if (m_textScore && m_textScore->object().isActive()) {
        m_textScore->init(engine::toInt(DynamicData::RunScore()), ResultType::Score, 0);
        showBonus(txt_ScoreAdd, screens->GetPlayerRunScoreAdd());
    }
    if (m_textDistance && m_textDistance->object().isActive())
        m_textDistance->init(engine::toInt(DynamicData::RunDistance()), ResultType::Distance, 0);
}

void UIGameOver::LastOnComplete() {
    if (!object().isActive()) return; // closed before it had counted
    startRoutine(MusicManager::playCoinDingDingDing());
    if (!m_textCoin || !m_textCoin->object().isActive()) return;
    // The doubling is kept when the player returns from the tasks: 120 coins with a bonus of 30
    // show as 240 and +60 again.
    const int32_t times = isVideoMulity ? 2 : 1;
    m_textCoin->init(runCoins() * times, ResultType::Coin, 0);
    showBonus(txt_CoinAdd, coinBonus() * times);
}

void UIGameOver::PlayroleSound() {
    MusicManager::PlayHighScore();
}

// ---------------------------------------------------------------- twice the coins

void UIGameOver::OnClickVideobtn() {
    UniversalVideoManager::PlayVideo(GameHelper::IsGP() || GameHelper::IsIos() ? -17 : -18, 0, 0,
                                     {this, &UIGameOver::OnResult});
}

void UIGameOver::OnResult(bool isSuccess) {
    // A second success, a failed video or a hidden panel pays nothing. The flag is set before the
    // payment below.
    if (!isSuccess || isVideoMulity || !object().isActive()) return;
    isVideoMulity = true;
    const int32_t coins = runCoins(), bonus = coinBonus();
    if (txt_CoinAdd) {
        txt_CoinAdd->object().setActive(true);
        txt_CoinAdd->text = engine::str("+", 2 * bonus);
    }
    // Show has paid the run once already, so only one more share is added. For 120 coins and a
    // bonus of 30 that is 150, while the texts show the doubled totals.
    ItemManager::instance->AddItem(ItemID::Coin, coins + bonus);
    if (m_textCoin) m_textCoin->init(coins * 2, ResultType::Coin, coins);
    OfferDouble(false);
    show(GuidDouble, false);
    startRoutine(MusicManager::playCoinDingDingDing());
}

void UIGameOver::OnClickTutorialBtn() {
    // The guided first time grants the doubling without a video. Saving 1 afterwards hands the
    // guide over to the rankings finger.
    OnResult(true);
    show(GuidDouble, false);
    PlayerUtils::Save(guideKey, 1);
}

// ---------------------------------------------------------------- further on

void UIGameOver::OnclickRankUI() {
    if (!GameHelper::IsGP())
        return UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyRankNotOpen"));
    if (GameOverResult::instance) GameOverResult::instance->ShowRoleModel(false, true);
    UIRank::Show(true, true);
    // Moving from 0 to 1 brings the finger up, and moving from 1 to 2 takes it away for good.
    PlayerUtils::Save(guideKey, PlayerUtils::GetInt(guideKey, 0) + 1);
    show(ImgFinger, PlayerUtils::GetInt(guideKey, 0) == 1);
}

void UIGameOver::OnClickVIP() {
    UIVIP::Show(-1, -1, {});
}

void UIGameOver::OnClickJumpGPStore() {
    // A configured page takes precedence, and the SDK's own jump is used when there is none.
    storePage.empty() ? WQZSDK::jumpToGP() : engine::web::open(storePage);
}

void UIGameOver::OnClickTaskButton() {
    if (!object().isActive()) return;
    const int32_t times = DataController::GameOverPanelTaskButtonClickTimes() + 1;
    DataController::setGameOverPanelTaskButtonClickTimes(times);
    guide(times, {20037, 20038, 20039});
    // Hides the panel instead of closing it, since ShowTasks brings this same one back. The tasks
    // wait until the menu scene is there.
    close2(false);
    KVUIInterface::instance->WhenInMenuScene({this, &UIGameOver::ShowTasks});
}

void UIGameOver::ShowTasks() {
    UIInterface& stage = *KVUIInterface::instance->mInf;
    stage.ShowSelectScene(true, CameraType::备战, false);
    stage.SelectSceneCameraChange(true);
    const auto comeBack = [this] {
        // Must come first: LastOnComplete returns at once on an inactive panel.
        SetThisActive(true);
        FirstOnComplete(); // the numbers stopped when it was hidden
        LastOnComplete();
        if (GameOverResult::instance) GameOverResult::instance->ShowRoleModel(true, true);
    };
    UIAssignment::Show({this, comeBack}, false);
}

void UIGameOver::OnClose() {
    if (!object().isActive()) return;
    // The guide steps belong to the first three closings, and the count is saved before the panel
    // goes.
    const int32_t times = DataController::GameOverTimes() + 1;
    DataController::setGameOverTimes(times);
    guide(times, {20015, 20022, 20029});
    close();
}

void UIGameOver::LeaveRun() {
    // The free hero lasts for one run, so both ways out clear the choice.
    RoleManager::instance().setCurFreeRoleID(0);
    KVUIInterface::instance->mInf->EndGame();
}

void UIGameOver::close() {
    Panel::close();
    LeaveRun();
    if (GameOverResult::instance) GameOverResult::instance->ShowRoleModel(false, true);
    KVUIInterface::instance->GotoMenuScene(0, true);
    if (GameRunUI::instance) GameRunUI::instance->ResetHelpRoleData(); // the hub has shown who assisted
}

void UIGameOver::close2(bool PlayBGM) {
    LeaveRun();
    KVUIInterface::instance->GotoMenuScene(4, PlayBGM);
    if (GameOverResult::instance) GameOverResult::instance->ShowRoleModel(false, false);
    SetThisActive(false);
}

void UIGameOver::SetThisActive(bool isShow) {
    object().setActive(isShow);
}

// ---------------------------------------------------------------- rankings

void UIGameOver::submitScore() {
    if (!GameHelper::IsGP() || engine::device().editor) return;
    const int32_t distance = engine::toInt(DynamicData::RunDistance());
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    // Distance and score each have their own record of what was last sent. With records of 900 and
    // 5000, a run of 950 and 4000 sends only the distance.
    if (distance > DataController::HighDistanceWithRank()) {
        // Saving the record also keeps a repeated Show for the same run from sending it again.
        DataController::setHighDistanceWithRank(distance);
        GameHelper::BridgeGP_setRanks("BR_RunDistance", distance);
    }
    if (score > DataController::HighScoreWithRank()) {
        DataController::setHighScoreWithRank(score);
        GameHelper::BridgeGP_setRanks("BR_RunScore2019", score);
    }
}

void UIGameOver::SetRanksCallBack(float a, float b, const std::string& text) {
    engine::logInfo(engine::str("SetRanksCallback : ", a, " ", b, " ", text));
}

}
