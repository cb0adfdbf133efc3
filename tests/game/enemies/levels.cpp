/*
 * Checks how a level measures its goal and when a run comes to an end. LevelGoal::start() chooses
 * a level through the global options and begins the run, and TearDown() clears them again. The
 * tests set the game's counters or let time pass, then read the level's progress, the game state
 * and whether the runner stands. Sixty frames make one second throughout.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/rules/endless_level_manager.h"
#include "game/run/rules/level_model_manager.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/animator.h"
#include "engine/base/options.h"

#include <algorithm>

using namespace game;

struct LevelGoal : RunTest {
    LevelModelManager* level = nullptr;

    void start(const char* id) {
        // The options have to be there before begin(), which builds the run from them; the level's
        // Instance is fetched after it.
        engine::options::set("mode", "level");
        engine::options::set("level", id);
        begin();
        level = LevelModelManager::Instance;
    }
    void TearDown() override {
        // Options outlive the test, so a later one would otherwise start in this level.
        engine::options::set("mode", "");
        engine::options::set("level", "");
    }
};

TEST_F(LevelGoal, IsMeasuredByItsKind) {
    start("1");
    frame();
    GameDataManager::setVal(G_DataType::Collect_Item, 4);
    GameDataManager::setVal(G_DataType::Coin_Collection, 30);
    GameDataManager::setVal(G_DataType::Kill_NPC, 2);
    DynamicData::setRunScore(900);
    DynamicData::setRunDistance(120);
    DynamicData::setRunTime(11);
    DynamicData::setUsePropTime(6);
    // A distance goal counts down what is left: 300 - 120 = 180.
    level->distanceLimit = 300;
    const std::pair<LevelType, float> goals[] = {
        {LevelType::Enemy, 4},       {LevelType::GetPickup, 4},     {LevelType::GetCoins, 30},
        {LevelType::GetScores, 900}, {LevelType::RunDistance, 180}, {LevelType::RunTime, 11},
        {LevelType::GetProp, 6},     {LevelType::CatchNPC, 11},     {LevelType::RunAfter, 3},
        {LevelType::TurnBased, 0},
    };
    for (const auto& [type, progress] : goals) {
        level->type = type;
        EXPECT_EQ(level->GetCurNum(), progress) << static_cast<int>(type);
    }
    level->type = LevelType::CatchNPC;
    frame();
    // This kind keeps two numbers: curNum counts the 2 caught, while showNum follows the run time,
    // which has moved on a little from 11.
    EXPECT_EQ(level->curNum, 2);
    EXPECT_GE(level->showNum, 11);

    level->targetNum = 5;
    level->type = LevelType::GetPickup;
    EXPECT_FALSE(level->IsComplete(4));
    level->type = LevelType::RunDistance;
    EXPECT_TRUE(level->IsComplete(0)) << "its end point alone completes it";
}

TEST_F(LevelGoal, TimeMayRunOut) {
    start("1");
    // The limit is a point on the run's clock, so the time already run is added. Fifty frames are
    // 0.83 seconds and still inside, 70 are 1.17 and past it.
    level->timeLimit = DynamicData::RunTime() + 1;
    frames(50);
    EXPECT_TRUE(Master::IsGameRun());
    frames(20);
    EXPECT_EQ(Master::GameState(), GameState::Pause);
}

TEST_F(LevelGoal, TheRunStopsAWhileAfterTheEndButNotDuringAPause) {
    start("1");
    level->OnLevelComplete(1);
    frames(30);
    Master::SetState(GameState::Pause);
    // Just running frames count towards the end: 30 + 20 = 50 are too few, 70 are enough, and the
    // 120 in between change nothing.
    frames(120);
    Master::SetState(GameState::Running);
    frames(20);
    EXPECT_TRUE(Master::IsGameRun());
    frames(20);
    EXPECT_EQ(Master::GameState(), GameState::Pause);
}

// One, then two: the runner stands while one of the group is in reach, and runs on when they are gone.
TEST_F(LevelGoal, TheLessonStopsTheRunnerForWholeGroups) {
    start("2");
    EnemyManager& enemies = *EnemyManager::instance;
    enemies.enemyTutorialCount = {1, 2};
    // One flag for each group in enemyTutorialCount, both groups still to be filled.
    enemies.isEnemyTutorialFull.assign(2, false);
    level->isEnemyTutorial = true;
    const auto isStanding = [] { return player().Animator()->animator->getBool("isStand"); };
    for (const size_t size : {1u, 2u}) {
        for (int i = 0; i < 1200 && !player().isStopRun; ++i) {
            // Until an enemy is ready to be swiped at, a hit must be refused. For one that is
            // ready the first half is true and no hit is dealt.
            for (const auto& enemy : enemies.enemyTutorialList)
                EXPECT_TRUE(enemy->canTutorialSlide || !enemy->OnHurt(1, true));
            frame();
        }
        ASSERT_TRUE(player().isStopRun);
        EXPECT_TRUE(isStanding()) << "he runs on the spot";
        ASSERT_EQ(enemies.enemyTutorialList.size(), size);
        EXPECT_TRUE(std::ranges::any_of(enemies.enemyTutorialList, [](const auto& enemy) {
            return distance(enemy->object().position(), position()) < 36;
        })) << "too small to be aimed at";
        // The list is copied first, since the enemies that die here may leave the original.
        for (const auto list = enemies.enemyTutorialList; const auto& enemy : list) {
            enemy->OnSkillHurt(1000, true);
            EXPECT_FALSE(enemy->CheckEnemyDead()) << "skills don't count";
            // Strikes once a frame until it falls, as not all hits need to count; 600 frames are
            // the limit.
            for (int i = 0; i < 600 && !enemy->CheckEnemyDead(); ++i, frame()) enemy->OnHurt(150, true);
            EXPECT_TRUE(enemy->CheckEnemyDead());
        }
        // One frame after the last of the group has died he must be running again, with the
        // standing pose gone.
        frame();
        EXPECT_FALSE(player().isStopRun || isStanding());
    }
    // The lesson switches itself off once the second and last group is beaten.
    EXPECT_FALSE(level->isEnemyTutorial);
}

TEST_F(LevelGoal, AnEndlessRunMayHaveItsTime) {
    begin();
    auto& clock = SceneObject::create("clock").add<EndlessLevelManager>();
    // Also a point on the run's clock: one second from now, half gone after 30 frames and over
    // after 70.
    clock.totalTime = DynamicData::RunTime() + 1;
    frames(30);
    EXPECT_FALSE(clock.IsGameOver());
    EXPECT_NEAR(clock.lastTime, 0.5f, 0.05f);
    frames(40);
    EXPECT_TRUE(clock.IsGameOver());
    EXPECT_TRUE(player().isStopRun);
}
