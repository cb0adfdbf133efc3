/*
 * Checks the rules behind the levels: how stars are won and paid, which level may be entered, how
 * stamina comes back with time, and how rewards, cards and privileges are read from tables.
 * LevelTest ships small tables in its constructor; start() opens the game on them, and finish()
 * sends one result through ModelLevelManager. Tables that a test adds are shipped before start().
 * StaminaTest also puts the clock under the test's control, so hours pass at once.
 */
#include "game/core/values/player_utils.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/levels/rewards/card_manager.h"
#include "game/levels/rewards/level_gift_manager.h"
#include "game/levels/rewards/lucky_mananger.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/privilege_manage.h"
#include "game/levels/rules/model_level_complete_manager.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/rules/physical_system.h"
#include "game/levels/table/model_level_util.h"
#include "game/run/types.h"
#include "tests/game/heroes/gear_test.h"

#include "engine/base/date.h"
#include "engine/base/random.h"

using namespace game;

struct LevelTest : GearTest {
    ModelLevelManager& levels = ModelLevelManager::instance();

    LevelTest() {
        std::string items = "<ArrayOfItem>";
        for (int id : {1, 2, 31, 200, 240, 803, 1150})
            items += engine::str("<Item><itemId>", id, "</itemId></Item>");
        ship("items", items + "</ArrayOfItem>");
        std::vector<std::string> rows;
        std::string table = "<ArrayOfModelLevelMessage>";
        for (int id : {1, 2, 3, 4, 5, 6, 501, 600}) table += level(id, "10#20#30");
        ship("ModelLevelData", table + level(7, "10#oops#30") + "</ArrayOfModelLevelMessage>");
        ModelLevelUIController::setModelLevelImpl(std::make_shared<LevelModelInterface>());
    }
    static std::string level(int id, const char* stars) {
        // The groups between # belong to the stars one by one: the first star pays 100 of item 2,
        // the second 200 and one of item 1, the third 400. The totals in the tests, such as 300
        // for two stars, rest on this.
        return row("ModelLevelMessage", "levelID", id, "levelType", 11, "Star_Condition_Str", stars,
                   "Star_Reward_Str", "2_100#2_200,1_1#2_400", "VIP_Reward_Str", "31_1#31_2");
    }
    void start() {
        open();
        levels.Initialize();
    }
    std::shared_ptr<GameOverMessage> finish(int id, int result, bool isSuccess = true) {
        levels.setCurLevelID(id);
        return levels.gameOverAndGetReward(result, true, isSuccess, true);
    }
};

// The order of the thresholds gives the direction. Rising ones are reached from below: 299 passes
// 100 and 200 and earns 2. Falling ones are limits to stay within: 40 is inside 60 and 45 but not
// 30, also 2, while 0 earns nothing. Where there are thresholds, the finish number in these cases
// is the smallest of them.
TEST_F(LevelTest, StarsRiseOrFallWithTheResult) {
    struct Case {
        const char* thresholds;
        int score, stars, finish;
    } const cases[] = {
        {"100#200#300", 99, 0, 100},
        {"100#200#300", 100, 1, 100},
        {"100#200#300", 299, 2, 100},
        {"100#200#300", 9999, 3, 100},
        {"60#45#30", 61, 0, 30},
        {"60#45#30", 60, 1, 30},
        {"60#45#30", 40, 2, 30},
        {"60#45#30", 1, 3, 30},
        {"60#45#30", 0, 0, 30},
        {"", 50, 0, 0},
        {"50", 50, 1, 50},
    };
    for (const Case& c : cases) {
        ModelLevelMessage row;
        row.Star_Condition_Str = c.thresholds;
        EXPECT_TRUE(row.analyzeData());
        EXPECT_EQ(row.getResultStarNum(c.score), c.stars) << c.thresholds << ": " << c.score;
        EXPECT_EQ(row.number, c.score) << "the last result that counted";
        EXPECT_EQ(row.getFinishGameNumber(), c.finish) << c.thresholds;
    }
}

TEST_F(LevelTest, ARowReadsItsLists) {
    start();
    ModelLevelMessage row;
    // Each X becomes the threshold of the next star, so 0 stars ask for 10; with all three won it
    // stays at 30.
    row.targetDescription = "X of X";
    row.Star_Condition_Str = "10#20#30";
    // VIP level 1 takes the first group and level 2 the second; level 3 has none of its own and
    // takes the last.
    row.VIP_Reward_Str = "2_1#2_2,1_2";
    row.companionIDs = "3_x_5";
    row.dropItem = "31_1_25#2_5_50_gold#2_5";
    row.extraItems = "31_1,200_2_gold";
    row.analyzeData();
    const char* goals[] = {"10 of 10", "20 of 20", "30 of 30", "30 of 30"};
    for (int stars = 0; stars < 4; ++stars) EXPECT_EQ(row.getTargetDescription(stars), goals[stars]);
    const size_t gifts[] = {0, 1, 2, 2};
    for (int vip = 0; vip < 4; ++vip) EXPECT_EQ(row.getVIPRewardByVIPLevel(vip).size(), gifts[vip]) << vip;
    EXPECT_EQ(row.getSkillIDs(), (std::vector<int32_t>{3, 5}));
    ASSERT_EQ(row.getDropItemIDs().size(), 2u) << "one without a chance is left out";
    EXPECT_EQ(row.getDropItemIDs()[0].background, "");
    EXPECT_EQ(row.getDropItemIDs()[1].background, "gold");
    EXPECT_FALSE(row.isGetExtra());
    // Marking the extra items as taken also hands them over. A row without any counts as taken
    // from the start.
    row.setIsGetExtra(true);
    EXPECT_TRUE(row.isGetExtra());
    EXPECT_EQ(count(200), 2);
    EXPECT_TRUE(ModelLevelMessage().isGetExtra());
    EXPECT_EQ(ModelLevelUtil::countStringLength("ab1?", 10), 29);
}

TEST_F(LevelTest, ABrokenRowLeavesTheOthers) {
    start();
    EXPECT_EQ(levels.getLevelNumber(), 8);
    EXPECT_EQ(levels.getModelLevelMessage(7), nullptr);
    EXPECT_EQ(count("Level 7 has no thresholds"), 1);
}

TEST_F(LevelTest, AnEntryAsksForTheLastLevelAndStamina) {
    start();
    // Item 1150 holds the number of the last completed level, so 4 opens level 5 but not 6.
    ItemManager::instance->AddItem(1150, 4);
    ItemManager::instance->AddItem(240, 3);
    struct Case {
        int level;
        bool isTaken;
        int cost;
        EnterGameResult answer;
        int left;
    } const cases[] = {
        {6, true, 1, EnterGameResult::Last_Level_Not_Complete, 100},
        {5, true, 101, EnterGameResult::Lock_Physical, 100},
        {5, false, 5, EnterGameResult::Success, 100},
        {5, true, 5, EnterGameResult::Success, 95},
        {1, true, 0, EnterGameResult::Success, 95},
    };
    PhysicalSystem::instance();
    // The cases share one stamina count and depend on their order. Asking with isTaken false
    // leaves it at 100; the same question with true takes 5, and the last row still finds 95.
    for (const Case& c : cases) {
        levels.setCurLevelID(c.level);
        EXPECT_EQ(levels.CheckCanGame(c.isTaken, c.cost), static_cast<int32_t>(c.answer));
        EXPECT_EQ(count(240), c.left);
    }
    ItemManager::instance->AddItem(803, 1);
    EXPECT_EQ(levels.CheckCanGame(true, 50), 0) << "VIPs need none";
    EXPECT_EQ(count(240), 95);
}

TEST_F(LevelTest, AResultPaysForNewStarsAndOpensTheNextLevel) {
    start();
    ItemManager::instance->AddItem(1150, 4);
    EXPECT_EQ(finish(5, 25)->starNumber, 2);
    EXPECT_EQ(count(2), 300);
    EXPECT_EQ(count(1150), 5);
    EXPECT_EQ(levels.getLevelStarNumer(5), 2);
    EXPECT_EQ(levels.getModelLevelMessage(5)->mStatue(), LevelStatue::Open);
    finish(5, 30);
    EXPECT_EQ(count(2), 700) << "only the third star is new";
    EXPECT_TRUE(levels.TakeWin());
    EXPECT_FALSE(levels.TakeWin()) << "one win, one present";
    finish(5, 10);
    EXPECT_EQ(count(2), 700);
    EXPECT_EQ(levels.getAllStarNumbers(), 3);

    // A failed level pays for its star each time, because the star is not kept: 700 + 100 + 100 =
    // 900.
    finish(6, 10, false);
    finish(6, 10, false);
    EXPECT_EQ(count(2), 900) << "a failed one keeps no stars";
    EXPECT_EQ(count(1150), 5);
    finish(600, 30);
    EXPECT_EQ(count(2), 1600);
    EXPECT_EQ(levels.getLevelStarNumer(600), 0) << "the special level counts for nothing";
    EXPECT_EQ(finish(77, 30)->starNumber, 0) << "no such level";
    const auto nothing = finish(1, -1);
    EXPECT_EQ(nothing->starNumber, 0);
    EXPECT_TRUE(nothing->VIP_Reward.empty());
    EXPECT_EQ(count(2), 1600);
}

TEST_F(LevelTest, ADamagedStarCountIsNone) {
    start();
    // The damaged value has to be read as 0, which leaves two new stars to pay for, 100 + 200.
    PlayerUtils::Save("game_level_start_1", -5);
    EXPECT_EQ(finish(1, 20)->bestStarNum, 0);
    EXPECT_EQ(count(2), 300);
    EXPECT_EQ(levels.getModelLevelMessage(1)->star(), 2);
}

TEST_F(LevelTest, AVIPCardPaysForEachWonLevelWithANewStar) {
    start();
    finish(1, 10);
    EXPECT_EQ(count(31), 0) << "no card yet";
    ItemManager::instance->AddItem(803, 1);
    // Only 20 brings a star that level 1 did not have: 10 and 15 repeat the first, and the second
    // 20 repeats the second. The failed level 2 adds nothing, so one piece of item 31 is paid.
    for (const int32_t result : {10, 15, 20, 20}) finish(1, result);
    finish(2, 10, false);
    EXPECT_EQ(count(31), 1) << "only the second star is new";
    levels.TakeGains();
    finish(2, 10);
    EXPECT_EQ(levels.TakeGains().size(), 2u) << "shown with what the star brought";
    EXPECT_EQ(count(31), 2);
}

TEST_F(LevelTest, TurnBasedLevelsAreSavedByName) {
    start();
    ModelLevelManager::SetTurnBasedOver(TypeLevelSpecial::回合游戏VS, true);
    // The enumerator's name is part of the key, so renaming it would lose what players have saved.
    EXPECT_EQ(PlayerUtils::GetInt("modellevelmanage_回合游戏VS", 0), 1);
    EXPECT_TRUE(ModelLevelManager::isTurnBasedOver(TypeLevelSpecial::回合游戏VS));
    EXPECT_FALSE(ModelLevelManager::isTurnBasedOver(TypeLevelSpecial::回合游戏503));
}

// Stamina under a clock that moves only when a test moves it. The clock is static and is not set
// back between tests, so they work with differences and not with fixed dates.
struct StaminaTest : LevelTest {
    static inline engine::DateTime clock = engine::DateTime::of(2026, 5, 1, 12);

    StaminaTest() {
        // Set before open(), so that nothing reads the real time while starting; the destructor
        // takes the source away so that later tests do not run on this clock.
        engine::setClockSource([] { return clock.toUtc().ticks; });
        open();
    }
    ~StaminaTest() override { engine::setClockSource(nullptr); }
    static void pass(int seconds) { clock = clock.plusSeconds(seconds); }
    // Adds the difference, negative if need be, so the count ends at exactly points: from 100,
    // have(50) adds -50.
    static void have(int points) { ItemManager::instance->AddItem(240, points - count(240)); }
};

TEST_F(StaminaTest, APointComesBackEveryFiveMinutes) {
    PhysicalSystem& stamina = PhysicalSystem::instance();
    EXPECT_EQ(stamina.getPhysicalPoint(), 100) << "a newcomer's";
    // Gives the points and the seconds to the next one. A point takes 300 s and the rest is kept:
    // 1180 = 3 * 300 + 280 brings three points with 20 s to go, and 1000 more make 1280 = 4 * 300
    // + 80, four points with 220 s to go.
    const auto after = [&](int seconds) {
        pass(seconds);
        const int32_t points = stamina.getPhysicalPoint();
        return engine::str(points, ' ', stamina.getPhysicalRecoverRemainTime());
    };
    have(50);
    EXPECT_EQ(after(299), "50 1");
    EXPECT_EQ(after(1), "51 300");
    EXPECT_EQ(after(1180), "54 20");
    EXPECT_EQ(after(1000), "58 220");
    EXPECT_EQ(after(-5000), "58 220") << "the clock went back";
    EXPECT_EQ(after(100000), "100 300");
    have(150);
    EXPECT_EQ(after(299), "150 300");
    EXPECT_EQ(after(300), "100 300");
}

TEST_F(StaminaTest, TimeCountsOnceOverAllStarts) {
    PhysicalSystem& stamina = PhysicalSystem::instance();
    have(10);
    pass(3000);
    EXPECT_EQ(stamina.getPhysicalPoint(), 20);
    for (int start = 0; start < 3; ++start) stamina.Read();
    EXPECT_EQ(stamina.getPhysicalPoint(), 20);
    pass(-86400); // the clock was set back before two short visits
    // After the clock went back a day, time must count anew from there: each visit reads and then
    // spends 300 s, which is worth one point.
    for (int start = 0; start < 2; ++start, pass(300)) stamina.Read();
    EXPECT_EQ(stamina.getPhysicalPoint(), 22);
    have(20);
    PlayerUtils::Save("Physical_LastChangeTime", "yesterday");
    stamina.Read();
    pass(300);
    EXPECT_EQ(stamina.getPhysicalPoint(), 21) << "a clock that can't be read begins anew";
    have(100);
    // Time spent at a full count must not be saved up. Otherwise the hour, worth 3600 / 300 = 12
    // points, would refill the 5 that the level takes.
    for (int look = 0; look < 60; ++look) {
        pass(60);
        stamina.getPhysicalPoint();
    }
    levels.setCurLevelID(1);
    levels.CheckCanGame(true, 5);
    stamina.Read();
    EXPECT_EQ(stamina.getPhysicalPoint(), 95) << "the hour before, when it was full, counts for nothing";
}

TEST_F(StaminaTest, BoughtForEverItIsAlwaysFull) {
    PhysicalSystem& stamina = PhysicalSystem::instance();
    have(5);
    EXPECT_FALSE(stamina.costPhysicalPoint(6));
    EXPECT_TRUE(stamina.costPhysicalPoint(5));
    EXPECT_TRUE(stamina.buyPhysicalByPoint(10));
    EXPECT_EQ(count(240), 10);
    EXPECT_TRUE(stamina.buyPermanent());
    EXPECT_FALSE(stamina.buyPermanent());
    // The permanent purchase raises a count below 100 but does not cut one above it: 120 stays,
    // while 30 becomes 100 after Read().
    have(120);
    EXPECT_EQ(stamina.getPhysicalPoint(), 120);
    EXPECT_TRUE(stamina.costPhysicalPoint(50));
    have(30);
    stamina.Read();
    EXPECT_EQ(stamina.getPhysicalPoint(), 100);
}

TEST_F(LevelTest, ALevelRewardIsForTheNextLevelThatHasOne) {
    table("ModelLevelRewardAttrs", "ModelLevelReward",
          {row("ModelLevelReward", "LevelID", 5),
           row("ModelLevelReward", "LevelID", 10, "RewardItem", "2_70#bad")});
    start();
    const auto& rewards = ModelLevelRewardManage::instance();
    // Pairs of the level asked for and the level whose reward is found, the nearest at or above
    // it; 0 means that none is left.
    const std::pair<int, int> next[] = {{3, 5}, {5, 5}, {6, 10}, {11, 0}};
    for (const auto& [level, reward] : next) {
        const auto found = rewards.getRewardByLevel(level);
        EXPECT_EQ(found ? found->LevelID : 0, reward) << level;
    }
    EXPECT_EQ(rewards.getRewardByLevel(5)->listItem.size(), 2u) << "500 coins and 20 diamonds";
    EXPECT_EQ(rewards.getRewardByLevel(10)->listItem.size(), 1u);
}

TEST_F(LevelTest, LuckCardsGiftsAndPrivileges) {
    table("LuckyAtts", "LuckyReward", {row("LuckyReward", "ID", 1, "reward", "1,100#200,300")});
    table("cardCfg", "CardItem",
          {row("CardItem", "id", 1, "itemId", 2, "count", 5, "rate", 30),
           row("CardItem", "id", 2, "rate", 30), row("CardItem", "id", 3, "rate", 40)});
    table("levelGiftCfg", "LevelGiftItem",
          {row("LevelGiftItem", "level", 2, "count", 7), row("LevelGiftItem", "level", 2, "count", 9)});
    table("privilegeattrs", "PrivilegeItem",
          {row("PrivilegeItem", "ID", 1, "infostring", "1_100_50_20#2_10_50_80")});
    start();

    auto& luck = LuckyMananger::instance();
    EXPECT_EQ(luck.getCurLuckyReward(), nullptr);
    luck.setNextLuckReward();
    ASSERT_NE(luck.getCurLuckyReward(), nullptr);
    EXPECT_EQ(luck.getCurLuckyReward()->listItem[1]->Count(), 300);

    CardManager::Initilize();
    // The ids begin at 1, so slot 0 stays empty. The rates add up to 100, so 1000 draws give about
    // 300 and 400; the margin of 60 is roughly four standard deviations.
    int drawn[4] = {};
    for (int i = 0; i < 1000; ++i) ++drawn[CardManager::GetRandomCard()->id];
    EXPECT_NEAR(drawn[1], 300, 60);
    EXPECT_NEAR(drawn[3], 400, 60);
    for (int i = 0; i < 20; ++i) {
        const auto cards = CardManager::GetRandomCard(2, {1});
        ASSERT_EQ(cards.size(), 2u);
        // Without card 1 just 2 and 3 are left, and a sum of 5 proves that neither came twice.
        EXPECT_EQ(cards[0]->id + cards[1]->id, 5);
    }
    EXPECT_EQ(CardManager::GetRandomCard(5, {1}).size(), 2u) << "there are no more";

    LevelGiftManager::Initialize();
    // The second number counts the rows of a level from 1: the second row of level 2 has 9, there
    // is no third, and level 1 has no rows.
    EXPECT_EQ(LevelGiftManager::getRewardItem(2, 2)->count, 9);
    EXPECT_EQ(LevelGiftManager::getRewardItem(2, 3), nullptr);
    EXPECT_EQ(LevelGiftManager::getRewardItem(1, 1), nullptr);

    auto& privileges = PrivilegeManage::instance();
    privileges.Initialize();
    EXPECT_EQ(count("ID==1_钻石奖励物品概率和为 == 0——————请修正"), 1);
    EXPECT_EQ(count("——————请修正"), 1);
    privileges.setPrivilegeAward(5, 2, 1, 0, 0, 0);
    // Coins and collected items go into the run's counters; the diamonds are read from the award
    // itself.
    privileges.UsePrivilege();
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), 5);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Collect_Item), 1);
    EXPECT_EQ(privileges.getPrivilegeAward().diamondNumber, 2);
}
