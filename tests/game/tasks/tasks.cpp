/*
 * Checks the daily deliveries, the word of the day, the run missions and the chests against small
 * tables and a clock that is moved by hand. TaskTest sets the clock and the items, DeliveryTest
 * and WordTest add a table of their own, and the tests compare ids, states and item counts after
 * calling the managers. A day passes by moving the clock and then calling initData again, which is
 * where new tasks are expected to show. The managers are reached through instance() and the clock
 * is static, so a test must not count on a certain date, just on how far it moves the clock.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/values/player_utils.h"
#include "game/pickups/pickup_spawn.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/quests/random_mission_manager.h"
#include "game/tasks/words/word_task_manger.h"
#include "tests/game/heroes/gear_test.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

struct TaskTest : GearTest {
    static inline engine::DateTime clock = engine::DateTime::of(2026, 5, 1, 12);

    TaskTest() {
        // The lambda captures nothing and reads the static clock at each call, so moving the clock
        // takes effect at once, without setting the source again.
        engine::setClockSource([] { return clock.toUtc().ticks; });
        std::string items = "<ArrayOfItem>";
        for (int id : {1, 2, 22, 30}) items += engine::str("<Item><itemId>", id, "</itemId></Item>");
        ship("items", items + "</ArrayOfItem>");
        open();
    }
    // Puts the source back, or whatever runs next would go on with the halted clock.
    ~TaskTest() override { engine::setClockSource(nullptr); }
    static void nextDay() { clock = clock.plusDays(1); }
};

struct DeliveryTest : TaskTest {
    TaskManger& tasks = TaskManger::instance();

    DeliveryTest() {
        std::string rows = "<ArrayOfTaskConfig>";
        // Eight tasks in four types, two of each: 1 and 5 have type 1, 4 and 8 have type 0. The
        // even ids carry the flag.
        for (int id = 1; id <= 8; ++id)
            rows += row("TaskConfig", "type", id % 4, "taskId", id, "flag", id % 2 == 0 ? "true" : "false",
                        "reward", "2_50");
        ship("TaskConfig", rows + "</ArrayOfTaskConfig>");
    }
    // Gives the day as "id:state " for each task in its order, so one comparison covers choice,
    // order and progress.
    std::string today() const {
        std::string text;
        for (const auto& task : tasks.DayMissions()) text += engine::str(task->taskId, ':', task->state, ' ');
        return text;
    }
    // MissionComplete takes no argument; the city reached is handed over in the static cityId,
    // which has to be set first.
    void deliver(int id) {
        AssignmentSceneUI::cityId = id;
        tasks.MissionComplete();
    }
};

TEST_F(DeliveryTest, AreKeptForADay) {
    tasks.initData();
    // Task 8 is marked too, but a day holds three. Types needn't differ here: 2 and 6 both have
    // type 2.
    EXPECT_EQ(today(), "2:0 4:0 6:0 ") << "the marked ones on the first day";
    deliver(4);
    EXPECT_EQ(today(), "2:0 4:1 6:0 ");
    // The first open task is the current one, though a later one is done already; with all done it
    // is the last, 6.
    EXPECT_EQ(tasks.GetMission()->taskId, 2);
    EXPECT_EQ(count(22), 1);
    tasks.initData();
    EXPECT_EQ(today(), "2:0 4:1 6:0 ") << "after another start";
    deliver(2), deliver(6);
    EXPECT_TRUE(tasks.IsTaskComplete());
    EXPECT_EQ(tasks.GetMission()->taskId, 6);
    tasks.DirecCompMission();
    EXPECT_EQ(count(22), 3) << "without a run there is no reward";
    // The direct completion shows in neither the item count nor the delivered count, yet the
    // history has four entries.
    EXPECT_EQ(TaskManger::missionDeliveredNum(), 3);
    EXPECT_EQ(tasks.HistoryMissions().size(), 4u);
}

TEST_F(DeliveryTest, ANewDayBringsOthers) {
    tasks.initData();
    // The choice may vary, so the rules are checked over fifty days: three tasks of three types,
    // all open, with at most one from the day before.
    for (int day = 0; day < 50; ++day) {
        std::set<int> before, ids, types;
        for (const auto& task : tasks.DayMissions()) before.insert(task->taskId);
        nextDay();
        tasks.initData();
        int known = 0;
        for (const auto& task : tasks.DayMissions()) {
            ids.insert(task->taskId), types.insert(task->type), known += before.contains(task->taskId);
            EXPECT_EQ(task->state, 0);
        }
        EXPECT_EQ(ids.size(), 3u);
        EXPECT_EQ(types.size(), 3u);
        EXPECT_LE(known, 1);
    }
}

TEST_F(DeliveryTest, ATableWithoutAChoiceKeepsTheDay) {
    // Two rows of two types can't give three different types, so the next day has no valid choice
    // and the old tasks stay.
    table("TaskConfig", "TaskConfig",
          {row("TaskConfig", "type", 1, "taskId", 1, "flag", "true"),
           row("TaskConfig", "type", 2, "taskId", 2, "flag", "true")});
    tasks.initData();
    nextDay();
    tasks.initData();
    EXPECT_EQ(today(), "1:0 2:0 ");
}

TEST_F(DeliveryTest, ADamagedRecordBeginsAnew) {
    // Text that doesn't parse, a list as the root, and a number under day_mission: each must lead
    // to the same start as no record at all.
    for (const char* text : {"{", "[1]", R"({"day_mission":7})"}) {
        TaskManger::setDailyMissionData(text);
        tasks.initData();
        EXPECT_EQ(today(), "2:0 4:0 6:0 ") << text;
    }
    deliver(99);
    EXPECT_EQ(today(), "2:1 4:0 6:0 ") << "an unknown city stands for the next one";
}

TEST_F(DeliveryTest, TheHistoryKeepsTwenty) {
    tasks.initData();
    // Entry 1 drops out as the 21st is saved. The clock moves after each save, so 21 is one minute
    // old at the end and 2, saved at minute 1, is 20 minutes old at minute 21.
    for (int i = 0; i < 21; ++i) {
        tasks.SaveSingleTask(i + 1);
        clock = clock.plusSeconds(60);
    }
    const auto history = tasks.HistoryMissions();
    ASSERT_EQ(history.size(), 20u);
    EXPECT_EQ(history.front().taskID, 2);
    EXPECT_EQ(history.back().taskID, 21);
    EXPECT_EQ(history.back().timeDetail, "1 KeyMinute");
    EXPECT_EQ(history.front().timeDetail, "20 KeyMinute");
}

struct WordTest : TaskTest {
    WordTaskManger& words = WordTaskManger::instance();
    std::vector<engine::Ref<engine::Text>> labels;

    WordTest() {
        // The first gift gives 50 of item 2 and level 3; the second has "x" for a number and must
        // add nothing. The first word mixes a letter of several bytes with plain ones, so
        // splitting by bytes would fail.
        table("wordAttr", "WordTaskConfig",
              {row("WordTaskConfig", "taskId", 1, "wordValue", "爱AB", "GiftItem", "2_50_3#2_x_1"),
               row("WordTaskConfig", "taskId", 2, "wordValue", "CD")});
        for (int i = 0; i < 3; ++i)
            labels.emplace_back(&engine::SceneObject::create("Letter").add<engine::Text>());
    }
    // A '1' paints the label white, the colour passed on as the lit one, and anything else black.
    // The text may have no more than the three characters there are labels for.
    void light(std::string_view lit) {
        for (size_t i = 0; i < lit.size(); ++i)
            labels[i]->color = lit[i] == '1' ? engine::Color::white() : engine::Color(0, 0, 0, 1);
        words.UpdateTaskData(labels, engine::Color::white());
    }
};

TEST_F(WordTest, ACompleteWordPaysOnce) {
    words.initData();
    EXPECT_EQ(words.GetCurrentWordConfig()->wordlist, (std::vector<std::string>{"爱", "A", "B"}));
    light("101");
    std::vector<int32_t> states;
    words.UnReleaseWordState(3, states);
    EXPECT_EQ(states, (std::vector<int32_t>{1, 0, 1}));
    // The count asked for doesn't fit the word's three letters, so the stored states aren't used
    // and zeros of that length come back.
    words.UnReleaseWordState(2, states);
    EXPECT_EQ(states, (std::vector<int32_t>{0, 0})) << "another word's letters";
    words.ShowTip();
    EXPECT_EQ(count(2), 0);
    light("111");
    // The second call finds the word paid already: the count stays at 50 instead of 100.
    words.ShowTip();
    words.ShowTip();
    EXPECT_EQ(count(2), 50);
    EXPECT_EQ(level(2), 3);
}

TEST_F(WordTest, ANewDayBringsAnotherWord) {
    words.initData();
    light("111");
    words.ShowTip();
    nextDay();
    words.initData();
    EXPECT_EQ(words.CurrentTaskID(), 2);
    EXPECT_FALSE(words.BoxState());
    // With two words the second change of day leads back to the first, whose letters of two days
    // ago must be gone.
    nextDay();
    words.initData();
    EXPECT_EQ(words.CurrentTaskID(), 1);
    EXPECT_FALSE(words.IsComplete()) << "it begins without letters";
    words.setCurrentTaskID(77);
    EXPECT_EQ(words.CurrentTaskID(), 1) << "a word that is gone";
}

TEST_F(WordTest, ItsLettersLieOnTheRoad) {
    words.initData();
    engine::SceneObject& object = engine::SceneObject::create("Letter");
    // Inactive before the component is added, so that spawnID is set by the time the pickup is
    // first switched on.
    object.setActive(false);
    auto& pickup = object.add<PickupSpawn>();
    pickup.spawnID = 8;
    std::set<std::string> letters;
    // Each switching on may choose another letter; fifty turns leave hardly a chance that one of
    // three stays unseen.
    for (int i = 0; i < 50; ++i) {
        object.setActive(true);
        letters.insert(pickup.wordStr);
        object.setActive(false);
    }
    EXPECT_EQ(letters, (std::set<std::string>{"A", "B", "爱"}));
}

TEST_F(TaskTest, MiboIsWonOnce) {
    auto& mission = engine::SceneObject::create("Mission").add<RandomMissionManager>();
    mission.Initialize();
    EXPECT_EQ(mission.targetDistance, 3000);
    GameDataManager::setVal(G_DataType::Distance_Game, 120.5f);
    mission.Initialize();
    // 120.5 and 3000 make 3120: the fraction is dropped.
    EXPECT_EQ(mission.targetDistance, 3120) << "after the lessons, from where they end";
    mission.GetRandomMission();
    EXPECT_EQ(mission.curMissionType, RandomMissionType::Mibo) << "one at a time";
    // Owning item 30 is what ends the Mibo mission for good; the next Initialize leaves the place
    // free for a random one.
    ItemManager::instance->AddItem(30, 1);
    mission.Initialize();
    EXPECT_EQ(mission.curMissionType, RandomMissionType::None);
    mission.GetRandomMission();
    EXPECT_GE(static_cast<int>(mission.curMissionType), 2);
    mission.UpdateDistance(319);
    EXPECT_NE(mission.curMissionType, RandomMissionType::None);
    mission.UpdateDistance(620);
    EXPECT_EQ(mission.curMissionType, RandomMissionType::None);
}

TEST_F(TaskTest, ChestsOfRunsOpenInTurn) {
    // The rows' own ids, 4, 5 and 6, are there to be ignored: what counts is the place in the
    // table, from 0.
    table("ChestBoxShowItem", "ChestBoxShowItem",
          {row("ChestBoxShowItem", "boxId", 4, "boxType", 2),
           row("ChestBoxShowItem", "boxType", 0, "cycleTime", 60, "rewardCount", "0_1")});
    table("ChestBoxJackpot", "ChestBoxJackpot",
          {row("ChestBoxJackpot", "jackpotID", 5, "jackpotContent", "2_500_60|1_5"),
           row("ChestBoxJackpot", "jackpotID", 6, "jackpotContent", "1_5_30")});
    PlayerUtils::Save("BoxIndexrecord", "1_2_0");
    GameHelper::setChestboxInGameCount(2);
    ChestBoxManager& chests = ChestBoxManager::instance();
    chests.initData();
    chests.refreshBoxinGame();
    std::string places;
    for (const auto& place : ChestBoxManager::BoxInGameList)
        places += engine::str(place->boxid, ':', place->boxStatus(), ' ');
    // The places follow the record's order 1, 2, 0; with a count of two the first two have status
    // 0 and the third −1.
    EXPECT_EQ(places, "1:0 2:0 0:-1 ");
    EXPECT_EQ(ChestBoxManager::BoxInGameList[0]->waitTime, 60);
    EXPECT_EQ(chests.GetJackpotByID(1)->jackpotItemList[0].weight, 30) << "numbered by place";
    // "1_5" lacks its third part, the weight, and is left out, so one item remains.
    EXPECT_EQ(chests.GetJackpotByID(0)->jackpotItemList.size(), 1u);
    // Too few boxes, one named twice, no numbers, or a separator too many: the record is replaced
    // as a whole by the plain order.
    for (const char* broken : {"0_1", "0_1_1", "x", "", "0_1_2_"}) {
        PlayerUtils::Save("BoxIndexrecord", broken);
        EXPECT_EQ(ChestBoxManager::BoxIndexrecord(), "0_1_2") << broken;
    }
}
