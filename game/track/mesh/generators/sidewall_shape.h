#pragma once

#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/mesh/track_point.h"

namespace game {

// The outer edges of the shoulders, where side walls begin.
struct ShoulderEdges {
    Vector3 left, right;

    ShoulderEdges(const TrackPoint& point, const SidewallMeshGenerator& wall)
        : left(point.left + Way(point, {-wall.offset_left.x, wall.offset_left.y})),
          right(point.right + Way(point, wall.offset_right)) {}

    // To the right and up.
    static Vector3 Way(const TrackPoint& point, Vector2 offset) {
        return point.tangent * offset.x + point.normal * offset.y;
    }
};

}
