/*
 * Lets the player race against three others and checks the props: who is given which, whom they
 * strike, how long they work and that a pause holds them. SetUp offers five NpcLevelInfo to
 * CharacterManager, which takes three of them and keeps the player last in its characters. Tests
 * that need an order call takeRacers() first, as place() reads that list, and then rank(). A prop
 * from prop() works for one second, so waits of 70 frames lie just after its end.
 */
#include "tests/game/run/run_test.h"

#include "game/core/tables/game_data_manager.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_level_info.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/run/player/player_date.h"
#include "game/run/props/banana_obj.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/props/big_pop_obj.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/level_model_manager.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <set>

using namespace game;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;

struct PropRace : RunTest {
    Ref<CharacterManager> race;

    void SetUp() override {
        begin({1, 2});
        frames(60);
        LevelModelManager::Instance = &GameControl::instance->object().getOrAdd<LevelModelManager>();
        LevelModelManager::Instance->type = LevelType::BuffPropMatch;
        race = CharacterManager::Instance();
        std::vector<Ref<NpcLevelInfo>> infos;
        // Five are offered for three places, because the one that bears the number of the player's
        // own role is left out: role index 0 rules out number 1.
        for (int i = 1; i <= 5; ++i) {
            infos.emplace_back(&SceneObject::create("Racer").add<NpcLevelInfo>());
            infos.back()->npcName = engine::str("NPC小人", i);
        }
        race->Init(infos);
    }
    void TearDown() override {
        // Instance is static and would carry the race into the next test; it may already be empty
        // here.
        if (LevelModelManager::Instance) LevelModelManager::Instance->type = {};
    }
    // Ahead of the player by so much; the ranks follow.
    void place(size_t racer, float lead) {
        racers.at(racer)->object().setPosition(position() + Vector3{0, 0, lead});
    }
    // Sets the three at their distances and has the ranks renewed by the update() right here,
    // without waiting for frames. With rank(10, 30, -10) the second racer leads, the first is
    // next, the player is third and the third racer is last.
    void rank(float first, float second, float third) {
        place(0, first);
        place(1, second);
        place(2, third);
        race->updateRankStep = 1;
        race->update();
    }
    // Leaves out the last entry, which is the player.
    void takeRacers() { racers.assign(race->characters.begin(), race->characters.end() - 1); }
    static std::shared_ptr<BuffPropInfo> prop(Ref<CharacterControl> caster, BuffPropType type) {
        const auto info = std::make_shared<BuffPropInfo>();
        info->type = type;
        info->buffKeepDuration = 1;
        info->buffCatser = caster;
        return info;
    }
    std::vector<Ref<CharacterControl>> racers;
};

TEST_F(PropRace, ThreeOthersStartAheadInTheirLanes) {
    ASSERT_EQ(race->characters.size(), 4u);
    EXPECT_EQ(race->characters.back().get(), &player());
    std::set<std::string> names;
    for (size_t i = 0; i < 3; ++i) {
        const auto& racer = dynamic_cast<const NPCControl&>(*race->characters[i]);
        names.insert(racer.npcLevelInfo->npcName);
        EXPECT_EQ(racer.rewardId, static_cast<int32_t>(i) + 2);
        const Vector3 way = racer.object().position() - position();
        EXPECT_NEAR(dot(way, player().object().forward()), 5, 0.1f);
        // Gives lanes -1, 0 and 1 for i = 0, 1 and 2. The cast comes before the subtraction, as 0
        // - 1 would wrap around in size_t.
        EXPECT_NEAR(dot(way, player().object().right()), (static_cast<float>(i) - 1) * player().roadWidth,
                    0.1f);
    }
    EXPECT_EQ(names.size(), 3u);
    EXPECT_FALSE(names.contains(engine::str("NPC小人", GameDataManager::getCurrentRoleIndex() + 1)));
}

TEST_F(PropRace, WhoLeadsDefendsHimselfAndTheLastCatchesUp) {
    takeRacers();
    rank(10, 30, -10);
    EXPECT_EQ(player().curRank, 3);
    // Repeated because the leader may get either of two kinds. The same info goes to the last
    // racer next, so its type has to be replaced each time.
    for (int i = 0; i < 20; ++i) {
        const auto info = prop(racers[1], {});
        race->characterGotBuffProp(racers[1], info, false, "");
        EXPECT_TRUE(info->type == BuffPropType::护盾 || info->type == BuffPropType::香蕉皮);
        race->characterGotBuffProp(racers[2], info, false, "");
        EXPECT_EQ(info->type, BuffPropType::加速器);
        // The duration is replaced too: the one second from prop() gives way to that of config 4.
        EXPECT_EQ(info->buffKeepDuration, race->getConfigById(4)->buffKeepDuration);
    }
}

TEST_F(PropRace, AMissileFindsWhoIsNextAhead) {
    takeRacers();
    rank(10, 30, -10);
    // The player is third, so the racer 10 ahead has to be struck and the leader at 30 left alone.
    race->shotSeekerBomb(prop(&player(), BuffPropType::跟踪导弹));
    const auto isHit = [&] { return racers[0]->hitedDuration > 0; };
    for (int i = 0; i < 240 && !isHit(); ++i) frame();
    EXPECT_TRUE(isHit());
    EXPECT_EQ(racers[1]->hitedDuration, 0);
}

TEST_F(PropRace, AShieldHoldsThemOffForItsTime) {
    takeRacers();
    rank(10, 30, -10);
    race->useBuffShild(prop(racers[0], BuffPropType::护盾));
    const auto hit = prop(&player(), BuffPropType::跟踪导弹);
    hit->buffReciever = racers[0];
    // Reports the hit directly, with no missile on its way, so only the shield decides. The same
    // hit works once the shield's second is over.
    race->seekerBombHitCharacter(*hit);
    EXPECT_EQ(racers[0]->hitedDuration, 0);
    frames(70);
    race->seekerBombHitCharacter(*hit);
    EXPECT_GT(racers[0]->hitedDuration, 0);
}

TEST_F(PropRace, ASaucerSlowsDownForItsTimeOnly) {
    takeRacers();
    rank(10, 30, -10);
    const float speed = racers[0]->currentSpeed;
    // Keeps the racer from changing his speed himself; otherwise it couldn't be compared exactly
    // with half and with the old value.
    dynamic_cast<NPCControl&>(*racers[0]).canChangeSpeed = false;
    race->throwUFO(prop(&player(), BuffPropType::飞碟));
    EXPECT_FLOAT_EQ(racers[0]->currentSpeed, speed / 2);
    frames(70);
    EXPECT_FLOAT_EQ(racers[0]->currentSpeed, speed);
}

TEST_F(PropRace, TheSecondOfAKindWorksUntilItsOwnEnd) {
    takeRacers();
    rank(10, 30, -10);
    const CharacterControl &slowed = *racers[0], &shielded = *racers[1];
    const float speed = slowed.currentSpeed;
    dynamic_cast<NPCControl&>(*racers[0]).canChangeSpeed = false;
    const auto useBoth = [&] {
        race->useBuffShild(prop(racers[1], BuffPropType::护盾));
        race->throwUFO(prop(&player(), BuffPropType::飞碟));
    };
    useBoth();
    frames(30);
    // They have moved in the 30 frames, and the saucer needs the same order to find the same
    // racer.
    rank(10, 30, -10);
    useBoth();
    // The first pair ends at frame 60 and the second at 90. At frame 70 the end of the first must
    // not have cut the second short, and the speed is half, not a quarter; at 110 both are over.
    frames(40);
    EXPECT_TRUE(shielded.characterData->isBuffProtect);
    EXPECT_FLOAT_EQ(slowed.currentSpeed, speed / 2);
    frames(40);
    EXPECT_FALSE(shielded.characterData->isBuffProtect);
    EXPECT_FLOAT_EQ(slowed.currentSpeed, speed);
}

TEST_F(PropRace, WhoIsHitUnderASaucerIsAsFastAsBeforeInTheEnd) {
    takeRacers();
    rank(10, 30, -10);
    dynamic_cast<NPCControl&>(*racers[0]).canChangeSpeed = false;
    const float speed = racers[0]->currentSpeed;
    race->throwUFO(prop(&player(), BuffPropType::飞碟));
    frames(30);
    // The hit falls in the middle of the saucer's second. If the halved speed were taken for the
    // usual one, he would stay slow after both are over.
    race->bananaTriggerCharacter([&] {
        auto peel = *prop(&player(), BuffPropType::香蕉皮);
        peel.buffReciever = racers[0];
        return peel;
    }());
    frames(100);
    EXPECT_EQ(racers[0]->hitedDuration, 0);
    EXPECT_FLOAT_EQ(racers[0]->currentSpeed, speed);
}

TEST_F(PropRace, AMissileWaitsInAPause) {
    takeRacers();
    rank(10, 30, -10);
    race->shotSeekerBomb(prop(racers[0], BuffPropType::跟踪导弹));
    // The missile is still on its way when the pause begins. Four seconds of pause bring no hit;
    // two seconds of running do.
    frames(60);
    Master::setGameState(GameState::Pause);
    frames(240);
    EXPECT_EQ(racers[1]->hitedDuration, 0);
    Master::setGameState(GameState::Running);
    frames(120);
    EXPECT_GT(racers[1]->hitedDuration, 0);
}

TEST_F(PropRace, APeelWaitsForAnother) {
    takeRacers();
    rank(10, 60, 90);
    race->throwBananaBuff(prop(racers[0], BuffPropType::香蕉皮));
    // The thrower is gone right after the throw, and the peel still has to work on the player, who
    // comes up from 10 behind.
    racers[0]->object().setActive(false);
    for (int i = 0; i < 120 && player().hitedDuration == 0; ++i) frame();
    EXPECT_GT(player().hitedDuration, 0);
}

TEST_F(PropRace, WhatLiesAndFliesWaitsInAPause) {
    takeRacers();
    rank(-10, -20, -30);
    race->throwBananaBuff(prop(&player(), BuffPropType::香蕉皮));
    race->throwBigPopBuff(prop(&player(), BuffPropType::大水泡));
    racers[0]->onGotBuffProp(prop(racers[0], BuffPropType::护盾));
    frame();
    // Both lambdas search the scene anew at each call, so they see what has vanished meanwhile.
    const auto peels = [] { return SceneObject::findComponents<BananaObj>().size(); };
    const auto bubbles = [] { return SceneObject::findComponents<BigPopObj>(); };
    ASSERT_EQ(bubbles().size(), 1u);
    const Vector3 place = bubbles()[0]->object().position();
    Master::setGameState(GameState::Pause);
    // Longer than the 430 frames in which both vanish below, so a clock that ran on in the pause
    // would show here.
    frames(480);
    EXPECT_EQ(peels(), 1u);
    ASSERT_EQ(bubbles().size(), 1u);
    EXPECT_EQ(bubbles()[0]->object().position(), place);
    EXPECT_FALSE(racers[0]->characterData->isBuffProtect) << "the others wait too";
    Master::setGameState(GameState::Running);
    frames(430);
    EXPECT_EQ(peels() + bubbles().size(), 0u);
}

TEST_F(PropRace, TheEndTakesBackWhatStillWorks) {
    race->useBuffShild(prop(&player(), BuffPropType::护盾));
    EXPECT_TRUE(player().characterData->isBuffProtect);
    race->clearNpc();
    // The shield would work for a second, so its end after a single frame comes from clearNpc().
    // The frame also lets the removed racers go before they are counted.
    frame();
    EXPECT_FALSE(player().characterData->isBuffProtect);
    EXPECT_EQ(SceneObject::findComponents<NPCControl>().size(), 0u);
}

TEST_F(PropRace, ABoxIsTakenOnceAndComesBack) {
    takeRacers();
    // The others start behind, so it is the player who reaches the box.
    rank(-10, -20, -30);
    SceneObject& box = clone(*engine::resources::loadTemplate("Race/Box"));
    box.setPosition(position() + player().object().forward() * 5);
    // Hides the helper prop() for the rest of this test.
    const auto prop = box.get<BaseBuffProp>();
    for (int i = 0; i < 60 && !prop->isTriggerd; ++i) frame();
    EXPECT_TRUE(prop->isTriggerd);
    EXPECT_TRUE(player().characterData->buffInfo);
    frames(130);
    EXPECT_FALSE(prop->isTriggerd);
}
