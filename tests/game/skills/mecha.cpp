/*
 * Follows the robot from the request to the jump off its back: the hero gets into a car, the car
 * stands up and sits down again on key presses, and the end gives back camera and speed.
 * StartChangeToMecha answers "OK" or the reason for a refusal, and the ride itself begins some
 * frames later, when isMechaStart is cleared. The tests therefore go through change, which waits
 * for that moment, before they look at the ride.
 */
#include "game/core/helper/game_helper.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/events.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "tests/game/run/run_test.h"

#include "engine/resources/resources.h"

using namespace game;

struct MechaTest : RunTest {
    void SetUp() override { begin({1}); }
    static void pass(float seconds) { frames(static_cast<int>(std::lround(seconds / frameLength))); }
    // Waits at most 180 frames for the hero to get on. A failed ASSERT leaves only this function,
    // so the calling test still goes on.
    static void change(float duration) {
        ASSERT_EQ(player().StartChangeToMecha(duration), "OK");
        for (int i = 0; i < 180 && player().isMechaStart; ++i) frame();
        ASSERT_FALSE(player().isMechaStart) << "the hero never gets on";
    }
    static ObstacleComponent& put(float ahead, int32_t lane = 0) {
        SceneObject& object = clone(*engine::resources::loadTemplate("Obstacle/BarrierLow"));
        object.setPosition({static_cast<float>(lane) * player().roadWidth, 0, position().z + ahead});
        object.setActive(true);
        ObstacleComponent& obstacle = *object.get<ObstacleComponent>();
        // Called by hand, after the obstacle has its place and is active.
        obstacle.Init();
        return obstacle;
    }
    // Asks the hierarchy and not a flag: the hero's model must really hang below the robot.
    static bool rides() { return player().characterModelCtrl->object().getInParents<MechModelControl>(); }
};

TEST_F(MechaTest, TheHeroRidesACarThatStandsUpAndJumpsOffAtTheEnd) {
    const float lens = CameraFollow::Instance->fieldOfView;
    EXPECT_EQ(player().StartChangeToMecha(6), "OK");
    frames(5);
    EXPECT_EQ(player().speed, 0);
    press(engine::Key::Left);
    frames(3);
    EXPECT_EQ(state().trackId, 0) << "nobody steers while the car comes";
    // The first request was made a few frames ago; a second one is answered with "OK" as well.
    change(6);
    EXPECT_TRUE(rides());
    pass(1);
    EXPECT_NEAR(player().speed, player().mechaSpeed, 1);
    EXPECT_NE(CameraFollow::Instance->fieldOfView, lens);

    press(engine::Key::Up);
    frames(2);
    EXPECT_TRUE(player().IsMechaPerson());
    pass(1.1f); // its button rests between two changes
    press(engine::Key::Down);
    frames(2);
    EXPECT_TRUE(player().IsMechaCar());
    pass(1.1f);
    press(engine::Key::Up);
    // The waits since he got on add up to 6.2 seconds, just past the 6 the robot lasts, so the
    // hero is caught in the air.
    pass(3);
    EXPECT_FALSE(player().ISMechaState());
    EXPECT_FALSE(rides());
    EXPECT_TRUE(state().isJump) << "off the robot's back";
    EXPECT_TRUE(state().healthy->IsGod());
    EXPECT_EQ(CameraFollow::Instance->fieldOfView, lens);
    pass(2);
    EXPECT_TRUE(isGrounded());
    EXPECT_NEAR(player().speed, player().currentSpeed, 1);
}

TEST_F(MechaTest, WhoLearnsItNeedNotWaitForTheButton) {
    change(6);
    // The order matters, because after the lesson he already stands. With the button still
    // resting, ChangeCarToMecha returns true in both rounds, so its result does not tell whether
    // he stood up.
    for (const bool isLesson : {false, true}) {
        player().isMechaSkillTutorial = isLesson;
        GameRunUI::instance->m_skillUI->m_buttonSkillMech->setTimeCD(1);
        EXPECT_TRUE(player().ChangeCarToMecha());
        EXPECT_EQ(player().IsMechaPerson(), isLesson);
    }
}

TEST_F(MechaTest, NothingInItsLaneStands) {
    // Held by Ref, because the obstacle may be destroyed or merely switched off, and either counts
    // as cleared.
    engine::Ref<ObstacleComponent> near = &put(6);
    change(20);
    EXPECT_FALSE(near && near->object().isActive()) << "room to change in";
    for (const bool isRobot : {false, true}) {
        SCOPED_TRACE(isRobot);
        if (isRobot) press(engine::Key::Up);
        pass(1.5f);
        const engine::Ref<ObstacleComponent> ahead = &put(30), beside = &put(30, 1);
        const engine::Vector3 place = beside->object().position();
        // The one ahead must fly before the runner's z reaches it, within 90 frames. Its neighbour
        // in lane 1 must stay exactly where it was put.
        for (int i = 0; i < 90 && ahead && !ahead->CheckHitFly(); ++i) frame();
        ASSERT_TRUE(ahead && ahead->CheckHitFly());
        EXPECT_LT(position().z, ahead->object().position().z) << "before it is reached";
        EXPECT_FALSE(beside->CheckHitFly());
        EXPECT_EQ(beside->object().position(), place);
        pass(1);
        EXPECT_EQ(state().healthy->HealthyValue(), 5);
    }
}

TEST_F(MechaTest, ItWaitsForSolidGround) {
    // Sets one flag, asks and clears it before a frame can run, so the game never acts on the
    // false state and the next question starts from plain running.
    const auto refusal = [](bool& flag) {
        flag = true;
        const std::string answer = player().StartChangeToMecha(5);
        flag = false;
        return answer;
    };
    EXPECT_EQ(refusal(state().isBounce), "当前为弹跳状态，机甲技能不可用！");
    EXPECT_EQ(refusal(state().isAutoMove), "当前为自动移动状态，机甲技能不可用！");
    EXPECT_EQ(refusal(state().isFly), "当前为飞行状态，机甲技能不可用！");
    EXPECT_EQ(refusal(player().skillControl->isFlyClosed), "在当前路段机甲技能不可用！");
    EXPECT_EQ(refusal(state().isFall), "当前为下落状态，机甲技能不可用！");
    EXPECT_EQ(refusal(state().isJump), "当前为跳跃状态，机甲技能不可用！");
    EXPECT_FALSE(player().ISMechaState());
}

TEST_F(MechaTest, ADeadHeroSitsInNoRobot) {
    change(20);
    const CharacterGetDeathEvent event(DeathType::掉落死亡);
    GameEventDispatcher::dispatcherEvent({}, &event);
    pass(1);
    // Both are checked because the state could end while the model still hangs on the robot.
    EXPECT_FALSE(player().ISMechaState() || rides());
}
