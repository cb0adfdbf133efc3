#pragma once

#include "game/engine.h"

namespace engine {
class Material;
class Texture;
}

namespace game {

class CameraEffectPlane;

// Drops of water on the lens: they come at once and dry off.
class CameraEffect : public Component {
    DESCRIBED(CameraEffect)
public:
    std::vector<std::shared_ptr<engine::Texture>> WaterDroplets; // one of them a splash
    int32_t ID = 0;
    std::shared_ptr<engine::Material> DropletMat;
    Color TempColor;
    bool Enabled = false;
    bool Timer = false; // still comes
    float time = 0;     // strength, 0 to 1
    float AppearSpeed = 4, DisappearSpeed = 0.4f;
    float maxAlpha = 0.5f;
    Ref<CameraEffectPlane> camPlane;
    Ref<SceneObject> Sun; // too much for slow devices

    void CamEffect();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onLateFrame() override;
};

}
