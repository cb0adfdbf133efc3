#pragma once

#include "game/engine.h"

namespace engine {
class Material;
class Renderer;
class WorldText;
}

namespace game {

// The health bar above an enemy: there for a moment after each hit.
class HPBarCtrl : public Component {
    DESCRIBED(HPBarCtrl)
public:
    Ref<engine::WorldText> levelText;
    Ref<engine::Renderer> rendererHP;
    float hideTime = 1; // after the last hit
    Ref<SceneObject> self, camTrans;
    std::shared_ptr<engine::Material> matHP;
    float curValue = 0, targetValue = 0; // of 1
    float showTime = 0;

    void SetInitValue(float curvalue, float targetvalue, int32_t level);
    void SetValue(float value);

protected:
    void onWake() override;
    void onFrame() override;

private:
    void FaceCamera();
};

}
