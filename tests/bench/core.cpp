/*
 * Measures how long four basic operations of the game's core take: loading a table, dispatching an
 * event, saving a value and reading one. Each benchmark prepares its data before the timed loop
 * and repeats a single operation within it. Those that write files use a fresh folder and turn the
 * log off, so that neither old data nor log output gets into the times.
 */
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"

#include "engine/base/files.h"
#include "engine/base/log.h"

#include <benchmark/benchmark.h>

#include <vector>

using namespace game;

// A downloaded table of 5,000 rows, plain or in the envelope.
static void loadTable(benchmark::State& state) {
    engine::files::useFreshPersistentFolder();
    engine::setLogOn(false);
    std::vector<Item> rows;
    for (int i = 0; i < 5000; ++i) rows.emplace_back(i);
    FileUtil::writeConfigToFile("bench", rows, state.range(0) != 0);
    for (auto _ : state) {
        rows.clear();
        FileUtil::loadConfig("bench", rows);
    }
    // Without this check a load that fails early would pass for a fast one.
    if (rows.size() != 5000) state.SkipWithError("not all rows came back");
    state.SetItemsProcessed(state.iterations() * 5000);
}
BENCHMARK(loadTable)->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

// One event to so many listeners.
static void dispatchEvent(benchmark::State& state) {
    struct Listener {
        int calls = 0;
        void hear(const engine::Value&, const GameEvent&) { ++calls; }
    };
    // Given its full size at once, because the dispatcher gets the listeners' addresses and growth
    // would move them.
    std::vector<Listener> listeners(static_cast<size_t>(state.range(0)));
    for (Listener& listener : listeners)
        GameEventDispatcher::addListener("bench", {&listener, &Listener::hear});
    const GameEvent event("bench");
    for (auto _ : state) GameEventDispatcher::dispatcherEvent({}, &event);
    // The dispatcher outlives this function, so a listener left in it would point to freed memory
    // in the next round.
    for (Listener& listener : listeners)
        GameEventDispatcher::removeListener("bench", {&listener, &Listener::hear});
}
BENCHMARK(dispatchEvent)->Arg(0)->Arg(1)->Arg(10);

static void saveValue(benchmark::State& state) {
    engine::files::useFreshPersistentFolder();
    engine::setLogOn(false);
    int32_t value = 0;
    // The value rises each time, so no save repeats what is already stored.
    for (auto _ : state) PlayerUtils::Save("RoofRunTime", ++value);
}
BENCHMARK(saveValue)->Unit(benchmark::kMicrosecond);

static void readRunValue(benchmark::State& state) {
    // The result isn't used, and without DoNotOptimize the compiler could drop the read.
    for (auto _ : state) benchmark::DoNotOptimize(GameDataManager::getVali(G_DataType::Coin_Collection));
}
BENCHMARK(readRunValue);

BENCHMARK_MAIN();
