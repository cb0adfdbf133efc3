/*
 * Shows how a level ended: title, stars, the word's letters, coins, score and distance, then the
 * ways home. Show opens the panel and fills it in a fixed order, because the title and the button
 * labels read m_isSuccess. InitUI also credits the run's coins and checks for a record. On a
 * record the panel shrinks to scale zero while HighScoreScene is shown, and that zero scale is the
 * only sign that the gains still wait; comesBack restores the panel and shows them. The buttons
 * either close the panel and leave the level, or offer the pack over it.
 */
#include "game/hud/results/ui_game_result.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/results/bonus_text.h"
#include "game/hud/results/high_score_scene.h"
#include "game/hud/results/run_coins.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/word_letters.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/server/rank/common_rank.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_reveal.h"
#include "game/ui/widgets/ui_level_star.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIGameResult, AutoFitLanguage,
         FIELDS(highBest, m_nodeInterval, normal, highlight, m_listNode, m_states, m_musicBtn, txt_ScoreAdd,
                txt_CoinAdd, m_upgrade, m_start, m_startPos, m_endPos, btnRank, btnRestart, ImgFinger,
                m_isSuccess, m_receivedIndex, m_textCoin, m_textDistance, m_textScore, m_model, m_payData,
                m_type, m_listDropItem, m_objectNormal, m_buttonHelper, m_objectGuid, m_stars, title, gains)
             METHODS(Show, OnEnablef, InitCloneWord, InitUI, initGuid, submitScore, Refresh,
                     RefreshButtonChange, RefreshHighScore, getType, close, OnClose, OnClickMenu,
                     OnClickPackage, OnClickMap, OnClickLevels, OnClickRestart, OnClickRankUIShow,
                     OnclickRankUI, PlayWordAudio, OnClickUpgrade, OnClickUpgradeInPushPlane, GradePushPlane,
                     isCanPush, SetRanksCallBack, receiveVIP, receiveDrop, RefreshModel, OnClickUnlockUpgrade,
                     OnClickGiftLog))

static const DeveloperScreens::Entry gameResultScreen(UIGameResult::c_name, [] {
    // The run is saved, paused and its display hidden before the result opens on top of it.
    KVUIInterface::instance->SaveGameStateAndPause();
    GameRunUI::Hide();
    UIGameResult::Show();
});

namespace {

// rankKey must stay equal to the key of the same name in the file with OnclickRankUI: that method
// writes it, and onEnabled here reads it.
constexpr char firstKey[] = "ui_game_result_guid", rankKey[] = "isCLickRank",
               luckyKey[] = "UIGameResult_Lucky";
constexpr int32_t farEnoughForRanks = 800;

ModelLevelInterface& levels() {
    return ModelLevelUIController::ModelLevelImpl();
}

}

// Without a last result the level counts as lost and gets 0 stars. m_isSuccess has to be set
// before showStars, which picks the title by it, and before InitUI, which labels the buttons by
// it. The gains are hidden first, so that those of an earlier result don't show while a record is
// celebrated.
void UIGameResult::Show() {
    open();
    const auto result = ModelLevelManager::instance().lastResult();
    instance->m_isSuccess = result && result->isSuccess;
    instance->showStars(instance->m_isSuccess ? result->starNumber : 0);
    instance->gains->object().setActive(false);
    instance->InitCloneWord();
    instance->OnEnablef();
    instance->InitUI();
    // This can be asked only after InitUI, since RefreshHighScore, called from there, is what sets
    // the scale to zero.
    const bool waits =
        instance->object().localScale() == Vector3(); // for the record's show, until comesBack()
    if (!waits) instance->showGains();
}

// Returns true for any active result, whether or not it was shrunk. The null test on instance
// comes first, as the panel may never have been opened.
bool UIGameResult::comesBack() {
    if (!instance || !instance->object().isActive()) return false;
    instance->object().setLocalScale(Vector3::one());
    instance->showGains();
    return true;
}

// Stars appear only on a level whose row has a star condition. A lost level is titled as a plain
// result; a won one names its number if it has stars and isn't special, so a won level 12 with
// stars reads as level 12 passed, while other wins get the general victory title.
void UIGameResult::showStars(int32_t count) {
    const int32_t level = ModelLevelManager::instance().CurLevelID();
    const auto row = ModelLevelManager::instance().getModelLevelMessage();
    const bool hasStars = row && !row->getStarCondition().empty();
    if (m_stars) {
        m_stars->object().setActive(hasStars);
        m_stars->init(count, 0);
    }
    const bool hasNumber = hasStars && !GameHelper::isSpecialLevel(level);
    title->text = !m_isSuccess ? GameHelper::GetStrByCHS("本次成绩")
                  : hasNumber  ? engine::format(GameHelper::GetStrByCHS("第{0}关通过！"), level)
                               : GameHelper::GetStrByCHS("胜利！");
}

// Shows what TakeGains hands over, or hides the row if that is empty.
void UIGameResult::showGains() {
    const auto items = ModelLevelManager::instance().TakeGains();
    gains->object().setActive(!items.empty());
    if (items.empty()) return;
    constexpr float fit = 5.6f;
    // Up to 5 items keep full size, since 5.6 / 5 is above 1 and is cut to 1. More are shrunk to
    // fit: 8 items get 5.6 / 8 = 0.7.
    gains->object().setLocalScale(Vector3::one() * std::min(1.0f, fit / static_cast<float>(items.size())));
    gains->Show(items);
}

// The hand points to the rankings until their button has been pressed once, which saves rankKey as
// 1. The distance must exceed 800; exactly 800 isn't enough.
void UIGameResult::onEnabled() {
    // The first result ever has a hand of its own.
    show(ImgFinger, GameHelper::IsGP() && !m_isFirst() && DynamicData::RunDistance() > farEnoughForRanks &&
                        PlayerUtils::GetInt(rankKey, 0) == 0);
}

void UIGameResult::OnEnablef() {
    m_type = static_cast<GameModel>(GameDataManager::getVali(G_DataType::Game_Mode));
    // The main buttons make room for the rankings' button only while that is active itself; with
    // no such button they take m_endPos.
    if (m_start) m_start->setLocalPosition(btnRank && btnRank->activeSelf() ? m_startPos : m_endPos);
}

// The button that says the word is there only once the word is complete. The letters are laid out
// and coloured from m_states, 1 marking a collected one.
void UIGameResult::InitCloneWord() {
    WordTaskManger& words = WordTaskManger::instance();
    words.ShowTip();
    show(m_musicBtn, words.IsComplete());
    WordLetters{m_listNode, m_nodeInterval, normal, highlight}.Show(m_states);
}

// The counters get the plain amounts and the bonuses have texts of their own, while the coins
// credited and the values saved at the end include the bonuses. Crediting happens on every call,
// so this must run once per result; to update the buttons or the best score alone, call Refresh.
void UIGameResult::InitUI() {
    KVUIInterface& run = *KVUIInterface::instance;
    MusicManager::PlayGameResult();
    const int32_t coins = run.GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin);
    m_textCoin->init(run.GetPlayerSingleRoundCurrency(ItemID::Coin), ResultType::Coin, 0);
    showBonus(txt_CoinAdd, run.GetPlayerSingleRoundCurrencyAdd(ItemID::Coin));
    creditRunCoins(coins);
    m_textScore->init(run.GetPlayerRunScore(), ResultType::Score, 0);
    showBonus(txt_ScoreAdd, run.GetPlayerRunScoreAdd());
    m_textDistance->init(run.GetPlayerRunDistance(), ResultType::Distance, 0);
    initGuid();
    Refresh();
    GameDataManager::setVal(G_DataType::Coin_Collection, coins);
    GameDataManager::setVal(G_DataType::Score_Game, run.GetPlayerRunScoreWithAdd());
}

// Starts the guide on the first result and then clears the saved flag, even if there is no
// m_objectGuid, so later results don't start it again.
void UIGameResult::initGuid() {
    if (!m_isFirst()) return;
    if (m_objectGuid) levels().ShowGuidNextStep(m_objectGuid);
    setM_isFirst(false);
}

bool UIGameResult::m_isFirst() {
    // A player with nothing saved gets the default 1 and so counts as being at the first result.
    return PlayerUtils::GetInt(firstKey, 1) == 1;
}
void UIGameResult::setM_isFirst(bool isFirst) {
    PlayerUtils::Save(firstKey, isFirst ? 1 : 0);
}

int32_t UIGameResult::m_ILuckyValue() {
    return PlayerUtils::GetInt(luckyKey, 0);
}

void UIGameResult::setM_ILuckyValue(int32_t value) {
    PlayerUtils::Save(luckyKey, value);
}

const std::shared_ptr<Item>& UIGameResult::s_levelItem() {
    // Looked up once, at the first call, and kept until the program ends. ItemManager::instance
    // must exist by then, and an item found missing at that moment would stay so.
    static const std::shared_ptr<Item> item = ItemManager::instance->GetItem(ItemID::GameLevel);
    return item;
}

void UIGameResult::Refresh() {
    RefreshButtonChange();
    RefreshHighScore();
}

void UIGameResult::RefreshButtonChange() {
    m_buttonHelper.Refresh(m_isSuccess);
}

// Only a score above the saved best is a record; equalling it changes nothing. The new best is
// saved before the celebration, so another Refresh, as from GradePushPlane, finds no record and
// doesn't hide the panel again.
void UIGameResult::RefreshHighScore() {
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    if (score > DataController::HighBestScore()) {
        DataController::setHighBestScore(score);
        KVUIInterface::instance->mInf->SetHighScoreSceneActive(true);
        // Without a scene the panel keeps its size, and Show goes straight on to the gains.
        if (HighScoreScene::instance) {
            object().setLocalScale({}); // it comes first
            HighScoreScene::instance->ShowHighScoreScene();
        }
    }
    // Written after the record was saved, so the label already carries the new best.
    highBest->text =
        engine::format(GameHelper::GetStrByKey("KeyScorehighBest"), DataController::HighBestScore());
}

// ---------------------------------------------------------------- rankings

void UIGameResult::submitScore() {
    // Scores are sent only from GP builds, and not from the editor.
    if (!GameHelper::IsGP() || engine::device().editor) return;
    const auto submit = [](const char* board, int32_t result) {
        CommonRank::Instance()->SetRanks(board, static_cast<float>(result), "",
                                         &UIGameResult::SetRanksCallBack);
    };
    // Distance and score each have their own mark of what was last submitted, so one can go out
    // without the other. The mark moves before the submission, so the same result isn't sent
    // twice, nor sent again after a failure.
    const int32_t distance = KVUIInterface::instance->GetPlayerRunDistance();
    if (distance > DataController::HighDistanceWithRank()) {
        DataController::setHighDistanceWithRank(distance);
        submit("BR_RunDistance", distance);
    }
    const int32_t score = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    if (score > DataController::HighScoreWithRank()) {
        DataController::setHighScoreWithRank(score);
        submit("BR_RunScore2019", score);
        DataController::instance->SetRankData(); // the board shows it at once
    }
}

// The answer is only logged; nothing on the panel depends on it.
void UIGameResult::SetRanksCallBack(float a, float b, const std::string& text) {
    engine::logInfo(engine::str("SetRanksCallback : ", a, " ", b, " ", text));
}

// ---------------------------------------------------------------- home

void UIGameResult::close() {
    // A second tap finds the panel inactive and stops here, so the game isn't ended twice.
    if (!object().isActive()) return;
    RoleManager::instance().setCurFreeRoleID(0);
    // The qualifier is needed: a bare close() would call this method again.
    Panel::close();
    KVUIInterface::instance->mInf->EndGame();
    KVUIInterface::instance->GotoMenuScene(0, true);
}

// Leaves through the level controller instead of ending the game as close does, with the same
// guard against a second tap.
void UIGameResult::OnClickMap() {
    if (!object().isActive()) return;
    Panel::close();
    levels().OnGameOver(1);
}

void UIGameResult::OnClickLevels() {
    OnClickMap();
    // UIMain::instance is read when the callback runs, not now, because the menu scene has still
    // to come. Offer then gets the opening of the map as its action.
    const auto showMap = [] { UIMain::instance->OnClickMap(); };
    KVUIInterface::instance->WhenInMenuScene([showMap] { UIMain::instance->Offer(showMap); });
}

void UIGameResult::OnClickMenu() {
    // If the guide is waiting at this button, pressing it counts as that step and moves the guide
    // on.
    if (m_objectGuid && levels().isGuiding(m_objectGuid)) levels().ShowGuidNextStep(m_objectGuid);
    m_buttonHelper.isPush() ? OfferPackage() : close();
}

// On a won, chosen level the two labels have changed places, so this button then reads as the way
// home and closes. Otherwise it offers the pack.
void UIGameResult::OnClickPackage() {
    m_isSuccess&& m_buttonHelper.isPush() ? close() : OfferPackage();
}

// Won and lost results are logged under different screen names, so the two can be told apart.
void UIGameResult::sendLogPackage() const {
    GameHelper::sendLogButton(m_isSuccess ? "胜利结算界面" : "失败结算界面", "英雄礼包", "");
}

void UIGameResult::OfferPackage() {
    sendLogPackage();
    levels().ShowPackageRole();
}

void UIGameResult::PlayWordAudio() {
    MusicManager::PlayFly();
}

}
