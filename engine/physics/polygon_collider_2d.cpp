#include "engine/physics/polygon_collider_2d.h"

namespace engine {

DESCRIBE(PolygonCollider2D, Component, FIELDS(path, offset))

bool PolygonCollider2D::contains(Vector3 worldPoint) const {
    const Vector2 p = object().pointToLocal(worldPoint).xy() - offset;
    bool isInside = false;
    for (size_t i = 0, last = path.size() - 1; i < path.size(); last = i++) {
        const Vector2 a = path[i], b = path[last];
        if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y))
            isInside = !isInside;
    }
    return isInside;
}

}
