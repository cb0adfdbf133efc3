#pragma once

#include "game/engine.h"

namespace engine {
class Mesh;
class MeshRenderer;
}

namespace game {

// Draws a group of pieces at once, as soon as it comes up; then the pieces are gone and so is this.
class CombineMeshes : public Component {
    DESCRIBED(CombineMeshes)
public:
    std::vector<Ref<engine::MeshRenderer>> meshFilters; // what combineMesh has found
    bool isCombined = false;
    std::shared_ptr<engine::Mesh> mMesh; // made by combineMesh

    void CombineWithLightMap();
    void GetChildMaterial();
    // Another way: the pieces stay, unseen, and the group moves to the world's origin.
    void combineMesh();
    void disableThis() { setEnabled(false); }
    void ableThis();

protected:
    void onWake() override;
    void onEnabled() override;
};

}
