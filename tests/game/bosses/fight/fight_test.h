/*
 * Sets up a standing runner and gives the tests their means to call the boss, wait for it and cut
 * it. SetUp() has to run first, then meet(), and only then may boss() or fights() be used, since
 * both read BossControl::instance unchecked.
 */
#pragma once

#include "game/bosses/fight/boss_control.h"
#include "game/bosses/fight/summoned_enemy.h"
#include "game/bosses/fight/throw_item_fly_to_player.h"
#include "game/bosses/fight/weak_point.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "tests/game/run/run_test.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

// The runner stands on a straight road, and the finger cuts.
struct Fight : RunTest {
    void SetUp() override {
        begin({7});
        engine::SceneObject::create("level").add<game::LevelModelManager>().type = game::LevelType::Enemy;
        frames(60);
        player().StopRun();
        frames(30);
    }

    static game::BossControl& boss() { return *game::BossControl::instance; }
    static float hearts() { return state().healthy->HealthyValue(); }

    // The clone hangs under RunScope::things(), so ending the run takes the boss along.
    static void meet(float life = 9000) {
        game::BossData data;
        data.life = life;
        data.playerDistance = 17;
        engine::clone(*engine::resources::loadTemplate("Boss/Boss1"), &game::RunScope::things())
            .get<game::BossControl>()
            ->Init(data);
    }
    // Asks before each frame and once more after the last, so a condition that already holds costs
    // no frame.
    template <class Condition> static bool until(float seconds, Condition condition) {
        for (float time = 0; time < seconds; time += frameLength) {
            if (condition()) return true;
            frame();
        }
        return condition();
    }
    static bool fights() {
        return until(20, [] { return boss().bossState == game::BossState::正常; });
    }

    // A finger draws a short line over it.
    static void cut(const engine::Collider& target) {
        const engine::Vector2 middle =
            game::CameraFollow::Instance->cam->worldToScreen(target.bounds().center).xy();
        // The first point is sent as Begin and the other four as Move. The line runs from 140 left
        // of the middle to 140 right of it, and End repeats its last point.
        engine::TouchPhase phase = engine::TouchPhase::Begin;
        for (const float aside : {-140.0f, -70.0f, 0.0f, 70.0f, 140.0f}) {
            engine::input::feedTouch(0, phase, middle + engine::Vector2{aside, 0});
            frame();
            phase = engine::TouchPhase::Move;
        }
        engine::input::feedTouch(0, engine::TouchPhase::End, middle + engine::Vector2{140, 0});
        frame();
    }
};
