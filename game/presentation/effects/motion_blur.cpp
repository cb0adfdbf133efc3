/*
 * Runs a timed blur through a material on the camera of its own object. The first frame stores the
 * set values in statics, which all instances share. SetBlurLength starts a run, onFrame scales the
 * sample count along the curve, and onLateFrame passes the numbers to the material and the
 * material to the camera.
 */
#include "game/presentation/effects/motion_blur.h"

#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

using engine::Camera;

DESCRIBE(MotionBlur, Component,
         FIELDS(curve, BlurTime, blurTimer, start, CurShader, ScreenResolution, CurMaterial, IterationNumber,
                Intensity, OffsetX, OffsetY, blurWidth) METHODS(SetBlurLength)
             STATICS(ChangeValue, ChangeValue2, ChangeValue3, ChangeValue4, ChangeValue5))

constexpr float fewestSamples = 5;

void MotionBlur::SetBlurLength(float length) {
    BlurTime = length;
    start = true;
    blurTimer = 0;
}

void MotionBlur::onFirstFrame() {
    ChangeValue = Intensity;
    ChangeValue2 = OffsetX;
    ChangeValue3 = OffsetY;
    ChangeValue4 = blurWidth;
    ChangeValue5 = IterationNumber;
    CurShader = engine::Shader::find("Custom/MotionBlur");
}

void MotionBlur::onFrame() {
    if (!start) return;
    // Held at BlurTime, so the curve's last value stays in force after the run.
    blurTimer = std::min(blurTimer + engine::frame::delta(), BlurTime);
    const float strength = curve.evaluate(BlurTime > 0 ? blurTimer / BlurTime : 1);
    // With 15 samples set and a strength of 0.5 this gives 7 + 5 = 12; a strength of 0 still
    // leaves 5.
    IterationNumber = std::trunc(std::max(0.0f, ChangeValue5 * strength)) + fewestSamples;
    Intensity = ChangeValue;
    OffsetX = ChangeValue2;
    OffsetY = ChangeValue3;
    blurWidth = ChangeValue4;
}

void MotionBlur::onLateFrame() {
    if (!CurShader) return;
    if (!CurMaterial) CurMaterial = std::make_shared<engine::Material>(CurShader);
    CurMaterial->setNumber("_IterationNumber", IterationNumber);
    CurMaterial->setNumber("_Value", Intensity);
    CurMaterial->setNumber("_Value2", OffsetX);
    CurMaterial->setNumber("_Value3", OffsetY);
    object().get<Camera>()->effect = CurMaterial;
}

void MotionBlur::onDisabled() {
    const auto camera = object().get<Camera>();
    // An effect that something else has put on the camera stays.
    if (camera && camera->effect == CurMaterial) camera->effect = nullptr;
    CurMaterial = nullptr;
}

}
