/*
 * Sets up an endless run on an empty road and puts enemies on it for the tests built on this
 * fixture. place() builds a placement from code, and the enemy itself appears in a later frame,
 * once the runner is near enough. Between the two a test can still change the placement's fields.
 * living() and pooled() then tell which enemies are in the scene and which wait to be used again.
 */
#pragma once

#include "game/enemies/enemy_control.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "tests/game/run/run_test.h"

// These are enemy ids and start at 1, so a kind's template is at kind - 1 in the spawn manager's
// list.
enum Kind : int32_t { Bomb = 1, Fire, Fly, Green, Mouse };

// An endless run over an empty road.
struct Enemies : RunTest {
    void SetUp() override {
        begin({6}); // nothing lies there
        frames(10);
    }

    // A placement on the runner's lane. The enemy comes 30 units from ahead of it.
    static game::EnemyControl& place(Kind kind, float ahead, float distance = 40) {
        // A copy is moved ahead, which leaves the runner's own track data alone.
        game::EnemyTrackInfo there = *player().playerTrackInfo;
        engine::SceneObject& object = engine::SceneObject::create("enemy", &there.curGround->object());
        auto& control = object.add<game::EnemyControl>();
        control.MoveForward(there, ahead, false);
        object.setPose(there.GetCurrentPosition(), control.GetQuaternionLerp(there));
        control.trackPointIn = there.trackPoint;
        control.enemyId = kind;
        control.distance = distance;
        control.start = &engine::SceneObject::create("start", &object);
        control.start->setLocalPosition({0, 0, 30});
        control.end = &engine::SceneObject::create("end", &object);
        control.Init();
        return control;
    }
    static std::vector<game::EnemyBase*> living() {
        return engine::SceneObject::findComponents<game::EnemyBase>();
    }
    static game::EnemyBase& comes(Kind kind = Green, float ahead = 39) {
        // 39 ahead is inside the default distance of 40, so a single frame is enough for the enemy
        // to appear.
        place(kind, ahead);
        frame();
        return *living().back();
    }
    static int health() { return state().healthy->HealthyValue(); }
    static size_t pooled() {
        size_t count = 0;
        // The pools are not for enemies alone and may hold empty entries, so both are checked
        // before counting.
        for (const auto& [name, pool] : game::SpawnManager::Instance()->objectDicPool)
            for (const auto& object : pool)
                if (object && object->get<game::EnemyBase>()) ++count;
        return count;
    }
};
