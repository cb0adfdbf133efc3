#pragma once

#include "game/engine.h"

namespace engine {
class BoxCollider;
class MeshRenderer;
}

namespace game {

// Closes a hole in the road for a protected runner or a robot.
class CoverEnable : public Component {
    DESCRIBED(CoverEnable)
public:
    Ref<engine::MeshRenderer> curMeshRender;
    Ref<engine::BoxCollider> curClider;
    bool isShowCover = false;

protected:
    void onWake() override;
    void onFrame() override;
};

}
