// What a picture of the run costs in each look, as in a window of 720 × 1280: the middle one of the same
// stretch of road. "cores" adds up the time of all of them, since the software renderer uses them, and
// changes less with others at work.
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

#include <algorithm>
#include <ctime>
#include <vector>

using namespace engine;

namespace {

void startRun() {
    files::useFreshPersistentFolder();
    setLogOn(false);
    random::seed(1);
    scene::load("Game");
    do frame::advance(1.0f / 60);
    while (!game::Master::IsGameRun());
    window::open("bench", window::Kind::Offscreen);
    graphics::open();
    graphics::resize(720, 1280);
}

double milliseconds(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

double middle(std::vector<double>& values) {
    const auto place = values.begin() + static_cast<ptrdiff_t>(values.size() / 2);
    std::nth_element(values.begin(), place, values.end());
    return *place;
}

void picture(benchmark::State& state, const char* look) {
    options::set("look", look);
    startRun();
    int most = 0;
    const auto show = [&] {
        game::PlayerControl::instance->character->isInvicinble = true; // it runs into everything
        frame::advance(1.0f / 60);
        graphics::present();
        window::swap();
        most = std::max(most, graphics::counts().drawCalls);
    };
    for (int i = 0; i < 5; ++i) show(); // compiles shaders, uploads pictures
    std::vector<double> waited, worked;
    for (auto _ : state) {
        const double clock = milliseconds(CLOCK_MONOTONIC), cores = milliseconds(CLOCK_PROCESS_CPUTIME_ID);
        show();
        waited.push_back(milliseconds(CLOCK_MONOTONIC) - clock);
        worked.push_back(milliseconds(CLOCK_PROCESS_CPUTIME_ID) - cores);
    }
    state.counters["ms"] = middle(waited);
    state.counters["cores"] = middle(worked);
    state.counters["calls"] = most;
}

#define LOOK(NAME) BENCHMARK_CAPTURE(picture, NAME, #NAME)->Iterations(300)->Unit(benchmark::kMillisecond)
LOOK(plain);
LOOK(shadows);
LOOK(finish);
LOOK(full);

}

BENCHMARK_MAIN();
