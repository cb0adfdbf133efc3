#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class MeshRenderer;
}

namespace game {

// For developers: lists the meshes below an object that comes up, and which of them are hidden.
class TestFarmlyData : public Component {
    DESCRIBED(TestFarmlyData)
public:
    std::vector<Ref<engine::MeshRenderer>> allMesh;

protected:
    void onEnabled() override;
};

}
