#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// The strips along both edges of a chunk.
struct RoadShoulderMeshGenerator : IDataSerializable {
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
};

using RoadShoulderMeshGeneratorFactory = DefaultDataSerializableFactory<RoadShoulderMeshGenerator>;

}
