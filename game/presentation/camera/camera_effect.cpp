/*
 * Fades a picture of drops in and out through the alpha of one material's tint. CamEffect picks a
 * texture, shows the pane held by camPlane and starts the fade; onFrame then raises the strength
 * to maxAlpha, lowers it to 0 and hides the pane. Enabled says that a fade is running, and Timer
 * whether it still rises. CamEffect needs both DropletMat and camPlane to be set.
 */
#include "game/presentation/camera/camera_effect.h"

#include "game/presentation/camera/camera_effect_plane.h"
#include "game/presentation/effects/quality_manager.h"

#include "engine/base/random.h"
#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraEffect, Component,
         FIELDS(WaterDroplets, ID, DropletMat, TempColor, Enabled, Timer, time, AppearSpeed, DisappearSpeed,
                maxAlpha, camPlane, Sun) METHODS(CamEffect))

void CameraEffect::onWake() {
    if (DropletMat) DropletMat->setColor("_TintColor", TempColor);
}

void CameraEffect::onFirstFrame() {
    // On low quality the Sun object is switched off once, at the start.
    if (QualityManager::isLow && Sun) Sun->setActive(false);
}

void CameraEffect::CamEffect() {
    if (!WaterDroplets.empty()) {
        ID = engine::random::place(WaterDroplets);
        DropletMat->setTexture(WaterDroplets[static_cast<size_t>(ID)]);
    }
    camPlane->WaterDroplet->setActive(true);
    // A call during a running fade starts it over from 0, perhaps with another texture.
    time = 0;
    Enabled = Timer = true;
}

void CameraEffect::onFrame() {
    if (!Enabled) {
        Timer = true;
        return;
    }
    // Turns the fade round. With the default speeds and frames of 0.05, time climbs by 0.2 to 0.6,
    // passes 0.5, and then falls by 0.02 a frame.
    if (time >= maxAlpha) Timer = false;
    time += engine::frame::delta() * (Timer ? AppearSpeed : -DisappearSpeed);
    if (time <= 0) {
        Enabled = false;
        Timer = true;
        camPlane->WaterDroplet->setActive(false);
    }
    TempColor.a = time;
    DropletMat->setColor("_TintColor", TempColor);
}

void CameraEffect::onLateFrame() {
    // Runs after onFrame has used the value, so an overshoot can reach the tint for one frame but
    // isn't carried into the next.
    time = engine::clamp(time, 0.0f, 1.0f);
}

}
