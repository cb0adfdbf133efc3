/*
 * Follows five heroes through being chosen, tried, looked up, relayed and levelled. The fixture
 * ships the tables, open() makes the item manager and start() then initializes the heroes, in that
 * order. RoleManager answers who is current or next, while ItemManager holds counts and levels.
 */
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "tests/game/heroes/gear_test.h"

#include "engine/device/preferences.h"

using namespace game;

// Five heroes, all with one stage more.
struct HeroTest : GearTest {
    HeroTest() {
        table("additionCfg", "AdditionItem", {row("AdditionItem", "id", 5, "freeItemID", 200)});
        std::string rows;
        // Hero 100 + i stands at place i + 1 and carries weapon 850 + i. For i = 2 the skin list
        // is "4,x,5", with the x as a planted mistake.
        for (int i = 0; i < 5; ++i)
            rows += row("RoleAttr", "itemID", 100 + i, "showIndex", i + 1, "FreeUseCount", i, "skinInfosStr",
                        engine::str(i * 2, ",x,", i * 2 + 1), "propertyInfosStr", "1,5",
                        "upgradePayConfigIDs", "11,12", "equpmentID", 850 + i);
        // The five rows travel as one string, which works because the rows are simply joined.
        table("roleAttrs", "RoleAttr", {rows});
        table("helpRoleAttrs", "HelpRoleAttr",
              {row("HelpRoleAttr", "roleId", 101, "isRandom", 1),
               row("HelpRoleAttr", "roleId", 102, "isRandom", 0),
               row("HelpRoleAttr", "roleId", 103, "isRandom", 1)});
    }
    static RoleManager& start() {
        RoleManager& heroes = RoleManager::instance();
        heroes.Initialize();
        return heroes;
    }
};

TEST_F(HeroTest, ANewPlayerBeginsWithTheFirstHeroAndTheTablesTrials) {
    playAndKill([] {
        open();
        RoleManager& heroes = start();
        EXPECT_EQ(heroes.curRoleID(), 100);
        heroes.getRoleAttr(103)->setFreeUseCountRecord(1);
        heroes.setCurFreeRoleID(103);
        heroes.setCurRoleID(102);
        // Three relays use up the day's allowance, and the next game must still know it.
        for (int i = 0; i < 3; ++i) heroes.SetRelayCount();
        if (heroes.isCanRelay()) ::_exit(1);
    });
    open();
    RoleManager& heroes = start();
    EXPECT_EQ(heroes.curRoleID(), 102);
    EXPECT_EQ(heroes.curFreeRoleID(), 0) << "a trial ends with the game";
    // The saved record of 1 wins over the table's 3, while 104 has no record and keeps the table's
    // 4.
    EXPECT_EQ(heroes.getRoleAttr(103)->FreeUseCount, 1);
    EXPECT_EQ(heroes.getRoleAttr(104)->FreeUseCount, 4);
    EXPECT_FALSE(heroes.isCanRelay());
    engine::preferences().setText("NOW_Time_Relay", "20200101");
    // Setting the stored day back isn't all: the reload comes before the manager is asked again.
    FileUtil::ReloadConfig("roleAttrs");
    EXPECT_TRUE(heroes.isCanRelay()) << "a new day";
}

TEST_F(HeroTest, AreFoundByIdPlaceAndWeapon) {
    open();
    RoleManager& heroes = start();
    // A small number counts as 100 plus itself, so 3 finds 103 and 9 is missed as 109. The search
    // by item id takes 3 as it is.
    EXPECT_EQ(heroes.getRoleAttr(3)->itemID, 103);
    EXPECT_EQ(heroes.getRoleAttrsByItemID(3), nullptr);
    EXPECT_EQ(heroes.getRoleAttr(9), nullptr);
    EXPECT_EQ(count("没有找到ID为 ： 109 的人物属性"), 1);
    EXPECT_EQ(heroes.getRoleAttrsByEquipmentID(852)->itemID, 102);
    EXPECT_EQ(heroes.getRolebyShowIndex(5)->itemId, 104);
    int32_t place = 0;
    // Hero 102 has the 5 in its list, and with the x dropped that 5 moves from place 2 to place 1.
    EXPECT_EQ(heroes.findSkinOwner(905, place), 102);
    EXPECT_EQ(place, 1) << "what is no number is left out";
    EXPECT_EQ(count("解析装扮信息出错"), 5);
    EXPECT_EQ(heroes.findSkinOwner(950, place), -1);
    // Rows with isRandom 1 are 101 and 103, and the hero asking is left out. The pick is random,
    // hence the twenty tries.
    for (int i = 0; i < 20; ++i) EXPECT_EQ(heroes.GetRandomHelpRoleId(101), 103);

    const auto hero = heroes.getRoleAttr(100);
    EXPECT_EQ(hero->getBlood(7), 5);
    EXPECT_EQ(hero->getBlood(1), 1);
    EXPECT_EQ(hero->getBlood(0), 1);
    EXPECT_EQ(hero->getPropertyDataByLevel(9), 5) << "the last row goes on";
    // A table without rows is refused, and the heroes already loaded stay.
    update("roleAttrs", "RoleAttr", {});
    EXPECT_EQ(heroes.getRoleCount(), 5);
    EXPECT_EQ(count("加载人物配置文件出错"), 1);
}

TEST_F(HeroTest, AnotherOneTakesOver) {
    ItemManager& items = open();
    RoleManager& heroes = start();
    GameDataManager::setVal(G_DataType::Role_Id, 100);
    items.AddItem(100, 1), items.AddItem(101, 1);
    // Asking also marks the current hero, 100, as relayed.
    EXPECT_EQ(heroes.getNextShowRoleRelay()->itemID, 104) << "nobody owned is left";
    EXPECT_TRUE(heroes.getRoleAttr(100)->isRelay);
    items.AddItem(103, 1);
    EXPECT_EQ(heroes.getNextShowRoleRelay()->itemID, 103);
    for (int id : {102, 103, 104}) heroes.getRoleAttr(id)->isRelay = true;
    // Just 101 is unmarked now, yet 102 is given in its place; once 101 is marked too, nobody is
    // left.
    EXPECT_EQ(heroes.getNextShowRoleRelay()->itemID, 102) << "never 101";
    heroes.getRoleAttr(101)->isRelay = true;
    EXPECT_EQ(heroes.getNextShowRoleRelay(), nullptr);
    heroes.ResetRelayDefault();
    EXPECT_FALSE(heroes.getRoleAttr(100)->isRelay);
}

TEST_F(HeroTest, APaidDealRaisesTheLevel) {
    ItemManager& items = open();
    RoleManager& heroes = start();
    struct Case {
        DealReason reason;
        int count, level, toLevel, countAfter, levelAfter, gift;
    };
    // An unlock brings the count to 1, from 0 as from 2. A quick upgrade to the stage's end at 5
    // goes on to 6, but 10 is the top and stays. The gift, item 200, comes with a deal that raises
    // the level, so unlocking at level 1 gives none.
    const Case cases[] = {
        {DealReason::Unlock, 0, 1, 1, 1, 1, 0},         {DealReason::Unlock, 2, 1, 2, 1, 2, 1},
        {DealReason::Upgrade, 1, 2, 3, 1, 3, 1},        {DealReason::QuickUpgrade, 1, 3, 5, 1, 6, 1},
        {DealReason::QuickUpgrade, 1, 8, 10, 1, 10, 1}, {DealReason::Other, 1, 3, 9, 1, 3, 0},
    };
    for (const Case& c : cases) {
        // A case finds what the one before left behind, so counts are set by difference.
        items.AddItem(101, c.count - count(101));
        items.UpgradeItemTo(101, c.level);
        items.AddItem(200, -count(200));
        heroes.getRoleAttr(101)->dealSuccess(c.reason, c.toLevel);
        EXPECT_EQ(count(101), c.countAfter) << static_cast<int>(c.reason);
        EXPECT_EQ(level(101), c.levelAfter) << static_cast<int>(c.reason);
        EXPECT_EQ(count(200), c.gift) << static_cast<int>(c.reason);
    }
    heroes.getRoleAttr(100)->dealSuccess(DealReason::UnlockExtended, 1);
    EXPECT_TRUE(heroes.getRoleAttr(100)->isGetExtened());
    heroes.UnlockAllRole();
    EXPECT_TRUE(heroes.isAllRoleGot());
}
