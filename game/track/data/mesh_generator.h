#pragma once

#include "game/track/data/record.h"

#include <span>

namespace game {

class MeshBuilder;
class TrackMaterial;
struct TrackChunk;
struct TrackPoint;

using TrackPoints = std::span<const TrackPoint>;

// Base of a family of generators. Each builds one kind of surface along a chunk; where the kind changes from
// one chunk to the next, both generators hear of it and may close their ends.
template <class Family> struct MeshGenerator : IDataSerializable {
    // Chunks are built in the order of the road; without a last one the kind starts anew.
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk, const TrackChunk* lastChunk);

    // What these two add belongs to the new chunk. `last` may be none.
    virtual void OnStartGeneratorType(const Family* last, MeshBuilder&, TrackPoints, const TrackMaterial&,
                                      const TrackChunk&) {
        (void)last;
    }
    virtual void OnEndGeneratorType(const Family& next, MeshBuilder&, TrackPoints, const TrackMaterial&,
                                    const TrackChunk&) {
        (void)next;
    }
    virtual void GenerateMesh(MeshBuilder&, TrackPoints, const TrackMaterial&, const TrackChunk&) {}
};

}
