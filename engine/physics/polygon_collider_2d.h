#pragma once

#include "engine/scene/component.h"

namespace engine {

// The outline of a flat shape in the object's own x and y.
class PolygonCollider2D final : public Component {
    DESCRIBED(PolygonCollider2D)
public:
    std::vector<Vector2> path;
    Vector2 offset;

    // Whatever its depth.
    bool contains(Vector3 worldPoint) const;
};

}
