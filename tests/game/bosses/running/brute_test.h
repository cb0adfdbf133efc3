/*
 * Sets the scene for the tests of the running boss. SetUp() starts a run and brings him, and
 * meet() then waits until he is ready to fight. Both step the same game frame by frame, so meet()
 * belongs after come() and before anything that needs his attacks.
 */
#pragma once

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_openning_show.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/track/data/boss_records.h"
#include "tests/game/run/run_test.h"

#include "engine/device/preferences.h"
#include "engine/render/camera.h"
#include "engine/ui/canvas.h"

// The Big Brute has come onto a straight road, 35 ahead of the runner.
struct Brute : RunTest {
    void SetUp() override {
        begin({1});
        frames(30);
        come();
    }
    void come() {
        boss = manager().ShowPleb(0);
        // Switches his lesson off, which would otherwise hold the run.
        manager().tutorial->IsFirst = false;
        boss->object().setPosition(position() + engine::Vector3(0, 0, 35));
        boss->SetSpeed(1);
        boss->ResetRunning();
    }
    // His first show is over, and what he says.
    void meet() {
        // The order counts: the show pauses the run, the run goes on, and only then does he get
        // attacks.
        ASSERT_TRUE(until(1, isShowing));
        ASSERT_TRUE(until(6, game::Master::IsGameRun));
        ASSERT_TRUE(until(6, [&] { return !boss->attackData.empty(); }));
    }

    static game::PlebManager& manager() { return *game::PlebManager::Instance(); }
    // True for any pause, also one that the player asked for.
    static bool isShowing() { return game::Master::GameState() == game::GameState::Pause; }
    static bool seesInterface() { return game::GameHelper::UICanvas()->camera->isEnabled(); }
    template <class Condition> static bool until(float seconds, Condition condition) {
        for (float time = 0; time < seconds; time += frameLength) {
            if (condition()) return true;
            frame();
        }
        // Asks once more, so that the last frame counts too.
        return condition();
    }

    engine::Ref<game::PlebControl> boss;
};
