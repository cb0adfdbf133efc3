/*
 * Loads the shipped tables through their managers and checks that what the rows refer to exists:
 * items, texts, sprites, prices, skills, roads and places on the map. The fixture's constructor
 * loads what the helpers look things up in, and each test then initialises the managers of its own
 * subject. After the test body the destructor turns logged errors into failures, so a row that a
 * manager complains about is caught even if no expectation reads it. Managers reached through
 * instance() are shared objects, which is why the tests initialise them before they ask for
 * anything.
 */
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/ui_map_manager.h"
#include "game/levels/rewards/card_manager.h"
#include "game/levels/rewards/level_gift_manager.h"
#include "game/levels/rewards/lucky_mananger.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/privilege_manage.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pets/eggs/pet_reward_manager.h"
#include "game/pets/records/pet_inf.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/localisation/lang_version_item.h"
#include "tests/game/core/world.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <iostream>
#include <set>

using namespace game;

// The tables that ship: whatever a row names must be there.
struct OwnedContent : CoreTest {
    // The CHS column of the language table. Other tables name a text by writing it out, so it has
    // to match an entry here exactly.
    std::set<std::string> texts;

    OwnedContent() {
        std::vector<LangVersionItem> table;
        FileUtil::loadConfig("languageConfig", table);
        for (const LangVersionItem& text : table) texts.insert(text.CHS);
        // The helpers reach the items through ItemManager::instance, so the component has to exist
        // before the first of them is called.
        engine::SceneObject::create("items").add<ItemManager>();
        PayConfigManager::Initialize();
        AdditionManager::instance().init();
        SkillConfigManager::Initialize();
        // Lines logged by the setup above are dropped. The destructor therefore judges only what
        // is logged from here on, which includes the managers that a test initialises itself.
        lines.clear();
    }
    // Nothing that a table says was refused.
    ~OwnedContent() override {
        // EXPECT works in a destructor, where gtest's ASSERT macros don't compile, and it reports
        // each bad line instead of stopping at the first.
        for (const Line& line : lines) EXPECT_NE(line.kind, engine::LogKind::Error) << line.text;
    }
    // Takes the text apart first by stage and then by line: "a;b|c" needs entries for a, b and c.
    // Empty lines pass, so a row may leave a text out.
    void expectText(const std::string& all) const {
        for (const std::string& stage : engine::split(all, "|"))
            for (const std::string& line : engine::split(stage, ";"))
                EXPECT_TRUE(line.empty() || texts.contains(line)) << "no text for " << line;
    }
    // Names are joined by "|", and each needs its own picture. Empty names aren't exempt as they
    // are in expectText, so a caller with an optional sprite has to test for that first.
    static void expectSprite(const std::string& names) {
        for (const std::string& name : engine::split(names, "|"))
            EXPECT_FALSE(engine::resources::findFile("Sprites/Common/" + name, ".png").empty()) << name;
    }
    static void expectPrice(int32_t row) {
        EXPECT_NE(PayConfigManager::getPayConfig(row), nullptr) << "no price " << row;
    }
    // Being in the table isn't enough: ItemID::Magnet is turned down even if it has a row.
    static void expectItem(int32_t id) {
        EXPECT_TRUE(ItemManager::instance->getItems().contains(id)) << "no item " << id;
        EXPECT_NE(id, static_cast<int32_t>(ItemID::Magnet)) << "runs use the plain one";
    }
    // Takes any range of pointers to something with an itemId, so level rewards and egg packs
    // share one check. An empty range passes, so a size that matters needs an expectation of its
    // own.
    template <class Items> static void expectItems(const Items& items) {
        for (const auto& item : items) expectItem(item->itemId);
    }
};

TEST_F(OwnedContent, NinePetsHaveAllThatTheyName) {
    PetManager& pets = PetManager::instance();
    pets.Initialize(std::make_shared<PetInfImpl>());
    ASSERT_EQ(pets.PetCount(), 9);
    for (int32_t i = 0; i < 9; ++i) {
        SCOPED_TRACE(i);
        // The shipped pets are looked up by places from 1 to 9, while their item numbers run from
        // 31 to 39.
        const auto pet = pets.getPetAttributeByIndex(i + 1);
        ASSERT_NE(pet, nullptr);
        const PetConfig& row = *pet->m_Config;
        EXPECT_EQ(row.m_PetId, 31 + i);
        // Each pet needs a second item 1000 above its own, so pet 31 also needs item 1031.
        expectItem(row.m_PetId), expectItem(row.m_PetId + 1000);
        for (const int32_t token :
             {row.fragmentItemId, row.upGradeFragmentItemId, row.upDuraGradeFragmentItemId})
            expectItem(token);
        const auto item = ItemManager::instance->GetItem(row.m_PetId);
        expectText(item->name), expectText(item->description), expectText(row.desc);
        expectSprite(item->spriteName), expectSprite(row.gradeSpriteName), expectSprite(row.smallLogo);
        EXPECT_FALSE(engine::resources::findFile(engine::str("petegg/pet_", i + 1), ".png").empty());

        // The top level worked out from the rules must agree with the count that the pet itself
        // reports.
        const int32_t top = GameHelper::getMaxLevelLogic(*pet) + pet->getMaxLevelOffset();
        EXPECT_EQ(pet->GetAllLevelCount(), top) << "a price for each level";
        // A pet has one stage more than it has evolutions: with two evolutions the name needs
        // three parts, such as "a|b|c".
        EXPECT_EQ(engine::split(item->name, "|").size(), static_cast<size_t>(row.maxEvolution) + 1);
        for (const int32_t price : {row.unlockPayConfigId, row.quickPayItemId, row.quickEvolutionPayConfig})
            expectPrice(price);
        EXPECT_EQ(PayConfigManager::getPayConfig(row.quickPayItemId)->priceInDiamond,
                  PayConfigManager::getPayConfig(row.quickEvolutionPayConfig)->priceInDiamond)
            << "offers outside the pets' screen show the first and take the second";
        // Goes one level beyond the top, so that what the lookups answer past the end of their
        // lists must name real rows as well.
        for (int32_t level = 1; level <= top + 1; ++level) {
            expectPrice(pet->getPayConfigIDUpgradeByLevel(level));
            expectPrice(pet->getDuraPayConfigIDUpgradeByLevel(level));
            const int32_t bonus = pet->getPropertyDataByLevel(level);
            // Comparing the id, and not just looking for a result, also catches a lookup that
            // answers with some other row.
            EXPECT_EQ(AdditionManager::instance().GetAddition(bonus)->id, bonus);
        }
        const auto skill = SkillConfigManager::getSkill(row.m_SkillId);
        ASSERT_NE(skill, nullptr);
    }
}

TEST_F(OwnedContent, EggsAreOfferedForAll) {
    PetManager::instance().Initialize(std::make_shared<PetInfImpl>());
    PetRewardManager& eggs = PetRewardManager::instance();
    for (const OpenEggFrom from : {OpenEggFrom::Normal, OpenEggFrom::Exchange_Pet, OpenEggFrom::Role_Fragment,
                                   OpenEggFrom::Weapon_Page}) {
        expectPrice(eggs.egg(from).configNormalId), expectPrice(eggs.egg(from).configSuperId);
        expectItems(eggs.egg(from).EggItems);
    }
    EXPECT_TRUE(eggs.isDrawPossible({OpenEggFrom::Role_Fragment}, EggType::Advanced));
    // Packs are kept for each pet, so all nine are asked for; one without packs could not be
    // drawn.
    for (int32_t pet = 31; pet < 40; ++pet)
        EXPECT_TRUE(eggs.isDrawPossible({OpenEggFrom::Exchange_Pet, pet}, EggType::Advanced));
    const OpenEggData& data = eggs.GetOpenEggData();
    // at() throws if there are no packs under 31 or 850, so a missing entry fails the test before
    // any size is compared.
    for (const auto& packs : {data.m_roleEggRewardPacks, data.m_evolveEggRewardPacks,
                              data.m_eggRewardPacks.at(31), data.m_WeaponRewardPacks.at(850)})
        for (const auto& pack : packs) {
            EXPECT_EQ(pack->items.size(), 10u);
            expectItems(pack->items);
        }
}

TEST_F(OwnedContent, LevelsHaveNoGapAndAllThatTheyName) {
    ModelLevelManager& levels = ModelLevelManager::instance();
    levels.Initialize();
    // Reads the same table a second time as plain rows, so that the manager's answers can be held
    // against the numbers in the file.
    std::vector<ModelLevelMessage> table;
    FileUtil::loadConfig(ModelLevelManager::FILE_NAME, table);
    std::set<int32_t> ids;
    for (const ModelLevelMessage& level : table) ids.insert(level.levelID);
    EXPECT_EQ(levels.getLevelNumber(), static_cast<int32_t>(ids.size()));
    // Numbers from 500 on are special levels and may have gaps. This finds the first of them;
    // there must be a level before it, or std::prev below would step in front of the set.
    const auto special = ids.lower_bound(500);
    ASSERT_NE(special, ids.begin());
    EXPECT_EQ(*ids.begin(), 1);
    // Without gaps the last ordinary number equals the count of ordinary levels. Levels 1, 2, 3
    // give 3 and 3, while 1, 2, 4 would give 4 and 3.
    EXPECT_EQ(*std::prev(special), std::distance(ids.begin(), special));
    const auto roads = engine::resources::loadTemplate("Managers/GroundManager");
    for (const int32_t id : ids) {
        SCOPED_TRACE(id);
        const auto row = levels.getModelLevelMessage(id);
        ASSERT_NE(row, nullptr);
        if (id < 500) {
            EXPECT_EQ(row->getStarCondition().size(), 3u);
        }
        // A special level may have another number of conditions than three, but each condition
        // still needs its group of rewards.
        EXPECT_EQ(row->getStarReward().size(), row->getStarCondition().size());
        for (const auto& group : row->getStarReward()) expectItems(group);
        for (const auto& group : row->getVIPReward()) expectItems(group);
        for (const auto& drop : row->getDropItemIDs()) expectItem(drop.item->itemId);
        expectItems(row->listExtraItems());
        expectText(row->targetDescription), expectText(row->titleInfo), expectText(row->Unit);
        for (const std::string& sprite : {row->iconSpriteName, row->mapIconSprite, row->mapIconSpritePassed})
            expectSprite(sprite);
        if (!row->gameTweenIconSprite.empty()) expectSprite(row->gameTweenIconSprite); // nothing flies
        // Arenas are 503 to 507 and 520. All other levels need a child of the GroundManager
        // template named after their number, such as Level12.
        const bool isArena = (id > 502 && id < 508) || id == 520;
        EXPECT_TRUE(isArena || roads->child(engine::str("Level", id))) << "it has no road";
    }
}

TEST_F(OwnedContent, TheSpecialLevelBringsEachHerosFragments) {
    ModelLevelManager::instance().Initialize();
    RoleManager::instance().Initialize();
    // Gathers the prizes of all groups, since it doesn't matter which star brings a hero's
    // fragments.
    std::set<int32_t> prizes;
    for (const auto& group : ModelLevelManager::instance().getModelLevelMessage(600)->getStarReward()) {
        EXPECT_LE(group.size(), 3u) << "more don't fit into a row of the level's page";
        for (const auto& item : group) prizes.insert(item->itemId);
    }
    for (const auto& hero : RoleManager::instance().GetRoleAttrs()) {
        // Heroes who aren't unlocked with fragments have nothing to find in this level.
        if (!hero->isUseFragment) continue;
        const auto price = PayConfigManager::getPayConfig(hero->getPayConfigIDUnlock());
        EXPECT_TRUE(prizes.contains(price->buyInFragmentId)) << hero->itemID;
    }
}

TEST_F(OwnedContent, EachLevelHasItsPlaceOnTheMap) {
    ModelLevelManager::instance().Initialize();
    const auto screens = engine::resources::loadTemplate("Managers/Interface");
    std::set<int32_t> places;
    for (const MapInfo& page : screens->getBelow<UIMapManager>(true)->maps) {
        const auto discs =
            engine::resources::loadTemplate("UI/" + page.Name)->get<LevelMapUI>()->m_listMapButton;
        // The first disc of a page stands for the level after fromLevel: a page from 20 with three
        // discs covers 21, 22 and 23.
        for (size_t i = 0; i < discs.size(); ++i) places.insert(page.fromLevel + static_cast<int32_t>(i) + 1);
    }
    // Stops at the first number without a row, so it relies on the ordinary levels having no gap,
    // which another test checks. A gap before 500 keeps the special levels out.
    for (int32_t id = 1; ModelLevelManager::instance().getModelLevelMessage(id); ++id)
        EXPECT_TRUE(places.contains(id))
            << "level " << id << " needs a disc in m_listMapButton of UI/Map/Page";
}

TEST_F(OwnedContent, RewardsBesideTheLevels) {
    PrivilegeManage::instance().Initialize();
    LevelGiftManager::Initialize();
    CardManager::Initilize();
    // These rewards come at every fifth level, from 5 to 40. The LevelID is compared too, so an
    // answer from a neighbouring row fails.
    for (int32_t level = 5; level <= 40; level += 5) {
        const auto reward = ModelLevelRewardManage::instance().getRewardByLevel(level);
        ASSERT_NE(reward, nullptr);
        EXPECT_EQ(reward->LevelID, level);
        expectItems(reward->listItem);
    }
    // With a count of zero the loop below would check nothing and still pass.
    EXPECT_GT(LuckyMananger::instance().getCount(), 0);
    for (int32_t id = 0; id < LuckyMananger::instance().getCount(); ++id)
        expectItems(LuckyMananger::instance().getLuckyRewardByID(id)->listItem);
    float chances = 0;
    for (const auto& card : CardManager::items) expectItem(card->itemId), chances += card->rate;
    // An exact comparison of floats: whole percentages add up without rounding, but fractions such
    // as 0.1 could miss 100 by a hair.
    EXPECT_EQ(chances, 100);
    for (const auto& gift : *LevelGiftManager::getRewardItems(1)) {
        expectItem(gift->rewardItemId), expectSprite(gift->spriteName), expectText(gift->showName);
    }
}

TEST_F(OwnedContent, TasksWordsQuestsAndChests) {
    TaskManger& tasks = TaskManger::instance();
    tasks.initData();
    std::set<int32_t> types;
    for (const auto& task : tasks.DayMissions()) types.insert(task->type);
    EXPECT_EQ(types.size(), 3u);
    for (int32_t city = 1; city <= 8; ++city) {
        const auto task = tasks.GetTaskConfig(city);
        ASSERT_NE(task, nullptr);
        expectText(task->city);
        EXPECT_EQ(task->reward, "2_200") << "what the board pays";
    }

    WordTaskManger& words = WordTaskManger::instance();
    words.initData();
    for (int32_t id = 1; id <= 5; ++id) {
        words.setCurrentTaskID(id);
        // If the number weren't taken over, the next line would check the same word five times.
        EXPECT_EQ(words.CurrentTaskID(), id);
        expectItems(words.GetCurrentWordConfig()->listItemReward());
    }

    auto& quests = engine::SceneObject::create("Quests").add<RunQuestController>();
    quests.InitQuestData();
    quests.InitQuestRewardData();
    std::set<int32_t> kinds;
    for (const auto& quest : quests.questList) expectText(quest->description), kinds.insert(quest->type);
    // The sets are compared whole, so a quest of type 8 fails here just as a missing type does.
    EXPECT_EQ(kinds, (std::set<int32_t>{0, 1, 2, 3, 4, 5, 6, 7, 9})) << "roofs are too rare";
    for (const auto& reward : quests.questRewardList) {
        expectItem(reward->itemId);
        // The reward row repeats the sprite of its item, and the two must be changed together.
        EXPECT_EQ(reward->spriteName, ItemManager::instance->GetItem(reward->itemId)->spriteName);
    }

    ChestBoxManager& chests = ChestBoxManager::instance();
    chests.initData();
    EXPECT_EQ(ChestBoxManager::BoxInGameList.size(), 3u);
    for (const auto& box : chests.ChestBoxShowList) {
        expectSprite(box->spriteIcon);
        // A box lists its jackpots by id, joined by "_". A part that isn't a number is looked up
        // as -1, so it ends at the assertion unless a jackpot has that id.
        for (const std::string& id : engine::split(box->rewardCount, "_")) {
            const auto jackpot = chests.GetJackpotByID(engine::parseInt(id, -1));
            ASSERT_NE(jackpot, nullptr);
            int32_t weights = 0;
            for (const JackpotItem& item : jackpot->jackpotItemList)
                expectItem(item.itemid), weights += item.weight;
            // The weights may fall short of 100 but must not exceed it.
            EXPECT_LE(weights, 100);
        }
    }
}
