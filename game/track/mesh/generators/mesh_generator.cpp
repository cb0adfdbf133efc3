/*
 * Runs one generator for a chunk and tells it and its predecessor when the generator changes along
 * the road. The previous chunk's member of the same family is looked up by its type, so each
 * family must occur once in the tie.
 */
#include "game/track/data/mesh_generator.h"

#include "game/track/data/extra_sidewall_mesh_generator.h"
#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_chunk.h"
#include "game/track/data/track_mesh_generator.h"

#include <tuple>

namespace game {

template <class Family>
void MeshGenerator<Family>::GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints,
                                         const TrackMaterial& trackMaterial, const TrackChunk& chunk,
                                         const TrackChunk* lastChunk) {
    Family* last = nullptr;
    if (lastChunk)
        last = std::get<const std::shared_ptr<Family>&>(
                   std::tie(lastChunk->trackMeshGenerator, lastChunk->roadShoulderMeshGenerator,
                            lastChunk->sidewallMeshGenerator, lastChunk->extraSidewallMeshGenerator))
                   .get();
    // A generator object shared by both chunks simply continues. Otherwise the old one closes
    // first, already with the new chunk's points, and then the new one starts; its last is null at
    // the road's beginning.
    if (last != this) {
        if (last)
            last->OnEndGeneratorType(static_cast<Family&>(*this), builder, trackPoints, trackMaterial, chunk);
        OnStartGeneratorType(last, builder, trackPoints, trackMaterial, chunk);
    }
    GenerateMesh(builder, trackPoints, trackMaterial, chunk);
}

// The template's body is in this source file, so other files can link only the families
// instantiated here.
template struct MeshGenerator<TrackMeshGenerator>;
template struct MeshGenerator<RoadShoulderMeshGenerator>;
template struct MeshGenerator<SidewallMeshGenerator>;
template struct MeshGenerator<ExtraSidewallMeshGenerator>;

}
