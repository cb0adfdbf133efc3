// What a picture of the run costs in each look, as in a window of 720 × 1280. "CPU" counts all cores, since
// the software renderer uses them.
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/input/window.h"
#include "engine/render/graphics.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

void startRun() {
    static bool isStarted = false;
    if (std::exchange(isStarted, true)) return;
    files::useFreshPersistentFolder();
    setLogOn(false);
    random::seed(1);
    scene::load("Game");
    for (int i = 0; i < 600 && !game::Master::IsGameRun(); ++i) frame::advance(1.0f / 60);
    window::open("bench", window::Kind::Offscreen);
    graphics::open();
    graphics::resize(720, 1280);
}

void picture(benchmark::State& state, const char* look) {
    startRun();
    options::set("look", look);
    int most = 0;
    const auto show = [&] {
        game::PlayerControl::instance->character->isInvicinble = true; // it runs into everything
        frame::advance(1.0f / 60);
        graphics::present();
        window::swap();
        most = std::max(most, graphics::counts().drawCalls);
    };
    for (int i = 0; i < 5; ++i) show(); // compiles shaders, uploads pictures
    for (auto _ : state) show();
    state.counters["calls"] = most;
}

BENCHMARK_CAPTURE(picture, plain, "plain")
    ->Iterations(300)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(picture, shadows, "shadows")
    ->Iterations(100)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(picture, finish, "finish")
    ->Iterations(100)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(picture, full, "full")
    ->Iterations(100)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime();

}

BENCHMARK_MAIN();
