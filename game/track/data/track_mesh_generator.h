#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// How the surface of a chunk is made.
struct TrackMeshGenerator : IDataSerializable {
    DESCRIBED(TrackMeshGenerator)
    TrackMeshGeneratorType type;

    explicit TrackMeshGenerator(TrackMeshGeneratorType type = TrackMeshGeneratorType::None) : type(type) {}
};

struct TrackMeshGeneratorDefault : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorDefault)
    TrackMeshGeneratorDefault() : TrackMeshGenerator(TrackMeshGeneratorType::Default) {}

    bool isEmptyLeft = false, isEmptyMiddle = false, isEmptyRight = false; // lanes left out
};

struct TrackMeshGeneratorDefault3D : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorDefault3D)
    TrackMeshGeneratorDefault3D() : TrackMeshGenerator(TrackMeshGeneratorType::Default3D) {}

    float trackDis = 2; // between the centres of neighbouring pipes
    float trackWidth = 1;
    int32_t trisCount = 4; // sides of a pipe
    bool showLeftTrack = false, showCenterTrack = false, showRightTrack = false;
};

struct TrackMeshGeneratorWater : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorWater)
    TrackMeshGeneratorWater() : TrackMeshGenerator(TrackMeshGeneratorType::Water) {}
};

struct TrackMeshGeneratorEmpty : TrackMeshGenerator {
    DESCRIBED(TrackMeshGeneratorEmpty)
    TrackMeshGeneratorEmpty() : TrackMeshGenerator(TrackMeshGeneratorType::Empty) {}

    bool needCollider = false;
};

using TrackMeshGeneratorFactory = DefaultDataSerializableFactory<TrackMeshGenerator>;

}
