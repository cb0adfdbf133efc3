/*
 * Tests the first half of the road boss fight and the rules for when a boss may come at all. A
 * spawn point or CreateBoss brings one, it waits for the runner, keeps its distance ahead of him
 * and throws coins and bombs, until Die sends it off and its road ends. Times are counted in
 * frames, 60 to the second, with checks just before and just after a change is due. Lanes are read
 * from positions, as x divided by 3.
 */
#include "game/bosses/road/boss_spawn.h"
#include "game/core/tables/game_data_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/level_model_manager.h"
#include "tests/game/bosses/road/road_boss_test.h"

#include <gmock/gmock.h>

using namespace game;
using engine::Vector3;
using State = BossCtrl::BossState;
using testing::ElementsAre;

TEST_F(RoadBoss, ComesOneAtATimeAndRestsInBetween) {
    EXPECT_FALSE(slot().CreateBoss(7)) << "unknown";
    SceneObject& place = SceneObject::create("place");
    // The small turn and the shift to the side make it visible that the boss takes over the whole
    // pose of the place.
    place.setPose({3, 0, position().z + 150}, engine::Quaternion::euler(0, 10, 0));
    place.add<BossSpawn>();
    frames(55);
    EXPECT_FALSE(slot().activeBoss);
    frames(10);
    const engine::Ref<SceneObject> first = slot().activeBoss;
    ASSERT_TRUE(first) << "at once in a new run";
    EXPECT_EQ(first->position(), place.position());
    EXPECT_EQ(first->rotation(), place.rotation());
    // Refused while the first boss is still there.
    EXPECT_FALSE(slot().CreateBoss(1));

    GroundManager::Instance()->groundType = GroundType::Boss;
    // Gives the road back in any run, but counts the win only where a LevelModelManager exists.
    // Hence the two calls, before and after one is made.
    slot().EndBossRoad();
    EXPECT_EQ(GroundManager::Instance()->groundType, GroundType::Normal);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Kill_NPC), 0) << "counts in levels only";
    SceneObject::create("level").add<LevelModelManager>();
    slot().EndBossRoad();
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Kill_NPC), 1);
    // The rest between bosses is 10 seconds: 590 frames are still too few, 610 are enough.
    frames(590);
    EXPECT_FALSE(slot().CreateBoss(1));
    frames(20);
    EXPECT_TRUE(slot().CreateBoss(1));
    // Starting anew also forgets the boss made just above, which would otherwise stand in the way.
    slot().Init();
    EXPECT_TRUE(slot().CreateBoss(1)) << "the next run doesn't wait";
}

TEST_F(RoadBoss, WaitsForTheRunnerThenKeepsAhead) {
    // Farther off than the 60 he keeps later, so he stands still until the runner has come near
    // enough.
    meet(80);
    const Vector3 place = boss->object().position();
    frames(30);
    EXPECT_EQ(boss->state, State::InActive);
    EXPECT_EQ(boss->object().position(), place);
    ASSERT_TRUE(until(2, [&] { return boss->state == State::Active; }));
    EXPECT_NEAR(lead(), 60, 1);
    frames(240);
    EXPECT_NEAR(lead(), 60, 0.5f);
    Master::setGameState(GameState::Pause);
    const float time = boss->upTime;
    frames(30);
    EXPECT_EQ(boss->upTime, time);
}

TEST_F(RoadBoss, IsAheadAtOnceOfWhoTriesAgainFurtherOn) {
    meet();
    frames(30);
    // This puts the runner about 40 past the boss, who has to be 60 ahead again within two frames
    // instead of catching up slowly.
    player().trans->setPosition(position() + Vector3(0, 0, 100));
    frames(2);
    EXPECT_NEAR(lead(), 60, 1);
}

// A rainbow or a portal may lead him back.
TEST_F(RoadBoss, StaysNearWhoRunsTheOtherWay) {
    meet(50);
    frames(60);
    SceneObject& turned = SceneObject::create("Turned");
    turned.setPose(position(), engine::Quaternion::euler(0, 180, 0));
    boss->playerTrans = &turned;
    for (int i = 0; i < 300; ++i) {
        turned.move({0, 0, player().GetCurrentSpeed() * frameLength});
        frame();
        ASSERT_NEAR(BossCtrl::AxesDistance(turned, boss->object()), 60, 1) << i;
    }
}

TEST_F(RoadBoss, ThrowsFasterAndFasterInPatterns) {
    state().healthy->setHealthyValue(100);
    // Without input he stays in the middle lane, on which the expected patterns depend.
    player().EnableInput = false;
    meet();
    std::vector<float> times;
    std::vector<std::vector<int>> bombs;
    size_t known = 0;
    while (times.size() < 5) {
        frame();
        ASSERT_LT(boss->upTime, 15);
        // A throw shows as a rise in the number of coins and bombs together. When some vanish the
        // known number sinks too: from 3 to 2, so that a single new one, 3 again, is still
        // noticed.
        if (boss->coinList.size() + count<BossBomb>() <= known) {
            known = std::min(known, boss->coinList.size() + count<BossBomb>());
            continue;
        }
        times.push_back(boss->upTime);
        // What lies there from before is nearer.
        std::vector<int> lanes;
        // Fresh bombs lie level with the boss, so only those within 2 of him belong to this throw.
        for (const BossBomb* bomb : SceneObject::findComponents<BossBomb>())
            if (std::abs(bomb->object().position().z - boss->object().position().z) < 2)
                lanes.push_back(static_cast<int>(std::lround(bomb->object().position().x / 3)));
        std::ranges::sort(lanes);
        bombs.push_back(lanes);
        known = boss->coinList.size() + count<BossBomb>();
    }
    // The gaps shrink by 0.05 each time: 1.95, 1.9, 1.85, 1.8.
    const float expected[] = {2, 3.95f, 5.85f, 7.7f, 9.5f};
    for (int i = 0; i < 5; ++i) EXPECT_NEAR(times[static_cast<size_t>(i)], expected[i], 0.12f);
    // He runs in the middle: a bomb there. Then one more pattern, and its opposite.
    EXPECT_THAT(bombs[0], ElementsAre(0));
    EXPECT_THAT(bombs[2], ElementsAre(0));
    EXPECT_THAT(bombs[3], testing::Contains(0));
    EXPECT_THAT(bombs[4], ElementsAre(-1, 1));
}

TEST_F(RoadBoss, LeavesALaneFreeAtFirst) {
    meet();
    frame();
    for (const int lane : {-1, 0, 1}) {
        state().trackId = lane;
        boss->coinList.clear();
        boss->upTime = 1;
        // Makes the next throw due in the very next frame, while upTime still counts as early.
        boss->skillTime = boss->skillCD;
        frame();
        std::vector<int> coins;
        for (const auto& coin : boss->coinList)
            coins.push_back(static_cast<int>(std::lround(coin->position().x / 3)));
        std::ranges::sort(coins);
        std::vector<int> others{-1, 0, 1};
        // The free lane mirrors the runner's: from -1 he finds 1 empty and coins in -1 and 0, from
        // the middle it is the middle itself.
        std::erase(others, -lane);
        EXPECT_EQ(coins, others);
    }
    state().trackId = 0;
}

TEST_F(RoadBoss, TakesItsCoinsAlong) {
    meet();
    boss->CreateCoin(-1);
    boss->CreateCoin(0);
    boss->CreateCoin(1);
    // A copy of the references, so that the coins can still be looked at after the boss is gone.
    const std::vector<engine::Ref<SceneObject>> coins = boss->coinList;
    SceneObject& other = SceneObject::create("another's");
    // As if it had been collected: it no longer hangs where the boss put it, so he must leave it
    // alone.
    coins[1]->setParent(&other);
    GroundManager::Instance()->groundType = GroundType::Boss;
    boss->Die();
    frame();
    EXPECT_EQ(boss->state, State::Exit);
    EXPECT_EQ(GameControl::instance->playerFlags->beatBossCount, 1);
    EXPECT_EQ(GroundManager::Instance()->groundType, GroundType::Normal);
    const engine::Ref<SceneObject> left = &boss->object();
    // He stays about 3 seconds after dying: still there at frame 176, gone by 186.
    frames(175);
    EXPECT_TRUE(left);
    frames(10);
    EXPECT_FALSE(left);
    // The coin is switched off and not destroyed.
    EXPECT_FALSE(coins[0]->isActive());
    EXPECT_EQ(coins[1]->parent(), &other) << "it was collected before and lies elsewhere now";
}

TEST_F(RoadBoss, ABombBobsGoesOffAndHurts) {
    SceneObject& bomb = engine::clone(*engine::resources::loadTemplate("Boss/Road/Bomb"),
                                      {0, 0.5f, position().z + 20}, {}, &RunScope::things());
    const engine::Ref<SceneObject> watched = &bomb;
    const float before = hearts();
    float low = 1, high = 0;
    // Stops at the latest when the runner is 5 past the bomb, so a bomb that never goes off fails
    // the check instead of running on for ever.
    while (watched && position().z < bomb.position().z + 5) {
        frame();
        // The frame may have destroyed the bomb, and its position must not be read then.
        if (!watched) break;
        low = std::min(low, bomb.position().y);
        high = std::max(high, bomb.position().y);
    }
    EXPECT_FALSE(watched);
    // It starts at 0.5 and swings 0.15 to either side.
    EXPECT_NEAR(low, 0.35f, 0.03f);
    EXPECT_NEAR(high, 0.65f, 0.03f);
    EXPECT_EQ(hearts(), before - 1);

    // One without a scene object is enough to look at the curve itself.
    BossBomb plain;
    plain.GetCurve();
    ASSERT_EQ(plain.WaterClip.keys.size(), 4u);
    EXPECT_FLOAT_EQ(plain.WaterClip.keys[1].value, 0.5f);
    EXPECT_FLOAT_EQ(plain.WaterClip.keys[2].value, -0.5f);
}
