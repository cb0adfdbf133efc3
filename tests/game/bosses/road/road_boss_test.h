/*
 * Gives the tests of the road's boss an empty straight road, a way to put the boss on it, and
 * measures of what lies ahead. meet() or meetRobot() must come before anything that uses boss,
 * robot or lead(), as the pointers are null until then. They are raw and aren't cleared when the
 * boss is destroyed.
 */
#pragma once

#include "game/bosses/road/boss_bomb.h"
#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/road/boss_manager.h"
#include "game/bosses/road/child_robot_ctrl.h"
#include "game/bosses/road/robot_boss_ctrl.h"
#include "game/pickups/pickup_spawn.h"
#include "game/run/rules/run_scope.h"
#include "tests/game/run/run_test.h"

#include "engine/resources/resources.h"

// A straight road without obstacles, and the boss of the road on it.
struct RoadBoss : RunTest {
    game::BossCtrl* boss = nullptr;
    game::RobotBossCtrl* robot = nullptr;

    void SetUp() override {
        begin({7});
        frames(30);
    }

    static game::BossManager& slot() { return *game::BossManager::instance; }
    // Ahead of the runner, on the road's middle.
    void meet(float ahead = 59) {
        const engine::Ref<engine::SceneObject> object = slot().CreateBoss(1);
        ASSERT_TRUE(object);
        // The height is the runner's own and x is 0, the middle lane; only z is moved ahead.
        object->setPose({0, position().y, position().z + ahead}, {});
        boss = object->get<game::BossCtrl>();
        robot = boss->robot->get<game::RobotBossCtrl>();
    }
    // The robot at once, without the throws before.
    void meetRobot() {
        meet();
        // With no time left for the first phase, the boss goes on to Phase2 by itself within the
        // next frames, so its usual change of state still runs.
        boss->Phase1Duration = 0;
        ASSERT_TRUE(until(5, [&] { return boss->state == game::BossCtrl::BossState::Phase2; }));
    }
    float lead() const { return game::BossCtrl::AxesDistance(player().object(), boss->object()); }
    // Lanes, from left to right.
    template <class T> std::vector<int> lanesOf() const {
        // Lanes are 3 units wide, so x = -3, 0 and 3 give -1, 0 and 1, and rounding absorbs small
        // offsets. Things up to 30 units ahead are left out. Two things in one lane give two
        // entries, and sorting makes the result independent of the order in which they were found.
        std::vector<int> lanes;
        for (const T* thing : engine::SceneObject::findComponents<T>())
            if (thing->object().position().z > position().z + 30)
                lanes.push_back(static_cast<int>(std::lround(thing->object().position().x / 3)));
        std::ranges::sort(lanes);
        return lanes;
    }
    template <class T> static size_t count() { return engine::SceneObject::findComponents<T>().size(); }
    template <class Condition> static bool until(float seconds, Condition condition) {
        for (float time = 0; time < seconds; time += frameLength) {
            if (condition()) return true;
            frame();
        }
        return condition();
    }
    static float hearts() { return state().healthy->HealthyValue(); }
};
