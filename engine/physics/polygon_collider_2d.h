#pragma once

#include "engine/scene/component.h"

namespace engine {

// The outline of a flat shape in the object's own x and y. Two outlines that meet in the world's x and y, one
// a trigger and one moved by a Body, call the method "onTriggerEnter2D" (with the other outline) on both
// objects.
class PolygonCollider2D final : public Component {
    DESCRIBED(PolygonCollider2D)
public:
    std::vector<Vector2> path;
    Vector2 offset;
    bool isTrigger = false;

    // Whatever its depth.
    bool contains(Vector3 worldPoint) const;
    bool meets(const PolygonCollider2D& other) const;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    static void step();
    Vector3 corner(size_t i) const { return object().pointToWorld(Vector3(path[i % path.size()] + offset)); }

    std::vector<Ref<PolygonCollider2D>> inside_; // of a trigger
};

}
