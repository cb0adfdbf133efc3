/*
 * Follows single things from the throw to their end: they fly, land, run back towards the runner,
 * hit him or are avoided, and return to their pool. All tests but the last create them with hurl()
 * and then step frames. A thing passes from State_Throw to State_Move when it lands, and a bell
 * that the runner meets goes on to State_Attack and flies at the boss, who stands still meanwhile.
 */
#include "tests/game/bosses/running/throws/throws_test.h"

#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/run/rules/run_scope.h"

using namespace game;
using Kind = CommonBossThrowType;

TEST_F(Throws, AThingFliesLandsAndRunsBack) {
    EnemyThrowFromBoss& bell = hurl(thing(Kind::铃铛));
    const engine::Vector3 end = bell.m_endPos;
    EXPECT_NEAR(ahead(end), -20, 0.01f);
    EXPECT_EQ(bell.curState, EnemyThrowFromBoss::State_Throw);
    // Half a second of flight is 30 frames: after 29 the bell is still above its end, and one more
    // lands it.
    frames(29);
    EXPECT_GT(bell.object().position().y, end.y);
    frames(1);
    EXPECT_EQ(bell.curState, EnemyThrowFromBoss::State_Move);
    EXPECT_NEAR(distance(bell.object().position(), end), 0, 0.01f);
    frames(60);
    // A second at speed 10 takes it from -20 to -30, facing against the road's direction.
    EXPECT_NEAR(ahead(bell.object().position()), -30, 0.1f);
    EXPECT_LT(dot(bell.object().forward(), forward), -0.99f);
}

TEST_F(Throws, AnIcicleDropsStraightAndWaits) {
    CommonBossThrowTrackData data = thing(Kind::冰锥);
    data.trackType = TrackType::Left;
    EnemyThrowFromBoss& icicle = hurl(data);
    // An icicle doesn't start at the boss's hand but right above its end, already over its lane, 3
    // to the left.
    EXPECT_NEAR(icicle.object().position().y - icicle.m_endPos.y, icicle.dropHeight, 0.01f);
    EXPECT_NEAR(aside(icicle.object().position()), -3, 0.01f);
    // The cast cuts off a part of a frame, so one more makes sure that the fall is over.
    frames(static_cast<int>(icicle.dropTime * 60) + 1);
    EXPECT_EQ(icicle.object().position(), icicle.m_endPos);
    // The delay lasts 30 frames, so after 29 the icicle still lies at -20. After 31 more it has
    // run for about 30 frames at speed 10, which makes roughly -25.
    icicle.m_delayTimeRunSelf = 0.5f;
    frames(29);
    EXPECT_NEAR(ahead(icicle.object().position()), -20, 0.01f); // its slow speed is 0
    frames(31);
    EXPECT_LT(ahead(icicle.object().position()), -24);
}

TEST_F(Throws, WithoutFlightItIsThereAtOnce) {
    // A strip skips the flight although thing() gives it a duration; the cart below does so
    // because its duration is 0.
    EXPECT_EQ(hurl(thing(Kind::加速带)).curState, EnemyThrowFromBoss::State_Move);
    CommonBossThrowTrackData data = thing(Kind::雷管);
    data.duration = 0;
    const EnemyThrowFromBoss& cart = hurl(data);
    EXPECT_EQ(cart.curState, EnemyThrowFromBoss::State_Move);
    EXPECT_EQ(cart.object().position(), cart.m_endPos);
}

TEST_F(Throws, WhoIsHitIsHurtUnlessHeAvoidsIt) {
    const struct {
        Kind kind;
        engine::Key key;
        bool hurts;
    } cases[] = {{Kind::雷管, engine::Key::None, true},    {Kind::小火球, engine::Key::None, true},
                 {Kind::小火球, engine::Key::Up, false},   {Kind::小火球, engine::Key::Down, false},
                 {Kind::横刀光, engine::Key::Down, false}, {Kind::龙卷风, engine::Key::Up, true},
                 {Kind::竖刀光, engine::Key::None, true}};
    for (const auto& c : cases) {
        // Health, invincibility and lane are set anew for each row, or an earlier hit would change
        // the next result. runAhead() restores the boss's lead, since the runner has moved on.
        state().healthy->setHealthyValue(5);
        state().healthy->time = 0;
        state().isInvicinble = false;
        state().trackId = 0;
        runAhead();
        EnemyThrowFromBoss& thrown = hurl(thing(c.kind, -30));
        const auto gap = [&] {
            return dot(thrown.object().position() - position(), player().trans->forward());
        };
        bool isPressed = c.key == engine::Key::None;
        // Ends when the thing is more than 3 behind the runner or has vanished; 240 frames are the
        // limit if neither happens.
        for (int i = 0; i < 240 && gap() > -3 && thrown.object().isActive(); ++i) {
            // The key is pressed once, when the thing has landed and is less than 7 away, so that
            // the move is under way as they meet.
            if (!isPressed && thrown.curState == EnemyThrowFromBoss::State_Move && gap() < 7) {
                press(c.key);
                isPressed = true;
            }
            frame();
        }
        EXPECT_EQ(state().healthy->HealthyValue(), c.hurts ? 4 : 5) << static_cast<int>(c.kind);
        // A thing that hits is put away, while one that was avoided stays active.
        EXPECT_EQ(thrown.object().isActive(), !c.hurts);
        boss->RemoveAllEnemy();
        frames(60);
    }
}

TEST_F(Throws, TheBellFliesBackAndHurtsTheBoss) {
    EnemyThrowFromBoss& bell = hurl(thing(Kind::铃铛, -30));
    for (int i = 0; i < 300 && bell.curState != EnemyThrowFromBoss::State_Attack; ++i) frame();
    ASSERT_EQ(bell.curState, EnemyThrowFromBoss::State_Attack);
    // The bell has turned round without hurting the runner, and the boss loses health only when it
    // reaches him.
    EXPECT_EQ(state().healthy->HealthyValue(), 5);
    EXPECT_EQ(boss->m_HP, 100);
    for (int i = 0; i < 120 && bell.object().isActive(); ++i) frame();
    EXPECT_FALSE(bell.object().isActive());
    EXPECT_EQ(boss->m_HP, 100 - bell.m_hurt);
    EXPECT_TRUE(boss->m_listEnemy.empty());
}

TEST_F(Throws, AStripNamesTheBossAsTheGoal) {
    EnemyThrowFromBoss& strip = hurl(thing(Kind::加速带, -40));
    for (int i = 0; i < 120 && !player().m_plebControl; ++i) frame();
    EXPECT_EQ(player().m_plebControl, boss);
    EXPECT_EQ(player().m_hurtPleb, strip.m_hurt);
    // Unlike a thing that hurts, the strip remains after the runner has touched it.
    EXPECT_TRUE(strip.object().isActive());
}

TEST_F(Throws, WhatFallsFarBehindGoesBackToItsPool) {
    CommonBossThrowTrackData data = thing(Kind::雷管, -50);
    // The runner keeps to another lane and the cart stands still, so he passes it and leaves it
    // behind.
    data.trackType = TrackType::Right;
    data.runSpeed = 0;
    EnemyThrowFromBoss& cart = hurl(data);
    const auto behind = [&] { return dot(position() - cart.object().position(), forward); };
    for (int i = 0; i < 300 && cart.object().isActive(); ++i) frame();
    EXPECT_NEAR(behind(), ObstacleGroup::HideDistance, 1);
    EXPECT_TRUE(boss->m_listEnemy.empty());
    // The same address shows that the pool hands out the hidden cart again.
    EXPECT_EQ(&hurl(data), &cart);
}

TEST_F(Throws, ARunLeavesNothing) {
    const Ref<CommonBossThrowData> data = entry(0, {thing(Kind::铃铛), thing(Kind::雷管)}).data;
    boss->m_throwData = data;
    boss->CreateObstacle();
    ASSERT_EQ(boss->m_listEnemy.size(), 2);
    const Ref<SceneObject> bell = &boss->m_listEnemy[0]->object();
    RunScope::end();
    // The end of the run may destroy the bell or only switch it off; a Ref to a destroyed object
    // tests false, so both are accepted.
    EXPECT_TRUE(!bell || !bell->isActive());
}
