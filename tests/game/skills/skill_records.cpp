/*
 * Checks the skill records: cooldown and duration are comma lists with one value per level, and
 * the level comes from the item that owns the skill. Tables and items are put in place first, then
 * SkillConfigManager::Initialize() builds the records that getSkill() hands out. Upgrading an item
 * afterwards shows in the same record at once. The last test works without tables, on a record and
 * its copy.
 */
#include "game/heroes/bonuses/addition_count.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/game/heroes/gear_test.h"

using namespace game;

TEST_F(GearTest, SkillsFollowTheLevelOfTheirOwner) {
    table("mechAttr", "MechConfig", {row("MechConfig", "itemID", 1600, "index", 1)});
    table("skillConfig", "SkillV2",
          {row("SkillV2", "skillID", 5, "itemID", 100, "skillType", 2, "cdTimeStr", "10,8,6", "durationStr",
               "3,x,5"),
           row("SkillV2", "skillID", 20, "itemID", 101, "skillType", 10, "cdTimeStr", "30,20", "durationStr",
               "1,2"),
           row("SkillV2", "skillID", 21, "itemID", 101, "skillType", 10, "cdTimeStr", "30,20", "minLevel", 2),
           row("SkillV2", "skillID", 6, "itemID", 101, "skillType", 3, "cdTs", 7, "cdTimeStr", "1")});
    ItemManager& items = open();
    SkillConfigManager::Initialize();
    const auto fly = SkillConfigManager::getSkill(5);
    // One entry in the lists above, the x in "3,x,5", is no number and is logged once as a parse
    // error.
    EXPECT_EQ(count("解析技能信息出错"), 1);
    // Levels count from 1 and are held within the list: 0 gives the first value of "10,8,6", and 4
    // the last.
    EXPECT_EQ(fly->getCDTimeByLevel(0), 10);
    EXPECT_EQ(fly->getCDTimeByLevel(4), 6);
    EXPECT_EQ(fly->getDistanceByLevel(1), 0);
    items.UpgradeItemTo(100, 2);
    // Level 2 takes the second value, 8. The duration list has shrunk to 3 and 5, so its second
    // value is 5.
    EXPECT_EQ(fly->cdTime(), 8);
    EXPECT_EQ(fly->duration(), 5) << "the list closes up over what is no number";
    const auto mech = SkillConfigManager::getSkill(20);
    items.UpgradeItemTo(1600, 2);
    // The second value of "30,20", although item 101 named in the row was never upgraded: the
    // level is that of the mech's item, 1600.
    EXPECT_EQ(mech->cdTime(), 20);
    EXPECT_EQ(SkillConfigManager::getSkill(21)->cdTime(), 10) << "no such mech: the usual time";
    EXPECT_EQ(SkillConfigManager::getSkill(21)->getThisLevel(), 2);
    // cdTs is given here and wins over the 1 in the list.
    EXPECT_EQ(SkillConfigManager::getSkill(6)->cdTime(), 7);
    EXPECT_EQ(count("type is wrong"), 1);

    // An empty table leaves the records as they are. The next one has a row and replaces the whole
    // set, so skill 5 is gone from it.
    update("skillConfig", "SkillV2", {});
    EXPECT_EQ(SkillConfigManager::getSkill(5), fly);
    update("skillConfig", "SkillV2", {row("SkillV2", "skillID", 9)});
    EXPECT_EQ(SkillConfigManager::getSkill(5), nullptr);
    EXPECT_EQ(fly->getCDTimeByLevel(1), 10) << "who holds the old one keeps it";
}

TEST_F(GearTest, APetsCooldownAndDurationGrowApart) {
    table("petConfigList", "PetConfig", {row("PetConfig", "m_PetId", 101, "index", 2)});
    table("skillConfig", "SkillV2",
          {row("SkillV2", "skillID", 12, "skillType", 11, "cdTimeStr", "30,20,10", "durationStr", "1,2,3")});
    // Both the pet, 101, and its skill, 1101, need an item of their own, so that their levels can
    // differ below.
    ship("items",
         R"(<ArrayOfItem><Item><itemId>101</itemId></Item><Item><itemId>1101</itemId></Item></ArrayOfItem>)");
    ItemManager& items = open();
    PetManager::instance().Initialize(nullptr);
    SkillConfigManager::Initialize();
    const auto skill = SkillConfigManager::getSkill(12);
    items.UpgradeItemTo(101, 2);
    items.UpgradeItemTo(1101, 3);
    EXPECT_EQ(skill->cdTime(), 20) << "by the pet's level";
    EXPECT_EQ(skill->nextcdTime(), 10);
    EXPECT_EQ(skill->duration(), 3) << "by that of its skill";
}

TEST_F(GearTest, BonusesChangeACopyOfTheSkill) {
    SkillV2 skill;
    skill.cdTimeStr = "10";
    skill.durationStr = "4";
    skill.Init();
    skill.initByLevel(0);
    const auto copy = skill.Clone();
    AdditionCount bonuses;
    bonuses.skillCDTimeRateValue = 0.5f;
    bonuses.skillCDTimeNumicValue = 8;
    bonuses.skillDurationTimeRateValue = 0.5f;
    bonuses.listSkillSpecial = {"5001,2", "77,9", "5001"};
    copy->add_count(bonuses);
    // Half of 10 is 5, and 8 less would be -3, so the cooldown stops at 0.
    EXPECT_EQ(copy->cachedCdTime(), 0);
    // 4 and a half more is 6, and "5001,2" adds 2. The entry 77 and the 5001 without a value add
    // nothing.
    EXPECT_EQ(copy->cachedDuration(), 8);
    EXPECT_EQ(skill.cachedDuration(), 4);
    EXPECT_EQ(copy->cdTime(), 10) << "a copy has no owner";
    EXPECT_FALSE(skill.isTryUse());
    // Set on the original after the copy was made and yet seen through the copy: this mark is
    // common to both, unlike the times.
    skill.setIsTryUse(true);
    EXPECT_TRUE(copy->isTryUse());
}
