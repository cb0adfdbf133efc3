// Costs of physics in a busy street. `allocations` counts those of one round in steady running.
#include "engine/physics/physics.h"
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/collision_mesh.h"
#include "engine/scene/frame.h"
#include "tests/bench/allocations.h"

#include <array>
#include <random>

using namespace engine;

namespace {

// The fixed seed repeats the same street in each process. All benchmarks draw from this one
// source, so which of them ran before changes the places a later one gets.
std::mt19937 source(3);
float draw(float a, float b) {
    return std::uniform_real_distribution<float>(a, b)(source);
}

// Turns the box about the upright axis by a random angle, so it draws once more after the caller's
// draws for the position. The scene keeps the object; callers remove it with destroyNow.
SceneObject& makeBox(Vector3 position, Vector3 size, bool isTrigger) {
    SceneObject& object = SceneObject::create("box");
    object.setPose(position, Quaternion::euler(0, draw(0, 360), 0));
    auto& box = object.add<BoxCollider>();
    box.setSize(size);
    box.setTrigger(isTrigger);
    return object;
}

// A strip 12 wide, from x -6 to 6, with five points across and a row every 0.5. Its height is a
// sine between -1 and 1. 250 rows make 2,000 triangles over a length of 125.
std::shared_ptr<CollisionMesh> makeRoad(int rows) {
    std::vector<Vector3> positions;
    std::vector<uint32_t> corners;
    // One line of points more than there are rows, as each row of squares needs both its edges.
    for (int row = 0; row <= rows; ++row)
        for (int column = 0; column <= 4; ++column)
            positions.push_back({static_cast<float>(column) * 3 - 6, std::sin(static_cast<float>(row) * 0.1f),
                                 static_cast<float>(row) * 0.5f});
    for (uint32_t row = 0; row < static_cast<uint32_t>(rows); ++row)
        for (uint32_t column = 0; column < 4; ++column) {
            // a is a corner of the square and b the one behind it in the next row. Row 1, column 2
            // gives 7 and 12, so the triangles are 7, 12, 8 and 8, 12, 13. Both wind the same way,
            // so they face the same side.
            const uint32_t a = row * 5 + column, b = a + 5;
            corners.insert(corners.end(), {a, b, a + 1, a + 1, b, b + 1});
        }
    return std::make_shared<CollisionMesh>(std::move(positions), std::move(corners));
}

// 2,000 boxes along a street; 200 of them move before each round.
class Street {
public:
    Street() {
        for (int i = 0; i < 2000; ++i) {
            // Every second box is a trigger. The movers have even numbers, so all 200 of them are
            // solid.
            SceneObject& box = makeBox({draw(-20, 20), draw(0, 4), i * 0.5f}, {1, 2, 1}, i % 2);
            if (i % 10 == 0) movers_.push_back(&box);
        }
        // Lets the physics run with the new boxes before anything is measured.
        for (int i = 0; i < 100; ++i) frame::advance(frame::fixedStep);
    }
    // Walks through a copy of the roots, since destroying objects may change the list itself. It
    // clears the whole scene, not just the boxes, so the next benchmark starts without them.
    ~Street() {
        for (SceneObject* root : std::vector(SceneObject::roots())) destroyNow(root);
        frame::advance(0.001f);
    }
    // Turns round each time: first 0.5 back, then 0.5 forward. The movers change place before each
    // round but never drift away from where they were built.
    void move() {
        way_ = -way_;
        for (SceneObject* mover : movers_) mover->setPosition(mover->position() + way_);
    }

private:
    std::vector<SceneObject*> movers_;
    Vector3 way_{0, 0, 0.5f};
};

void thousandRays(benchmark::State& state) {
    Street street;
    physics::Hit hit;
    measure(state, [&] {
        street.move();
        // The rays start at 20, above the highest boxes, and slant down; 100 is far enough to pass
        // through the whole street. Moving the boxes and drawing the places is part of the
        // measured round.
        for (int i = 0; i < 1000; ++i)
            benchmark::DoNotOptimize(
                physics::raycast({{draw(-20, 20), 20, draw(0, 1000)}, {0.1f, -1, 0.3f}}, 100, hit));
    });
}
BENCHMARK(thousandRays)->Unit(benchmark::kMicrosecond);

void hundredBoxCasts(benchmark::State& state) {
    Street street;
    std::array<physics::Hit, 20> hits;
    measure(state, [&] {
        street.move();
        // Starts stay below 900, so a sweep of 60 ends before the street does at 1000. All casts
        // reuse one array of 20 hits.
        for (int i = 0; i < 100; ++i)
            benchmark::DoNotOptimize(physics::boxCastAll({draw(-20, 20), 1, draw(0, 900)}, {0.5f, 10, 10},
                                                         Vector3::forward(), {}, 60, hits));
    });
}
BENCHMARK(hundredBoxCasts)->Unit(benchmark::kMicrosecond);

// 2,000 triangles, built and given to the collider.
void replaceMesh(benchmark::State& state) {
    auto& road = SceneObject::create("road").add<MeshCollider>();
    measure(state, [&] {
        road.setMesh(makeRoad(250));
        // Asks for a hit after each change, so work that the collider might put off until the
        // first query is measured too. The ray goes down at row 100 and meets the road within its
        // 20.
        benchmark::DoNotOptimize(physics::raycast({{0, 9, 50}, {0, -1, 0}}, 20));
    });
    destroyNow(&road.object());
}
BENCHMARK(replaceMesh)->Unit(benchmark::kMicrosecond);

// A fixed step with 100 movers that run through 500 triggers.
void moversThroughTriggers(benchmark::State& state) {
    std::vector<SceneObject*> movers, all;
    for (int i = 0; i < 500; ++i) all.push_back(&makeBox({draw(-5, 5), 1, draw(0, 500)}, {2, 2, 0.1f}, true));
    for (int i = 0; i < 100; ++i) {
        movers.push_back(&makeBox({draw(-5, 5), 1, draw(0, 500)}, {1, 2, 1}, false));
        movers.back()->add<Body>();
    }
    measure(state, [&] {
        for (SceneObject* mover : movers) {
            Vector3 place = mover->position() + Vector3{0, 0, 2};
            // Puts a mover back at the start when it leaves the stretch with the triggers: from
            // 499 it would reach 501 and goes to 0. So the load stays alike however many rounds
            // are run.
            if (place.z > 500) place.z = 0;
            mover->setPosition(place);
        }
        frame::advance(frame::fixedStep);
    });
    for (SceneObject* object : all) destroyNow(object);
    for (SceneObject* object : movers) destroyNow(object);
}
BENCHMARK(moversThroughTriggers)->Unit(benchmark::kMicrosecond);

// Ten runners on a wavy road of triangles with triggers along it, one move each.
void tenControllers(benchmark::State& state) {
    for (int i = 0; i < 1000; ++i) makeBox({draw(-5, 5), 1, draw(0, 1000)}, {2, 2, 1}, true);
    SceneObject::create("road").add<MeshCollider>().setMesh(makeRoad(2000));
    std::vector<CharacterController*> runners;
    for (int i = 0; i < 10; ++i) {
        SceneObject& runner = SceneObject::create("runner");
        runners.push_back(&runner.add<CharacterController>());
        runners.back()->setCenter({0, 1, 0});
        // Starts above the road, whose crests reach only 1.
        runner.setPosition({draw(-5, 5), 3, draw(0, 50)});
    }
    measure(state, [&] {
        for (CharacterController* runner : runners) {
            // Half a unit forward is one row of the road; the small step down keeps the runner
            // pressed to its waves.
            runner->move({0, -0.05f, 0.5f});
            const Vector3 place = runner->object().position();
            // Puts back whoever nears the end of the road at 1000 or has fallen off its side. The
            // road never goes below -1, so -5 is surely beneath it.
            if (place.z > 900 || place.y < -5) runner->object().setPosition({place.x, 3, 10});
        }
    });
}
BENCHMARK(tenControllers)->Unit(benchmark::kMicrosecond);

}

BENCHMARK_MAIN();
