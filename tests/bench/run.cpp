#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <benchmark/benchmark.h>

#include <chrono>

using namespace game;

// Minutes of the endless run without pictures. "speed" is simulated seconds a second of one core, "worst" the
// longest frame in milliseconds.
static void endlessRun(benchmark::State& state) {
    using Clock = std::chrono::steady_clock;
    engine::files::useFreshPersistentFolder();
    engine::setLogOn(false);
    engine::random::seed(1);
    engine::scene::load("Game");
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) engine::frame::advance(1.0f / 60);
    if (!Master::IsGameRun()) state.SkipWithError("the run never starts");
    double worst = 0;
    int frame = 0;
    for (auto _ : state) {
        bool isRunning = false; // a portal may hold the run for a while
        for (int i = 0; i < 3600; ++i) {
            if (++frame % 40 == 0) {
                const engine::Key key = frame % 80 ? engine::Key::Left : engine::Key::Right;
                engine::input::feedKey(key, true);
                engine::input::feedKey(key, false);
                PlayerControl::instance->CoverPits();
            }
            // It runs into everything, which flies off.
            PlayerControl::instance->character->isInvicinble = true;
            const auto begin = Clock::now();
            engine::frame::advance(1.0f / 60);
            worst = std::max(worst, std::chrono::duration<double, std::milli>(Clock::now() - begin).count());
            isRunning |= Master::GameState() == GameState::Running;
        }
        if (!isRunning) state.SkipWithError("the run ended");
    }
    state.counters["speed"] =
        benchmark::Counter(60 * static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
    state.counters["worst"] = worst;
}
BENCHMARK(endlessRun)->Iterations(10)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
