#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace engine {
class Material;
class Shader;
}

namespace game {

// Blurs its camera's picture outwards from a centre, stronger and weaker along a curve.
class MotionBlur : public Component {
    DESCRIBED(MotionBlur)
public:
    engine::Curve curve; // strength over the blur's time, both 0 to 1
    float BlurTime = 0;  // seconds
    float blurTimer = 0;
    bool start = false;
    std::shared_ptr<engine::Shader> CurShader;
    Vector4 ScreenResolution;
    std::shared_ptr<engine::Material> CurMaterial;
    float IterationNumber = 15; // samples
    float Intensity = 0.125f;
    float OffsetX = 0.5f, OffsetY = 0.5f; // the centre, as parts of the picture
    float blurWidth = 1;
    // What it was set to at its start: Intensity, OffsetX, OffsetY, blurWidth, IterationNumber.
    static inline float ChangeValue = 0, ChangeValue2 = 0, ChangeValue3 = 0, ChangeValue4 = 0,
                        ChangeValue5 = 0;

    void SetBlurLength(float length);

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onLateFrame() override;
    void onDisabled() override;
};

}
