/*
 * Checks the hints that hold the runner until the player makes the right gesture. ShowTutorial
 * stops him, Answer or a key press with the right gesture lets him go, and a further hint takes
 * its turn after that. The tests also cover when the lessons are over for good, who may release a
 * runner held by someone else, and whether the panel comes back after the menus have hidden it.
 */
#include "tests/game/run/run_test.h"

#include "game/hud/death/tutorial_ui.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/ui/text.h"

using namespace game;
using engine::Key;

// The guided first run.
struct Lessons : RunTest {
    static TutorialManager& lessons() { return *TutorialManager::instance; }
    // The lessons are switched on after a second of running, so there is a real speed that can be
    // taken away and given back.
    void SetUp() override {
        begin({1});
        frames(60);
        lessons().isTutorial = true;
    }
};

TEST_F(Lessons, TheRunnerWaitsForTheRightGesture) {
    const float speed = player().currentSpeed;
    ASSERT_GT(speed, 0);
    lessons().ShowTutorial(Gesture::Left, {});
    lessons().ShowTutorial(Gesture::Up, {}); // the next hint follows at once
    const engine::Vector3 place = position();
    // Answers the first hint only. The second one holds him already, so half a second later he is
    // still on track 0.
    press(Key::Left);
    frames(30);
    EXPECT_EQ(state().trackId, 0);
    EXPECT_LT((position() - place).length(), 3) << "he comes to a halt";
    press(Key::Up);
    frames(2);
    EXPECT_TRUE(state().isJump);
    frames(60);
    EXPECT_NEAR(player().currentSpeed, speed, speed * 0.1f);
    EXPECT_GT((position() - place).length(), 5);
}

TEST_F(Lessons, TheyEndOnceForAll) {
    lessons().isSkip = false;
    lessons().setIsTutorial(true);
    lessons().EndTutorialNotSave();
    lessons().Init();
    // After an end without saving, the flag in memory and the answer of IsTutorial() must agree
    // once Init() has run.
    EXPECT_EQ(lessons().IsTutorial(), lessons().isTutorial);
    lessons().EndTutorial();
    // Init() must not bring the lessons back after EndTutorial().
    lessons().Init();
    EXPECT_FALSE(lessons().isTutorial);
    EXPECT_FALSE(lessons().IsTutorial());
}

// Bosses, enemies and robots have hints too.
TEST_F(Lessons, AHintHoldsOnlyWhomItHasStopped) {
    // A hint has to stop him outside the lessons too.
    lessons().isTutorial = false;
    const float speed = player().currentSpeed;
    lessons().ShowTutorial(Gesture::Click, {});
    frames(60);
    const engine::Vector3 place = position();
    frames(30);
    // Exactly equal: after 60 frames he has come to a full halt and no longer rolls on.
    EXPECT_EQ(position(), place);
    // A wrong gesture is refused and changes nothing; the hint waits on.
    EXPECT_FALSE(lessons().Answer(Gesture::Up));
    EXPECT_TRUE(player().isStopRun);
    EXPECT_TRUE(lessons().Answer(Gesture::Click));
    EXPECT_FALSE(lessons().isShowUI);
    EXPECT_EQ(player().currentSpeed, speed);

    lessons().ShowTutorial(Gesture::Click, {});
    lessons().hideCurTutorialTip();
    EXPECT_FALSE(player().isStopRun) << "who hides a hint lets him go";

    // He is stopped before the hint comes, so the answer must not release him. ResetRun() does,
    // and the speed from before both stops returns.
    player().StopRun();
    lessons().ShowTutorial(Gesture::Click, {});
    lessons().Answer(Gesture::Click);
    EXPECT_TRUE(player().isStopRun) << "somebody else holds him";
    player().ResetRun();
    EXPECT_EQ(player().currentSpeed, speed);
}

// The menus hide their panel, and later runs have hints too.
TEST_F(Lessons, EveryHintIsSeen) {
    UIManager& panels = *UIManager::instance;
    const auto isSeen = [](const Ref<SceneObject>& part) { return part && part->isActive(); };
    panels.HidePanel("TutorialPanel", false);
    // Remembered before the hint appears, because the hint's panel must not take this place.
    const Ref<SceneObject> top = panels.GetTopPanel();
    lessons().ShowTutorial(Gesture::River, {});
    const Ref<TutorialUI> hints = lessons().tutorialUI;
    ASSERT_TRUE(hints);
    EXPECT_TRUE(isSeen(hints->riderPanel));
    EXPECT_EQ(panels.GetTopPanel(), top.get()) << "which hears the back key";
    lessons().Answer(Gesture::River);
    // Hidden a second time, now that the panel exists, to see that a tip can show it again.
    panels.HidePanel("TutorialPanel", false);
    lessons().ShowTutorialTip("", 0);
    EXPECT_FALSE(hints->object().isActive());
    lessons().ShowTutorialTip("Swim!", 1);
    EXPECT_TRUE(isSeen(&hints->contentLabel->object()));
}
