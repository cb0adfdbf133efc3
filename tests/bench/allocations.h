#pragma once

// Counts what a program allocates. For its one source file.

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

static int64_t allocations = 0;

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* place = std::malloc(size ? size : 1)) return place;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* place) noexcept {
    std::free(place);
}
[[gnu::noinline]] void operator delete(void* place, size_t) noexcept {
    std::free(place);
}

// Runs it warm, then measures time and allocations of a round.
template <class Round> void measure(benchmark::State& state, Round&& round) {
    for (int i = 0; i < 10; ++i) round();
    const int64_t before = allocations;
    for (auto _ : state) round();
    state.counters["allocations"] =
        static_cast<double>(allocations - before) / static_cast<double>(state.iterations());
}
