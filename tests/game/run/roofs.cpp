/*
 * Lays trucks and ramps on a road that has already begun and lets the player run at them without a
 * pilot. place() turns a distance along the road's nodes into a position and a direction. One test
 * wants steady progress and full health over ramps and roofs, the other wants a loss of health but
 * still a finished lane change.
 */
#include "tests/game/run/run_test.h"

#include "game/road/pieces/ground.h"
#include "game/run/player/healthy.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::Vector3;

struct Roofs : RunTest {
    // A point so far along the road, and the way on from there.
    static void place(const char* name, const Ground& road, float at, float aside = 0) {
        // Walks the stretches between nodes and takes the length of each passed one off the
        // distance. With two stretches of 30, a distance of 45 leaves 15 and lands halfway along
        // the second. Beyond the last node nothing is placed.
        for (size_t i = 0; i + 1 < road.trackNode.size(); ++i) {
            const Vector3 start = road.trackNode[i]->position(),
                          way = road.trackNode[i + 1]->position() - start;
            if (at <= way.length()) {
                const engine::Quaternion turn = engine::Quaternion::lookRotation(way);
                engine::clone(*engine::resources::loadTemplate(std::string("Obstacle/") + name),
                              start + way.normalized() * at + turn * Vector3{aside, 0, 0}, turn);
                return;
            }
            at -= way.length();
        }
    }
};

TEST_F(Roofs, ARampLeadsOntoThemOnEveryRoad) {
    for (int32_t theme = 1; theme <= 2; ++theme)
        for (int32_t map = 1; map <= 11; ++map) {
            if (!engine::resources::load<engine::TextFile>(engine::str("Segments/Road_", theme, "_", map)))
                continue;
            begin({map}, 24, 1, 0, theme);
            const Ref<Ground> road = GroundManager::Instance()->curGround;
            if (!road->splineSegmentInfo.empty()) continue; // there he keeps to the curve
            for (float at = 100; at < 330; at += 45) {
                place("TruckRamp", *road, at);
                place("Truck", *road, at + 6.5f);
                place("Truck", *road, at + 14.6f);
            }
            frames(100);
            // At most 900 frames, or 15 seconds, and no longer than he is on this piece. In each
            // 20 frames a speed of 24 would take him 8 units, so a gain of 1 or less means he is
            // stuck.
            for (int i = 0; i < 45 && GroundManager::Instance()->curGround == road; ++i) {
                const Vector3 before = position();
                frames(20);
                ASSERT_GT(distance(position(), before), 1)
                    << "stopped on " << road->object().name() << " at "
                    << distance(before, road->StartPoint()->position());
            }
            EXPECT_EQ(state().healthy->HealthyValue(), 5) << road->object().name();
        }
}

TEST_F(Roofs, WhoRunsIntoATrucksSideIsHurtNotHeld) {
    begin({1}, 20);
    const Ref<Ground> road = GroundManager::Instance()->curGround;
    // Trucks from 90 to 297, 3 to the right of the nodes, so the swipe below takes him into their
    // row after he has run beside it.
    for (float at = 90; at < 300; at += 9) place("Truck", *road, at, 3);
    frames(240);
    press(engine::Key::Right);
    frames(150);
    EXPECT_LT(state().healthy->HealthyValue(), 5);
    EXPECT_NEAR(offset(), 3, 0.1f);
}
