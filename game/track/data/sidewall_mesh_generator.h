#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// What stands or falls away beyond the shoulders.
struct SidewallMeshGenerator : IDataSerializable {
    DESCRIBED(SidewallMeshGenerator)
    SidewallMeshGeneratorType type;

    explicit SidewallMeshGenerator(SidewallMeshGeneratorType type = SidewallMeshGeneratorType::None)
        : type(type) {}
};

struct SidewallMeshGeneratorCave : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorCave)
    SidewallMeshGeneratorCave() : SidewallMeshGenerator(SidewallMeshGeneratorType::Cave) {}

    float roofWidthPercent = 1, roofHeight = 5;
    bool isTopCenter = false;
};

struct SidewallMeshGeneratorWall : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorWall)
    SidewallMeshGeneratorWall() : SidewallMeshGenerator(SidewallMeshGeneratorType::Wall) {}

    float sideWallHeight = 200;
};

struct SidewallMeshGeneratorEmpty : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorEmpty)
    SidewallMeshGeneratorEmpty() : SidewallMeshGenerator(SidewallMeshGeneratorType::Empty) {}
};

struct SidewallMeshGeneratorHill : SidewallMeshGenerator {
    DESCRIBED(SidewallMeshGeneratorHill)
    SidewallMeshGeneratorHill() : SidewallMeshGenerator(SidewallMeshGeneratorType::Hill) {}

    float sidewallLength = 200;
    float sidewallAngle = 15; // degrees
};

using SidewallMeshGeneratorFactory = DefaultDataSerializableFactory<SidewallMeshGenerator>;

}
