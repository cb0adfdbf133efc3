#pragma once

#include "game/engine.h"

namespace engine {
class Renderer;
}

namespace game {

// Bends the world for what it lists. On the root of a road piece.
class DistortControl : public Component {
    DESCRIBED(DistortControl)
public:
    std::vector<Ref<engine::Renderer>> distortRenderers;

    void SetDistortValue(Vector3 value);

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
