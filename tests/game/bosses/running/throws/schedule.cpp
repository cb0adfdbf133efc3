/*
 * Checks when the boss throws, what holds a throw back, and on which lane it lands. A schedule
 * comes from the manager's commonAttackList or from the steps of a lesson; initThrow() or
 * initThrow1() loads it, and UpdateEnemyThrowBoss() is stepped by hand after each frame because
 * the fixture disables the boss. The tests of landing places skip the schedule and create things
 * directly.
 */
#include "tests/game/bosses/running/throws/throws_test.h"

using namespace game;
using Kind = CommonBossThrowType;

namespace {

struct Schedule : Throws {
    // Seconds between the throws of so long a time.
    std::vector<float> throwsIn(float seconds) {
        std::vector<float> waits;
        float wait = 0;
        for (float time = 0; time < seconds; time += frameLength) {
            // Only the sizes before and after are compared, so a throw of several things in one
            // frame counts once.
            const size_t before = boss->m_listEnemy.size();
            frame();
            boss->UpdateEnemyThrowBoss();
            wait += frameLength;
            if (boss->m_listEnemy.size() == before) continue;
            waits.push_back(wait);
            wait = 0;
            // With the list emptied, no older thing can leave it in the very frame of a new throw
            // and hide that throw from the comparison.
            boss->RemoveAllEnemy();
        }
        return waits;
    }
};

}

TEST_F(Schedule, RepeatsWithItsWaits) {
    manager->commonAttackList = {{{entry(2, {thing(Kind::铃铛)}), entry(3, {thing(Kind::加速带)})}}};
    boss->initThrow();
    // Each interval is waited before its throw, so the throws come at 2, 5, 7 and 10 seconds; a
    // fifth would need 12.
    const std::vector<float> waits = throwsIn(11);
    ASSERT_EQ(waits.size(), 4);
    for (size_t i = 0; i < waits.size(); ++i) EXPECT_NEAR(waits[i], i % 2 ? 3 : 2, 0.1f) << i;
}

TEST_F(Schedule, FollowsTheBossesLevel) {
    manager->commonAttackList = {{{entry(1, {})}}, {{entry(2, {})}}};
    // Level 3 has no list of its own and gets the last one, that of level 2.
    for (const auto& [level, interval] : {std::pair{1, 1.0f}, {2, 2.0f}, {3, 2.0f}}) {
        boss->m_stateLast = level;
        boss->initThrow1();
        EXPECT_EQ(boss->attackData.at(0).interval, interval) << level;
    }
    manager->commonAttackList.clear();
    boss->initThrow1();
    EXPECT_TRUE(throwsIn(0.5f).empty());
}

TEST_F(Schedule, AnEmptyThrowIsSkipped) {
    // The first entry has data without things and the second is made by default; only the third
    // can add to m_listEnemy, so one throw proves that both were passed over.
    manager->commonAttackList = {{{entry(0, {}), BossCallInterval(), entry(0, {thing(Kind::铃铛)})}}};
    boss->initThrow();
    EXPECT_GE(throwsIn(0.5f).size(), 1);
}

TEST_F(Schedule, RestsWhileTheBossRunsIntoItsShow) {
    manager->commonAttackList = {{{entry(0, {thing(Kind::铃铛)})}}};
    boss->initThrow();
    // The entry is due at once, so this flag alone keeps it back.
    boss->m_isBossOpenningShow = true;
    EXPECT_TRUE(throwsIn(0.5f).empty());
}

TEST_F(Schedule, AStepOfTheLessonHoldsTheRun) {
    DataPlebTutorial step;
    step.gestrue = Gesture::Up;
    step.distance = 15;
    step.callInterval = {entry(0, {thing(Kind::铃铛)}), entry(0.2f, {thing(Kind::铃铛, -25)})};
    // Of the two entries, the second is to hold the run, as the checks of m_isTutorial below show.
    step.index = 1;
    lesson->m_listData = {step, step};
    lesson->IsFirst = true;
    boss->initThrow();
    EXPECT_EQ(lesson->m_indexData, 0);
    while (boss->m_listEnemy.size() < 2) {
        frame();
        boss->UpdateEnemyThrowBoss();
    }
    EXPECT_FALSE(boss->m_listEnemy[0]->m_isTutorial);
    const Ref<EnemyThrowFromBoss> holder = boss->m_listEnemy[1];
    EXPECT_TRUE(holder->m_isTutorial);
    for (int i = 0; i < 240 && !lesson->isPause; ++i) frame();
    ASSERT_TRUE(lesson->isPause);
    EXPECT_NEAR(distance(holder->object().position(), position()), 15, 1);
    // Compared exactly further down: frames go on during the pause, but the holder must not move
    // at all.
    const engine::Vector3 place = holder->object().position();
    frames(5);
    EXPECT_EQ(holder->object().position(), place);
}

TEST_F(Schedule, LandsOnTheLaneOfItsMode) {
    // Each row names a mode, the runner's lane and the exact set of lanes that 30 throws must
    // cover. If three lanes are equally likely, a given one stays out with a chance of (2/3)^30,
    // about 5 in a million.
    const struct {
        ThrowMode mode;
        int runner;
        std::vector<int> lanes;
    } cases[] = {{ThrowMode::指定, 0, {1}},
                 {ThrowMode::随机, 0, {-1, 0, 1}},
                 {ThrowMode::与主角同道, -1, {-1}},
                 {ThrowMode::与主角不同道, 0, {-1, 1}},
                 {ThrowMode::与主角不同道, 1, {-1, 0}},
                 {ThrowMode::与主角不同道, -1, {0, 1}},
                 {ThrowMode::与Boss同道, 0, {-1}},
                 {ThrowMode::与Boss上一路同道, 0, {0}},
                 {ThrowMode::指定并强制boss同道, 0, {1}}};
    for (const auto& c : cases) {
        std::set<int> lanes;
        for (int i = 0; i < 30; ++i) {
            CommonBossThrowTrackData data = thing(Kind::铃铛);
            data.throwMode = c.mode;
            data.trackType = TrackType::Right;
            // The boss starts each round on lane 0 and turns left to -1 during CreateObstacle().
            // So the mode with his own lane expects -1 and the one with his previous lane 0, while
            // the forcing mode overrides the turn and takes him to 1.
            boss->character->trackId = 0;
            state().trackId = c.runner;
            boss->m_throwData = entry(0, {data}, TypeTurn::Left).data;
            boss->CreateObstacle();
            const EnemyThrowFromBoss& thrown = *boss->m_listEnemy.back();
            lanes.insert(thrown.trackId);
            EXPECT_NEAR(aside(thrown.m_endPos), 3 * thrown.trackId, 0.01f);
            EXPECT_EQ(boss->character->trackId, c.mode == ThrowMode::指定并强制boss同道 ? 1 : -1);
            boss->RemoveAllEnemy();
        }
        EXPECT_EQ(lanes, std::set<int>(c.lanes.begin(), c.lanes.end())) << static_cast<int>(c.mode);
    }
}

TEST_F(Schedule, BeyondTheRoadAThingStaysWhereItLands) {
    // At this distance there is no ground under the landing place, yet its coordinates must be
    // finite; the sum below is finite only if all three are.
    CommonBossThrowTrackData data = thing(Kind::雷管, 5000);
    data.trackType = TrackType::Right;
    EnemyThrowFromBoss& cart = hurl(data);
    EXPECT_FALSE(cart.enemyTrackIn.curGround);
    EXPECT_TRUE(std::isfinite(cart.m_endPos.x + cart.m_endPos.y + cart.m_endPos.z));
    // The flight takes 30 frames, so a thing that ran on would have left its place by now.
    frames(40);
    EXPECT_EQ(cart.object().position(), cart.m_endPos);
}
