/*
 * Declares the interchangeable ways to build the surface of a chunk into a MeshBuilder. Each
 * derived constructor hands its type to the base, which works out hasFloor from it, and the
 * overrides then receive the track points, material and chunk to build from. Settings sit in the
 * derived types, while the collider builder is shared through the base.
 */
#pragma once

#include "game/track/data/mesh_generator.h"
#include "game/track/data/types.h"

namespace game {

// How the surface of a chunk is made.
struct TrackMeshGenerator : MeshGenerator<TrackMeshGenerator> {
    DESCRIBED(TrackMeshGenerator)
    TrackMeshGeneratorType type;
    // Not stored.
    float probability = 1;
    // Worked out once in the constructor, so a later change of `type` doesn't reach it. It is true
    // even for None.
    bool hasFloor;
    // Not owned, and null until SetColliderMeshCollider is called.
    MeshBuilder* colliderBuilder = nullptr; // takes what is run on but not seen

    explicit TrackMeshGenerator(TrackMeshGeneratorType type = TrackMeshGeneratorType::None)
        : type(type),
          hasFloor(type != TrackMeshGeneratorType::Empty && type != TrackMeshGeneratorType::Water) {}
    // Keeps the address only, so the builder must outlive its use here.
    void SetColliderMeshCollider(MeshBuilder& builder) { colliderBuilder = &builder; }
};

struct TrackMeshGeneratorDefault : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorDefault)
    TrackMeshGeneratorDefault() : TrackMeshGenerator(TrackMeshGeneratorType::Default) {}

    // Independent of each other; with all three false no lane is left out.
    bool isEmptyLeft = false, isEmptyMiddle = false, isEmptyRight = false; // lanes left out

    void OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder& builder, TrackPoints trackPoints,
                              const TrackMaterial& trackMaterial, const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;

private:
    // The squares that waves move.
    void GenerateMeshRiver(MeshBuilder& builder, TrackPoints trackPoints,
                           const TrackMaterial& trackMaterial) const;
};

// Builds pipes instead of a flat surface.
struct TrackMeshGeneratorDefault3D : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorDefault3D)
    TrackMeshGeneratorDefault3D() : TrackMeshGenerator(TrackMeshGeneratorType::Default3D) {}

    float innerAngle = 0; // between the sides of a pipe; not stored, as little as the number of pipes
    int32_t modelCount = 3;
    float trackDis = 2; // between the centres of neighbouring pipes
    float trackWidth = 1;
    int32_t trisCount = 4; // sides of a pipe
    // These say what is shown, while the flags of TrackMeshGeneratorDefault say what is left out,
    // so false has the opposite sense here.
    bool showLeftTrack = false, showCenterTrack = false, showRightTrack = false;

    void OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder& builder, TrackPoints trackPoints,
                              const TrackMaterial& trackMaterial, const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

// Has no settings of its own; its type gives it no floor.
struct TrackMeshGeneratorWater : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorWater)
    TrackMeshGeneratorWater() : TrackMeshGenerator(TrackMeshGeneratorType::Water) {}

    void OnStartGeneratorType(const TrackMeshGenerator* last, MeshBuilder& builder, TrackPoints trackPoints,
                              const TrackMaterial& trackMaterial, const TrackChunk& chunk) override;
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

// Overrides only GenerateMesh and inherits the start step.
struct TrackMeshGeneratorEmpty : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorEmpty)
    TrackMeshGeneratorEmpty() : TrackMeshGenerator(TrackMeshGeneratorType::Empty) {}

    // Doesn't affect hasFloor, which stays false for this type either way.
    bool needCollider = false;

    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

using TrackMeshGeneratorFactory = DefaultDataSerializableFactory<TrackMeshGenerator>;

}
