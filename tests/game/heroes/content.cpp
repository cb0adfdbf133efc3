/*
 * Walks through the shipped tables and checks that what a record names can be found: items, texts,
 * sprites, prices, bonus rows and skills. The fixture loads the texts and initialises the managers
 * once per test, and its expect helpers are shared by heroes, weapons, mechs, wings, companions
 * and skills. Failures carry the id or row, so the faulty table entry can be found. The last tests
 * play through a newcomer's first upgrades and check the badges shown for riders and heroes.
 */
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/hats/hat_manager.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/riders/default_model.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/death/push_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/localisation/lang_version_item.h"
#include "tests/game/core/world.h"

#include "engine/base/text.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

#include <set>

using namespace game;

// The tables that ship: whatever a record names must be there.
struct GearContent : CoreTest {
    std::set<std::string> texts;

    GearContent() {
        std::vector<LangVersionItem> table;
        FileUtil::loadConfig("languageConfig", table);
        // Texts are looked up by their CHS column, so a record must contain exactly that wording.
        for (const LangVersionItem& text : table) texts.insert(text.CHS);
        engine::SceneObject::create("items").add<ItemManager>();
        PayConfigManager::Initialize();
        PushManager::Initialize();
        SkillConfigManager::Initialize();
        RoleManager::instance().Initialize();
        EquipmentManage::instance().Initialize();
    }
    // Stages are divided by bars and lines by semicolons: "a;b|c" looks up a, b and c. Empty lines
    // pass.
    void expectText(const std::string& all, int32_t id) const {
        for (const std::string& stage : engine::split(all, "|"))
            for (const std::string& line : engine::split(stage, ";"))
                EXPECT_TRUE(line.empty() || texts.contains(line)) << id << ": no text for " << line;
    }
    static void expectSprite(const std::string& names, int32_t id) {
        for (const std::string& name : engine::split(names, "|"))
            EXPECT_FALSE(engine::resources::findFile("Sprites/Common/" + name, ".png").empty()) << id << name;
    }
    static void expectPrice(int32_t row, int32_t id) {
        EXPECT_NE(PayConfigManager::getPayConfig(row), nullptr) << id << ": no price " << row;
    }
    // An item with its texts and a price for each step.
    void expectRecord(const IPayData& record) const {
        // Taken by reference from the record, so a record without an item can't be checked here.
        const Item& item = *record.Iitem();
        const int32_t id = item.itemId;
        EXPECT_TRUE(ItemManager::instance->getItems().contains(id)) << id;
        expectText(item.name, id);
        expectText(item.description, id);
        expectSprite(item.spriteName, id);
        // Skills are let off, as they need no push notice of their own.
        if (item.tag != "skill") {
            EXPECT_EQ(PushManager::getPushNotice(PushTypes::Random, id, 0)->itemId, id);
        }
        expectPrice(record.getPayConfigIDUnlock(), id);
        expectPrice(record.getPayConfigIDQuickUpgrade(), id);
        // A set drops repeated ids, so a price used for two levels makes it smaller than the
        // number of steps.
        std::set<int32_t> prices;
        // Stops before the top level, from which nothing can be bought: a maximum of 5 means
        // prices for levels 1 to 4 and a set of four.
        for (int32_t level = 1; level < GameHelper::getMaxLevelLogic(record); ++level) {
            prices.insert(record.getPayConfigIDUpgradeByLevel(level));
            expectPrice(record.getPayConfigIDUpgradeByLevel(level), id);
        }
        EXPECT_EQ(prices.size(), static_cast<size_t>(GameHelper::getMaxLevelLogic(record) - 1)) << id;
    }
    // A bonus row of its own for each level, in stars that the screens can read.
    void expectBonuses(const IPayData& record) const {
        const int32_t id = record.Iitem()->itemId;
        std::set<int32_t> rows;
        // Unlike the prices, the bonuses include the top level, since it has an effect of its own.
        for (int32_t level = 1; level <= GameHelper::getMaxLevelLogic(record); ++level) {
            // Casting to a reference throws for a record without bonus data, so call this just for
            // kinds that have it.
            const int32_t row = dynamic_cast<const IPropertyData&>(record).getPropertyDataByLevel(level);
            const auto bonuses = AdditionManager::instance().GetAddition(row);
            EXPECT_EQ(bonuses->id, row) << id << " at level " << level;
            EXPECT_FALSE(bonuses->desc.empty()) << row;
            // Entry 0 is skipped and at most the next three are looked up. The text is what comes
            // before the colon: "a:1" needs a text for a.
            for (size_t i = 1; i < bonuses->descList.size() && i < 4; ++i)
                expectText(engine::split(bonuses->descList[i], ":").front(), row);
            rows.insert(row);
        }
        EXPECT_EQ(rows.size(), static_cast<size_t>(GameHelper::getMaxLevelLogic(record))) << id;
    }
};

TEST_F(GearContent, EveryHeroHasAWeaponAMechWingsAndASkill) {
    RoleManager& heroes = RoleManager::instance();
    EXPECT_EQ(heroes.getRoleCount(), 6);
    for (const auto& hero : heroes.GetRoleAttrs()) {
        const int32_t id = hero->itemID;
        // Hero ids start at 100 and places at 1, so hero 105 is shown sixth.
        EXPECT_EQ(hero->showIndex, id - 99);
        expectRecord(*hero);
        expectBonuses(*hero);
        for (const auto& row : {hero->getPropertyDataByLevel(1), hero->getPropertyDataByLevel(10)})
            EXPECT_EQ(AdditionManager::instance().GetAddition(row)->descList.size(), 5u) << row;
        expectPrice(hero->unlockSkinPayConfigId, id);
        expectText(hero->AdditionalDescription, id);
        for (const std::string& sprite :
             {hero->iconName, hero->relayName, hero->gradeSpriteName, hero->bigImage})
            expectSprite(sprite, id);
        // The evolved form is an item ten above the hero: 110 for 100.
        EXPECT_TRUE(ItemManager::instance->getItems().contains(id + 10)) << "evolved " << id;
        for (int32_t skin : hero->skinIds)
            EXPECT_TRUE(ItemManager::instance->getItems().contains(900 + skin)) << "skin " << skin;
        // Stops the test here if a link is missing, because the next lines follow these pointers.
        ASSERT_TRUE(hero->equipmentConfig() && hero->mechConfig() && hero->wingConfig()) << id;
        EXPECT_EQ(hero->mechConfig()->index, hero->showIndex);
        // The link must work both ways: the hero's weapon leads back to the same hero.
        EXPECT_EQ(hero->equipmentConfig()->roleAttr(), hero);
        const auto skill = SkillConfigManager::getSkill(hero->skillID);
        ASSERT_TRUE(skill) << id;
        EXPECT_EQ(skill->skillTypeV2, SkillTypeV2::Fly);
        expectRecord(*skill);
    }
    EXPECT_NE(heroes.GetRandomHelpRoleId(100), -1);
    // Problems met while loading are reported as messages, and none with this word may have
    // appeared.
    EXPECT_EQ(count("出错"), 0);
}

TEST_F(GearContent, GearHasPricesBonusesAndSkills) {
    // True when the skill exists, has the wanted type and its item is in the item table. A missing
    // skill gives false before anything is read from it.
    const auto skill = [](int32_t id, SkillTypeV2 type) {
        const auto found = SkillConfigManager::getSkill(id);
        return found && found->skillTypeV2 == type &&
               ItemManager::instance->getItems().contains(found->itemID);
    };
    for (const auto& [id, weapon] : EquipmentManage::instance().equimentMap) {
        expectRecord(*weapon), expectBonuses(*weapon), expectSprite(weapon->gradeSprite, id);
        EXPECT_TRUE(skill(weapon->skillID, SkillTypeV2::None) &&
                    skill(weapon->skillIDEvolution, SkillTypeV2::None))
            << id;
    }
    for (int32_t i = 1; i <= MechManage::instance().getMechCount(); ++i) {
        const auto mech = MechManage::instance().getMechByIndex(i);
        ASSERT_TRUE(mech) << i;
        expectRecord(*mech), expectBonuses(*mech), expectSprite(mech->gradeSprite, i);
        expectText(mech->heroName, i);
        // Ids run parallel to the index: the first mech is item 1600 with skill 20, the second
        // 1601 with 21.
        EXPECT_EQ(mech->itemID, 1599 + i);
        EXPECT_EQ(mech->skillID, 19 + i);
        EXPECT_TRUE(skill(mech->skillID, SkillTypeV2::Mech)) << i;
    }
    for (const auto& wing : WingManager::instance().IData()) expectRecord(*wing), expectBonuses(*wing);
    // Companions get the check of items and prices alone, without the one for bonus rows.
    for (int32_t i = 1; i <= CompanionManager::instance().getCount(); ++i)
        expectRecord(*CompanionManager::instance().getCompanionByIndex(i));
    // Even a row that doesn't exist comes with two descriptions, so a reader of the list finds
    // something in it.
    EXPECT_EQ(AdditionManager::instance().GetAddition(-1)->descList.size(), 2u);
    // The nine pets use skills 11 to 19, directly below those of the mechs.
    for (int32_t pet = 0; pet < 9; ++pet) EXPECT_TRUE(skill(11 + pet, SkillTypeV2::PetSkill)) << pet;
    EXPECT_EQ(HatManager::instance().getHatConfigCount(), 3);
    EXPECT_EQ(count("出错") + count("失败") + count("two rows"), 0);
}

TEST_F(GearContent, ANewcomerCanImproveHisHeroAtOnceAndAgainAfterTwoRuns) {
    // What one run is taken to bring in. If prices or earnings are retuned, this number and the
    // 2000 below decide whether the test still holds.
    constexpr int32_t coinsOfARun = 175;
    ItemManager& items = *ItemManager::instance;
    items.AddItem(ItemID::Coin, 2000);
    items.AddItem(100, 1);
    const auto hero = RoleManager::instance().getRoleAttr(100);
    int32_t paid = 0;
    // Tries to pay for one step and returns the level after it. The callback adds 1 for a
    // successful payment and 0 for a failed one.
    const auto upgrade = [&] {
        GameHelper::dealPay(
            hero, DealReason::Upgrade, [&](bool isPaid) { paid += isPaid; }, 0, 0);
        return hero->Iitem()->Level();
    };
    EXPECT_EQ(upgrade(), 2);
    EXPECT_EQ(paid, 1);
    items.AddItem(ItemID::Coin, coinsOfARun);
    // One run's coins on top of the rest are not enough for the step from level 2; the second
    // run's must be.
    EXPECT_FALSE(GameHelper::isPayable(hero->getUpgradePayConfigID(2)));
    items.AddItem(ItemID::Coin, coinsOfARun);
    EXPECT_EQ(upgrade(), 3);
    // Less than one run's coins may be left, so the price really takes both runs.
    EXPECT_LT(items.GetItem(ItemID::Coin)->Count(), coinsOfARun);
    const float withHero = AdditionManager::instance().CalcCoinResult(100);
    EXPECT_GT(withHero, 100) << "and finds more coins from now on";
}

TEST_F(GearContent, BadgesStandInForMissingModels) {
    engine::SceneObject& object = engine::SceneObject::create("Badge");
    auto& logo = object.add<engine::SpriteRenderer>();
    auto& rider = object.add<DefaultRiderModel>();
    auto& hero = object.add<DefaultRoleModel>();
    // Both models draw into the same renderer, so one check serves riders and heroes.
    rider.spLogo = hero.spLogo = &logo;
    // Reads the sprite and clears it in one step. Otherwise the badge of the previous id would
    // still be there and make the next check pass.
    const auto isShown = [&] { return std::exchange(logo.sprite, nullptr) != nullptr; };
    // The comma makes sure that the badge is bound before it is looked at. Id 0 must show one too.
    for (int32_t id : {0, 930, 931, 932}) EXPECT_TRUE((rider.BindPet(id), isShown())) << id;
    for (int32_t id : {0, 100, 105}) EXPECT_TRUE((hero.BindRole(id, 1), isShown())) << id;
    EXPECT_NE(RoleManager::instance().getRoleGiftModel(), nullptr);
}
