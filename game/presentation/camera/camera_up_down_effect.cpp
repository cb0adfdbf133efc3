/*
 * Moves a camera up and down around its local origin once enough hits follow each other closely.
 * Refresh counts the hits and calls StartEffect; Update must then run each frame, where PlayOnce
 * moves the height and the cycles are counted down to StopEffect.
 */
#include "game/presentation/camera/camera_up_down_effect.h"

#include "engine/render/camera.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraUpDownEffect, void,
         FIELDS(camera, amplitude, frequency, loop, isMoveUp, slideEnemyInterval, maxHurtCount, showEffect,
                curHeight, speed, preHeight, moveUp, curLoopCount, hurtCount, curTime)
             METHODS(StartEffect, StopEffect, Refresh, PlayOnce, Update))

void CameraUpDownEffect::StartEffect() {
    if (showEffect) return;
    showEffect = loop >= 1 && frequency > 0 && amplitude > 0;
    if (!showEffect) return;
    curHeight = 0;
    moveUp = isMoveUp;
    curLoopCount = loop;
    // A cycle covers the amplitude four times: out, back, out the other way and back. An amplitude
    // of 0.5 and a frequency of 0.2 give 10 units a second.
    speed = amplitude * 4 / frequency;
}

void CameraUpDownEffect::StopEffect() {
    showEffect = false;
    if (camera) camera->object().setLocalPosition({});
}

bool CameraUpDownEffect::PlayOnce() {
    preHeight = curHeight;
    const float way = moveUp ? 1.0f : -1.0f;
    if (curHeight * way >= amplitude) {
        curHeight = amplitude * way;
        moveUp = !moveUp;
        return false;
    }
    curHeight += speed * way * engine::frame::delta();
    // Zero is crossed twice a cycle; only the crossing in the first direction completes it.
    const bool hasCrossed = preHeight * way < 0 && curHeight * way >= 0;
    if (!hasCrossed || moveUp != isMoveUp) return false;
    curHeight = 0;
    return true;
}

void CameraUpDownEffect::Update() {
    if (!showEffect || !camera) return;
    if (PlayOnce() && --curLoopCount <= 0) return StopEffect();
    camera->object().setLocalPosition({0, curHeight, 0});
}

void CameraUpDownEffect::Refresh() {
    if (maxHurtCount <= 0) return;
    const auto now = static_cast<float>(engine::frame::now());
    const int32_t whole = std::max(1, engine::toInt(maxHurtCount));
    // With a maxHurtCount of 3, hits 3, 6 and 9 of a series call StartEffect; a gap longer than
    // slideEnemyInterval begins again at 1.
    hurtCount = hurtCount > 0 && now - curTime <= slideEnemyInterval ? hurtCount + 1 : 1;
    if (hurtCount % whole == 0) StartEffect();
    curTime = now;
}

}
