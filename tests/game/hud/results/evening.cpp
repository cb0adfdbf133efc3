// An evening of play without a restart, as the menus lead through it: five runs, a level and a race.
#include "tests/game/run/run_test.h"

#include "game/arena/pk/pk_game_over.h"
#include "game/arena/pk/pk_run_start_panel.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/quest_reward_ui.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/ready/ui_ready.h"
#include "game/menu/title/select_model_ui.h"
#include "game/pets/screens/ui_pet.h"
#include "game/run/rules/level_model_manager.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

namespace {

// Plays one long session without resetting anything between its runs, to catch what one run leaves
// behind for the next. The parameter is the device's memory, so the same evening is played on a
// roomy device and on a small one.
struct Evening : RunTest, testing::WithParamInterface<int32_t> {
    // The clock, memory, empty save folder and seed have to be in place before the Loading scene,
    // which starts the game and may read them. The fixed seed makes random choices repeat from one
    // execution to the next.
    void SetUp() override {
        engine::useSteppedTimers();
        engine::device().memory = GetParam();
        engine::files::useFreshPersistentFolder();
        knowLessons();
        engine::random::seed(1);
        engine::scene::load("Loading");
    }
    template <class T> static bool isOpen() { return T::instance && T::instance->object().isActive(); }
    // Steps timers and frames until the condition holds, for at most sixty steps per second given,
    // so the default allows 5400. The final ASSERT names the stage that wasn't reached, but it
    // leaves only this helper; the test itself goes on.
    template <class Condition> static void until(const char* what, Condition isSo, int32_t seconds = 90) {
        for (int32_t left = seconds * 60; left > 0 && !isSo(); --left) {
            engine::advanceTimers(frameLength);
            frame();
        }
        ASSERT_TRUE(isSo()) << what;
    }
    static int32_t coins() { return ItemManager::instance->GetItem(ItemID::Coin)->Count(); }

    static void start() {
        UIMain::instance->OnClickStartGame();
        // The first click may open this panel in place of the run. It is closed and the click
        // repeated, since closing doesn't start anything by itself.
        if (isOpen<UIMainBuyRole>()) { // the hub shows who has helped on the way
            UIMainBuyRole::instance->OnClose();
            UIMain::instance->OnClickStartGame();
        }
        until("ready", isOpen<UIReady>);
        // A detour through the pet screen, to check that the ready screen comes back and can still
        // start the run.
        UIReady::instance->OnClickPet();
        frames(10);
        UIPet::instance->OnClose();
        until("ready again", isOpen<UIReady>);
        UIReady::instance->OnClickStartGame();
        until("task board", isOpen<UIAssignment>);
        UIAssignment::instance->OnClickStartGame();
        until("run", Master::IsGameRun);
        // Keeps obstacles from ending the run, so that its length is decided by the test alone.
        state().healthy->SetInvincible(1e6f, false);
    }
    // Through whatever is in the way.
    static void runToTheCity() {
        const int32_t delivered = TaskManger::instance().GetTaskCompleteNum();
        // This condition also acts: on every poll it renews the invincibility and covers pits
        // unless a cover is already showing. It works because until() asks before each frame. The
        // number of deliveries is compared with the one at the start, as it grows over the
        // evening.
        const auto isDelivered = [&] {
            state().isInvicinble = true;
            if (!GameHelper::isCoverShow()) player().CoverPits();
            return TaskManger::instance().GetTaskCompleteNum() > delivered;
        };
        until("parcel", isDelivered, 600);
        // A delivery interrupts the run with a farewell, so control returns to the caller only
        // once the hero is running again.
        until("farewell", Master::IsGameRun);
    }
    // On the road, where he is.
    static void meet(const char* pickup) {
        // Puts a copy of the pickup six units ahead in the direction he faces. Sixty frames give
        // him time to run into it.
        SceneObject& met = clone(*engine::resources::loadTemplate(pickup));
        met.setPosition(position() + player().object().forward() * 6);
        frames(60);
    }
};

}

TEST_P(Evening, EveryRunCountsForItself) {
    until("title", isOpen<SelectModelUI>);
    // Set before the way into the hub is chosen, so that the forced tutorial doesn't stand between
    // the menus.
    DataController::setIsForceTutorialEnd(true); // a known player
    SelectModelUI::instance->OnClickAvantrue();
    const auto word = WordTaskManger::instance().GetCurrentWordConfig();
    std::set<int32_t> cities;
    for (int32_t run = 0; run < 5; ++run) {
        until("hub", isOpen<UIMain>);
        start();
        cities.insert(AssignmentSceneUI::cityId);
        meet("Pickups/Chest");
        // One letter of the word per run; the size check covers words with fewer letters than
        // there are runs.
        if (run < std::ssize(word->wordlist)) GameRunUI::instance->SetWordMessage(word->wordlist[run]);
        if (run < 3) runToTheCity();
        // The runs last 300, 360, 420, 480 and 540 frames, so their distances differ and a number
        // kept from an earlier run would be noticed.
        frames(300 + run * 60);
        DataController::setCompleteQuestCount(run % 2);
        Master::setGameState(GameState::Pause);
        frames(60); // coins on their way arrive
        // Written after the pause and the sixty frames, so no coin still in flight can change it.
        // The amounts fall, 100, 90, 80, 70, 60, which shows up a total that was added to instead
        // of replaced.
        GameDataManager::setVal(G_DataType::Coin_Collection, 100 - 10 * run);
        const int32_t before = coins();
        UIGameOver::Show();
        // A best score and quest gifts come before the result, but not in every run: the quest
        // count alternates between 0 and 1. Each screen is closed only if it is there.
        if (isOpen<UIHighScore>()) UIHighScore::instance->OnclickgetReward();
        if (isOpen<QuestRewardUI>()) QuestRewardUI::instance->OnClose();
        ASSERT_TRUE(isOpen<UIGameOver>());
        const UIGameOver& result = *UIGameOver::instance;
        const auto isCounted = [&] {
            return result.m_textCoin->m_text->text == engine::str(100 - 10 * run, ' ') &&
                   result.m_textDistance->m_text->text ==
                       engine::str(engine::toInt(DynamicData::RunDistance()), ' ');
        };
        EXPECT_TRUE(reaches(isCounted)) // numbers roll by the clock on the wall
            << result.m_textCoin->m_text->text << result.m_textDistance->m_text->text;
        // Checked once more after 300 frames, because a counter that reached the right number
        // could still roll on.
        frames(300);
        EXPECT_TRUE(isCounted()) << result.m_textCoin->m_text->text;
        // A lower bound, since bonuses and gifts may add coins to those picked up.
        EXPECT_GE(coins(), before + 100 - 10 * run);
        UIGameOver::instance->OnClose();
    }
    until("hub", isOpen<UIMain>);
    UIMain::Hide();
    ModelLevelManager::instance().setCurLevelID(1);
    GameDataManager::setVal(G_DataType::Game_Level, 1);
    DataController::setCompleteQuestCount(2); // as after a run that was left by the pause
    ModelLevelUIController::ModelLevelImpl().EnterModelLevel();
    frames(10);
    until("level", Master::IsGameRun);
    EXPECT_EQ(DataController::CompleteQuestCount(), 0) << "its gifts are gone";
    state().healthy->SetInvincible(1e6f, false);
    // The last run ended with 60 coins, so a value below 10 shows that entering the level cleared
    // them.
    EXPECT_LT(GameDataManager::getVali(G_DataType::Coin_Collection), 10) << "those of this run";
    LevelModelManager::Instance->OnLevelFail();
    until("another try", isOpen<GameRetreatPanel>);
    GameRetreatPanel::instance->OnClickClose();
    until("its result", isOpen<UIGameResult>);
    UIGameResult::instance->OnClickMap();
    frames(10);

    until("hub after it", isOpen<UIMain>);
    UIMain::instance->OnclickStartPKRun();
    until("race", isOpen<PKRunStartPanel>);
    PKRunStartPanel::instance->OnClickStartGame();
    until("its run", Master::IsGameRun);
    EXPECT_TRUE(GameRunUI::instance->m_propUI->object().isActive()) << "after a level too";
    GameControl::instance->EndPkRunGame();
    until("its result", isOpen<PKGameOver>);
    PKGameOver::instance->OnClickContinue();

    // Sums up the evening: three deliveries complete the task, the five runs saw at least three
    // cities, and the chest count is 3 although a chest was met in each of the five runs.
    EXPECT_GE(cities.size(), 3U);
    EXPECT_TRUE(TaskManger::instance().IsTaskComplete());
    EXPECT_EQ(GameHelper::chestboxInGameCount(), 3);
}

INSTANTIATE_TEST_SUITE_P(Memory, Evening, testing::Values(4000, 400));
