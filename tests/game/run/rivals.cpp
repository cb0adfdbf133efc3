/*
 * Puts a second runner into the player's run and checks that its moves leave the player's track,
 * road, state and shared instances as they were. Each test begins a run first, because add() steps
 * a frame and the checks read both the player and GroundManager. The last test has no rival: it
 * sends a message upwards from a child of the player and expects false.
 */
#include "tests/game/run/run_test.h"

#include "game/road/pieces/ground.h"
#include "game/run/player/healthy.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/ships_control.h"
#include "game/track/data/spline.h"

#include "engine/resources/resources.h"

using namespace game;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;

// Another runner on the player's road.
struct Rivals : RunTest {
    static CharacterControl& add(Vector3 place) {
        SceneObject& object = SceneObject::create("Rival");
        object.setPosition(place);
        object.add<engine::CharacterController>();
        auto& character = object.add<Character>();
        auto& running = object.add<Running>();
        auto& spline = object.add<SplineRun>();
        auto& control = object.add<CharacterControl>();
        // Linked before frame() below, so the rival's parts know each other by the time the scene
        // next advances.
        character.playerCtrl = &control;
        control.character = &character;
        control.running = &running;
        control.splineRun = &spline;
        frame();
        return control;
    }
};

TEST_F(Rivals, LeaveThePlayersPlaceOnTheRoadAlone) {
    begin({1, 2, 3, 4, 5, 6}, 25);
    frames(200);
    CharacterControl& rival = add(position() + player().object().forward() * 25);
    const Ref<GroundManager> roads = GroundManager::instance;
    for (int i = 0; i < 200; ++i) {
        frame();
        // A copy, because a rival's Move() that wrote into the player's track would otherwise
        // change both sides of the comparison.
        const TrackInfo then = *running().groundTrackInfo;
        const float left = roads->LastRoadDistance();
        rival.object().setPosition(position() + player().object().forward() * 25);
        rival.running->Move();
        const TrackInfo& now = *running().groundTrackInfo;
        ASSERT_EQ(now.id, then.id) << "frame " << i;
        ASSERT_EQ(now.direct, then.direct) << "frame " << i;
        ASSERT_EQ(roads->LastRoadDistance(), left) << "frame " << i;
    }
}

TEST_F(Rivals, DontSendThePlayerAlongASpline) {
    begin();
    frames(60);
    CharacterControl& rival = add(position());
    Ground& ground = *GroundManager::instance->curGround;
    ground.object().getOrAdd<Spline>();
    // From the first node to the last, so with 15 nodes {0, 14}: wherever the two stand on this
    // piece, they are on the spline. The rival moves first and must leave the player running. The
    // player's own Move() then takes the spline, which shows that it was there to be taken.
    ground.splineSegmentInfo[ground.roadID] = {{0, static_cast<int32_t>(ground.trackNode.size()) - 1}};
    rival.running->Move();
    EXPECT_TRUE(player().IsRuning());
    player().running->Move();
    EXPECT_TRUE(player().IsSplineRun());
}

TEST_F(Rivals, BringModelsOfTheirOwn) {
    begin();
    const Ref<Healthy> health = Healthy::instance;
    const Ref<ShipsControl> ships = ShipsControl::instance;
    ASSERT_TRUE(health && ships);
    clone(*engine::resources::loadTemplate("Players/Models"), &add({0, 0, 0}).object());
    EXPECT_EQ(Healthy::instance, health);
    EXPECT_EQ(ShipsControl::instance, ships);
}

// A boss's minion tells its boss so, which may be below a runner.
TEST_F(Rivals, AMinionsPainIsntTheirs) {
    begin();
    EXPECT_FALSE(SceneObject::create("Minion", &player().object()).sendUpwards("OnHurt", 1));
}
