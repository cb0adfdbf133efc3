/*
 * Checks the flight of a box that was hit, the object that clears obstacles it touches, and the
 * mechanism that shows its model. The flight is a function of the time since its start, so the
 * first tests ask for single moments, and the last one steps through delay, flight and reset. The
 * behaviours need overlapping volumes or a direct call.
 */
#include "game/obstacles/obstacle/box_group_hit_fly.h"
#include "game/obstacles/obstacle/extra_behaviours.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/road/triggers/mechanism.h"

#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;
using engine::SceneObject;
using engine::Vector3;

struct FlyingBox : testing::Test {
    SceneObject& box = SceneObject::create("Box");
    BoxHitFlyData flight;

    void SetUp() override {
        box.setPosition({1, 2, 3});
        flight.box = &box;
        flight.duration = 3;
    }
    Vector3 way(float time) {
        // A flight has to be started before a moment of it is set.
        flight.OnStart();
        flight.UpdateParabola(time);
        return box.position() - Vector3{1, 2, 3};
    }
};

TEST_F(FlyingBox, SlowsDownSidewaysAndFalls) {
    flight.velocity = {2, 10, 5};
    // After half a second the height is 10 * 0.5 - 10 * 0.25 = 2.5. Ahead, the speed of 5 is used
    // up after 1 s, and the box stays at 2.5 instead of coming back.
    flight.acceleration = {3, -20, -5}; // to the side it would speed up, and stays
    const struct {
        float time;
        Vector3 way;
    } cases[] = {{0.5f, {0, 2.5f, 1.875f}}, {1, {0, 0, 2.5f}}, {2, {0, -20, 2.5f}}};
    for (const auto& expected : cases)
        EXPECT_LT(distance(way(expected.time), expected.way), 0.001f) << expected.time;
}

TEST_F(FlyingBox, SpinsUntilItsDragHasStoppedIt) {
    flight.angular = {0, 90, 0};
    flight.angularDrag = 45;
    // After 1 s it has turned 90 - 22.5 = 67.5 degrees; at 2 s the spin is spent and 90 remains.
    for (const auto& [time, turned] : {std::pair{1.0f, 67.5f}, {2.0f, 90.0f}, {3.0f, 90.0f}}) {
        way(time);
        EXPECT_NEAR(box.eulerAngles().y, turned, 0.01f) << time;
    }
}

TEST_F(FlyingBox, WaitsThenFliesAndCanBePutBack) {
    flight.delay = 0.5f;
    flight.velocity = {0, 0, 10};
    flight.OnStart();
    // The third step reaches 0.6 s, 0.1 beyond the delay, and so already moves the box by 1.
    for (const float z : {3.0f, 3.0f, 4.0f, 6.0f}) {
        flight.OnUpdate(0.2f);
        EXPECT_NEAR(box.position().z, z, 0.001f);
    }
    flight.OnStart(); // it flies already
    EXPECT_NEAR(flight.curTime, 0.3f, 0.001f);
    flight.Reset();
    EXPECT_EQ(box.position().z, 3);
    // After a reset, time alone doesn't set it off; it needs another start.
    flight.OnUpdate(1);
    EXPECT_EQ(box.position().z, 3);
}

static SceneObject& volume(const char* tag, Vector3 place) {
    SceneObject& object = SceneObject::create("Volume");
    object.setTag(tag);
    object.setPosition(place);
    object.add<engine::SphereCollider>().setTrigger(true);
    return object;
}

TEST(ExtraBehaviours, ATroublemakerClearsObstaclesAway) {
    SceneObject& obstacle = volume("Obstacle", {5, 0, 0});
    obstacle.add<ObstacleComponent>();
    // Stands on the same spot as the obstacle, so that distance can't be why it stays.
    SceneObject& bystander = volume("Untagged", {5, 0, 0});
    SceneObject& troublemaker = volume("Troublemaker", {});
    troublemaker.add<Troublemaker>();
    engine::frame::advance(0.02f);
    EXPECT_TRUE(obstacle.activeSelf());
    troublemaker.setPosition({5, 0, 0});
    engine::frame::advance(0.04f);
    EXPECT_FALSE(obstacle.activeSelf());
    EXPECT_TRUE(bystander.activeSelf());
}

TEST(ExtraBehaviours, AMechanismWakesOnce) {
    SceneObject& place = SceneObject::create("Place");
    auto& mechanism = place.add<Mechanism>();
    // The empty call must not count, as the later one still has to show the model.
    mechanism.Wake(); // has nothing to show
    mechanism.model = &SceneObject::create("Model", &place);
    mechanism.model->setActive(false);
    mechanism.Wake();
    EXPECT_TRUE(mechanism.model->activeSelf());
}
