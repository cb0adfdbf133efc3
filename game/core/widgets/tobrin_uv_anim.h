#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Material;
}

namespace game {

// Scrolls a material's texture, on everything that shares it.
class TobrinUVAnim : public Component {
    DESCRIBED(TobrinUVAnim)
public:
    std::shared_ptr<engine::Material> animMaterial; // none: that of the renderer beside it
    Vector2 offsetSpeed{1, 1}, offsetMin{-1, -1}, offsetMax{1, 1};

    void SetMaterial(std::shared_ptr<engine::Material> material);
    static float GetOffset(float value, float min, float max);

protected:
    void onWake() override;
    void onFrame() override;
    void onRemoved() override;

private:
    bool hasTexture() const;

    Vector2 defOffset, currOffset;
};

}
