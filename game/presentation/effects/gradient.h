#pragma once

#include "game/engine.h"

#include "engine/ui/canvas_mesh.h"

namespace game {

// Colours the graphic beside it from top to bottom.
class Gradient : public Component, public engine::MeshModifier {
    DESCRIBED(Gradient)
public:
    engine::Color32 topColor{255, 255, 255, 255}, bottomColor{0, 0, 0, 255};

    void modifyMesh(engine::CanvasMesh& mesh) override;
};

}
