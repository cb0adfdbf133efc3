/*
 * Measures what it costs to write and to read one saved value through engine::Preferences. Both
 * benchmarks move to a fresh persistent folder before the timed loop, so saves of an earlier run
 * don't count.
 */
#include "engine/device/preferences.h"
#include "engine/base/files.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

// One saved value, as the game writes it every frame. `worst` is the longest single write, in milliseconds.
static void saveValue(benchmark::State& state) {
    engine::files::useFreshPersistentFolder();
    engine::Preferences& store = engine::preferences();
    // Fills the store first, so that the write is timed beside 1,000 other entries.
    for (int i = 0; i < 1000; ++i) store.setText("key" + std::to_string(i), "a value of common length");
    int32_t value = 0;
    double worst = 0;
    for (auto _ : state) {
        const auto start = std::chrono::steady_clock::now();
        // The number changes each time, so no write repeats the value before it.
        store.setInt("RoofRunTime", ++value);
        // An average would hide a single slow write that a player could see as a stutter.
        worst = std::max(
            worst,
            std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    state.counters["worst"] = worst;
}
BENCHMARK(saveValue)->Unit(benchmark::kMicrosecond);

static void readValue(benchmark::State& state) {
    engine::files::useFreshPersistentFolder();
    engine::Preferences& store = engine::preferences();
    store.setInt("RoofRunTime", 1);
    for (auto _ : state) benchmark::DoNotOptimize(store.getInt("RoofRunTime"));
}
BENCHMARK(readValue)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
