/*
 * Checks the lesson that stops the run until the player makes the gesture it asks for, and the
 * conditions under which it is given. OnPause() holds the runner and the boss for one step, and
 * the right gesture or OnResume() lets them go. A stored preference remembers that it is done.
 */
#include "tests/game/bosses/running/brute_test.h"

#include "game/run/rules/level_model_manager.h"

using namespace game;

TEST_F(Brute, HisLessonWaitsForTheRightGesture) {
    meet();
    PlebTutorial& lesson = *manager().tutorial;
    const float speed = player().currentSpeed;
    DataPlebTutorial step;
    step.gestrue = Gesture::Up;
    lesson.OnPause(step, boss);
    const engine::Vector3 place = position(), bossPlace = boss->object().position();
    // The wrong gesture: it neither ends the wait nor changes the lane.
    press(engine::Key::Left);
    frames(30);
    EXPECT_TRUE(lesson.isPause);
    EXPECT_EQ(state().trackId, 0);
    EXPECT_EQ(position(), place);
    EXPECT_EQ(boss->object().position(), bossPlace);
    press(engine::Key::Up);
    frames(2);
    EXPECT_FALSE(lesson.isPause);
    // The right key does both: it ends the wait and still makes him jump.
    EXPECT_TRUE(state().isJump);
    EXPECT_EQ(player().currentSpeed, speed);
}

TEST_F(Brute, HisLessonIsGivenOnce) {
    auto& level = engine::SceneObject::create("level").add<LevelModelManager>();
    PlebTutorial& lesson = *manager().tutorial;
    lesson.init();
    EXPECT_FALSE(lesson.IsFirst) << "only in his own level";
    // The level that has the lesson. Until now there was no such ID, so init() refused it.
    level.levelID = 600;
    lesson.init();
    EXPECT_TRUE(lesson.IsFirst);
    // Two steps, so that the first isn't the last: isFinish() turns true only after moving on to
    // the second.
    lesson.m_listData.resize(2);
    lesson.m_listData[1].index = 1;
    lesson.m_indexData = 0;
    EXPECT_FALSE(lesson.getPlebTurial().isFinish());
    lesson.AddPlebTurial();
    EXPECT_TRUE(lesson.isIndex(1, 0));
    EXPECT_FALSE(lesson.isIndex(0, 0));
    EXPECT_FALSE(lesson.isIndex(1, 2));
    const DataPlebTutorial last = lesson.getPlebTurial();
    EXPECT_TRUE(last.isFinish());
    lesson.OnPause(last, boss);
    // Resuming from the last step ends the lesson for good: attacks are filled in and 0 is stored,
    // which the init() at the end must respect although the level still fits.
    lesson.OnResume();
    EXPECT_FALSE(lesson.IsFirst);
    EXPECT_FALSE(boss->attackData.empty()) << "now he throws in earnest";
    EXPECT_EQ(engine::preferences().getInt("plebTutorial", 1), 0);
    lesson.init();
    EXPECT_FALSE(lesson.IsFirst);
}
