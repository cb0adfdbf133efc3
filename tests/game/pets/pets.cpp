/*
 * Checks the pets' records, prices, stages, egg draws and models against small tables that the
 * fixture writes, so the expected numbers can be traced here. Pets are owned and levelled as
 * items: dealSuccess changes the count and level of the item with the pet's number. A test that
 * needs another table has to ship it before start(), which opens the data and initialises
 * PetManager.
 */
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/pets/eggs/pet_reward_manager.h"
#include "game/pets/events.h"
#include "game/pets/models/pet_anims_ctrl.h"
#include "game/pets/models/pet_model_ctrl.h"
#include "game/pets/records/pet_inf.h"
#include "game/pets/records/pet_manager.h"
#include "tests/game/heroes/gear_test.h"

#include <numeric>

using namespace game;

struct PetTest : GearTest {
    PetManager& pets = PetManager::instance();

    PetTest() {
        std::string items = "<ArrayOfItem>";
        for (int id : {1, 2, 22, 31, 32, 300, 1031})
            items += engine::str("<Item><itemId>", id, "</itemId><name>n", id, "</name></Item>");
        ship("items", items + "</ArrayOfItem>");
        table("petConfigList", "PetConfig", {pet(31, 0, 1), pet(32, 1, 2)});
        // Pet 31 gets two packs and pet 32 none. The entry with x can't be read and is there to be
        // skipped.
        table("petEggRewardPackConfig", "EggRewardPack",
              {row("EggRewardPack", "itemId", 31, "content", "2_10_1,x_1_1,1_1_1"),
               row("EggRewardPack", "itemId", 31, "content", "2_500_3")});
        ship("openEggConfig", "<OpenEggConfig><petEggPrice>1,2</petEggPrice>"
                              "<petEggItems>2_100_60,1_5_40</petEggItems></OpenEggConfig>");
    }
    // Both pets share these lists, in which entries belong to levels from 1 on: leaving level 1
    // takes one step, leaving level 2 takes three.
    static std::string pet(int id, int index, int price) {
        return row("PetConfig", "m_PetId", id, "index", index, "m_SkillId", 10 + index, "unlockPayConfigId",
                   price, "maxEvolution", 1, "maxLevel", 3, "minLevel", 1, "strUpgradeCount", "1,3",
                   "upgradePayConfigId", "1,2,x", "additionId", "61,62,63");
    }
    void start() {
        open();
        pets.Initialize(std::make_shared<DefaultPetInfImpl>());
    }
};

TEST_F(PetTest, AreFoundByItemNumberAndPlace) {
    start();
    // One lookup takes either a place counted from 0 or an item number, so 1 and 32 find the same
    // pet.
    EXPECT_EQ(pets.GetPetAttribute(1), pets.GetPetAttribute(32));
    EXPECT_EQ(pets.getPetAttributeByIndex(1), pets.GetPetAttribute(32));
    EXPECT_EQ(pets.GetPetAttribute(33), nullptr);
    // Item numbers 31 to 48 turn into 0 to 17 by taking away 31, whether or not the table has such
    // a pet; those outside give -1.
    const std::pair<int, int> numbers[] = {{31, 0}, {48, 17}, {49, -1}, {30, -1}};
    for (const auto& [item, number] : numbers) EXPECT_EQ(PetManager::TryConvertToPetId(item), number);
    EXPECT_THROW(pets.ICurrentIDs(), std::logic_error);
}

TEST_F(PetTest, TheOneThatComesAlongIsSavedAndTold) {
    start();
    std::string heard;
    GameEventDispatcher::addListener(OnPetEquipChangeEvent::Tag,
                                     [&](const engine::Value&, const GameEvent& e) {
                                         const auto& change = static_cast<const OnPetEquipChangeEvent&>(e);
                                         heard += engine::str(change.prePetId, '>', change.curPetId, ' ');
                                     });
    EXPECT_EQ(pets.getCurPetItemID(), -1);
    // Only changes are told: -1 is the value at the start and the second 32 alters nothing, so
    // four calls make two events.
    for (const int id : {-1, 32, 32, 31}) pets.setCurPetItemID(id);
    EXPECT_EQ(heard, "-1>32 32>31 ");
    EXPECT_EQ(PlayerUtils::GetString("showPetId", ""), "31");
    PlayerUtils::Save("showPetId", "whale");
    // The current pet is read back from the saved text, and one that isn't a number counts as no
    // pet.
    EXPECT_EQ(pets.getCurPetItemID(), -1);
}

TEST_F(PetTest, AStageIsPaidInStepsAndThenEvolves) {
    start();
    const auto pet = pets.GetPetAttribute(31);
    ItemManager::instance->AddItem(31, 2);
    pet->dealSuccess(DealReason::Unlock, 1);
    // Unlocking leaves exactly one, although two were held.
    EXPECT_EQ(count(31), 1);
    std::string levels;
    for (int i = 0; i < 5; ++i) {
        pet->dealSuccess(DealReason::Upgrade, level(31) + 1);
        levels += std::to_string(level(31));
    }
    // The first call reaches level 2, the next three together reach level 3, and the fifth isn't
    // enough for another level.
    EXPECT_EQ(levels, "22233") << "one step, then three";
    EXPECT_EQ(pet->getUC(2), 3);
    ItemManager::instance->UpgradeItemTo(31, 1);
    pet->dealSuccess(DealReason::QuickUpgrade, 3);
    EXPECT_EQ(level(31), 4) << "the first level of the next stage";
    pet->dealSuccess(DealReason::QuickReborn, 5);
    EXPECT_EQ(level(31), 5);
    EXPECT_TRUE(GameHelper::isMaxLevel(*pet));
    pet->dealSuccess(DealReason::Other, 1);
    EXPECT_EQ(level(31), 5);
}

TEST_F(PetTest, ListsGoOnBeyondTheirEnds) {
    start();
    const auto pet = pets.GetPetAttribute(31);
    // Levels below 1 use the first entry. The third entry is the unreadable x, which counts as 0,
    // and level 9 gets 0 as well.
    const std::pair<int, int> prices[] = {{-1, 1}, {1, 1}, {2, 2}, {3, 0}, {9, 0}};
    for (const auto& [level, row] : prices) EXPECT_EQ(pet->getPayConfigIDUpgradeByLevel(level), row) << level;
    EXPECT_EQ(pet->getPropertyDataByLevel(0), 61);
    EXPECT_EQ(pet->getPropertyDataByLevel(7), 63);
    // The old numbering stays between 23 and 28, however far off the level is.
    EXPECT_EQ(PetAttribute::getOLDPayConfigIDUpgradeByLevel(-3), 23);
    EXPECT_EQ(PetAttribute::getOLDPayConfigIDUpgradeByLevel(40), 28);
    EXPECT_EQ(PetAttribute().GetAllLevelCount(), 1);
    EXPECT_EQ(PetAttribute().getPayConfigIDUpgradeByLevel(1), 0);
}

TEST_F(PetTest, AllCanBeGivenAndTaken) {
    start();
    EXPECT_FALSE(pets.isBuyVailable());
    ItemManager::instance->AddItem(1, 5);
    EXPECT_TRUE(pets.isBuyVailable()) << "the second costs 5 diamonds";
    pets.UnlockAllPet();
    EXPECT_TRUE(pets.IsAllPetGot());
    EXPECT_FALSE(pets.isBuyVailable());
    // Asking for level 9 stops at 3, the maxLevel of the row. That tops only the first stage, so
    // the pet can't be upgraded further but isn't at its highest grade.
    EXPECT_EQ(pets.PetLevelUpTo(0, 9), 3);
    EXPECT_FALSE(pets.isUpgradeVailable(*pets.GetPetAttribute(31)));
    EXPECT_FALSE(pets.isAllMaxGrade());
    pets.OnResetAllPetData();
    EXPECT_EQ(pets.getNotBuyList(), (std::vector<int32_t>{31, 32}));
    EXPECT_EQ(level(31), 1);
}

TEST_F(PetTest, WithoutATableThereAreNone) {
    ship("petConfigList", "");
    open();
    pets.Initialize(nullptr);
    EXPECT_EQ(count("需要提供一个实现接口"), 1);
    EXPECT_EQ(pets.PetCount(), 0);
    // With no pets at all none is missing, so this holds while nothing can be bought.
    EXPECT_TRUE(pets.IsAllPetGot());
    EXPECT_FALSE(pets.isBuyVailable());
}

TEST_F(PetTest, TenDrawsGiveThePacksInTurn) {
    start();
    PetRewardManager& eggs = PetRewardManager::instance();
    const OpenEggParam whale{OpenEggFrom::Exchange_Pet, 31, 22, 10};
    const auto draw = [&](EggType type) {
        int32_t sum = 0;
        for (const auto& item : eggs.openEgg(whale, type)) sum += item->Count();
        return sum;
    };
    std::string drawn;
    for (int i = 0; i < 3; ++i) drawn += engine::str(draw(EggType::Advanced), ' ');
    // The first pack gives 10 of item 2 and 1 of item 1, the second 500 of item 2, and then the
    // first comes again. That adds up to 520 of item 2 and 2 of item 1.
    EXPECT_EQ(drawn, "11 500 11 ");
    EXPECT_EQ(count(2), 520);
    EXPECT_EQ(count(1), 2);
    PlayerUtils::Save("c_egg_reward_pack_id_31", "broken");
    // The second pack would be next with its 500; getting 11 shows that an unreadable place in the
    // turn starts over.
    EXPECT_EQ(draw(EggType::Advanced), 11) << "the first again";

    int32_t coins = 0;
    // Counts the draws that gave 100, not the coins. With a weight of 60 against 40 about 240 of
    // 400 are expected, and the margin of 40 is some four standard deviations, so chance hardly
    // ever fails this.
    for (int i = 0; i < 400; ++i) coins += draw(EggType::Normal) == 100;
    EXPECT_NEAR(coins, 240, 40);
}

TEST_F(PetTest, WhatCannotBeDrawnIsNotOffered) {
    ship("openEggConfig", "");
    start();
    PetRewardManager& eggs = PetRewardManager::instance();
    EXPECT_FALSE(eggs.isDrawPossible({OpenEggFrom::Exchange_Pet, 31}, EggType::Normal)) << "no prices";
    engine::files::write(installed("openEggConfig"),
                         "<OpenEggConfig><petEggPrice>1,2</petEggPrice></OpenEggConfig>");
    // The prices were read when the table was still empty, so the new file counts only after
    // another Initialize.
    eggs.Initialize();
    EXPECT_TRUE(eggs.isDrawPossible({OpenEggFrom::Exchange_Pet, 31}, EggType::Advanced));
    EXPECT_FALSE(eggs.isDrawPossible({OpenEggFrom::Exchange_Pet, 32}, EggType::Advanced)) << "no packs";
    EXPECT_TRUE(eggs.openEgg({OpenEggFrom::Exchange_Pet, 32}, EggType::Advanced).empty());
}

TEST_F(PetTest, AModelLooksLikeItsStage) {
    start();
    SceneObject& pet = SceneObject::create("Pet");
    auto& model = pet.add<PetModelCtrl>();
    model.petID = 31;
    for (int i = 0; i < 5; ++i) {
        SceneObject& stage = SceneObject::create("Stage");
        stage.setParent(&pet);
        model.LevelModels.emplace_back(&stage);
    }
    // Writes one sign for each stage, + if it is active, and then the scale: "+---- 0.7" means the
    // first model alone at 0.7.
    const auto shown = [&] {
        std::string text;
        for (const auto& stage : model.LevelModels) text += stage->activeSelf() ? '+' : '-';
        return engine::str(text, ' ', model.curScale);
    };
    model.UpdatePetModel(true);
    EXPECT_EQ(shown(), "----- 0.4");
    model.ShowNextModel();
    EXPECT_EQ(shown(), "+---- 0.7");
    model.UpdateToLevel(4, true);
    EXPECT_EQ(shown(), "---+- 1");
}

TEST_F(PetTest, FeedingTwiceIsToldOnce) {
    int told = 0;
    GameEventDispatcher::addListener(PetUIAnimChangeEvent::Tag,
                                     [&](const engine::Value&, const GameEvent&) { ++told; });
    auto& pet = SceneObject::create("Pet").add<PetAnimsCtrl>();
    pet.PlayFeed();
    pet.PlayFeed();
    EXPECT_EQ(told, 1);
    pet.PlayBorn();
    pet.PlayFeed();
    // PlayBorn and the feed after it add a single event between them, so the count goes from 1 to
    // 2.
    EXPECT_EQ(told, 2);
}
