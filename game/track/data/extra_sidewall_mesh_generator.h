#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// A wide hall around the road.
struct ExtraSidewallMeshGenerator : IDataSerializable {
    DESCRIBED(ExtraSidewallMeshGenerator)
    ExtraSidewallMeshGeneratorType type;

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
};

using ExtraSidewallMeshGeneratorFactory = DefaultDataSerializableFactory<ExtraSidewallMeshGenerator>;

}
