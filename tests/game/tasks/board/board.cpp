/*
 * Plays the task board through its real screens and checks what gets paid, counted and shown. The
 * fixture builds the managers, initialises the data and then clones the board's map and progress
 * bar, so the tests can press handlers on the live singletons. Nothing moves by itself: time
 * passes while a test steps frames, so two calls in a row stand for a double tap within one frame.
 * Coins, completed missions and the current city are shared by the board, the map and the bar, and
 * several tests change them in one place and read them in another.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/item_manager.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/task_progress.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/board/ui_history_mission.h"
#include "game/tasks/deliveries/collect_flags.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/login/login_record.h"
#include "game/tasks/offers/ui_no_ads.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct Stage : TestUIInterface {
    // Net count: a start adds one and an end takes it back, so 0 also stands for a visit that was
    // ended.
    int32_t visits = 0;

    void StartTask() override { ++visits; }
    void EndTask() override { --visits; }
};

struct Board : testing::Test {
    std::shared_ptr<Stage> stage = std::make_shared<Stage>();
    TaskManger& tasks = TaskManger::instance();
    int32_t calls = 0;

    Board() {
        engine::files::useFreshPersistentFolder();
        engine::useProfile("gp");
        engine::device().editor = true; // videos end at once
        // The managers come first, because the lines below go straight through their instance
        // pointers. The scene parts are cloned after initData() and after the stage is set, so
        // they find both in place.
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        DataController::instance->initData();
        DataController::instance->isADSActive = true;
        KVUIInterface::instance->SetUIInterface(stage);
        for (const char* part : {"Scene/AssignmentScene", "Scene/TaskProgress"})
            clone(*engine::resources::loadTemplate(part));
    }
    void show(bool isStart = true) {
        UIAssignment::Show({[this] { ++calls; }}, isStart);
    }
    static void seconds(float time) {
        // Steps of 0.02 s, so seconds(1) is about fifty frames. The limit of 0.001 instead of 0
        // keeps a float remainder from adding one more frame.
        for (; time > 0.001f; time -= 0.02f) engine::frame::advance(0.02f);
    }
    static UIAssignment& board() { return *UIAssignment::instance; }
    static AssignmentSceneUI& map() { return *AssignmentSceneUI::instance; }
    static TaskProgress& progress() { return *TaskProgress::instance; }
    static int32_t owned(ItemID item) { return ItemManager::instance->GetItem(item)->Count(); }
    // A reference that is empty counts as not seen, so tests can ask about objects that may not
    // exist.
    static bool sees(const Ref<SceneObject>& object) { return object && object->isActive(); }
    static int32_t badges() {
        return static_cast<int32_t>(std::ranges::count_if(progress().haveArrivedCity, sees));
    }
};

}

TEST_F(Board, ManyTapsPayOnce) {
    show();
    ItemManager::instance->AddItem(ItemID::Coin, 5000);
    // Coins and price are read before the first tap, since the delivery changes the balance that
    // is compared below.
    const int32_t coins = owned(ItemID::Coin), price = board().payitemDelivered[0].payprice;
    board().OnclickComplete();
    board().OnclickComplete();
    EXPECT_EQ(tasks.GetTaskCompleteNum(), 1);
    EXPECT_EQ(owned(ItemID::Coin), coins - price);
    EXPECT_TRUE(sees(board().collectButtonList[0]));
    EXPECT_FALSE(sees(board().collectButtonList[1]));
    board().OnClickCollectScore1();
    board().OnClickCollectScore1();
    board().OnClickCollectScore2(); // isn't delivered
    // The first parcel's reward is 200 and arrives once, although its handler ran twice. The
    // second button's handler ran too and adds nothing.
    EXPECT_EQ(owned(ItemID::Coin), coins - price + 200);
    EXPECT_FALSE(sees(board().collectButtonList[0]));

    board().OnClickStartGame();
    board().OnClickStartGame();
    board().OnClose();
    // Two starts and a close make three ways out of the board, yet the callback and the day's
    // count of runs each go up by one.
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(DataController::todayEnterGameTimes(), 1);
}

TEST_F(Board, OthersComeOnceAllArePaid) {
    show();
    ItemManager::instance->AddItem(ItemID::Coin, 5000);
    ItemManager::instance->AddItem(ItemID::Diamond, 500);
    std::string day = TaskManger::DailyMissionData();
    for (int32_t i = 1; i <= 3; ++i) {
        EXPECT_FALSE(sees(board().BtnRefresh));
        board().OnclickComplete();
        // A tap straight after another delivers nothing, as ManyTapsPayOnce shows, so frames have
        // to pass before the next parcel.
        seconds(1);
        EXPECT_EQ(tasks.GetTaskCompleteNum(), i);
    }
    EXPECT_FALSE(sees(board().btnDelivered));
    // A fourth tap with nothing left to deliver must leave the history at three entries.
    board().OnclickComplete();
    EXPECT_EQ(tasks.HistoryMissions().size(), 3u);
    // The button for new missions becomes active once all three rewards are collected; delivering
    // alone isn't enough.
    board().OnClickCollectScore1(), board().OnClickCollectScore2(), board().OnClickCollectScore3();
    EXPECT_TRUE(board().BtnRefresh->activeSelf());
    seconds(2);
    EXPECT_EQ(badges(), 3);
    board().OnclickRefreshTask();
    EXPECT_EQ(tasks.GetTaskCompleteNum(), 0);
    // New missions reset more than the board: the map's city follows the new mission, and badges
    // and bar go back to zero.
    EXPECT_EQ(AssignmentSceneUI::cityId, tasks.GetMission()->taskId);
    EXPECT_FALSE(board().BtnRefresh->activeSelf());
    EXPECT_EQ(badges(), 0);
    EXPECT_EQ(progress().SliderProgressBar->value(), 0);
}

// As on the day after: the rewards were collected, the parcels are new.
TEST_F(Board, OthersCanBeHadBesideADelivery) {
    DataController::setFirstPackageisDeliverd(true);
    for (const CollectFlag& flag : collectFlags) flag.set(true);
    show();
    ItemManager::instance->AddItem(ItemID::Coin, 5000);
    ItemManager::instance->AddItem(ItemID::Diamond, 500);
    for (int32_t i = 0; i < 3; ++i) {
        // Repeated in each round, because the delivery at the end of the round before changes the
        // state that Refresh() reads.
        DataController::setCurTaskEnterTimes(1); // he ran in between
        board().Refresh();
        ASSERT_TRUE(sees(board().BtnRefresh));
        // Comparing two bools with NE demands that exactly one holds: the picture of a price or
        // the sign for a video, never both or neither.
        EXPECT_NE(sees(&board().refreshImg->object()), sees(board().refreshADS)); // one price
        EXPECT_NE(board().BtnRefresh->position(), board().btnDelivered->position());
        board().OnclickComplete();
        seconds(1);
    }
}

TEST_F(Board, VideosAreExplainedOnceADayFromTheSecondOn) {
    const int32_t before = DataController::closeNoAdsTimes();
    DataController::setTodayEnterGameTimes(1);
    for (const int32_t days : {1, 2, 2}) {
        // Worked out before show(), which may change isNewday. Day 1 is never due, the first day 2
        // is due if isNewday is set, and the repeated day 2 must not be, or the final count would
        // pass before + 1.
        const bool isDue = days == 2 && UIAssignment::isNewday;
        LoginRecord{1, days, true}.save();
        show();
        EXPECT_EQ(UINoADS::instance && UINoADS::instance->object().isActive(), isDue);
        if (isDue) UINoADS::instance->OnClose();
        seconds(1);
    }
    EXPECT_EQ(DataController::closeNoAdsTimes(), before + 1);
}

TEST_F(Board, WhoHasTooLittlePaysNothing) {
    show();
    ItemManager::instance->UseItem(ItemID::Coin, owned(ItemID::Coin));
    board().OnclickComplete();
    EXPECT_EQ(tasks.GetTaskCompleteNum(), 0);
    EXPECT_EQ(owned(ItemID::Coin), 0);
}

TEST_F(Board, ComesBackToAResult) {
    // Opened with isStart false the board has no start button. Closing it twice calls back once,
    // and it can be shown again afterwards.
    show(false);
    EXPECT_FALSE(sees(board().startButton));
    board().OnClose();
    board().OnClose();
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(stage->visits, 0);
    show(false);
    EXPECT_TRUE(board().object().isActive());
}

TEST_F(Board, TheMapLeadsToTheNextCityAndBeginsAnew) {
    EXPECT_EQ(AssignmentSceneUI::cityId, tasks.GetMission()->taskId);
    seconds(12);
    EXPECT_FALSE(sees(map().logo));
    EXPECT_EQ(map().m_noticeIdx, 2);
    EXPECT_NEAR(map().images[2]->object().sizeDelta().x, map().picSizeDelta.x, 0.1f);
    for (int32_t i = 0; i < 4; ++i) { // pictures take turns
        const int32_t shown = map().m_noticeIdx;
        // Steps frame by frame until the picture changes, so each change is caught when it happens
        // but must come within 7 s.
        for (float time = 0; time < 7 && map().m_noticeIdx == shown; time += 0.02f) seconds(0.02f);
        EXPECT_NE(map().m_noticeIdx, shown);
    }
    // Starts the sequence anew after 0.1 s, 0.8 s, 1.5 s and so on up to about 12 s, so that a
    // restart meets each stage of the one before.
    for (float moment = 0.1f; moment < 12; moment += 0.7f) { // it may be interrupted anywhere
        map().AfterRefreshMission();
        seconds(moment);
    }
    map().AfterRefreshMission();
    // Checked without a frame in between: the restart itself has to bring back the logo and the
    // scale, whatever the interrupted run left behind.
    EXPECT_TRUE(sees(map().logo));
    EXPECT_EQ(map().mapImage->object().localScale(), Vector3::one());
    seconds(12);
    EXPECT_FALSE(sees(map().logo));
    EXPECT_EQ(map().m_noticeIdx, 2);
}

TEST_F(Board, TheMapSaysWhenAllIsDelivered) {
    for (int32_t i = 0; i < 3; ++i) {
        // The city is set before the mission is completed, so after the third pass cityId still
        // belongs to one of the day's missions, which the last check looks for.
        map().SetCityId();
        tasks.DirecCompMission();
    }
    map().AfterRefreshMission();
    seconds(10);
    EXPECT_TRUE(sees(map().textTip));
    EXPECT_FALSE(sees(map().logo));
    const auto day = tasks.DayMissions();
    EXPECT_TRUE(
        std::ranges::any_of(day, [](const auto& task) { return task->taskId == AssignmentSceneUI::cityId; }));
}

TEST_F(Board, ProgressGrowsByTheLastStep) {
    const auto bar = [] { return progress().SliderProgressBar->value(); };
    for (int32_t i = 0; i < 2; ++i) {
        map().SetCityId();
        tasks.DirecCompMission();
    }
    // With two missions delivered the bar starts at 0 and stands at 0.3 a second later. A second
    // refresh puts it at 0.55 with no frame passing, and the third step fills it to 1.
    progress().RefreshProgressBar();
    EXPECT_EQ(bar(), 0);
    seconds(1);
    EXPECT_NEAR(bar(), 0.3f, 0.001f);
    progress().RefreshProgressBar(); // the board is shown again
    EXPECT_NEAR(bar(), 0.55f, 0.001f);
    EXPECT_EQ(badges(), 2);
    TaskProgress::SetProgressAni(3, false); // in a run
    seconds(1);
    EXPECT_NEAR(bar(), 1, 0.001f);
}

TEST_F(Board, TheHistoryFillsARowForEach) {
    UIHistoryMission::Show();
    EXPECT_TRUE(sees(UIHistoryMission::instance->NocityObj));
    // The ids run 1, 2, 3, 1 and so on, so they repeat. Twenty rows therefore show that a repeated
    // city gets a row of its own.
    for (int32_t i = 0; i < 20; ++i) tasks.SaveSingleTask(1 + i % 3);
    UIHistoryMission::Show();
    const UIHistoryMission& list = *UIHistoryMission::instance;
    EXPECT_FALSE(sees(list.NocityObj));
    ASSERT_EQ(list.m_listMissionItem.size(), 20u);
    const float height = list.m_listMissionItem[0]->object().rect().height;
    // Rows hang downwards from 0: the twentieth, at index 19, sits 19 heights below the first, and
    // the scrolled area is 20 heights tall.
    EXPECT_EQ(list.m_listMissionItem[19]->object().localPosition(), Vector3(0, -19 * height, 0));
    EXPECT_EQ(list.m_scrollRect->sizeDelta().y, 20 * height);
}
