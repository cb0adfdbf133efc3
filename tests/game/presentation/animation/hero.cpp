/*
 * Plays a real run and watches the hero's animator, health and shadow. Input comes as keys, as
 * events through ShowAction or as direct calls to AnimatorControl, and frames are then advanced
 * until the expected state appears or a limit is reached. Further tests switch heroes in the
 * middle of a run, ask for one that doesn't exist, load the run repeatedly and run with little
 * memory. Each test calls begin first, as the player and the services it reads belong to a loaded
 * run.
 */
#include "tests/game/run/run_test.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/healthy.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/device/device.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"

using namespace game;

namespace {

struct Hero : RunTest {
    static engine::Animator& animator() { return *player().Animator()->animator; }
    // Advances at most the given number of frames and stops as soon as the state is there; none
    // pass if it already is. Asking again at the end lets a state count that is reached in the
    // very last frame.
    static bool reaches(const std::string& state, int within) {
        while (within-- > 0 && !animator().isIn(state)) frame();
        return animator().isIn(state);
    }
};

}

// Each move is awaited back to the normal run before the next begins, so that every one is tested
// from the same state. The limits differ with the moves: 2 frames for an answer, up to 200 for
// dying and rising again.
TEST_F(Hero, MovesAsTheRunnerDoes) {
    begin({1});
    frames(30);
    EXPECT_TRUE(animator().hasTag("Run"));
    press(engine::Key::Left);
    EXPECT_TRUE(reaches("Turn_Left", 2));
    EXPECT_TRUE(reaches("Run_Ani_Normal", 60));
    press(engine::Key::Up);
    frames(2);
    // The key leaves the choice of jump open, so either will do; JumpsInTwoWays asks for each by
    // number.
    EXPECT_TRUE(animator().isIn("Jump_1") || animator().isIn("Jump_2")) << animator().stateName();
    EXPECT_TRUE(reaches("Land", 90));
    EXPECT_TRUE(isGrounded());
    EXPECT_TRUE(reaches("Run_Ani_Normal", 60));
    press(engine::Key::Down);
    EXPECT_TRUE(reaches("Roll", 2));
    EXPECT_TRUE(reaches("Run_Ani_Normal", 90));
    player().ShowAction(AnimatorEventType::Hurt);
    EXPECT_TRUE(reaches("Hurt", 2));
    EXPECT_TRUE(reaches("Run_Ani_Normal", 90));
    player().ShowAction(AnimatorEventType::Dead);
    EXPECT_TRUE(reaches("Dead", 2));
    EXPECT_TRUE(reaches("DeadWait", 200));
    player().ShowAction(AnimatorEventType::Resurrection);
    EXPECT_TRUE(reaches("Resurrection", 3));
    EXPECT_TRUE(reaches("Run_Ani_Normal", 200));
}

TEST_F(Hero, JumpsInTwoWays) {
    begin({1});
    for (int32_t variant = 0; variant < 2; ++variant) {
        // The state must be right at once, before any frame, and still be so two frames later. The
        // second jump is asked for while the first is under way.
        player().Animator()->playJump(variant);
        EXPECT_TRUE(animator().isIn(variant ? "Jump_2" : "Jump_1"));
        frames(2);
        EXPECT_TRUE(animator().isIn(variant ? "Jump_2" : "Jump_1"));
    }
}

TEST_F(Hero, OneTriggerIsPendingAtATime) {
    begin({1});
    AnimatorControl& control = *player().Animator();
    // No frame passes between the two calls, so the ride is still pending when the skill takes its
    // place.
    control.playRide(-1);
    control.playSkill();
    EXPECT_FALSE(animator().getBool("IsRide"));
    EXPECT_TRUE(animator().getBool("isSkill"));
}

TEST_F(Hero, ThrownBackItKeepsItsShadow) {
    begin({1});
    player().characterModelCtrl->OnAnimatorEvent(AnimatorEventType::Dead, 0);
    frames(90);
    const ShipsControl& models = *player().shipsContrl;
    const engine::Vector3 body = models.Boat->findDepthFirst("hips")->position();
    // Makes sure the body really lies apart from the player's position; otherwise a shadow that
    // stayed behind would pass too. Height is left out of the comparison below.
    ASSERT_GT(distance(body, position()), 0.5f);
    const engine::Vector3 shadow = models.shadowObj->get<engine::Renderer>()->bounds().center;
    EXPECT_LT(std::hypot(shadow.x - body.x, shadow.z - body.z), 0.01f);
}

// Covers both what was pending before the model was hidden and what is asked while it is: after it
// is shown again, neither may start late.
TEST_F(Hero, AHiddenHeroForgetsWhatItMissed) {
    begin({1});
    player().Animator()->playHurt();
    player().Animator()->playSkillAni(2);
    player().shipsContrl->PlayerContainer->setActive(false);
    player().Animator()->playTurnLeft(false);
    frames(3);
    player().shipsContrl->PlayerContainer->setActive(true);
    frames(3);
    EXPECT_FALSE(animator().getBool("IsHurt"));
    EXPECT_FALSE(animator().getBool("IsUseSkill"));
    EXPECT_EQ(animator().getInt("Skill_Ani_Id"), 0);
    EXPECT_EQ(animator().getInt("Turn_Track_Id"), 0);
}

TEST_F(Hero, ARelayKeepsEachHerosHealth) {
    begin({1});
    const ShipsControl& ships = *player().shipsContrl;
    player().shipsContrl->healthy->setHealthyValue(2);
    // Role_Id counts heroes from 100 while Relay takes the bare index, so hero 1 is stored as 101.
    // Its controller is named from 1, hence Player2Game.
    const auto relay = [](int32_t hero) {
        GameDataManager::setVal(G_DataType::Role_Id, hero + 100);
        player().shipsContrl->Relay(hero);
        frame();
    };
    relay(1);
    EXPECT_EQ(ships.playerId, 1);
    EXPECT_EQ(ships.healthy->HealthyValue(), KVUIInterface::instance->getRoleBlood(1));
    EXPECT_EQ(animator().controller()->name(), "Player2Game");
    relay(0);
    // The 2 set before the first relay has to return, not the full health that hero 1 came in
    // with.
    EXPECT_EQ(ships.healthy->HealthyValue(), 2);
    frames(60);
    EXPECT_TRUE(animator().hasTag("Run"));
}

TEST_F(Hero, RunsOnWeakDevicesToo) {
    // Set before begin, so that the run is already loaded with the low quality chosen.
    engine::device().memory = 1000;
    begin();
    EXPECT_TRUE(QualityManager::isLow);
    frames(60);
    EXPECT_FALSE(player().shipsContrl->shadowObj->isActive());
    EXPECT_NEAR(engine::Camera::main()->far, CameraFollow::Instance->lowCameraFar, 0.1f); // still on its way
    EXPECT_TRUE(isGrounded());
}

// What outlives a scene is there once, however often a run is loaded.
TEST_F(Hero, ServicesDontPileUp) {
    for (int i = 0; i < 3; ++i) begin({1});
    EXPECT_EQ(SceneObject::findComponents<QualityManager>().size(), 1u);
    EXPECT_EQ(SceneObject::findComponents<MusicManager>().size(), 1u);
    EXPECT_TRUE(MusicManager::instance->audioGame()->isPlaying());
}

// A hero that the content lacks must not hold up the run.
TEST_F(Hero, AnUnknownHeroBecomesTheFirst) {
    begin({1});
    // By the same count this is hero 77. Init must still call back, exactly once, and fall back to
    // index 0.
    GameDataManager::setVal(G_DataType::Role_Id, 177);
    int calls = 0;
    player().shipsContrl->Init({[&] { ++calls; }}, -1);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(player().shipsContrl->playerId, 0);
    EXPECT_TRUE(player().Animator());
}
