// The hero on the stage behind the menus, on the robot, and on the way into a run.
#include "tests/game/run/run_test.h"

#include "game/app/types.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/menu/title/cover_scene.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/smooth_shake_effect.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/tasks/offers/ui_video_box_reward.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"

using namespace game;

namespace {

struct Hall : RunTest {
    // Does not call the base's SetUp, because these tests need the whole menu scene. The empty
    // folder and the fixed seed come before the load, so that saved data and chance are the same
    // in each test. The stage appears some frames later, hence the wait of up to 900.
    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        engine::random::seed(1);
        engine::scene::load("Menu");
        engine::scene::step();
        for (int i = 0; i < 900 && !SelectSceneControl::instance; ++i) frame();
        ASSERT_TRUE(SelectSceneControl::instance);
        GameControl::instance->CreateMainModelUI(RoleAni::Select);
    }
    static SelectSceneControl& hall() { return *SelectSceneControl::instance; }
    static Ref<MechModelControl> robot() { return ShipsControl::instance->m_mechControl; }
    static SceneObject& hero() { return *ShipsControl::instance->Boat; }
    static engine::Animator& heroAnimator() { return *player().characterModelCtrl->aniControl->animator; }
    // Rounds to the nearest whole frame. With frames of 0.02 s, 0.1 s gives 5; without the added
    // half, a quotient slightly under 5 would be cut to 4.
    static void seconds(float time) { frames(static_cast<int>(time / frameLength + 0.5f)); }
    static void show(CameraType type) { hall().ShowSelectScene(true, type, false); }
    // The robot has to exist before the stage is shown, or the state stays at Opening. The 2.5 s
    // cover the hero's leap. A failed ASSERT here leaves this helper alone; the calling test still
    // goes on.
    static void mount(CameraType type = CameraType::机甲) {
        GameControl::instance->CreateMechModelUI();
        show(type);
        seconds(2.5f);
        ASSERT_EQ(hall().curState, SelectSceneControl::RobotView);
    }
    static bool isAt(const SceneObject& point) {
        return (hall().rt->position() - point.position()).length() < 0.001f;
    }
    // Whether the camera shakes within that time, and when.
    static float shakesAfter(float time) {
        // Looks before it steps, so a shake that is already on gives 0, and -1 means that none
        // came. It returns as soon as one starts, so whatever the caller does next happens during
        // the shake.
        for (float now = 0; now < time; now += frameLength) {
            if (hall().smoothShake->isShowEffect) return now;
            frame();
        }
        return -1;
    }
};

}

TEST_F(Hall, TheHeroEntersWithAShake) {
    show(CameraType::主角);
    frame();
    EXPECT_TRUE(heroAnimator().isIn("NoWeapon_Selected"));
    EXPECT_NEAR(shakesAfter(3), hall().m_shakeTs[0], 0.05f);
    seconds(2);
    EXPECT_TRUE(heroAnimator().hasTag("Stand"));

    hall().DoCameraEffect(); // skipped too late: no second one
    EXPECT_EQ(shakesAfter(3), -1);

    hall().ResetShakeCamera(); // the entrance again, skipped at once
    hall().DoCameraEffect();
    // The normalized time multiplied by the state's length is the position in seconds, the unit of
    // selectAnimKeyTime.
    EXPECT_NEAR(heroAnimator().normalizedTime() * heroAnimator().stateLength(), hall().selectAnimKeyTime[0],
                0.01f);
    // Skipping ahead brings the shake nearer by the part left out: with a shake at 2 s and a key
    // time of 1.5 s it comes after 0.5 s.
    EXPECT_NEAR(shakesAfter(3), hall().m_shakeTs[0] - hall().selectAnimKeyTime[0], 0.05f);

    show(CameraType::主角);
    // Hidden in the same frame as it was shown, the stage must drop the shake that was due.
    hall().ShowSelectScene(false, CameraType::主角, false);
    EXPECT_EQ(shakesAfter(3), -1);
}

TEST_F(Hall, TheHeroLeapsOntoTheRobotAndOffAgain) {
    GameControl::instance->CreateMechModelUI();
    show(CameraType::机甲);
    frame();
    const Vector3 floor = hall().startPlayerPoint->position();
    float top = 0;
    int steps = 0;
    // Counts the frames of the leap and keeps the hero's greatest height. The limit of 300 ends
    // the test if the state never leaves Opening.
    for (; hall().curState == SelectSceneControl::Opening && steps < 300; ++steps) {
        frame();
        top = std::max(top, hero().position().y);
    }
    EXPECT_NEAR(static_cast<float>(steps) * frameLength, hall().totalTime, 0.02f);
    // The height of the jump is added to the landing point on the robot, not to the floor he
    // starts from.
    EXPECT_NEAR(top, hall().targetPlayerPos.y + hall().maxPlayerJumpHeight, 0.05f);
    EXPECT_EQ(hero().parent(), robot()->m_transformParent);

    // Counts how often leaving is granted. Of the two OnBack calls in this test one must get
    // through: a request during the camera's move is dropped, not kept for later.
    int left = 0;
    hall().OnBack([&] { ++left; }); // the camera is still on its way
    hall().OnPressed();
    EXPECT_EQ(hall().curState, SelectSceneControl::RobotView);
    seconds(1);
    // The second press falls into the move that the first has begun, so the state is still CarView
    // and the camera ends at the car's point.
    hall().OnPressed();
    hall().OnPressed();
    EXPECT_EQ(hall().curState, SelectSceneControl::CarView);
    seconds(1);
    EXPECT_TRUE(isAt(*hall().carCameraPoint));

    hall().OnBack([&] { ++left; });
    seconds(2);
    EXPECT_EQ(left, 1);
    EXPECT_FALSE(robot());
    EXPECT_LT((hero().position() - floor).length(), 0.01f);
    EXPECT_LT((hall().rt->localPosition() - hall().firstPosition).length(), 0.001f);

    // He goes on where his entrance has him on his feet.
    GameControl::instance->CreateMainModelUI(RoleAni::None);
    show(CameraType::主角);
    frame();
    EXPECT_NEAR(heroAnimator().normalizedTime() * heroAnimator().stateLength(), hall().selectAnimKeyTime[0],
                0.02f);
}

TEST_F(Hall, WithoutARobotNobodyIsKept) {
    show(CameraType::备战);
    seconds(1);
    EXPECT_EQ(hall().curState, SelectSceneControl::Opening);
    // With no robot to climb down from, OnBack calls back before it returns; no frame is stepped
    // in between.
    int left = 0;
    hall().OnBack([&] { ++left; });
    EXPECT_EQ(left, 1);
}

TEST_F(Hall, TheTaskBoardIsLeftForTheRobot) {
    mount(CameraType::备战);
    hall().OnPressed();
    seconds(1);
    hall().OnEnterTask();
    seconds(1);
    EXPECT_TRUE(isAt(*hall().enterTaskCameraPoint));
    hall().OnExitTask();
    // A short look at the way back, which has a state of its own. It then ends in CarView, where
    // the player was before the board, and at this display's own camera point.
    seconds(0.1f);
    EXPECT_EQ(hall().curState, SelectSceneControl::FromTask);
    seconds(1.5f);
    EXPECT_EQ(hall().curState, SelectSceneControl::CarView);
    EXPECT_TRUE(isAt(*hall().prepareCarCameraPoint));

    show(CameraType::备战); // there before the hero has jumped
    hall().OnEnterTask();
    seconds(1);
    hall().OnExitTask();
    // The detour must not lose the leap: he is on the robot as soon as the board is left. The
    // state then settles at RobotView, not CarView, since nothing was pressed in this display.
    EXPECT_EQ(hero().parent(), robot()->m_transformParent);
    seconds(2);
    EXPECT_EQ(hall().curState, SelectSceneControl::RobotView);
}

// However long the frames are.
TEST_F(Hall, TheCameraLeadsIntoARun) {
    mount(CameraType::备战);
    UIInterface& run = *KVUIInterface::instance->mInf;
    run.StartLoadGame();
    run.InitEndless();
    EXPECT_EQ(hall().curState, SelectSceneControl::IntoRun);
    // One step of a whole second, far longer than the usual frame. The way into the run must still
    // come to its end in the short frames that follow.
    engine::frame::advance(1);
    for (int i = 0; i < 200 && hall().isSceneActive; ++i) frame();
    ASSERT_FALSE(hall().isSceneActive);
    EXPECT_FALSE(robot());
    // The hero is handed on twice: from the robot, which is gone by now, to the cover's plane, and
    // from there to the player once the run is on.
    EXPECT_TRUE(hero().isChildOf(CoverScene::instance->startPlaneAnim->object()));
    for (int i = 0; i < 1200 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_TRUE(hero().isChildOf(player().object()));
}

TEST_F(Hall, ABoxWithAVideoMayFallOnceADisplay) {
    // The two ends of the range leave nothing to chance, so the outcome does not depend on the
    // seed.
    for (const int32_t probability : {0, 100}) {
        hall().ShowBoxProbility = probability;
        mount();
        seconds(1);
        SceneObject& box = hall().VideoBoxAnim->object();
        EXPECT_EQ(box.isActive(), probability == 100);
        // Put away by hand. Even at 100 another second in the same display must not bring it back;
        // the next mount begins a new display.
        box.setActive(false);
        seconds(1);
        EXPECT_FALSE(box.isActive());
    }
}

TEST_F(Hall, TheBoxGivesWhatItSays) {
    UIVideoBoxReward::Show();
    UIVideoBoxReward& gift = *UIVideoBoxReward::instance;
    // The count is read before the reward is taken, since the check below compares the difference.
    const int32_t item = gift.curReward.itemid, before = ItemManager::instance->GetItem(item)->Count();
    gift.OnclickGetReward();
    // Without this a reward of 0 would pass the next check while giving nothing.
    EXPECT_GT(gift.curReward.itemNum, 0);
    EXPECT_EQ(ItemManager::instance->GetItem(item)->Count(), before + gift.curReward.itemNum);
    seconds(1);
    EXPECT_FALSE(gift.object().isActive());
}
