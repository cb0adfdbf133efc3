/*
 * Compares three ways to read and write the same road data: as a tree of DataObject, as typed
 * records and as JSON. segment() makes the bytes once, and the other forms are derived from them:
 * tree() parses them and toJson() turns that tree into JSON. Each benchmark hands its work to
 * measure(), which times it and reports the speed.
 */
#include "tests/game/track/data/fill.h"

#include "game/track/data/data_object.h"
#include "game/track/data/segment.h"

#include <benchmark/benchmark.h>
#include <nlohmann/json.hpp>

// A road file with five of everything, beside the same tree as JSON. Both speeds count the road file's bytes.
namespace {

using namespace game;
using nlohmann::ordered_json;

const std::string& segment() {
    // Made at the first call and kept, so all benchmarks work on the same bytes.
    static const std::string bytes = [] {
        const auto record = Filler(5).make(engine::Describe::of<SegmentSequence>());
        return DataSerializer::Serialize(*record, SegmentFactory::Instance());
    }();
    return bytes;
}

// Calls itself for each nested object. ordered_json keeps the order in which keys go in, so "type"
// comes first and the values follow as in the tree.
ordered_json toJson(const DataObject& node) {
    ordered_json json{{"type", node.type}};
    const auto list = [](const DataObject::Objects& nodes) {
        ordered_json result = ordered_json::array();
        for (const DataObject& item : nodes) result.push_back(toJson(item));
        return result;
    };
    for (const auto& value : node.data) {
        // Creates the entry as null, and it stays null if no branch below fills it. For rows,
        // push_back() turns it into an array, so a value without rows stays null while an empty
        // list becomes an empty array. A later key may move the entries, so the reference is good
        // for this turn only.
        ordered_json& place = json[std::string(value.key)];
        if (value.type == DataObject::DataType::Int)
            place = value.iValue;
        else if (value.type == DataObject::DataType::Float)
            place = value.fValue;
        else if (const auto* nodes = std::get_if<DataObject::Objects>(&value.oValue))
            place = list(*nodes);
        else if (const auto* rows = std::get_if<DataObject::Rows>(&value.oValue))
            for (const auto& row : *rows) place.push_back(list(row));
        else
            std::visit(
                [&](const auto& held) {
                    // Decided at compile time for each type the variant can hold: one that JSON
                    // can't take compiles to nothing here.
                    if constexpr (requires { ordered_json(held); }) place = held;
                },
                value.oValue);
    }
    return json;
}

DataObject tree() {
    DataObject root;
    DataObject::FromBytes(segment(), root);
    return root;
}

template <class Run> void measure(benchmark::State& state, Run run) {
    for (auto _ : state) benchmark::DoNotOptimize(run());
    // Counts the road file's size for JSON too, whose text has another length. So the speeds
    // compare directly: twice the number means half the time for the same road.
    state.SetBytesProcessed(static_cast<int64_t>(state.iterations() * segment().size()));
}

void readTree(benchmark::State& state) {
    // Only the type leaves the call, so the time includes taking the whole tree down again.
    measure(state, [] { return tree().type; });
}
void readRecords(benchmark::State& state) {
    measure(state, [] { return DataSerializer::Deserialize(segment(), SegmentFactory::Instance()); });
}
void readJson(benchmark::State& state) {
    // The text is made before the loop, so only the parsing is timed.
    const std::string text = toJson(tree()).dump();
    measure(state, [&] { return ordered_json::parse(text).size(); });
}
void writeTree(benchmark::State& state) {
    const DataObject root = tree();
    measure(state, [&] { return DataObject::ToBytes(root).size(); });
}
void writeRecords(benchmark::State& state) {
    // The writers get their input ready first in the same way, so no reading is in their time.
    const auto record = DataSerializer::Deserialize(segment(), SegmentFactory::Instance());
    measure(state, [&] { return DataSerializer::Serialize(*record, SegmentFactory::Instance()).size(); });
}
void writeJson(benchmark::State& state) {
    const ordered_json json = toJson(tree());
    measure(state, [&] { return json.dump().size(); });
}

BENCHMARK(readTree)->Unit(benchmark::kMicrosecond);
BENCHMARK(readRecords)->Unit(benchmark::kMicrosecond);
BENCHMARK(readJson)->Unit(benchmark::kMicrosecond);
BENCHMARK(writeTree)->Unit(benchmark::kMicrosecond);
BENCHMARK(writeRecords)->Unit(benchmark::kMicrosecond);
BENCHMARK(writeJson)->Unit(benchmark::kMicrosecond);

}

BENCHMARK_MAIN();
