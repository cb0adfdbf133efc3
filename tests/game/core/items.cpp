/*
 * Checks the inventory against a small item table: counts and levels are changed, read back after
 * a killed game, and reported through the event dispatcher. The fixture ships the table and
 * registers its listeners first, then a test calls open to create the ItemManager that reads it.
 * Each change arrives in heard as short text, which take hands over and empties, so that the next
 * check sees only what came after it.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "tests/game/core/table_test.h"

using namespace game;

struct ItemTest : TableTest {
    std::string heard;

    ItemTest() {
        // Id 2 appears twice to show that the first row wins, and 31 and 32 share a tag so that a
        // search by tag has two results. The Count of 99 is there to be ignored.
        ship("items", R"(<ArrayOfItem>
            <Item><itemId>1</itemId><name>钻石</name><Count>99</Count></Item>
            <Item><itemId>2</itemId><tag>money</tag><price>3</price><commond>x</commond></Item>
            <Item><itemId>2</itemId><name>again</name></Item>
            <Item><itemId>31</itemId><tag>pet</tag></Item>
            <Item><itemId>32</itemId><tag>pet</tag></Item></ArrayOfItem>)");
        GameEventDispatcher::addListener(
            "ItemCountChangeEvent", {[this](const engine::Value&, const GameEvent& event) {
                const auto& e = static_cast<const ItemCountChangeEvent&>(event);
                // A plain gain of five reads "1 5;", a use "1 used -5;", and a change that isn't
                // to be logged ends in "quietly;".
                heard += engine::str(static_cast<int>(e.itemId), e.isConsume ? " used " : " ", e.nums,
                                     e.needSendLog ? ";" : " quietly;");
            }});
        GameEventDispatcher::addListener("ItemUpgradeEvent",
                                         {[this](const engine::Value&, const GameEvent& event) {
                                             const auto& e = static_cast<const ItemUpgradeEvent&>(event);
                                             heard += engine::str(static_cast<int>(e.itemId), " up;");
                                         }});
    }
    static ItemManager& open() { return engine::SceneObject::create("items").add<ItemManager>(); }
    std::string take() { return std::exchange(heard, {}); }
};

TEST_F(ItemTest, CountsAndLevelsSurviveAKilledGame) {
    playAndKill([] {
        ItemManager& items = open();
        items.AddItem(ItemID::Coin, 5000);
        items.UpgradeItemTo(ItemID::Pet1, 3);
        // Puts a text where the count of item 32 is kept; the next start must read it as 0 and log
        // the key.
        PlayerUtils::Save("itemNum32", "no number");
    });
    ItemManager& items = open();
    EXPECT_EQ(items.GetItem(2)->Count(), 5000);
    EXPECT_EQ(items.GetItem(31)->Level(), 3);
    EXPECT_EQ(items.GetItem(1)->Count(), 0) << "what the table says doesn't count";
    EXPECT_EQ(items.GetItem(1)->Level(), 1);
    EXPECT_EQ(items.GetItem(32)->Count(), 0);
    EXPECT_EQ(count("itemNum32 is no number"), 1);
    // The parts are id, count and level. Pet 31 has level 3 but a count of 0, and it isn't listed.
    EXPECT_EQ(items.GetItemDataString(), "2_5000_1,");
    EXPECT_EQ(items.getItems().size(), 4u) << "the second row of an id is left out";
    EXPECT_EQ(items.getItemsByTag("pet").size(), 2u);
    EXPECT_TRUE(items.getItemsByTag("").empty());
}

TEST_F(ItemTest, UsesOnlyWhatIsOwned) {
    ItemManager& items = open();
    items.AddItem(1, 5);
    EXPECT_EQ(take(), "1 5;");
    // Asking for 6 of 5 takes nothing and raises no event, so the 5 are still there for the next
    // call.
    EXPECT_FALSE(items.UseItem(1, 6));
    EXPECT_EQ(take(), "");
    EXPECT_TRUE(items.UseItem(ItemID::Diamond, 5));
    EXPECT_EQ(take(), "1 used -5;");
    EXPECT_EQ(items.GetItem(1)->Count(), 0);
    // Using 0 succeeds even with nothing left, and listeners still get an event with a change of
    // 0.
    EXPECT_TRUE(items.UseItemWithoutLog(1, 0));
    EXPECT_EQ(take(), "1 0 quietly;");
    EXPECT_FALSE(items.UseItem(77, 1));
    items.AddItem(77, 1);
    items.UpgradeItemTo(77, 2);
    EXPECT_EQ(take(), "");

    items.AddItem(1, 3), items.AddItem(2, 3), take();
    // With two arguments the second one of CloneItem is the count. Item 2 is one short here, so
    // item 1 mustn't be taken either: the whole list is checked before anything is used.
    EXPECT_FALSE(items.UseItems({items.CloneItem(1, 3), items.CloneItem(2, 4)}));
    EXPECT_EQ(take(), "");
    EXPECT_TRUE(items.UseItems({items.CloneItem(1, 3), items.CloneItem(2, 2)}));
    EXPECT_EQ(take(), "1 used -3;2 used -2;");
    items.UpgradeItemTo(31, 3);
    EXPECT_EQ(take(), "31 up;");
}

TEST_F(ItemTest, EachListenerHearsItsOwnChange) {
    ItemManager& items = open();
    std::string late;
    GameEventDispatcher::addListener(
        "ItemCountChangeEvent", {[&](const engine::Value&, const GameEvent& event) {
            // The check for Diamond ends the recursion, because the coin added here raises the
            // same event again.
            if (static_cast<const ItemCountChangeEvent&>(event).itemId == ItemID::Diamond)
                items.AddItem(2, 1);
        }});
    GameEventDispatcher::addListener(
        "ItemCountChangeEvent", {[&](const engine::Value&, const GameEvent& event) {
            late += engine::str(static_cast<const ItemCountChangeEvent&>(event).nums, ";");
        }});
    items.AddItem(1, 9);
    // The coin's event is raised inside the diamond's, so the last listener hears 1 first. It must
    // then still hear 9: the inner change may not overwrite the event that is being delivered.
    EXPECT_EQ(late, "1;9;");
}

TEST_F(ItemTest, CopiesAreForShow) {
    ItemManager& items = open();
    // With three arguments the second is the level and the third the count. The copy takes its
    // price from the table, but the stored item keeps its count of 0.
    const auto copy = items.CloneItem(2, 7, 100);
    EXPECT_EQ(copy->Count(), 100);
    EXPECT_EQ(copy->Level(), 7);
    EXPECT_EQ(copy->price, 3);
    EXPECT_EQ(copy->commond, "custom function");
    EXPECT_EQ(items.GetItem(2)->Count(), 0);
    // An unknown id yields a placeholder that carries the id asked for. It isn't added to the
    // inventory, which stays at four items.
    const auto unknown = items.GetItem(5);
    EXPECT_EQ(unknown->itemId, 5);
    EXPECT_EQ(unknown->name, "物品名称");
    EXPECT_EQ(items.getItems().size(), 4u);
}

TEST_F(ItemTest, ARunRemembersWhatItSpent) {
    open();
    GameDataManager::addCostItem(ItemID::Coin, 5);
    // Costs of the same item are summed in one entry, 5 + 2 = 7, and a new run starts with an
    // empty list.
    GameDataManager::addCostItem(ItemID::Coin, 2);
    EXPECT_EQ(GameDataManager::getCostItems().at(2)->Count(), 7);
    GameDataManager::ResetInGame();
    EXPECT_TRUE(GameDataManager::getCostItems().empty());
}

TEST_F(ItemTest, ASecondInventoryStaysAside) {
    ItemManager& items = open();
    // The second manager stays empty, and instance must go on pointing to the first, which holds
    // the counts.
    EXPECT_TRUE(open().getItems().empty());
    EXPECT_EQ(ItemManager::instance.get(), &items);
}
