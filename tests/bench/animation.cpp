// 20 heroes running, with a lane change blended in now and then; time and allocations of one frame.
#include "engine/animation/animator.h"
#include "engine/render/model.h"
#include "engine/scene/frame.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

using namespace engine;

static int64_t allocations = 0;
// Replaces the operator for the whole program, so allocations within the engine count as well.
[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* place = std::malloc(size)) return place;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* place) noexcept {
    std::free(place);
}
[[gnu::noinline]] void operator delete(void* place, size_t) noexcept {
    std::free(place);
}

static void heroes(benchmark::State& state) {
    const auto model = resources::load<Model>("Models/Hero1");
    const auto controller = resources::load<AnimatorController>("Models/Hero");
    std::vector<Animator*> animators;
    for (int i = 0; i < 20; ++i) {
        animators.push_back(&clone(*model->top).add<Animator>());
        animators.back()->setController(controller);
    }
    int64_t frames = 0;
    const auto step = [&] {
        // The counter rises once for each hero, so 20 times a frame. It reaches a multiple of 900
        // every 45 frames, or 0.75 seconds, and then one hero gets a 1 for that single frame.
        for (Animator* animator : animators) animator->setInt("Turn_Track_Id", ++frames % 900 == 0 ? 1 : 0);
        frame::advance(1.0f / 60);
    };
    // These frames include two lane changes, at 45 and 90, so what is allocated once for running
    // or blending is mostly done before counting starts.
    for (int i = 0; i < 100; ++i) step();
    const int64_t before = allocations;
    for (auto _ : state) step();
    // kAvgIterations divides the difference by the number of iterations, which gives allocations
    // per frame.
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
}
BENCHMARK(heroes)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
