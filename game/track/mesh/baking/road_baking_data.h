#pragma once

#include "game/track/data/record.h"

#include "engine/base/math.h"

namespace game {

// How a renderer was lit when light maps were baked.
struct LightmapBakingData : IDataSerializable {
    DESCRIBED(LightmapBakingData)
    int32_t lightmapIndex = -1;
    engine::Vector4 lightmapTilingOffset;
};

struct LightmapBakingArrayData : IDataSerializable {
    DESCRIBED(LightmapBakingArrayData)
    Records<LightmapBakingData> lightmapBakingData;
};

// Of a road piece with one of its plans of decorations.
struct RoadBakingData : IDataSerializable {
    DESCRIBED(RoadBakingData)
    int32_t buildId = 0;
    Records<LightmapBakingData> roadBakingData;       // by renderer of the road
    Records<LightmapBakingArrayData> buildBakingData; // by building that has renderers
};

}
