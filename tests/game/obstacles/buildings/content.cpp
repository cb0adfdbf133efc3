/*
 * Drives building templates and a forked road piece through the game and checks where things stand
 * after some frames. The fixture puts a template ten units to the runner's right; with the game
 * paused he stands still while the frames go on moving the buildings. The fork test lets him run
 * instead and follows his swipe through the piece until he has left it.
 */
#include "tests/game/run/run_test.h"

#include "game/road/pieces/ground.h"

#include "engine/physics/collider.h"
#include "engine/resources/resources.h"

using namespace game;

struct LivingBuildings : RunTest {
    // Beside the runner, who stands.
    static SceneObject& place(const char* name) {
        SceneObject& build = engine::clone(*engine::resources::loadTemplate(std::string("Build/") + name));
        build.setPosition(position() + player().object().right() * 10);
        return build;
    }
    static float turned(const SceneObject& part) { return engine::angle(part.localRotation(), Quaternion()); }
};

TEST_F(LivingBuildings, MoveAsTheRunnerComes) {
    begin({1});
    Master::SetState(GameState::Pause);
    SceneObject &balloon = place("BalloonRising"), &statue = place("StatueRising");
    SceneObject &pillar = *place("PillarFalling").child("Pillar"), &crystals = place("CrystalsHovering");
    SceneObject &sails = *place("Windmill").child("WindmillSails"),
                &hull = *place("BoatSailing").child("Hull");
    // Read before the frames pass, since the balloon leaves this height. place() puts the statue
    // at the same height, so its first child has to end up here.
    const float ground = balloon.position().y;
    frames(120);
    EXPECT_GT(balloon.position().y, ground + 3);
    EXPECT_NEAR(statue.child(0)->position().y, ground, 1e-3f);
    EXPECT_NEAR(turned(pillar), 86, 1);
    EXPECT_GT(turned(crystals), 60);
    EXPECT_NEAR(turned(sails), 80, 3);
    EXPECT_NEAR(hull.localPosition().z, 4, 0.2f);
}

TEST_F(LivingBuildings, ASwipeAtTheForkLeadsToTheOtherPath) {
    begin({1, 9});
    while (GroundManager::Instance()->curGround->mapID != 9) frame();
    // Kept because curGround moves on to the next piece, while the checks below still measure
    // along this one.
    const Ref<Ground> piece = GroundManager::Instance()->curGround;
    while (piece->object().pointToLocal(position()).z < 24) frame();
    press(engine::Key::Right);
    int underGate = 0;
    const auto along = [&] { return piece->object().pointToLocal(position()).z; };
    while (along() < 200) {
        frame();
        const Ref<engine::Collider> ground = player().curCollider;
        // A frame without a collider under the runner adds nothing, and the name is read just when
        // there is one.
        underGate += ground && ground->object().name() == "Threshold";
        EXPECT_LT(heightOfFeet(), 0.15f) << along();
    }
    EXPECT_GT(underGate, 2);
    EXPECT_EQ(piece->curRoadID, 2);
    EXPECT_EQ(state().trackId, 0);
    while (GroundManager::Instance()->curGround == piece) frame();
    frames(120);
    EXPECT_LT(heightOfFeet(), 0.05f) << "the paths have met again";
}
