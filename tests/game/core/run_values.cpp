/*
 * Checks the values of a run: how they are stored and converted, which events their changes raise,
 * and what a new run resets or keeps. All tests work on the static state of GameDataManager, which
 * the fixture initialises before each one. Listeners registered with the dispatcher record what
 * they see at the moment of the call, so the tests also fix the order of change and event.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "tests/game/core/world.h"

#include "engine/base/date.h"
#include "engine/driver/path.h"

using namespace game;
using Data = GameDataManager;
using Slot = G_DataType;

struct RunValues : CoreTest {
    RunValues() { Data::Initialize(); }
};

TEST_F(RunValues, TheHighestFollowTheRun) {
    Data::setVal(Slot::Distance_Highest, 100.0f);
    // 90 stays below the record of 100, 120.5 raises it, and 95 must not lower it again.
    for (const float distance : {90.0f, 120.5f, 95.0f}) Data::setVal(Slot::Distance_Game, distance);
    EXPECT_EQ(Data::getValf(Slot::Distance_Highest), 120.5f);
    for (int i = 0; i < 3; ++i) Data::addVal(PickUpType::积分, 5);
    EXPECT_EQ(Data::getVali(Slot::Score_Highest), 15);
}

// A slot holds a whole number, a real number and a text side by side. Reading with true converts
// what was written last; without it the value of the asked kind comes back, however old it is.
TEST_F(RunValues, ReadsAsWrittenOrConverted) {
    const Slot slot = Slot::Tmp_Data1;
    Data::setVal(slot, 5);
    EXPECT_EQ(Data::getValf(slot, true), 5.0f);
    EXPECT_EQ(Data::getValstr(slot, true), "5");
    Data::setVal(slot, -2.75f);
    // Conversion cuts off towards zero, so -2.75 becomes -2 and not -3.
    EXPECT_EQ(Data::getVali(slot, true), -2);
    EXPECT_EQ(Data::getValstr(slot, true), "-2.75");
    Data::setVal(slot, "12");
    EXPECT_EQ(Data::getVali(slot, true), 12);
    EXPECT_EQ(Data::getValf(slot, true), 12.0f);
    EXPECT_EQ(Data::getVali(slot), 5) << "each kind has its own value";
    EXPECT_EQ(Data::getValf(slot), -2.75f);
    Data::setVal(slot, "x");
    EXPECT_EQ(Data::getVali(slot, true), 0);
}

TEST_F(RunValues, SubValuesAddUp) {
    // The second argument is the index and the third the amount. Index -1 stands for the whole,
    // which also grows with the single entries: 2 + 5 + 1 = 8.
    Data::addVal(Slot::Card, 3, 2);
    Data::addVal(Slot::Card, 1, 5);
    Data::addVal(Slot::Card, -1, 1);
    const int expected[] = {0, 5, 0, 2, 0};
    // Index 4 lies past the end of the list and reads as 0.
    for (int i = 0; i < 5; ++i) EXPECT_EQ(Data::getVali(PickUpType::卡片, i), expected[i]) << i;
    EXPECT_EQ(Data::getVali(PickUpType::卡片, -1), 8);
    Data::resetVal(Slot::Card);
    EXPECT_EQ(Data::getVali(Slot::Card, 3), 0);
    // A reset sets the entries to 0 but keeps their number; index 3 had made the list four long.
    EXPECT_EQ(Data::getData(Slot::Card).list.size(), 4u);
}

TEST_F(RunValues, TellOfTheirChanges) {
    // Static, because the listeners capture nothing and can still reach it.
    static std::string heard;
    const std::pair<Slot, const char*> events[] = {
        {Slot::Game_Status, "G_GameStatusEvent"},
        {Slot::Coin_Collection, "G_CollectionCoinEvent"},
        {Slot::Kill_NPC, "G_KillNpcEvent"},
        {Slot::Game_Time_Remain, "TimeRemainChangeEvent"},
        {Slot::Health, "G_HealthEvent"},
        {Slot::Last_Consume_Prop, "G_ConsumeEvent"},
        {Slot::Task_Progress, "G_TaskProgressChangeEvent"},
    };
    for (const auto& [slot, tag] : events)
        GameEventDispatcher::addListener(tag, {[](const engine::Value&, const GameEvent& event) {
                                             heard +=
                                                 event._TAG + std::to_string(Data::getVali(Slot::Health));
                                         }});
    for (const auto& [slot, tag] : events) {
        heard.clear();
        Data::addVal(slot, 1);
        // The listener appends the health it reads. For the Health slot this matches the new value
        // only if the event comes after the change, and a second event would double the text.
        EXPECT_EQ(heard, tag + std::to_string(Data::getVali(Slot::Health))) << "after the change, once";
    }
    heard.clear();
    Data::setVal(Slot::Score_Game, 1);
    Data::Reset();
    // A slot without an event stays silent, and so does a full reset, although it changes the
    // slots above.
    EXPECT_EQ(heard, "");
}

TEST_F(RunValues, ANewRunKeepsWhatTheMenusChose) {
    static int level, wasGaming;
    GameEventDispatcher::addListener(G_StartGameEvent::EVT_TAG,
                                     {[](const engine::Value& sender, const GameEvent& event) {
                                         EXPECT_EQ(sender.toText(), "G_StartGameEvent");
                                         level = static_cast<const G_StartGameEvent&>(event).curLevelId;
                                         // The event is raised before the run counts as started,
                                         // so a listener still sees the state between two runs.
                                         wasGaming = Data::CurrentGaming();
                                     }});
    Data::setVal(Slot::Role_Id, 102);
    Data::setVal(Slot::Game_Mode, 2);
    Data::setVal(Slot::Tmp_Data3, 1);
    DynamicData::setRunTime(9);
    EXPECT_EQ(engine::readPath("DynamicData.RunTime").toText(), "9");
    Data::ResetInGame();
    // With no level chosen the event carries -9999. Level 0 is a real level, so it mustn't be used
    // to mean none.
    EXPECT_EQ(level, -9999);
    EXPECT_FALSE(wasGaming);
    EXPECT_TRUE(Data::CurrentGaming());
    EXPECT_FALSE(Data::HasEnterLevelMode());
    EXPECT_EQ(Data::getVali(Slot::Tmp_Data3), 0);
    EXPECT_EQ(Data::getVali(Slot::Role_Id), 102);
    EXPECT_EQ(DynamicData::RunTime(), 0.0f);

    Data::setVal(Slot::Game_Level, 0);
    Data::ResetInGame();
    EXPECT_EQ(level, 0);
    EXPECT_TRUE(Data::HasEnterLevelMode());

    // The third argument is the level and the last the health. The level is saved for the next
    // start, while the game mode chosen before is kept.
    Data::StartGame(101, 1100, 3, 5);
    EXPECT_EQ(Data::getVali(Slot::Health), 5);
    EXPECT_EQ(Data::GetCurrentGameMode(), 2);
    EXPECT_EQ(PlayerUtils::GetInt("last_game_level__", 0), 3);
    // Only the real number of the slot changes here, and the saved level stays 3.
    Data::setVal(Slot::Game_Level, 4.0f);
    EXPECT_EQ(PlayerUtils::GetInt("last_game_level__", 0), 3);
}

TEST_F(RunValues, IdsAndIndexes) {
    struct Case {
        Slot slot;
        int value, index, id;
    };
    // A slot may hold an index or an id, and both readings must work. A pet value of 30 is still
    // an index, giving 31 + 30 = 61, while 33 is an id with index 33 - 31 = 2. Negative snowboard
    // values all end up as -1.
    const Case cases[] = {
        {Slot::Role_Id, 2, 2, 102},
        {Slot::Role_Id, 100, 0, 100},
        {Slot::Pet_ID, -1, -1, -1},
        {Slot::Pet_ID, 30, 30, 61},
        {Slot::Pet_ID, 33, 2, 33},
        {Slot::Rider_ID, -1, -1, -1},
        {Slot::Rider_ID, 2, 2, 932},
        {Slot::Rider_ID, 935, 5, 935},
        {Slot::Snow_Board_Index, -5, -1, -1},
        {Slot::Snow_Board_Index, 1, 1, 961},
        {Slot::Snow_Board_Index, 961, 1, 961},
    };
    // The default case serves Snow_Board_Index, the one slot of the table without a case of its
    // own.
    const auto read = [](Slot slot) -> std::pair<int, int> {
        switch (slot) {
        case Slot::Role_Id:
            return {Data::getCurrentRoleIndex(), Data::getCurrentRoleId()};
        case Slot::Pet_ID:
            return {Data::getCurrentPetIndex(), Data::getCurrentPetId()};
        case Slot::Rider_ID:
            return {Data::getCurrentRiderIndex(), Data::getCurrentRiderId()};
        default:
            return {Data::getCurrentSnowboardIndex(), Data::getCurrentSnowboardId()};
        }
    };
    for (const Case& c : cases) {
        Data::setVal(c.slot, c.value);
        EXPECT_EQ(read(c.slot), std::pair(c.index, c.id)) << c.value;
    }
}

TEST_F(RunValues, KnowTheSeason) {
    // Season 1 runs from 31 October to 6 November and season 2 from 19 to 31 December. The days on
    // both sides of each limit are tried at 23:59, so the last day must count to its end.
    const std::tuple<int, int, int> cases[] = {{10, 30, 0}, {10, 31, 1}, {11, 1, 1},  {11, 6, 1}, {11, 7, 0},
                                               {12, 18, 0}, {12, 19, 2}, {12, 31, 2}, {1, 1, 0},  {3, 7, 0}};
    for (const auto& [month, day, season] : cases) {
        engine::setClock(engine::DateTime::of(2026, month, day, 23, 59));
        EXPECT_EQ(Data::getActivityId(), season) << month << "/" << day;
    }
}

TEST_F(RunValues, ScriptsReachThem) {
    // The slot is given by its name, which has to be turned into the enum value on the way.
    engine::callPath("GameDataManager.setVal(Role_Id, 104)");
    EXPECT_EQ(engine::callPath("GameDataManager.getVali(Role_Id)").toInt(), 104);
}
