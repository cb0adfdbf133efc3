#pragma once

#include "game/engine.h"

namespace engine {
class Shader;
}

namespace game {

// Its camera draws everything of the shader's kind with it, and nothing else.
class ReplaceCameraShader : public Component {
    DESCRIBED(ReplaceCameraShader)
public:
    std::shared_ptr<engine::Shader> m_shader;

protected:
    void onWake() override;
};

}
