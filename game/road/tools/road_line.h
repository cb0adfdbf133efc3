#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
class Mesh;
}

namespace game {

struct ScenePoints {
    DESCRIBED(ScenePoints)
    std::string SceneName;
    float Speed = 0;
    std::vector<Ref<SceneObject>> Points;
};

// Orders the points of a road being made by the numbers in their names, and draws the line through them.
class RoadLine : public Component {
    DESCRIBED(RoadLine)
public:
    Ref<SceneObject> allPoints; // their parent
    std::shared_ptr<ScenePoints> ScenesPoint;
    std::vector<Ref<engine::Collider>> boxCollider;
    std::shared_ptr<engine::Mesh> mesh;
    std::vector<Vector3> vertices;
    std::string nameID;
    int32_t id = 0;
    std::vector<engine::Color> colors;
    std::vector<Vector2> uv;
    std::vector<Vector3> nor;

    void GetChilds();
    // 1 when b's number is smaller, else -1.
    int32_t CompareString(const std::string& a, const std::string& b) const;
    void OnDrawGizmos() const;
};

}
