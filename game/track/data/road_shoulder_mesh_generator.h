#pragma once

#include "game/track/data/mesh_generator.h"
#include "game/track/data/types.h"

namespace game {

// The strips along both edges of a chunk.
struct RoadShoulderMeshGenerator : MeshGenerator<RoadShoulderMeshGenerator> {
    DESCRIBED(RoadShoulderMeshGenerator)
    RoadShoulderMeshGeneratorType type;

    explicit RoadShoulderMeshGenerator(
        RoadShoulderMeshGeneratorType type = RoadShoulderMeshGeneratorType::None)
        : type(type) {}
};

struct RoadShoulderMeshGeneratorDefult : RoadShoulderMeshGenerator {
    DESCRIBED(RoadShoulderMeshGeneratorDefult)
    RoadShoulderMeshGeneratorDefult() : RoadShoulderMeshGenerator(RoadShoulderMeshGeneratorType::Default) {}

    bool showLeftShoulder = true, showRightShoulder = true, needMeshCollider = false;

    // Not stored: the strip to make next, by its place in the material's list. The offset leads outwards and
    // up from the road's edge.
    bool isLeftShoulder = false;
    Vector2 offset;
    int32_t textureIndex = 0;

    void SetRoadShoulderAttribute(bool isLeft, Vector2 from, int32_t index) {
        isLeftShoulder = isLeft, offset = from, textureIndex = index;
    }
    void GenerateMesh(MeshBuilder& builder, TrackPoints trackPoints, const TrackMaterial& trackMaterial,
                      const TrackChunk& chunk) override;
};

using RoadShoulderMeshGeneratorFactory = DefaultDataSerializableFactory<RoadShoulderMeshGenerator>;

}
