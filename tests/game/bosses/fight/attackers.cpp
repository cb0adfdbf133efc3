/*
 * Tests two things that go for the runner in a boss fight, a thrown piece of amber and a summoned
 * hornet. Each is taken from the spawn pool, placed ahead of the player and started with Init; the
 * tests then run the game until it reaches a state and compare the player's hearts before and
 * after.
 */
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "tests/game/bosses/fight/fight_test.h"

using namespace game;
using engine::SceneObject;

namespace {

// Takes the object from the pool and hangs it on the player, so its position counts from him: 14
// ahead and 3 up.
SceneObject& taken(const char* path) {
    SceneObject& object =
        *SpawnManager::Instance()->GetSpawnObjectByPrefab(engine::resources::loadTemplate(path).get());
    object.setActive(true);
    object.setParent(Fight::player().trans, false);
    object.setLocalPosition({1, 3, 14});
    return object;
}

}

struct Amber : Fight {
    ThrowItemFlyToPlayer* item = nullptr;
    void SetUp() override {
        // The fight has to be set up first, because taken() needs its player.
        Fight::SetUp();
        item = taken("Boss/Amber").get<ThrowItemFlyToPlayer>();
    }
    bool reaches(ThrowItemFlyToPlayer::State state, float seconds = 10) {
        return until(seconds, [&] { return item->state == state; });
    }
};

using A = ThrowItemFlyToPlayer::State;

TEST_F(Amber, FliesToTheRunnerAndHurtsHim) {
    const int health = static_cast<int>(hearts());
    // It waits 0.3 seconds, costs 2 hearts and has 90 health.
    item->Init(0.3f, 2, 90);
    frames(12);
    EXPECT_EQ(item->state, A::等待);
    ASSERT_TRUE(reaches(A::蹦出来));
    // It can't be hit while it pops out, only once it flies.
    EXPECT_FALSE(item->col->isEnabled());
    ASSERT_TRUE(reaches(A::飞向玩家));
    EXPECT_TRUE(item->col->isEnabled());
    EXPECT_TRUE(until(6, [&] { return !item->object().activeSelf(); }));
    EXPECT_EQ(hearts(), health - 2);
    EXPECT_EQ(item->object().parent(), SpawnManager::Instance()->Self.get()) << "back in its pool";
}

TEST_F(Amber, BurstsWhenItIsCut) {
    const int health = static_cast<int>(hearts());
    item->Init(0, 1, 150);
    ASSERT_TRUE(reaches(A::飞向玩家));
    // 100 of 150 leaves 50, so it flies on. The cut takes more than that, and the health stops at
    // 0.
    item->OnHurt(100);
    EXPECT_EQ(item->state, A::飞向玩家);
    cut(*item->col); // more than 100
    EXPECT_EQ(item->curHealth, 0);
    EXPECT_EQ(item->state, A::死亡);
    // The visible part goes at once, the object itself a little later. A hit in between must do
    // nothing.
    EXPECT_FALSE(item->obj->activeSelf());
    item->OnHurt(100);
    EXPECT_TRUE(until(1.5f, [&] { return !item->object().activeSelf(); }));
    EXPECT_EQ(hearts(), health);
}

TEST_F(Amber, StandsInAPause) {
    item->Init(0, 1, 90);
    ASSERT_TRUE(reaches(A::飞向玩家));
    Master::setGameState(GameState::Pause);
    // Measured relative to the player, so his own movement doesn't count.
    const engine::Vector3 place = item->object().localPosition();
    frames(60);
    EXPECT_EQ(item->object().localPosition(), place);
    Master::setGameState(GameState::Running);
    frames(5);
    EXPECT_NE(item->object().localPosition(), place);
}

struct Guard : Fight {
    SummonedEnemy* guard = nullptr;
    void SetUp() override {
        Fight::SetUp();
        guard = taken("Boss/Hornet").get<SummonedEnemy>();
        // 180 health, so it survives one hit of 100 and dies of the second, and each strike costs
        // 1 heart.
        guard->Init(180, 1, 9);
    }
    bool reaches(SummonedEnemy::State state, float seconds = 10) {
        return until(seconds, [&] { return guard->state == state; });
    }
};

using G = SummonedEnemy::State;

TEST_F(Guard, RushesAndStrikesAgainAndAgain) {
    const int health = static_cast<int>(hearts());
    EXPECT_FALSE(guard->col->isEnabled());
    ASSERT_TRUE(reaches(G::向玩家冲过来, 2));
    EXPECT_TRUE(guard->col->isEnabled());
    ASSERT_TRUE(reaches(G::攻击, 4));
    EXPECT_NEAR(guard->object().localPosition().z, guard->attackDistance, 1.5f);
    EXPECT_LT(guard->object().localScale().x, 1) << "smaller when near";
    // The heart is counted after the strike has ended. The second round shows that it goes on by
    // itself.
    ASSERT_TRUE(reaches(G::待机));
    EXPECT_EQ(hearts(), health - 1);
    ASSERT_TRUE(reaches(G::攻击));
    ASSERT_TRUE(reaches(G::待机));
    EXPECT_EQ(hearts(), health - 2);
}

TEST_F(Guard, RushesFromTheFrontWhereTheRoadHasTurned) {
    // After a quarter turn, an offset taken in the wrong frame would lie sideways, with hardly any
    // z left.
    player().trans->setRotation(engine::Quaternion::angleAxis(90, engine::Vector3::up()));
    guard->ChangeState(G::向玩家冲过来);
    EXPECT_GT(guard->moveTargetOffset.z, guard->attackDistance * 0.9f);
}

TEST_F(Guard, AHitInterruptsItsStrike) {
    const int health = static_cast<int>(hearts());
    ASSERT_TRUE(reaches(G::攻击));
    // Far enough into the strike to have begun, but before it lands.
    frames(20);
    guard->OnHurt(100);
    EXPECT_EQ(guard->state, G::受伤);
    ASSERT_TRUE(reaches(G::攻击));
    EXPECT_LT(guard->Timer, 0.05f) << "from its beginning";
    EXPECT_EQ(hearts(), health);
    // 80 health is left, so this one kills. The strike under way must not cost a heart any more.
    guard->OnHurt(100);
    EXPECT_TRUE(guard->CheckEnemyDead());
    EXPECT_FALSE(guard->col->isEnabled());
    EXPECT_TRUE(until(2, [&] { return !guard->object().activeSelf(); }));
    EXPECT_EQ(hearts(), health);
}
