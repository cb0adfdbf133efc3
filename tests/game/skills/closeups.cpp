/*
 * Plays the two skills that take over the screen, the hero's close-up and the robot's strike, and
 * checks that the game is handed back as it was. Both borrow the camera, the interface and the
 * runner, so the fixture notes the camera's resting values first and expectRest compares against
 * them afterwards. The tests cover the full course, a hero without an animation, a runner who was
 * already held, and an end forced by death or by leaving at various moments.
 */
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/types.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

using namespace game;

struct CloseUps : SkillObjects {
    // The camera is reached through the scene that the base sets up, so its values can be noted
    // only after that, and before any skill changes them.
    void SetUp() override {
        SkillObjects::SetUp();
        lens = camera().fieldOfView;
        seen = camera().mask.bits;
    }
    float lens = 0;
    uint32_t seen = 0;

    static engine::Camera& camera() { return *CameraFollow::Instance->cam; }
    static bool showsInterface() { return SceneObject::find("UICamera")->get<engine::Camera>()->isEnabled(); }
    static bool useSuperSkill() { return skills().UseProp(static_cast<int32_t>(TypeProp::Clear), 0); }
    static bool useMechSkill() { return skills().UseMechSkill(nullptr); }
    static bool isBusy() { return SkillManager::isYiJiBiSha || SkillManager::isMechSkill; }
    // Gives the seconds until no skill plays and the game runs again. The limit of 900 frames lets
    // a close-up that never ends fail the caller's time check instead of hanging the test.
    static float waitForEnd() {
        int count = 0;
        while ((isBusy() || !Master::IsGameRun()) && count < 900) frame(), ++count;
        return static_cast<float>(count) * frameLength;
    }
    // From the runner; z ahead of him.
    static engine::Vector3 cameraPlace() {
        return player().object().pointToLocal(CameraFollow::Instance->tr->position());
    }
    void expectRest() const {
        EXPECT_FALSE(isBusy());
        EXPECT_TRUE(skills().yijibishaSkill && skills().m_objectMechSkill);
        EXPECT_EQ(camera().fieldOfView, lens);
        EXPECT_EQ(camera().mask.bits, seen);
        EXPECT_TRUE(showsInterface());
        EXPECT_FALSE(CameraFollow::Instance->yijibishaBG->activeSelf());
        for (const auto& look : {player().YiJiBiShaObj, player().YiJiBiShaEffectObj})
            EXPECT_FALSE(look->activeSelf());
        EXPECT_FALSE(state().isInvicinble);
        EXPECT_TRUE(player().EnableInput);
        // During the robot's strike the hero's model hangs beneath the robot's; afterwards it must
        // be out of there again.
        EXPECT_FALSE(player().characterModelCtrl->object().getInParents<MechModelControl>());
    }
};

TEST_F(CloseUps, TheCameraSwingsRoundToTheHerosFaceAndBack) {
    const ObstacleComponent& obstacle = lay("Obstacle/BarrierLow", 50);
    const engine::Vector3 place = position();
    ASSERT_TRUE(useSuperSkill());
    frames(2);
    // Measured from the runner, the camera begins behind him at below -5, passes beside him near 0
    // and ends in front of him at above 5.
    EXPECT_LT(cameraPlace().z, -5);
    EXPECT_FALSE(useSuperSkill() || useMechSkill()) << "while one plays";
    // Pausing is refused as well while the close-up plays.
    EXPECT_FALSE(KVUIInterface::instance->mInf->PauseGame());
    // Half of the swing, turned from seconds into frames.
    frames(static_cast<int>(skills().yijibishaRotInTime / 2 / frameLength));
    EXPECT_LT(std::abs(cameraPlace().z), 2);
    frames(30);
    EXPECT_GT(cameraPlace().z, 5);
    EXPECT_TRUE(player().Animator()->animator->hasTag("WeaponSelect"));
    EXPECT_FALSE(showsInterface());
    // The runner stands still for the whole close-up; just the camera moves.
    EXPECT_EQ(position(), place);
    EXPECT_LT(waitForEnd(), 3);
    expectRest();
    // The obstacle is struck only once the game runs again, within 60 frames.
    EXPECT_LT(until([&] { return obstacle.CheckHitFly(); }), 60) << "swept away";
    EXPECT_TRUE(player().Animator()->animator->hasTag("Run"));
}

TEST_F(CloseUps, AHeroWithoutAPoseHoldsNobodyUp) {
    // Without a controller there is no pose whose end could be waited for, so the close-up has to
    // finish by itself.
    player().Animator()->animator->setController(nullptr);
    ASSERT_TRUE(useSuperSkill());
    EXPECT_LT(waitForEnd(), 4);
    expectRest();
}

TEST_F(CloseUps, TheRobotStrikesWhileTheRunnerWaits) {
    // The second round starts with the runner already stopped. The skill stops him too and must
    // then restore the earlier state, not simply let him run.
    for (const bool wasHeld : {false, true}) {
        SCOPED_TRACE(wasHeld);
        if (wasHeld) player().StopRun();
        player().isDefendEnemyStop = wasHeld;
        const ObstacleComponent& obstacle = lay("Obstacle/BarrierLow", 60);
        ASSERT_TRUE(useMechSkill());
        frames(30);
        EXPECT_TRUE(player().characterModelCtrl->object().getInParents<MechModelControl>());
        // Unlike the hero's skill, the robot hits while the skill still plays and the runner is
        // held.
        EXPECT_LT(until([&] { return obstacle.CheckHitFly(); }), 240);
        EXPECT_TRUE(player().isStopRun && SkillManager::isMechSkill);
        EXPECT_LT(waitForEnd(), 3);
        expectRest();
        EXPECT_EQ(player().isStopRun, wasHeld);
    }
}

TEST_F(CloseUps, ADeathOrTheWayOutEndsThem) {
    for (const bool isMech : {false, true})
        for (const int moment : {0, 1, 20, 60, 110, 140, 200}) {
            SCOPED_TRACE(testing::Message() << (isMech ? "robot, " : "hero, ") << moment << " frames");
            ASSERT_TRUE(isMech ? useMechSkill() : useSuperSkill());
            frames(moment);
            // Picks the way it ends: 0 and 200 divide by 40 and bring a death, the other moments
            // leave the game and start it again.
            if (moment % 40) {
                GameControl::instance->ExitGame();
                // A frame in between lets the leaving take effect before the new start.
                frame();
                GameControl::instance->StartGame();
            } else {
                player().OnDead(DeathType::普通陆地死亡);
                // Checked without a frame in between: the death itself has to end the skill and
                // restore the camera's mask.
                EXPECT_FALSE(isBusy());
                EXPECT_EQ(camera().mask.bits, seen);
                player().Resurrection(true, true);
            }
            for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
            // Time for anything the broken-off close-up may have left pending to do its harm
            // before the state is compared.
            frames(240);
            ASSERT_TRUE(Master::IsGameRun());
            expectRest();
            EXPECT_GT(player().speed, 0);
            // All rounds share one game, so after a failure the following ones would start from a
            // disturbed state and say little.
            if (HasFailure()) return;
        }
}
