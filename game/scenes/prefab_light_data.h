/*
 * A plain record that clones itself into a new shared object.
 */
#pragma once

#include "game/engine.h"

namespace game {

struct PrefabLightData {
    DESCRIBED(PrefabLightData)
    std::string prefabName;
    /* Braces make one element of value 1, not a length. */
    std::vector<int32_t> lightmapIndex{1};
    std::vector<Vector4> lightmapScaleOffset{Vector4{}};

    std::shared_ptr<PrefabLightData> clone() const { return std::make_shared<PrefabLightData>(*this); }
};

}
