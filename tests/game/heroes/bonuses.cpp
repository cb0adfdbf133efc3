/*
 * Checks how bonus rows are parsed, added up and applied to coins, prop times, attack, skills and
 * revivals. Small tables written by the tests replace the shipped ones, so each expected result
 * can be worked out from a few rows. The first tests work on single rows and sums chosen by hand.
 * The later ones set the equipped hero, weapon, wing and pet in the shared game data and let the
 * manager gather the rows itself, so those slots must be set before a result is asked for.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/game/heroes/gear_test.h"

using namespace game;

TEST_F(GearTest, ABonusIsAnAmountOrAPercentage) {
    struct Case {
        const char* text;
        AdditionType type;
        float value;
    };
    // One percent sign at the end makes a rate, a bare positive number an amount. Zero, negative
    // numbers and whatever doesn't parse become NONE with value 0.
    const Case cases[] = {
        {"10%", AdditionType::Rate, 10},     {"10", AdditionType::NUMBIC, 10},
        {"0.5", AdditionType::NUMBIC, 0.5f}, {"", AdditionType::NONE, 0},
        {"-5", AdditionType::NONE, 0},       {"0", AdditionType::NONE, 0},
        {"abc", AdditionType::NONE, 0},      {"5%%", AdditionType::NONE, 0},
        {"%", AdditionType::NONE, 0},
    };
    for (const Case& c : cases) {
        AdditionItem row;
        row.coinAdd = row.attackSpeed = c.text;
        row.Init();
        EXPECT_EQ(row.coinAddType, c.type) << c.text;
        EXPECT_EQ(row.coinAddValue, c.value) << c.text;
        EXPECT_EQ(row.attackSpeedValue, c.value) << c.text;
    }
}

TEST_F(GearTest, RowsAddUp) {
    table(
        "additionCfg", "AdditionItem",
        {row("AdditionItem", "id", 1, "critAdd", "5", "bulletType", 2, "luckyAdd", 1,
             "skillDurationTimeSpecial", "5001,2"),
         row("AdditionItem", "id", 2, "critAdd", "5%", "autoShootAdd", "true", "luckyAdd", 2, "dropAdd", "3"),
         row("AdditionItem", "id", 3, "bulletType", 3, "desc", "a:1|b:2")});
    AdditionManager& bonuses = AdditionManager::instance();
    bonuses.Reset({1, 2});
    AdditionCount sum = bonuses.CalcAdditions();
    // Both forms go into the rate here: "5" counts as 5 and "5%" as 0.05, together 5.05.
    EXPECT_FLOAT_EQ(sum.critAddRateValue, 5.05f);
    EXPECT_EQ(sum.bulletType, 2);
    EXPECT_EQ(sum.luckyAdd, 3);
    EXPECT_TRUE(sum.autoShoot);
    EXPECT_EQ(sum.dropAddNumicValue, 3);
    EXPECT_EQ(sum.listSkillSpecial, std::vector<std::string>{"5001,2"});
    bonuses.AddAdition(3);
    // The bullet type is taken over, not added: 3, not 2 + 3 = 5.
    EXPECT_EQ(bonuses.CalcAdditions().bulletType, 3);
    EXPECT_EQ(bonuses.GetAddition(3)->descList, (std::vector<std::string>{"a:1", "b:2"}));
    EXPECT_EQ(bonuses.GetAddition(77)->coinAddType, AdditionType::NONE) << "an unknown row adds nothing";

    update("additionCfg", "AdditionItem", {});
    EXPECT_EQ(bonuses.GetAddition(1)->luckyAdd, 1) << "an empty table changes nothing";
    update("additionCfg", "AdditionItem", {row("AdditionItem", "id", 1, "luckyAdd", 9)});
    EXPECT_EQ(bonuses.GetAddition(1)->luckyAdd, 9);
}

// The hero at level 2, his weapon and his wing.
struct BonusesOfARun : GearTest {
    BonusesOfARun() {
        // Rows 1 and 2 are the hero's levels, 11 the weapon, 16 the evolved weapon, 21 the wing,
        // 31 the pet and 41 VIP. The 90% and the 99 stand out, so a wrongly chosen row shows in
        // the result.
        table("additionCfg", "AdditionItem",
              {row("AdditionItem", "id", 1, "coinAdd", "90%"),
               row("AdditionItem", "id", 2, "coinAdd", "10%", "propTime", "2", "skillCDTime", "50%",
                   "resurrectionAdd", "1"),
               row("AdditionItem", "id", 11, "coinAdd", "20%", "propTime", "50%", "attack", "10",
                   "attackSpeed", "15%"),
               row("AdditionItem", "id", 16, "attack", "99"), row("AdditionItem", "id", 21, "coinAdd", "3"),
               row("AdditionItem", "id", 31, "coinAdd", "40%"),
               row("AdditionItem", "id", 41, "coinAdd", "50%", "resurrectionAdd", "5")});
        table("roleAttrs", "RoleAttr",
              {row("RoleAttr", "itemID", 100, "showIndex", 1, "propertyInfosStr", "1,2", "equpmentID", 850)});
        // Five rows for the levels and a sixth, 16, for the evolved weapon.
        table("equipmentattrs", "EquipmentConfig",
              {row("EquipmentConfig", "equipmentID", 850, "index", 1, "propertyInfo", "11,11,11,11,11,16",
                   "maxEvolution", 1)});
        table("wingAttr", "WingConfig",
              {row("WingConfig", "itemID", 1500, "roleID", 100, "propertyID", "21")});
        table("petConfigList", "PetConfig", {row("PetConfig", "m_PetId", 32, "additionId", "31")});
        table("VipCfg", "VipMessage", {row("VipMessage", "itemID", 803, "additionId", 41)});
        table("skillConfig", "SkillV2",
              {row("SkillV2", "skillID", 7, "cdTimeStr", "20,10", "durationStr", "4")});
        open().UpgradeItemTo(100, 2);
        // The tables are in place before the managers initialise from them.
        RoleManager::instance().Initialize();
        EquipmentManage::instance().Initialize();
        SkillConfigManager::Initialize();
        PetManager::instance().Initialize(nullptr);
        GameDataManager::setVal(G_DataType::Role_Id, 0);
        GameDataManager::setVal(G_DataType::Weapon_Id, 850);
        GameDataManager::setVal(G_DataType::Pet_ID, -1);
        DataController::s_isShowWing = true;
    }
};

TEST_F(BonusesOfARun, CountForCoinsPropsAndSkills) {
    const AdditionManager& bonuses = AdditionManager::instance();
    // Hero 10% and weapon 20% apply to the base, then the wing's 3 is added: 100 * 1.3 + 3 = 133.
    EXPECT_FLOAT_EQ(bonuses.CalcCoinResult(100), 133);
    // Here the hero's amount goes in before the weapon's rate: (10 + 2) * 1.5 = 18. The order used
    // for coins would give 17.
    EXPECT_FLOAT_EQ(bonuses.CalcPropTimeResult(10), 18);
    EXPECT_EQ(count("道具持续时间由 10 加成到 18"), 1);
    EXPECT_EQ(bonuses.CalcAttack(), 10);
    EXPECT_EQ(bonuses.CalcAttackSpeed(), 0) << "a rate of nothing";
    EXPECT_EQ(bonuses.CalcResurrection(), 1);
    GameDataManager::setVal(G_DataType::Role_Id, 100);
    EXPECT_FLOAT_EQ(bonuses.CalcCoinResult(100), 133) << "the slot may hold the item id";
    // The weapon's 20% is missing from this sum, and the wing's 3 is an amount, so the rate is
    // just the hero's 10%.
    EXPECT_FLOAT_EQ(bonuses.CalcAdditionCount().coinAddRateValue, 0.1f) << "hero and wing only";
    GameDataManager::setVal(G_DataType::Weapon_Id, -1);
    DataController::s_isShowWing = false;
    // Without weapon and wing the hero's 10% remains. The pet then adds 40% and VIP 50%, each
    // taken from the base of 100: 110, 150, 200.
    EXPECT_FLOAT_EQ(bonuses.CalcCoinResult(100), 110);
    GameDataManager::setVal(G_DataType::Pet_ID, 1);
    EXPECT_FLOAT_EQ(bonuses.CalcCoinResult(100), 150) << "with the second pet";
    ItemManager::instance->AddItem(ItemID::VIP, 1);
    EXPECT_FLOAT_EQ(bonuses.CalcCoinResult(100), 200);
    // The VIP row names 5 revivals, but just the hero's 1 is counted.
    EXPECT_EQ(bonuses.CalcResurrection(), 1) << "VIP levels have revivals of their own";

    EXPECT_EQ(bonuses.CalcSKillAddition(-1, 0), nullptr);
    EXPECT_EQ(bonuses.CalcSKillAddition(8, 0), nullptr);
    const auto skill = bonuses.CalcSKillAddition(7, 2);
    // The second cooldown in the list is 10, and the hero's 50% halves it to 5.
    EXPECT_FLOAT_EQ(skill->cachedCdTime(), 5);
    // The reduced time belongs to the returned skill. The one shared through the manager must keep
    // its default, or the bonus would be applied again with each request.
    const SkillV2& shared = *SkillConfigManager::getSkill(7);
    EXPECT_FLOAT_EQ(shared.cachedCdTime(), SkillV2().cachedCdTime()) << "the skill itself stays";
    EXPECT_FLOAT_EQ(bonuses.CalcSkillCDTime(shared), shared.cdTime() / 2);
}

TEST_F(BonusesOfARun, AWeaponOnTrialCountsAsEvolved) {
    const AdditionManager& bonuses = AdditionManager::instance();
    GameRunEquipmentUI::s_isShowStrenthID = 2;
    EXPECT_EQ(bonuses.CalcAttack(), 10) << "only in a run";
    // The trial counts after this call has made GAME current; before it the same id changes
    // nothing. With id 3 the weapon falls back from row 16 to row 11.
    GameHelper::initPoor(nullptr, "GAME");
    EXPECT_EQ(bonuses.CalcAttack(), 99);
    GameRunEquipmentUI::s_isShowStrenthID = 3;
    EXPECT_EQ(bonuses.CalcAttack(), 10);
}
