/*
 * Tries prices, weapons, mechs, wings, companions and riders on tables of a few rows. A test ships
 * its rows, calls open() for the item and price managers, then asks the manager it is about. What
 * is owned, and at which level, sits in ItemManager, so deals made through dealSuccess() are
 * checked with count() and level(). Broken cells and repeated rows are put in on purpose, to pin
 * down where a list or a table ends.
 */
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/riders/rider_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"
#include "tests/game/heroes/gear_test.h"

using namespace game;

// Item 2 pays price 1, item 1 pays price 2 and item 300 pays price 3. Price 4 has no cost and is
// payable from the start, while 9 has no row and stays unpayable. With 4 of item 1, price 2 is one
// short of its 5; taking one from item 2 and adding one to item 1 then swaps the answers for
// prices 1 and 2.
TEST_F(GearTest, APriceIsPayableInAnyOfItsCurrencies) {
    ItemManager& items = open();
    const auto payable = [] {
        std::string text;
        for (int id : {1, 2, 3, 4, 9}) text += GameHelper::isPayable(id) ? '+' : '-';
        return text;
    };
    EXPECT_EQ(payable(), "---+-") << "what costs nothing is free, what has no price isn't for sale";
    items.AddItem(2, 100), items.AddItem(1, 4), items.AddItem(300, 10);
    EXPECT_EQ(payable(), "+-++-");
    items.AddItem(2, -1), items.AddItem(1, 1);
    EXPECT_EQ(payable(), "-+++-");
}

struct WeaponTest : GearTest {
    // The weapons reference is bound before this body runs, so Initialize() at its end is the step
    // that follows the shipped tables. The equpmentID cells tie hero 100 to weapon 850 and hero
    // 101 to 851.
    WeaponTest() {
        table("roleAttrs", "RoleAttr",
              {row("RoleAttr", "itemID", 100, "showIndex", 1, "equpmentID", 850),
               row("RoleAttr", "itemID", 101, "showIndex", 2, "equpmentID", 851)});
        table("equipmentattrs", "EquipmentConfig",
              {row("EquipmentConfig", "equipmentID", 850, "index", 1, "maxEvolution", 1, "unlockPayConfigId",
                   1, "upgradePayConfigID", "1,x", "strBulletType", "1,2,oh,4"),
               row("EquipmentConfig", "equipmentID", 851, "index", 2, "maxEvolution", 1, "unlockPayConfigId",
                   2),
               row("EquipmentConfig", "equipmentID", 850, "index", 3)});
        open();
        RoleManager::instance().Initialize();
        weapons.Initialize();
    }
    EquipmentManage& weapons = EquipmentManage::instance();
};

TEST_F(WeaponTest, ALevelTakesAsManyPaidUpgradesAsTheTableSays) {
    const auto weapon = weapons.getEquipmentByItemID(851);
    const auto upgrade = [&] { weapon->dealSuccess(DealReason::Upgrade, level(851) + 1); };
    weapon->dealSuccess(DealReason::Unlock, 1);
    std::string levels;
    // Leaving level 1 takes one upgrade, level 2 two and level 3 three. So 1 + 2 + 3 = 6 upgrades
    // reach level 4, and the seventh is a first step towards 5.
    for (int i = 0; i < 7; ++i) upgrade(), levels += engine::str(level(851));
    EXPECT_EQ(levels, "2233344") << "one, then two, then three";
    EXPECT_EQ(weapons.getEquipmentUpgradeCount(851, 2), 2);
    // The counter runs one ahead of the paid steps: level 4 has had one step, the seventh upgrade,
    // and reads 2.
    EXPECT_EQ(weapons.getEquipmentUpgradeCount(851, 4), 2);
    ItemManager::instance->UpgradeItemTo(851, 3);
    // From level 3 the stage ends at 5, and the deal lands on 6, where the next stage begins. From
    // 7 the end is 10, the top of the last stage, so the second deal stays on it.
    weapon->dealSuccess(DealReason::QuickReborn, GameHelper::getRebornLevel(*weapon));
    EXPECT_EQ(level(851), 6);
    ItemManager::instance->UpgradeItemTo(851, 7);
    weapon->dealSuccess(DealReason::QuickUpgrade, GameHelper::getRebornLevel(*weapon));
    EXPECT_EQ(level(851), 10);
    EXPECT_TRUE(GameHelper::isMaxLevel(*weapon));
}

TEST_F(WeaponTest, FiveLevelsMakeAStage) {
    const EquipmentConfig& weapon = *weapons.getEquipmentByItemID(850);
    struct Case {
        int32_t level, stage, top, left;
        bool isDue, isMax;
    };
    // With maxEvolution 1 there are two stages, levels 1 to 5 and 6 to 10. The left column is the
    // way to the stage's end, 10 - 6 = 4, but reads 5 on the end itself. Level 5 is due for the
    // next stage, 10 isn't because none follows, and 11 still counts as stage 1 with its top at
    // 10.
    const Case cases[] = {{0, 0, 5, 4, false, false},  {1, 0, 5, 4, false, false},
                          {5, 0, 5, 5, true, false},   {6, 1, 10, 4, false, false},
                          {10, 1, 10, 5, false, true}, {11, 1, 10, 4, false, true}};
    for (const Case& c : cases) {
        ItemManager::instance->UpgradeItemTo(850, c.level);
        EXPECT_EQ(GameHelper::getRebornCount(weapon), c.stage) << c.level;
        EXPECT_EQ(GameHelper::getRebornLevel(weapon), c.top) << c.level;
        EXPECT_EQ(GameHelper::getButtonSubscript(weapon), c.left) << c.level;
        EXPECT_EQ(GameHelper::isRebornLevel(weapon), c.isDue) << c.level;
        EXPECT_EQ(GameHelper::isMaxLevel(weapon), c.isMax) << c.level;
    }
}

TEST_F(WeaponTest, TheCollectionKnowsWhatIsMissing) {
    ItemManager& items = *ItemManager::instance;
    EXPECT_EQ(weapons.getEquipmentCount(), 2);
    EXPECT_EQ(count("two rows for 850"), 1);
    EXPECT_EQ(count("解析子弹类型失败"), 1);
    EXPECT_EQ(weapons.getNotBuyList(), (std::vector<int32_t>{850, 851}));
    EXPECT_FALSE(weapons.isBuyVailable());
    items.AddItem(1, 5);
    // Five of item 1 pay price 2, which unlocks 851; one affordable weapon is enough for a yes.
    EXPECT_TRUE(weapons.isBuyVailable());
    EXPECT_EQ(weapons.unlockToRole(), nullptr);
    items.AddItem(850, 1), items.AddItem(851, 1), items.AddItem(100, 1);
    // Both weapons are owned, but of their two heroes just 100 is, so 851 is the one still waiting
    // for its hero.
    EXPECT_EQ(weapons.unlockToRole()->equipmentID, 851);
    EXPECT_FALSE(weapons.isBuyVailable());
    const auto weapon = weapons.getEquipmentByIndex(1);
    EXPECT_EQ(weapon->getUpgradePayConfigID(1), 1);
    // The second entry of "1,x" is no number and gives 0.
    EXPECT_EQ(weapon->getUpgradePayConfigID(2), 0);
    items.UpgradeItemTo(850, 9), items.UpgradeItemTo(851, 5);
    EXPECT_EQ(weapon->bulletType(), 2) << "the list ends at the mistake";
    EXPECT_TRUE(weapons.isAllMaxLevel());
    EXPECT_EQ(weapons.getCurEquipmentForShow(), 850);
    // Weapons have no list of current ids, and the call throws rather than answer with an empty
    // one.
    EXPECT_THROW(weapons.ICurrentIDs(), std::logic_error);
}

TEST_F(GearTest, AMechOnTrialIsUsableUntilTheGameEnds) {
    table("mechAttr", "MechConfig",
          {row("MechConfig", "itemID", 1600, "index", 1, "strUpgradeCount", "2,x,4", "upgradePayConfigIDs",
               "11,12,13"),
           row("MechConfig", "itemID", 1601, "index", 2, "strUpgradeCount", "")});
    // _exit() ends its whole process, so the first game runs in one apart from the test, and the
    // exit code carries a failed check out. Afterwards the trial itself is over, but the id of the
    // mech on trial has been saved.
    playAndKill([] {
        open();
        MechManage::instance().setCurFreeMechID(1601);
        MechManage::instance().setS_FreeMech(true);
        if (!MechManage::instance().isFreeUse(1601) || MechManage::instance().isFreeUse(1600)) ::_exit(1);
    });
    open();
    MechManage& mechs = MechManage::instance();
    EXPECT_FALSE(mechs.isFreeUse(1601));
    EXPECT_EQ(mechs.curFreeMechID(), 1601);
    EXPECT_EQ(mechs.ICurrentID(), 1600);
    const auto mech = mechs.getMechByIndex(1);
    // Reading stops at the x, so the 4 behind it is lost. The empty list of 1601 is no mistake,
    // which is why the message comes once.
    EXPECT_EQ(mech->upgradeCounts, std::vector<int32_t>{2});
    EXPECT_EQ(count("解析装备第二等级失败"), 1);
    // A level past the three prices goes on with the last one.
    EXPECT_EQ(mech->getPayConfigIDUpgradeByLevel(7), 13);
    mech->dealSuccess(DealReason::Unlock, 1);
    mech->dealSuccess(DealReason::QuickUpgrade, 5);
    EXPECT_EQ(count(1600), 1);
    EXPECT_EQ(level(1600), 5);
    // Role_Id 0 goes with mech index 1, which has just been unlocked.
    GameDataManager::setVal(G_DataType::Role_Id, 0);
    EXPECT_TRUE(mechs.isSkillGet());
}

TEST_F(GearTest, AHeroFindsHisWing) {
    table("roleAttrs", "RoleAttr", {row("RoleAttr", "itemID", 100, "showIndex", 1)});
    table("wingAttr", "WingConfig",
          {row("WingConfig", "itemID", 1500, "roleID", 0, "upgradePayConfigID", "31,32,33")});
    ItemManager& items = open();
    RoleManager::instance().Initialize();
    WingManager& wings = WingManager::instance();
    EXPECT_EQ(wings.ICurrentID(), 1500);
    const auto wing = std::dynamic_pointer_cast<WingConfig>(wings.IData().at(0));
    EXPECT_EQ(wing->roleAttr()->itemID, 100) << "by its index too";
    // Levels outside the list take its nearest end, 33 above and 31 below.
    EXPECT_EQ(wing->getPayConfigIDUpgradeByLevel(9), 33);
    EXPECT_EQ(wing->getPayConfigIDUpgradeByLevel(0), 31);
    items.AddItem(1500, 2);
    wing->dealSuccess(DealReason::Unlock, 3);
    // Unlocking what is already owned adds no third wing; it just sets the level.
    EXPECT_EQ(count(1500), 2);
    EXPECT_EQ(level(1500), 3);
    update("wingAttr", "WingConfig",
           {row("WingConfig", "itemID", 1500), row("WingConfig", "itemID", 1501, "roleID", 100)});
    EXPECT_EQ(wings.IData().size(), 2u);
    EXPECT_NE(RoleManager::instance().getRoleAttr(100)->wingConfig(), nullptr);
    EXPECT_EQ(level(1500), 3) << "what is owned stays";
}

TEST_F(GearTest, ThreeCompanionsComeAlong) {
    table("additionCfg", "AdditionItem", {row("AdditionItem", "id", -1, "fighting", 30)});
    table("CompanionAttr", "CompanionConfig",
          {row("CompanionConfig", "itemID", 101, "index", 1, "upgradePayID", "11,12", "starNumber", "1,x"),
           row("CompanionConfig", "itemID", 102, "index", 2),
           row("CompanionConfig", "itemID", 102, "index", 3),
           row("CompanionConfig", "itemID", 103, "index", 4)});
    open();
    CompanionManager& companions = CompanionManager::instance();
    // The second 102 stops the reading, so 103 behind it isn't loaded.
    EXPECT_EQ(companions.getCount(), 2) << "a repeated row ends the table";
    const auto places = [&] { return engine::join(companions.getCurrentItemIDs(), ","); };
    EXPECT_EQ(places(), "-1,-1,-1");
    EXPECT_FALSE(companions.isCurrentItemID(101));
    EXPECT_TRUE(companions.setCurrentItemID(101));
    EXPECT_TRUE(companions.setCurrentItemID(102));
    // A companion that already has a place isn't given another.
    EXPECT_FALSE(companions.setCurrentItemID(101));
    EXPECT_EQ(places(), "101,102,-1");
    // Two companions at 30 make 60; the empty third place adds nothing.
    EXPECT_EQ(companions.getCurrentFighting(), 60);
    // Neither 104 nor 103 was read from the table, yet both are given a place: 104 takes the
    // third, then 103 replaces it.
    companions.setCurrentItemID(104);
    companions.setCurrentItemID(103);
    EXPECT_EQ(places(), "101,102,103") << "the last one makes room";
    // Clearing a place moves the later ones up, and a list with gaps is packed to the front too,
    // so -1 stands behind the companions.
    companions.setCurrentItemIDByIndex(0, -1);
    EXPECT_EQ(places(), "102,103,-1");
    companions.setICurrentIDs({-1, -1, 101});
    EXPECT_EQ(places(), "101,-1,-1");
    const auto companion = companions.getCompanionByIndex(1);
    EXPECT_EQ(companion->getPayConfigIDUpgradeByLevel(5), 12);
    EXPECT_EQ(companion->getStarNumberByLevel(2), 0);
    // DealReason::Other counts as a failed payment: it is reported, and 101 stays locked.
    companion->dealSuccess(DealReason::Other, 4);
    EXPECT_EQ(count("支付失败"), 1);
    EXPECT_EQ(count(101), 0);
}

TEST_F(GearTest, NobodyRidesUnlessSomebodyBeginsIt) {
    table("riderAttrCfg", "Rider",
          {row("Rider", "itemId", 930, "skillId", 4, "propertyInfosStr", "1,2,3,4,5,6,7,8,9,10")});
    open();
    // This instance is null until Initialize() runs, so the reference below can't be taken any
    // earlier.
    EXPECT_EQ(RiderManager::instance, nullptr);
    RiderManager::Initialize();
    RiderManager& riders = *RiderManager::instance;
    EXPECT_EQ(riders.curRiderSkillID(), -1);
    riders.setCurRiderId(930);
    EXPECT_EQ(riders.curRiderSkillID(), 4);
    // getRider() takes a place such as 0 or an item id such as 930.
    EXPECT_EQ(riders.getRider(0)->getPropertyInfosIDByLevel(2, 1), 8);
    EXPECT_FALSE(riders.isAllRiderGot());
    riders.UnLockAllRider();
    EXPECT_TRUE(riders.isAllRiderGot());
    EXPECT_THROW(riders.getRider(930)->getMaxLevel(), std::logic_error);
}
