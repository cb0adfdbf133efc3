/*
 * Follows the running boss from his first show through his three levels to his death, and checks
 * that pauses, leaving and retries in between do no harm. His health decides the level, and each
 * new level starts with a show that holds the run. The show and the player's pause both use the
 * same game state, so several tests look at what happens when they meet. Health starts at 100, and
 * the hits are chosen to cross the limits between levels.
 */
#include "tests/game/bosses/running/brute_test.h"

#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"

using namespace game;

TEST(BruteHealth, SaysHisLevel) {
    const Ref<PlebControl> boss = &engine::SceneObject::create("Boss").add<PlebControl>();
    // Only the calculation is wanted, so the component is kept from running by itself.
    boss->setEnabled(false);
    boss->m_listStateHPState = {0.66f, 0.33f, 0};
    // Reaching a limit already counts as the next level: 67 is still 1, but 66, right at 0.66, is
    // 2. No health left gives 1 again.
    for (const auto& [health, level] :
         {std::pair{100, 1}, {67, 1}, {66, 2}, {34, 2}, {33, 3}, {1, 3}, {0, 1}}) {
        boss->m_HP = health;
        EXPECT_EQ(boss->m_state(), level) << health;
    }
    engine::destroy(&boss->object());
}

TEST_F(Brute, HisShowHoldsTheRunAndNothingHurtsHim) {
    ASSERT_TRUE(until(1, isShowing));
    EXPECT_FALSE(seesInterface());
    const engine::Vector3 place = position();
    // During the show hits are ignored, so his health stays full.
    boss->OnHurt(50);
    EXPECT_EQ(boss->m_HP, boss->m_HPMax);
    frames(60);
    EXPECT_EQ(position(), place);
    ASSERT_TRUE(until(6, Master::IsGameRun));
    EXPECT_TRUE(seesInterface());
    EXPECT_FALSE(boss->m_openningShow->isEnabled());
    EXPECT_TRUE(until(6, [&] { return !boss->attackData.empty(); })) << "once he has said something";
    EXPECT_NEAR(boss->m_distanceFromPlayer, 35, 2);
}

TEST_F(Brute, EachLevelBeginsWithAShow) {
    meet();
    SceneObject& model = *boss->npcModel;
    // The armour he wears: the first piece belongs to level 2, the second to level 3.
    const auto parts = [&] {
        return std::pair(boss->m_listObjectLevel2.at(0)->isActive(),
                         boss->m_listObjectLevel3.at(0)->isActive());
    };
    EXPECT_EQ(parts(), std::pair(false, false));
    // Kept for later, since the show moves the run to another road and his lead must survive that.
    const float ahead = boss->object().position().z - position().z;

    boss->OnHurt(10); // still the first
    EXPECT_TRUE(boss->m_objectEffectHurt->isActive());
    // 100 - 10 - 30 = 60, below the 66 where level 2 begins.
    boss->OnHurt(30);
    EXPECT_TRUE(boss->m_isBossOpenningShow);
    EXPECT_TRUE(boss->m_listEnemy.empty());
    EXPECT_TRUE(Master::IsGameRun()) << "first he runs into his armour";
    ASSERT_TRUE(until(4, isShowing));
    EXPECT_FALSE(boss->m_objectBossOpenningInstance);
    EXPECT_EQ(parts(), std::pair(true, false));
    ASSERT_TRUE(until(6, Master::IsGameRun));
    EXPECT_LT(model.forward().z, -0.9f) << "he runs backwards now";
    EXPECT_TRUE(GroundManager::Instance()->isLoopFirstTime);
    ASSERT_TRUE(until(6, [&] { return !boss->attackData.empty(); }));
    EXPECT_NEAR(boss->object().position().z - position().z, ahead, 3) << "the new road carries both";

    // Down to 30, below 33: the third level, in which he keeps the armour of the second.
    boss->OnHurt(30);
    ASSERT_TRUE(until(4, isShowing));
    EXPECT_EQ(parts(), std::pair(true, true));
    ASSERT_TRUE(until(6, Master::IsGameRun));
}

TEST_F(Brute, HisDeathWinsTheLevel) {
    const Ref<LevelModelManager> level = &engine::SceneObject::create("level").add<LevelModelManager>();
    meet();
    // More than he has; his health stops at 0.
    boss->OnHurt(500);
    EXPECT_EQ(boss->m_HP, 0);
    EXPECT_TRUE(boss->m_listEnemy.empty());
    boss->OnHurt(10); // no second death
    // His death has a show of its own, and only after it is he switched off and, later, the level
    // complete.
    ASSERT_TRUE(isShowing());
    ASSERT_TRUE(until(6, Master::IsGameRun));
    EXPECT_FALSE(boss->object().isActive());
    EXPECT_TRUE(seesInterface());
    EXPECT_TRUE(until(6, [&] { return level->isComplete; }));
    EXPECT_TRUE(GroundManager::Instance()->isLoopSecondTime);
}

// Pressed in the frame before it, and taken back while it goes on or later.
TEST_F(Brute, APauseJustBeforeHisShowEndsAsUsual) {
    // Half a second is shorter than the show, ten seconds are longer. Both begin with a new run.
    for (const int length : {30, 600}) {
        SCOPED_TRACE(length);
        begin({1});
        frames(30);
        Master::preGameState = GameState::Pause; // as in the first run
        come();
        ASSERT_TRUE(KVUIInterface::instance->PauseGame());
        frames(length);
        EXPECT_TRUE(isShowing()) << "nothing runs on behind the pause";
        KVUIInterface::instance->ResumeGame(false);
        const engine::Vector3 place = position();
        frames(20);
        // After the short pause the show is still on and he must stand still. After the long one
        // it is over, so he must already have moved by more than 1.
        EXPECT_EQ(distance(position(), place) > 1, length == 600) << "the show holds the run as always";
        ASSERT_TRUE(until(6, Master::IsGameRun));
        frames(60);
        EXPECT_GT(distance(position(), place), 5);
    }
}

// Otherwise a throw that waits for its moment would wait for ever.
TEST_F(Brute, APauseHoldsHisThrow) {
    meet();
    // The lock means that a throw has begun and waits for its moment, so the pause falls right
    // into it.
    ASSERT_TRUE(until(10, [&] { return boss->m_isLockThrow; }));
    Master::setGameState(GameState::Pause);
    frames(180);
    Master::setGameState(GameState::Running);
    EXPECT_TRUE(until(2, [&] { return !boss->m_isLockThrow; }));
}

TEST_F(Brute, WhoLeavesInAShowFindsACleanRun) {
    ASSERT_TRUE(until(1, isShowing));
    // Ends the run while the show has the interface hidden. That must come back at once, while the
    // boss object is gone a frame later.
    RunScope::end();
    EXPECT_TRUE(seesInterface());
    EXPECT_FALSE(manager().HasPleb(0));
    frame();
    EXPECT_FALSE(boss);
}

TEST_F(Brute, WhoTriesAgainFurtherOnFindsHimAhead) {
    meet();
    // He was 35 ahead, so the runner now stands about 25 past him.
    player().trans->setPosition(position() + engine::Vector3(0, 0, 60));
    frames(30);
    EXPECT_NEAR(boss->DistanceFromPlayer(), 35, 2);

    // From 100 to 60, which starts the second level. The move right after it comes before the show
    // has paused the run.
    boss->OnHurt(40); // he is on his way into his armour
    player().trans->setPosition(position() + engine::Vector3(0, 0, 60));
    EXPECT_TRUE(until(4, isShowing));
}
