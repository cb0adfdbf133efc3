#pragma once

#include "game/engine.h"

namespace engine {
class Material;
class Renderer;
}

namespace game {

// Pulses the alpha of a renderer's colour for some time: a hurt flash. The renderer is a see-through shell
// over the model.
class ChangeColour : public Component {
    DESCRIBED(ChangeColour)
public:
    Ref<engine::Renderer> m_render;
    float m_FhurtTime = 0; // until then, in run time
    float m_FhurtSpeed = 10, m_FhurtMax = 1;
    bool m_isShaderUp = true;

    // The renderer's own one, or none.
    std::shared_ptr<engine::Material> m_materialHurt() const;
    // For so many seconds of run time from now.
    void SetColorByTime(float time);
    // Until that run time.
    void initData(float time);

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;
};

}
