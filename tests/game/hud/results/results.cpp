// What a run leaves behind: a best score, quests, coins.
#include "tests/game/run/run_test.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/results/game_over_result.h"
#include "game/hud/results/high_score_scene.h"
#include "game/hud/results/quest_reward_ui.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/audio/audio_source.h"
#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/render/camera.h"
#include "engine/ui/text.h"

#include <map>

using namespace game;

namespace {

// Coins put into the run before its result. Additions can raise the payout, so this is its lower
// limit.
constexpr int32_t pickedUp = 30;

// Brings a run to the moment before its result and lets each test open that result itself. Nothing
// is paid until then, so a test can note what is owned, call Show() and compare.
struct Results : RunTest {
    void beginAs(const std::string& store) {
        engine::useSteppedTimers();
        engine::useProfile(store);
        begin({1});
        frames(200);
        // Written after the 200 frames, so coins met on the way are overwritten, and followed at
        // once by the pause, so none are added. The huge best score lets the result open without
        // the high score screen before it.
        GameDataManager::setVal(G_DataType::Coin_Collection, pickedUp);
        Master::setGameState(GameState::Pause);
        DataController::setHighBestScore(1'000'000);
    }
    // Moves the stepped timers and the frames together, sixty times a second, so that videos and
    // rolling numbers advance at the same pace.
    static void seconds(float time) {
        for (int32_t left = engine::toInt(time * 60); left > 0; --left) {
            engine::advanceTimers(frameLength);
            frame();
        }
    }
    static int32_t count(ItemID id) { return ItemManager::instance->GetItem(id)->Count(); }
    // The sum that Show() credits, additions included. It belongs to the current run, so it has to
    // be read again after a new one.
    static int32_t earned() {
        return KVUIInterface::instance->GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin);
    }
    template <class Screen> static bool isOpen() {
        return Screen::instance && Screen::instance->object().isActive();
    }
};

struct ResultsOf : Results, testing::WithParamInterface<const char*> {};

}

// If a run earns 30, the first Show() adds 30 and the second nothing; the video adds 30 more, 60
// in all, even when its button is tapped twice. Closing and starting again pay nothing, but the
// next run's result must pay its own sum, so the guard against paying twice has to be lifted
// between runs.
TEST_P(ResultsOf, CoinsAreCreditedOnceAndDoubledOnce) {
    beginAs(GetParam());
    const int32_t before = count(ItemID::Coin), coins = earned();
    ASSERT_GE(coins, pickedUp);
    UIGameOver::Show();
    UIGameOver::Show();
    EXPECT_EQ(count(ItemID::Coin), before + coins);

    UIGameOver& result = *UIGameOver::instance;
    result.OnClickVideobtn();
    result.OnClickVideobtn();
    seconds(15);
    EXPECT_EQ(count(ItemID::Coin), before + 2 * coins);
    EXPECT_TRUE(UIGameOver::isVideoMulity);

    result.OnClose();
    result.OnClose();
    EXPECT_FALSE(isOpen<UIGameOver>());
    runAgain();
    for (int i = 0; i < 900 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_EQ(count(ItemID::Coin), before + 2 * coins);
    UIGameOver::Show();
    EXPECT_EQ(count(ItemID::Coin), before + 2 * coins + earned()) << "the next run pays too";
}

INSTANTIATE_TEST_SUITE_P(Stores, ResultsOf, testing::Values("gp", "ios", "domestic"));

// The panel stays for the next run.
TEST_F(Results, EachRunShowsItsOwnNumbers) {
    beginAs("gp");
    // The middle amount is lower than the first, so a counter that went on from the previous run's
    // number would be caught. The quest count is cleared each time to keep the gift screen from
    // coming first.
    for (const int32_t coins : {90, 40, 75}) {
        GameDataManager::setVal(G_DataType::Coin_Collection, coins);
        DataController::setCompleteQuestCount(0);
        UIGameOver::Show();
        const UIGameOver& result = *UIGameOver::instance;
        // After a single frame the counter must read 0 again, although the same panel ended the
        // last run on another number. Three seconds are enough for it to roll up to the new one.
        frame();
        EXPECT_EQ(result.m_textCoin->m_text->text, "0");
        EXPECT_TRUE(result.VideoCorner->isActive());
        EXPECT_NE(result.BtnRestart->localPosition().x, 0) << "beside the other button";
        seconds(3);
        EXPECT_EQ(result.m_textCoin->m_text->text, engine::str(coins, ' '));
        EXPECT_EQ(result.m_textDistance->m_text->text,
                  engine::str(engine::toInt(DynamicData::RunDistance()), ' '));
        // Reports a successful video without playing it. The restart button then moves to the
        // middle, and the next pass checks that it is back in its place at the side.
        UIGameOver::instance->OnResult(true);
        EXPECT_EQ(result.BtnRestart->localPosition().x, 0);
        UIGameOver::instance->OnClose();
        runAgain();
        for (int i = 0; i < 900 && !Master::IsGameRun(); ++i) frame();
        frames(60);
        Master::setGameState(GameState::Pause);
    }
}

// Completes the word by handing in all its letters, with the run's own coins at 0 so they don't
// mix with the reward. The second Show() must pay nothing, as the word has been settled.
TEST_F(Results, ACompletedWordIsPaidOnce) {
    beginAs("gp");
    const auto word = WordTaskManger::instance().GetCurrentWordConfig();
    for (const std::string& letter : word->wordlist) GameRunUI::instance->SetWordMessage(letter);
    const auto reward = word->listItemReward().at(0);
    const auto owned = [&] { return ItemManager::instance->GetItem(reward->itemId)->Count(); };
    GameDataManager::setVal(G_DataType::Coin_Collection, 0);
    const int32_t before = owned();
    UIGameOver::Show();
    EXPECT_EQ(owned(), before + reward->Count());
    UIGameOver::instance->OnClose();
    UIGameOver::Show();
    EXPECT_EQ(owned(), before + reward->Count());
}

TEST_F(Results, TheBoxBehindItGivesDiamondsForAVideo) {
    beginAs("gp");
    UIGameOver::Show();
    seconds(3);
    const SceneObject& box = *GameOverResult::instance->m_Box;
    ASSERT_TRUE(box.isActive());
    const int32_t before = count(ItemID::Diamond);
    // The box is an object in the scene behind the panel, so there is no button to call. A point
    // 0.4 above its origin is projected through the stage's camera, and a touch is fed there.
    const engine::Camera* camera = GameOverResult::instance->object().getBelow<engine::Camera>().get();
    const Vector3 place = camera->worldToScreen(box.position() + Vector3::up() * 0.4f);
    // Begin and End fall in separate frames, so the input sees a full tap.
    for (const auto phase : {engine::TouchPhase::Begin, engine::TouchPhase::End}) {
        engine::input::feedTouch(0, phase, place.xy());
        frame();
    }
    seconds(15);
    EXPECT_EQ(count(ItemID::Diamond), before + 10);
}

TEST_F(Results, WhoHelpedIsThereAgainAfterTheParcelBoard) {
    beginAs("gp");
    // Set before Show(), which builds the stage with the helper who is named here.
    GameRunUI::instance->testcurGameFirstHelpRoleIndex = 2;
    UIGameOver::Show();
    seconds(0.2f);
    GameOverResult& stage = *GameOverResult::instance;
    ASSERT_TRUE(stage.m_helpRoleModel->getModel());
    // Hides both models as the parcel board does, then asks for them again. The pauses give the
    // models time to load, and at the end the hero and the helper must both be there.
    stage.ShowRoleModel(false, false);
    seconds(0.2f);
    stage.ShowRoleModel(true, true);
    seconds(0.2f);
    EXPECT_TRUE(stage.m_helpRoleModel->getModel());
    EXPECT_TRUE(stage.m_roleModel->getModel());
}

TEST_F(Results, ABestScoreComesFirstThenQuestsThenTheResult) {
    beginAs("gp");
    // Both a beaten score and two finished quests are prepared, so the high score, the gifts and
    // the result all have cause to appear and their order can be seen.
    DataController::setHighBestScore(5);
    DataController::setCompleteQuestCount(2);
    // All is paid before the first screen: the game may be closed there.
    constexpr auto coin = static_cast<int32_t>(ItemID::Coin);
    std::map<int32_t, int32_t> owned;
    // Notes the stock of everything a quest could give, because the draw isn't known yet. The
    // run's coins are then added to the coin entry, which counts on coins being among these
    // rewards.
    for (const auto& reward : RunQuestController::instance->questRewardList)
        owned[reward->itemId] = ItemManager::instance->GetItem(reward->itemId)->Count();
    owned[coin] += earned();
    UIGameOver::Show();
    ASSERT_TRUE(isOpen<UIHighScore>());
    // A copy, taken while the first screen is open. It is used both to work out what should be
    // owned and to check later that the gift screen shows these same rewards and doesn't draw
    // anew.
    const QuestRewardUI::Rewards gifts = QuestRewardUI::getRewardList;
    ASSERT_EQ(gifts.size(), 2U);
    for (const auto& gift : gifts) owned[gift->itemId] += gift->count;
    const auto expectOwned = [&] {
        for (const auto& [item, number] : owned)
            EXPECT_EQ(ItemManager::instance->GetItem(item)->Count(), number) << item;
    };
    expectOwned();
    EXPECT_EQ(DataController::CompleteQuestCount(), 0);
    EXPECT_EQ(DataController::HighScoreWithRank(), KVUIInterface::instance->GetPlayerRunScoreWithAdd());
    EXPECT_FALSE(isOpen<UIGameOver>());
    const int32_t best = KVUIInterface::instance->GetPlayerRunScoreWithAdd();
    EXPECT_EQ(DataController::HighBestScore(), best);
    EXPECT_FALSE(UIHighScore::instance->LaterShowObj->isActive()) << "the hero is on his way";
    seconds(4);
    EXPECT_TRUE(HighScoreScene::instance->isUpdatePos);
    EXPECT_TRUE(UIHighScore::instance->LaterShowObj->isActive());
    // The button pays its 200 coins once for two taps and leads to the gifts. Those were credited
    // before the first screen, so the stock must not change again when they are shown.
    UIHighScore::instance->OnclickgetReward();
    UIHighScore::instance->OnclickgetReward();
    owned[coin] += 200;
    ASSERT_TRUE(isOpen<QuestRewardUI>());
    EXPECT_EQ(QuestRewardUI::instance->curRewardList, gifts);
    expectOwned();
    QuestRewardUI::instance->OnClose();
    EXPECT_TRUE(isOpen<UIGameOver>());
}

TEST_F(Results, AMuchBetterScoreEarnsDiamondsAndAVideoTriplesThem) {
    beginAs("gp");
    DataController::setHighBestScore(5);
    UIGameOver::Show();
    EXPECT_TRUE(MusicManager::isMenuBGM() && MusicManager::audioGame()->isPlaying());
    // Opens the screen with a chosen score, as the score of the run itself isn't fixed. The video
    // only raises the prize to 30 diamonds; they are credited when the button is pressed, so the
    // count is checked between the two.
    UIHighScore::Show(5000);
    const int32_t before = count(ItemID::Diamond);
    UIHighScore::instance->OnclickVideogetReward();
    seconds(15);
    EXPECT_EQ(count(ItemID::Diamond), before) << "only the button pays";
    UIHighScore::instance->OnclickgetReward();
    EXPECT_EQ(count(ItemID::Diamond), before + 30);
    // A score of 5600 shown next brings the prize back to 200, the number an ordinary best score
    // pays in coins, so neither the larger prize nor its tripling is carried over.
    UIHighScore::Show(5600);
    EXPECT_EQ(UIHighScore::instance->ItemCount, 200);
}

TEST_F(Results, QuestsDrawEveryRewardBeforeOneComesAgain) {
    beginAs("gp");
    const auto kinds = static_cast<int32_t>(RunQuestController::instance->questRewardList.size());
    // One quest more than there are kinds of reward forces exactly one repeat. With four kinds,
    // five are drawn: the first four all differ and the fifth comes again.
    DataController::setCompleteQuestCount(kinds + 1);
    QuestRewardUI::Show();
    QuestRewardUI& quests = *QuestRewardUI::instance;
    const auto drawn = quests.curRewardList;
    ASSERT_EQ(drawn.size(), static_cast<size_t>(kinds) + 1);
    EXPECT_EQ(std::set(drawn.begin(), drawn.begin() + kinds).size(), static_cast<size_t>(kinds));
    // Allows 2.5 seconds for each card, so all have been dealt before they are counted.
    seconds(2.5f * static_cast<float>(kinds + 1));
    // Compares totals and not the number of cards, so the check holds however a repeated reward is
    // laid out.
    int32_t shown = 0, given = 0;
    for (const auto& card : quests.rewardCardList)
        if (card->object().isActive()) shown += card->rewardNum;
    for (const auto& reward : drawn) given += reward->count;
    EXPECT_EQ(shown, given);
}
