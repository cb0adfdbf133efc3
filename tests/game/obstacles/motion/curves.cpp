/*
 * Checks the motion of a part along a curve through given points, by time. The fixture keeps an
 * owner, a part below it and the settings; show() loads the settings into the curve, and at() asks
 * for the place at a time. Another test steps the engine's frame clock instead and reads the place
 * as an offset.
 */
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"

#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct Curves : testing::Test {
    SceneObject& owner = SceneObject::create("owner");
    SceneObject& part = SceneObject::create("part", &owner);
    SplineObstacleAttribute curve;
    ObstacleComponentFieldInfo info;

    void SetUp() override {
        // Away from the origin, so that a place in the world cannot pass for one measured from the
        // owner.
        owner.setPosition({0, 0, 100});
        info.moveSpeed = 1;
        info.splineNodePos = {{0, 0, 0}, {4, 0, 4}, {-4, 0, 4}};
        info.splineNodeRot.assign(3, {});
        // A round of 9 seconds: a closed curve of three points has three legs of 3 seconds, an
        // open one two legs of 4.5.
        curve.Duration = 9;
        curve.Init(&owner, &part);
    }
    void show(bool isClosed, bool isLoop) {
        info.AutoClose = isClosed;
        info.isLoop = isLoop;
        curve.Deserialize(info, &owner);
        curve.Reset();
    }
    // The place at a time, from the owner.
    Vector3 at(float seconds) {
        // Times are counted from the start, so the clock is set back first. The step of zero
        // length then shows the place for the time just reached without adding to it.
        curve.updateTime = 0;
        curve.Update(seconds);
        curve.Update(0);
        return part.localPosition();
    }
};

TEST_F(Curves, PassTheirPointsInTime) {
    struct Case {
        bool isClosed, isLoop;
        float time;
        Vector3 place;
    };
    // Past its end a curve stays at its last place: the first point if closed, the last if open.
    // With a loop it goes on, so 12 seconds is 9 + 3 and gives the second point.
    for (const Case& c : std::initializer_list<Case>{{true, false, 3, {4, 0, 4}},
                                                     {true, false, 6, {-4, 0, 4}},
                                                     {true, false, 9, {}},
                                                     {true, false, 20, {}},
                                                     {true, true, 12, {4, 0, 4}},
                                                     {false, false, 4.5f, {4, 0, 4}},
                                                     {false, false, 9, {-4, 0, 4}},
                                                     {false, false, 20, {-4, 0, 4}}}) {
        show(c.isClosed, c.isLoop);
        EXPECT_LT(distance(at(c.time), c.place), 1e-3) << c.time;
    }
    // Double speed halves the time, so the open curve is at its end after 4.5 seconds.
    info.moveSpeed = 2;
    show(false, false);
    EXPECT_LT(distance(at(4.5f), {-4, 0, 4}), 1e-3);
    // The way is smooth, and nothing stands behind it but its points.
    show(true, true);
    Vector3 last = at(0);
    // At double speed 900 steps of 0.005 cover one full round, so a jump at a point or where the
    // curve closes would be noticed.
    for (int i = 1; i < 900; ++i) {
        const Vector3 place = at(static_cast<float>(i) * 0.005f);
        ASSERT_LT(distance(place, last), 0.05f);
        last = place;
    }
    // The part and three points. The curve was loaded many times by now, so old points have to be
    // replaced and not added to.
    EXPECT_EQ(owner.childCount(), 4);
    EXPECT_EQ(owner.child(3)->name(), "pivot03");
}

TEST_F(Curves, TooFewPointsLeaveThePartWhereItIs) {
    // An open curve needs two points. With fewer, the part is left alone, and the offset is set to
    // zero and reported as over at once.
    for (const size_t count : {0u, 1u}) {
        info.splineNodePos.resize(count);
        show(false, false);
        part.setLocalPosition({1, 2, 3});
        EXPECT_EQ(at(1), Vector3(1, 2, 3));
        Vector3 offset{1, 1, 1};
        EXPECT_TRUE(curve.UpdateLocalPos(offset));
        EXPECT_EQ(offset, Vector3());
    }
    // A closed curve, by contrast, makes do with one point and holds the part there.
    info.splineNodePos = {{0, 0, 2}};
    show(true, true);
    EXPECT_LT(distance(at(1), {0, 0, 2}), 1e-3);
}

TEST_F(Curves, TellAnEnemyItsOffset) {
    curve.isLocal = true;
    show(true, false);
    Vector3 offset;
    bool isOver = false;
    int count = 0;
    for (; !isOver && count < 200; ++count) {
        engine::frame::advance(0.1f);
        isOver = curve.UpdateLocalPos(offset);
        // The first call tells the place at time 0, so the 31st, with count at 30, tells that at 3
        // seconds: the second point.
        if (count == 30) {
            EXPECT_LT(distance(offset, {4, 0, 4}), 0.01);
        }
    }
    // Steps of 0.1 seconds make 90 calls for the 9 seconds.
    EXPECT_NEAR(count, 90, 1);
}

}
