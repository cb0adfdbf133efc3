/*
 * Declares a family of sidewall generators: the base carries a type and inherits empty mesh hooks,
 * and the big cave overrides two of them.
 */
#pragma once

#include "game/track/data/mesh_generator.h"
#include "game/track/data/types.h"

namespace game {

// A wide hall around the road.
struct ExtraSidewallMeshGenerator : MeshGenerator<ExtraSidewallMeshGenerator> {
    DESCRIBED(ExtraSidewallMeshGenerator)
    ExtraSidewallMeshGeneratorType type;

    // No described field holds the type, so each subclass has to pass its own value here.
    explicit ExtraSidewallMeshGenerator(
        ExtraSidewallMeshGeneratorType type = ExtraSidewallMeshGeneratorType::None)
        : type(type) {}
};

struct ExtraSidewallMeshGeneratorBigCave : ExtraSidewallMeshGenerator {
    DESCRIBED(ExtraSidewallMeshGeneratorBigCave)
    ExtraSidewallMeshGeneratorBigCave()
        : ExtraSidewallMeshGenerator(ExtraSidewallMeshGeneratorType::BigCave) {}

    float width = 200; // from the middle line to each wall
    float heightAboveFloor = 100;
    float heightAboveFloorMiddle = 30;
    float heightBelowFloor = 300;

    // Check `last` before use: it is null where the kind starts anew.
    void OnStartGeneratorType(const ExtraSidewallMeshGenerator* last, MeshBuilder& builder,
                              TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                              const TrackChunk& chunk) override;
    // Hides the five-argument overload for calls through this class; make those through the base.
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

using ExtraSidewallMeshGeneratorFactory = DefaultDataSerializableFactory<ExtraSidewallMeshGenerator>;

}
