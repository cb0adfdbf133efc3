#pragma once

#include "engine/base/math.h"

namespace game {

// How far a position lies to the right of a line, seen from above; negative to the left.
inline float offsetFromTrack(engine::Vector3 position, engine::Vector3 start, engine::Vector3 direction) {
    const engine::Vector3 way = position - start;
    const float length = std::sqrt(direction.x * direction.x + direction.z * direction.z);
    return length > 0 ? (way.x * direction.z - way.z * direction.x) / length : 0;
}

// The lane that it falls in: -1, 0 or 1.
inline int32_t laneAt(engine::Vector3 position, engine::Vector3 start, engine::Vector3 direction,
                      float roadWidth) {
    if (!(roadWidth > 0)) return 0;
    return engine::clamp(engine::toInt(offsetFromTrack(position, start, direction) / (roadWidth / 2)), -1, 1);
}

}
