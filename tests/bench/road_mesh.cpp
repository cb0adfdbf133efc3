// What it takes to make a road piece with its meshes and colliders: one frame may spend 2 ms on it.
#include "game/track/data/data_serializer.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/files.h"
#include "engine/render/mesh.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <benchmark/benchmark.h>

using namespace engine;

// The mesh lists three indices for each triangle; a renderer without a mesh adds nothing.
static int64_t trianglesBelow(SceneObject& object) {
    int64_t triangles = 0;
    for (const auto* renderer : object.getAllBelow<MeshRenderer>())
        if (renderer->mesh()) triangles += static_cast<int64_t>(renderer->mesh()->triangles().size() / 3);
    return triangles;
}

static void makePiece(benchmark::State& state, const std::string& name) {
    // Looks for the name of the clone, so that the materials are made once and shared by all
    // benchmarks of this run.
    if (!SceneObject::find("TrackMaterials(Clone)"))
        clone(*resources::loadTemplate("Materials/Track/TrackMaterials"));
    const auto bytes = files::read("content/Segments/" + name + ".bytes");
    // Read once before the loop, so that neither the file nor its decoding is in the time.
    const auto record = game::DataSerializer::Deserialize(bytes.value(), game::SegmentFactory::Instance());
    // Unchecked: each file in the folder must hold a Segment as its top record.
    auto& segment = static_cast<game::Segment&>(*record);
    int64_t triangles = 0;
    for (auto _ : state) {
        SceneObject& road = SceneObject::create("Road");
        game::SegmentGeneratorEditorBehavior::ShowSegment(segment, road);
        // Counting and clearing up are left out of the time. The piece is ended and a frame passes
        // before the next one, so pieces don't pile up.
        state.PauseTiming();
        triangles += trianglesBelow(road);
        destroyNow(&road);
        frame::advance(0.02f);
        state.ResumeTiming();
    }
    // The sum over all rounds, brought back to one piece: 3 rounds with 12,000 triangles give
    // 4,000. The rate below needs the whole sum, as the library divides it by the time.
    state.counters["triangles"] = static_cast<double>(triangles) / static_cast<double>(state.iterations());
    state.counters["triangles/s"] =
        benchmark::Counter(static_cast<double>(triangles), benchmark::Counter::kIsRate);
}

int main(int argc, char** argv) {
    benchmark::Initialize(&argc, argv);
    // One benchmark for each file, so a new segment is measured without a change here. They must
    // be registered before RunSpecifiedBenchmarks() below.
    for (const std::string& file : files::list("content/Segments")) {
        const std::string name = file.substr(0, file.find('.'));
        // The name is captured by value, as the benchmarks run after this loop has ended and its
        // strings are gone.
        benchmark::RegisterBenchmark(name.c_str(), [name](benchmark::State& state) {
            makePiece(state, name);
        })->Unit(benchmark::kMillisecond);
    }
    benchmark::RunSpecifiedBenchmarks();
}
