/*
 * Drives a CharacterController over generated roads and boxes and checks where it stands after its
 * moves, which sides it reports and whom it tells of a hit. makeRunner() builds the object under
 * test: a controller plus a Runner, which records the colliders it is told about and can destroy
 * them from inside the callback. A test asks for displacements through move(), one call per
 * simulated frame at 60 frames a second, and then reads the object's position. The controller adds
 * no gravity of its own here, so falls and jumps are part of the displacement passed in. Most
 * heights are compared with 0.08, the skin left between feet and ground.
 */
#include "engine/physics/character_controller.h"
#include "tests/engine/physics/scenery.h"

using namespace engine;

namespace {

struct Runner : Component {
    DESCRIBED(Runner)
public:
    // Names in the order of the hits, kept as strings so that they outlive colliders that
    // endsOther destroys.
    std::vector<std::string> touched;
    bool endsOther = false;

    // Dereferences the lookup at once, so the object must carry a CharacterController whenever
    // this is called.
    CharacterController& controller() { return *object().get<CharacterController>(); }
    void onControllerHit(const ControllerHit& hit) override {
        touched.push_back(hit.collider.object().name());
        // The name is read before this line because the collider and its object are gone after it.
        // It runs inside move(), so the controller has to cope with losing what it has just hit.
        if (endsOther) destroyNow(&hit.collider.object());
    }
};
DESCRIBE(Runner, Component)

// Feet at `feet`, as the game places runners: a skin's width above the ground.
Runner& makeRunner(Vector3 feet) {
    SceneObject& object = SceneObject::create("runner");
    auto& controller = object.add<CharacterController>();
    // Lifting the capsule's centre by 1 puts the object's position at its feet, which is how gap()
    // and the tests read it.
    controller.setCenter({0, 1, 0});
    object.setPosition(feet + Vector3{0, controller.skinWidth, 0});
    return object.add<Runner>();
}

// Height of the feet above a road that they run along.
float gap(Runner& runner, float ground) {
    return runner.object().position().y - ground;
}

// Rise of a straight slope after z units, negative downhill: slopeAt(100, 20) is about 36.4.
float slopeAt(float z, float degrees) {
    return z * std::tan(degrees * degreesToRadians);
}

}

// Runs each road at three paces, once steering along the piece underfoot and once straight ahead,
// and checks contact, reported sides, progress and height after every move. Steering level means
// that the controller itself has to follow the ground up and down.
TEST(Controller, StaysGroundedOnEveryRoadAtEveryPace) {
    // Level, up, crest, down, foot, a wave, and pieces that don't quite fit together.
    const struct {
        const char* name;
        std::function<float(float)> height;
        // How far the height above the road may stray from 0.08. Slopes need room because the
        // capsule's bottom is round: with radius 0.5 and skin 0.08 on 30 degrees, its lowest point
        // is 0.58 / cos 30 - 0.5 = 0.17 above the road, which is 0.09 off.
        float tolerance;
    } roads[] = {
        {"level", [](float) { return 0.0f; }, 0.001f},
        {"up", [](float z) { return slopeAt(z, 20); }, 0.06f},
        {"down", [](float z) { return -slopeAt(z, 30); }, 0.1f},
        {"crest", [](float z) { return -std::abs(slopeAt(z - 100, 20)); }, 0.3f},
        {"valley", [](float z) { return std::abs(slopeAt(z - 100, 20)); }, 0.3f},
        {"wave", [](float z) { return 3 * std::sin(z * 0.1f); }, 0.2f},
        {"joints", [](float z) { return std::fmod(std::floor(z / 8), 2.0f) * 0.05f; }, 0.08f},
    };
    for (const auto& road : roads)
        for (const float pace : {5.0f, 30.0f, 100.0f})
            for (const bool alongRoad : {true, false}) {
                MeshCollider& ground = makeRoad(road.name, {}, 200, 1, road.height);
                Runner& runner = makeRunner({0, road.height(1), 1});
                // Presses the runner down onto the road first, so that the loop starts from
                // contact.
                runner.controller().move({0, -0.3f, 0});
                const float step = pace / 60;
                const std::string place = std::string(road.name) + " at " + std::to_string(pace) +
                                          (alongRoad ? " along" : " level");
                // Stops short of the road's end at 200, since a step at pace 100 is 1.67 long. A
                // runner that gets stuck fails the progress check below, which also ends the loop.
                while (runner.object().position().z < 195) {
                    const Vector3 at = runner.object().position();
                    // The direction of the piece under the feet, as roads tell it, or just forward.
                    const float begin = std::floor(at.z), rise = road.height(begin + 1) - road.height(begin);
                    // Normalizing keeps the pace along the slope, so the progress in z is smaller
                    // than the step on a slope: about 0.94 of it at 20 degrees.
                    const Vector3 way = Vector3{0, alongRoad ? rise : 0, 1}.normalized() * step;
                    const uint8_t sides = runner.controller().move(way);
                    const Vector3 now = runner.object().position();
                    ASSERT_TRUE(runner.controller().isGrounded()) << place << " z " << now.z;
                    // Equality, not a bit test: a joint between pieces that counted as a wall
                    // would add Sides and fail here.
                    ASSERT_EQ(sides, CharacterController::Below) << place << " z " << now.z;
                    ASSERT_NEAR(now.z - at.z, way.z, 0.02f * step + 1e-3f) << place << " z " << now.z;
                    // The mesh is straight between whole z, so the expected height is interpolated
                    // between the two rows around the runner instead of taken from the height
                    // function. Between 7 and 8 the "joints" road is therefore a ramp from 0 to
                    // 0.05, not a step.
                    ASSERT_NEAR(
                        gap(runner, lerp(road.height(std::floor(now.z)), road.height(std::floor(now.z) + 1),
                                         now.z - std::floor(now.z))),
                        0.08f, road.tolerance)
                        << place << " z " << now.z;
                }
                // All roads start at the origin, so one left behind would lie inside the next.
                destroyNow(&ground.object());
                destroyNow(&runner.object());
            }
}

TEST(Controller, RunsOverPiecesThatDontQuiteFit) {
    for (int i = 0; i < 20; ++i) {
        const float z = static_cast<float>(i) * 8, height = i % 2 ? 0.05f : 0.0f;
        if (i % 3)
            makeRoad("road", {0, height, z + 0.02f}, 8, 1, [](float) { return 0.0f; });
        else
            makeBox("roof", {0, height - 0.5f, z + 4}, {12, 1, 7.9f});
    }
    for (const float pace : {5.0f, 30.0f, 100.0f}) {
        Runner& runner = makeRunner({0, 0.02f, 1});
        while (runner.object().position().z < 155) {
            const float before = runner.object().position().z;
            ASSERT_EQ(runner.controller().move({0, 0, pace / 60}), CharacterController::Below) << before;
            ASSERT_TRUE(runner.controller().isGrounded()) << before;
            ASSERT_NEAR(runner.object().position().z - before, pace / 60, 1e-3f);
            // Measured from the middle of the two heights: feet at 0.08 or 0.13 are 0.055 or 0.105
            // above 0.025, and both lie within 0.03 of 0.08.
            ASSERT_NEAR(gap(runner, 0.025f), 0.08f, 0.03f) << before;
        }
        destroyNow(&runner.object());
    }
}

TEST(Controller, AJumpLeavesTheGroundAtOnceAndLandsAgain) {
    for (const float slope : {-25.0f, 0.0f, 10.0f}) {
        makeRoad("road", {}, 300, 1, [=](float z) { return slopeAt(z, slope); });
        for (const float pace : {0.0f, 10.0f, 30.0f, 100.0f}) {
            const std::string place = std::to_string(slope) + " degrees at " + std::to_string(pace);
            Runner& runner = makeRunner({0, slopeAt(5, slope) + 0.05f, 5});
            // Settles the runner at its pace. The vertical part follows the slope, and the extra
            // 0.01 per frame presses it down.
            for (int i = 0; i < 3; ++i)
                runner.controller().move({0, slopeAt(pace, slope) / 60 - 0.01f, pace / 60});
            ASSERT_TRUE(runner.controller().isGrounded());
            // The second jump follows in the frame after the landing.
            for (int jump = 0; jump < 2; ++jump) {
                float speed = 15, highest = 0;
                int frames = 0;
                do {
                    // The jump speed is added to the speed of the slope, so that height above the
                    // road follows the same curve on every slope.
                    runner.controller().move({0, (speed + slopeAt(pace, slope)) / 60, pace / 60});
                    speed -= 50.0f / 60;
                    highest = std::max(highest, gap(runner, slopeAt(runner.object().position().z, slope)));
                    // Ground contact in these first frames would mean that the controller pulled
                    // the runner back down.
                    if (++frames < 10) {
                        ASSERT_FALSE(runner.controller().isGrounded()) << place << " frame " << frames;
                    }
                } while (!runner.controller().isGrounded() && frames < 100);
                // A start at 15 with 50 of gravity lasts 2 * 15 / 50 = 0.6 seconds, or 36 frames.
                // The rise sums to about 2.375, to which the gap of 0.08 is added.
                EXPECT_NEAR(frames, 36, 3) << place;
                EXPECT_NEAR(highest, 2.4f, 0.2f) << place;
            }
            destroyNow(&runner.object());
        }
        destroyNow(SceneObject::find("road"));
    }
}

TEST(Controller, ClimbsStepsButNoWalls) {
    makeRoad("road", {}, 50, 2, [](float) { return 0.0f; });
    BoxCollider& block = makeBox("block", {0, 0, 10}, {12, 2, 4});
    for (const float pace : {3.0f, 30.0f})
        for (const float height : {0.1f, 0.28f, 0.5f, 1.5f}) {
            // The block is 2 high, so a centre at height - 1 puts its top at exactly height.
            block.object().setPosition({0, height - 1, 10});
            Runner& runner = makeRunner({0, 0, 5});
            bool isHindered = false;
            // Enough frames to cover 5.5 units: 110 at pace 3, 11 at pace 30.
            for (int i = 0; i < static_cast<int>(5.5f * 60 / pace); ++i) {
                isHindered |= runner.controller().move({0, 0, pace / 60}) & CharacterController::Sides;
                EXPECT_TRUE(runner.controller().isGrounded()) << height;
            }
            const bool climbs = height < 0.3f;
            EXPECT_EQ(isHindered, !climbs) << height << " at " << pace;
            EXPECT_NEAR(gap(runner, climbs ? height : 0), 0.08f, 0.01f) << height << " at " << pace;
            // A free runner gets from 5 to 10.5, on top of the block. A stopped one stands before
            // the face at 8, less the radius 0.5 and the skin 0.08, which gives 7.42.
            EXPECT_NEAR(runner.object().position().z, climbs ? 10.5f : 7.42f, 0.1f)
                << height << " at " << pace;
            destroyNow(&runner.object());
        }
}

TEST(Controller, SlidesAlongWallsAndNotUpSteepSlopes) {
    makeRoad("road", {}, 50, 2, [](float z) { return z < 20 ? 0 : slopeAt(z - 20, 60); });
    makeBox("wall", {3, 0, 10}, {1, 6, 20}).object().setEulerAngles({0, 20, 0});
    Runner& runner = makeRunner({0, 0, 5});
    // Walks diagonally into the turned wall. Without sliding it would stick at the first contact
    // and not pass z = 9.
    for (int i = 0; i < 60; ++i) runner.controller().move({0.1f, 0, 0.1f});
    EXPECT_GT(runner.object().position().z, 9);
    EXPECT_TRUE(runner.controller().touchedSides() & CharacterController::Sides);
    EXPECT_NEAR(gap(runner, 0), 0.08f, 0.01f);
    // Asks for 40 units forward, far more than the way to the 60 degree slope at z = 20, so only
    // the slope can keep the runner below it.
    for (int i = 0; i < 200; ++i) runner.controller().move({-0.01f, 0, 0.2f});
    EXPECT_LT(runner.object().position().z, 20);
    EXPECT_NEAR(gap(runner, 0), 0.08f, 0.05f);
    // Through the air it is stopped by ceilings.
    makeBox("ceiling", runner.object().position() + Vector3{0, 4, 0}, {9, 1, 9});
    // Asks for 3 units of rise. The ceiling's underside is 3.5 above the feet and the head 2 above
    // them, so 1.5 less the skin is left.
    for (int i = 0; i < 10; ++i) runner.controller().move({0, 0.3f, 0});
    EXPECT_EQ(runner.controller().touchedSides(), CharacterController::Above);
    EXPECT_NEAR(runner.object().position().y, 0.08f + 1.5f - 0.08f, 0.02f);
}

TEST(Controller, FallsOffLedgesAndFastOntoGround) {
    makeBox("roof", {0, 2, 0}, {6, 1, 10});
    makeBox("floor", {0, -0.5f, 0}, {60, 1, 60});
    Runner& runner = makeRunner({0, 2.5f, 3});
    runner.controller().move({0, 0, 0.1f});
    EXPECT_TRUE(runner.controller().isGrounded());
    // Carries the runner from 3.1 to 5.6, past the roof's edge at 5 by more than its radius. The
    // height must stay at 2.58, as no downward movement was asked for.
    for (int i = 0; i < 5; ++i) runner.controller().move({0, 0, 0.5f});
    EXPECT_FALSE(runner.controller().isGrounded());
    EXPECT_NEAR(runner.object().position().y, 2.58f, 0.01f);
    // One move of 40 against a drop of 2.5: the floor has to stop it midway.
    runner.controller().move({0, -40, 0.5f});
    EXPECT_TRUE(runner.controller().isGrounded());
    EXPECT_NEAR(runner.object().position().y, 0.08f, 0.01f);
}

// The trigger and the runner's own sword stand in the way of the first move, yet only the floor
// may be reported and the full 4 units covered.
TEST(Controller, TellsWhatItTouchedAndPassesTriggersAndItself) {
    Collider& floor = makeBox("floor", {0, -0.5f, 0}, {60, 1, 60});
    makeBox("volume", {0, 1, 2}, {9, 9, 1}, true);
    Collider& wall = makeBox("wall", {0, 1, 6}, {9, 9, 1});
    Runner& runner = makeRunner({0, 0, 0});
    makeBox("sword", {0, 1, 0.6f}, {1, 1, 1}, false, &runner.object());
    runner.controller().move({0, 0, 4});
    EXPECT_EQ(runner.touched, std::vector<std::string>{"floor"});
    EXPECT_NEAR(runner.object().position().z, 4, 1e-3f);
    runner.touched.clear();
    runner.endsOther = true;
    // The references to floor and wall dangle once the callback has destroyed them, whereas a Ref
    // can still be asked whether its object exists.
    const Ref<SceneObject> ended[] = {&floor.object(), &wall.object()};
    runner.controller().move({0, 0, 4});
    EXPECT_EQ(runner.touched.size(), 2u);
    EXPECT_FALSE(ended[0] || ended[1]);
    runner.controller().setEnabled(false);
    EXPECT_EQ(runner.controller().move({0, 0, 4}), 0);
    // Covers both moves: the wall's face at 5.5 held the second one below 5, and the disabled
    // controller did not move at all.
    EXPECT_LT(runner.object().position().z, 5);
}

TEST(Controller, IsPushedOutOfWhatMovesIntoIt) {
    makeBox("floor", {0, -0.5f, 0}, {60, 1, 60});
    BoxCollider& wall = makeBox("wall", {5, 1, 0}, {2, 4, 9});
    Runner& runner = makeRunner({0, 0, 0});
    for (int i = 0; i < 40; ++i) {
        wall.object().setPosition(wall.object().position() - Vector3{0.2f, 0, 0});
        // A move of zero must still resolve overlap. The wall's face goes from 4 to -4 and reaches
        // the runner's side at 0.5 in the 18th frame, and from then on pushes it along.
        runner.controller().move({});
        EXPECT_LE(runner.object().position().x + 0.5f, wall.object().position().x - 1 + 0.01f);
        EXPECT_TRUE(runner.controller().isGrounded());
    }
}
