#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
class Shader;
class SkinnedMeshRenderer;
}

namespace game {

// Switches a rival between its own transparency and none. Without it he is drawn by a shader that hides what
// is behind him.
class NPCShaderAlpha : public Component {
    DESCRIBED(NPCShaderAlpha)
public:
    std::vector<Ref<engine::SkinnedMeshRenderer>> maaterials;
    std::vector<float> initAlpha;
    std::shared_ptr<engine::Shader> solidShader, clearShader;

    // 1: none.
    void ResetAlpha(float alpha);

protected:
    void onFirstFrame() override;
    void onLateFrame() override;
};

// Puts a rival onto a layer of its own, for its camera.
class NPCLayerChoose : public Component {
    DESCRIBED(NPCLayerChoose)
public:
    Ref<engine::Camera> cam;
    std::vector<Ref<SceneObject>> NotChange; // parts that stay on "Default"
    Ref<SceneObject> playerPrefab;

    void SetNPCLayer(int32_t index);
};

}
