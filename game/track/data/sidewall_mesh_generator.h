/*
 * Declares the shapes that can border a road: cave, wall, hill or nothing. A base type carries the
 * kind, flags for what is present and the offsets from the road's edges, while the derived types
 * add their dimensions and override the hooks that build the mesh. Dimensions are stored with the
 * track, whereas flags and offsets exist only at run time.
 */
#pragma once

#include "game/track/data/mesh_generator.h"
#include "game/track/data/types.h"

namespace game {

// What stands or falls away beyond the shoulders.
struct SidewallMeshGenerator : MeshGenerator<SidewallMeshGenerator> {
    DESCRIBED(SidewallMeshGenerator)
    SidewallMeshGeneratorType type;
    // Not stored.
    bool hasLeftWall, hasRightWall, hasCeiling;
    // x counts outwards on either side, so the same values on left and right are symmetrical.
    Vector2 offset_left, offset_right; // from the road's edges: outwards and up

    // Only a cave or a hill sets the wall flags, and only a cave the ceiling; the wall kind leaves
    // all three false. hasRightWall copies hasLeftWall, so it must stay declared after it: members
    // are initialised in order of declaration, not in the order written here.
    explicit SidewallMeshGenerator(SidewallMeshGeneratorType type = SidewallMeshGeneratorType::None)
        : type(type),
          hasLeftWall(type == SidewallMeshGeneratorType::Cave || type == SidewallMeshGeneratorType::Hill),
          hasRightWall(hasLeftWall), hasCeiling(type == SidewallMeshGeneratorType::Cave) {}
    void Offset(Vector2 left, Vector2 right) { offset_left = left, offset_right = right; }
};

// The one kind that reports a ceiling.
struct SidewallMeshGeneratorCave : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorCave)
    SidewallMeshGeneratorCave() : SidewallMeshGenerator(SidewallMeshGeneratorType::Cave) {}

    float roofWidthPercent = 1, roofHeight = 5;
    bool isTopCenter = false;

    // last is a pointer and so may be null, unlike the references beside it; check it before use.
    void OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder& builder,
                              TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                              const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

// Has a hook for the end of its stretch besides the one for the start, which the cave and the hill
// do without. There the following generator comes as a reference, so it must exist.
struct SidewallMeshGeneratorWall : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorWall)
    SidewallMeshGeneratorWall() : SidewallMeshGenerator(SidewallMeshGeneratorType::Wall) {}

    float sideWallHeight = 200;

    void OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder& builder,
                              TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                              const TrackChunk& chunk) override;
    void OnEndGeneratorType(const SidewallMeshGenerator& next, MeshBuilder& builder, TrackPoints trackPoints,
                            const TrackMaterial& trackMaterial, const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

// Overrides none of the mesh hooks. It has its own type value, so a deliberately empty side can be
// told from None.
struct SidewallMeshGeneratorEmpty : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorEmpty)
    SidewallMeshGeneratorEmpty() : SidewallMeshGenerator(SidewallMeshGeneratorType::Empty) {}
};

// Reports walls on both sides but no ceiling.
struct SidewallMeshGeneratorHill : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorHill)
    SidewallMeshGeneratorHill() : SidewallMeshGenerator(SidewallMeshGeneratorType::Hill) {}

    float sidewallLength = 200;
    float sidewallAngle = 15;       // degrees
    // Run-time state beside authored values: it belongs to this object, so a copy used for another
    // stretch needs it set anew.
    float sidewallLengthFrom = 200; // not stored: where the last hill ended

    void OnStartGeneratorType(const SidewallMeshGenerator* last, MeshBuilder& builder,
                              TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                              const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

using SidewallMeshGeneratorFactory = DefaultDataSerializableFactory<SidewallMeshGenerator>;

}
