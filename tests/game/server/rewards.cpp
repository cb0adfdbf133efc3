/*
 * Tests what QuorlinManager does with reward replies, with requests to take items away, and with
 * the gifts in a mail. Messages are sent to it by name, as the platform would, and the outcome is
 * read from three places: the text told to the player, the item's count and its level. Short texts
 * replace the game's wording so that a case can state its message in full. Entries have the form
 * kind_id_amount, where 1 gives an item, 2 raises its level and 3 opens levels.
 */
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/records/role_manager.h"
#include "game/server/language_inf.h"
#include "tests/game/server/server_test.h"

using namespace game;

// Only ids, so that the cases stay readable.
struct ShortTexts : LanguageInf {
    std::string getInvalidTip() override { return "invalid"; }
    std::string getAddItemTip(int32_t id, const std::string&, int32_t num) override {
        return engine::str("got ", num, " of ", id);
    }
    std::string getUpgradeTip(int32_t id, const std::string&, int32_t num) override {
        return engine::str(id, " rose by ", num);
    }
    std::string getOpenLevelTip(int32_t num) override { return engine::str("opened ", num); }
    std::string getOpenAllLevelTip() override { return "opened all"; }
    std::string getCostItemTip(int32_t id, const std::string&, int32_t num) override {
        return engine::str("paid ", num, " of ", id);
    }
};

struct RewardTest : ServerTest {
    // The item whose count holds the opened levels: after 3_0_7 it is 7.
    static constexpr int32_t levels = 1150;

    RewardTest() {
        start();
        QuorlinManager::RegisterLanguageInf(std::make_shared<ShortTexts>());
    }
    // The entries come already quoted and separated by commas; the status is sent as text, while
    // other cases below send it as a number.
    static std::string reply(const std::string& entries) {
        return R"({"status":"1","data":[)" + entries + "]}";
    }
};

TEST_F(RewardTest, GivesAndTells) {
    const int32_t pet = ItemManager::instance->getItemsByTag("pet").at(0)->itemId;
    // Starts below the usual level so that being given the pet shows: an amount of 0 leaves its
    // count at 0 but lifts it to level 1.
    ItemManager::instance->GetItem(pet)->setLevel(0);
    // Item 2 stands at 6 when this amount is added. The count stops at the maximum instead of
    // overflowing, though the message names the full amount.
    const int32_t most = std::numeric_limits<int32_t>::max();
    // The cases share one inventory and must keep their order. Item 2 goes 5, 6, 8, and then -3
    // silently brings it back to 5. Opened levels only grow: 7 to 10 is told as 3, a later 8
    // changes nothing, and -1 adds 1000 and is told as all of them.
    const struct {
        std::string reply, told;
        int32_t id, owned, level = 1; // the item and what's owned of it afterwards
    } cases[] = {
        {reply(R"("1_2_5")"), "got 5 of 2\n|", 2, 5},
        {reply(R"("1_2_1","1_1_3")"), "got 1 of 2\ngot 3 of 1\n|", 1, 3},
        {R"({"status":"1","data":"1_2_1,1_2_1"})", "got 1 of 2\ngot 1 of 2\n|", 2, 8},
        {reply(R"("1_2_-3")"), "", 2, 5},
        {reply(R"("1_999999_3")"), "", 999999, 0, 0},
        {reply(R"("1_2_1","1_2")"), "", 2, 6}, // what's before a damaged one stays
        {reply(R"("7_2_1","x")"), "", 2, 6},
        {reply(engine::str("\"1_2_", most, "\"")), engine::str("got ", most, " of 2\n|"), 2, most},
        {reply(engine::str("\"1_", pet, "_0\"")), "", pet, 0, 1},
        {reply(engine::str("\"2_", pet, "_2\"")), engine::str(pet, " rose by 2\n|"), pet, 0, 3},
        {reply(engine::str("\"2_", pet, "_0\"")), "", pet, 0, 3},
        {reply(R"("3_0_7")"), "opened 7\n|", levels, 7},
        {reply(R"("3_1_10")"), "opened 3\n|", levels, 10},
        {reply(R"("3_1_8")"), "", levels, 10},
        {reply(R"("3_-1_0")"), "opened all\n|", levels, 1010},
        {R"({"status":0,"data":["1_1_1"]})", "invalid|", 1, 3},
        {"", "invalid|", 1, 3},
        {R"({"data":["1_1_1"]})", "", 1, 3},
        {"[\"1_1_1\"]", "", 1, 3},
    };
    for (const auto& each : cases) {
        send("QuorlinManager", "AddItem", each.reply);
        // Taking the text also empties it, so a message can't leak into the next case.
        EXPECT_EQ(screens.take(), each.told) << each.reply;
        EXPECT_EQ(count(each.id), each.owned) << each.reply;
        EXPECT_EQ(level(each.id), each.level) << each.reply;
    }
}

TEST_F(RewardTest, TakesOnlyWhatIsThere) {
    ItemManager::instance->AddItem(2, 2);
    // More than is owned, texts with missing or unreadable parts, ids that don't exist, and a
    // negative amount whose opposite doesn't fit into int32_t. None may change the count or say
    // anything.
    for (const char* text : {"2_5", "", "2", "x_1", "2_x", "0_1", "-1_1", "999999_0", "2_-2147483648"})
        send("QuorlinManager", "reduceUserItems", text);
    EXPECT_EQ(screens.take(), "");
    EXPECT_EQ(count(2), 2);
    // Exactly what is owned can be taken, down to 0.
    send("QuorlinManager", "reduceUserItems", "2_2");
    EXPECT_EQ(screens.take(), "paid 2 of 2|");
    EXPECT_EQ(count(2), 0);
}

TEST_F(RewardTest, AMailHandsOverWhatLiesInIt) {
    int32_t unread = -1;
    // Registered before the count is asked for, since the event is sent during that call. The cast
    // relies on the tag, under which this event type is sent.
    GameEventDispatcher::addListener(OnMailCountChangeEvent::EVT_TAG,
                                     [&](const engine::Value&, const GameEvent& event) {
                                         unread = static_cast<const OnMailCountChangeEvent&>(event).curCount;
                                     });
    sdk().GetNeverReadMailNum();
    EXPECT_EQ(unread, 1);
    sdk().showMailDialogT("");
    closeLetter();
    EXPECT_EQ(screens.take(), "got 20 of 1\ngot 500 of 2\n|");
    EXPECT_EQ(count(1), 20);
    EXPECT_EQ(count(2), 500);
    EXPECT_EQ(unread, 0);
    // Opening the mail a second time must not hand out the gifts again.
    sdk().showMailDialogT("");
    closeLetter();
    EXPECT_EQ(count(1), 20);
}

TEST_F(RewardTest, NamesAHeroAsThePlayerKnowsHim) {
    struct Names : LanguageInf {
        std::string getAddItemTip(int32_t, const std::string& name, int32_t) override { return name; }
    };
    QuorlinManager::RegisterLanguageInf(std::make_shared<Names>());
    RoleManager::instance().Initialize();
    const std::string names = ItemManager::instance->GetItem(100)->name;
    ASSERT_TRUE(engine::contains(names, "|")) << "one for each stage";
    // The item's name holds several names split by "|", and just the first may be told. The "|" at
    // the end of the expected text is the one Screens puts after each message.
    send("QuorlinManager", "AddItem", reply(R"("1_100_1")"));
    EXPECT_EQ(screens.take(), names.substr(0, names.find('|')) + "\n|");
}
