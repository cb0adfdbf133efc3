#pragma once

#include "game/engine.h"

namespace engine {
class Mesh;
class MeshCollider;
class SkinnedMeshRenderer;
}

namespace game {

// A trigger volume that follows the shape of an animated figure, a few times a second.
class RealTimeMeshCollider : public Component {
    DESCRIBED(RealTimeMeshCollider)
public:
    float refreshStep = 0.7f; // seconds
    Ref<engine::SkinnedMeshRenderer> meshRender;
    Ref<engine::MeshCollider> collider;
    std::shared_ptr<engine::Mesh> colliderMesh;
    bool isStart = false;
    float stepTime = 0; // since the last one

protected:
    void onFirstFrame() override;
    void onEnabled() override { isStart = true; }
    void onDisabled() override { isStart = false; }
    void onFrame() override;
};

}
