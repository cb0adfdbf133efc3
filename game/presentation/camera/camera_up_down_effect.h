#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

// Lets a camera bob when enemies are hit in quick succession.
struct CameraUpDownEffect {
    DESCRIBED(CameraUpDownEffect)
    Ref<engine::Camera> camera;
    float amplitude = 0;
    float frequency = 0; // seconds a cycle
    int32_t loop = 0;
    bool isMoveUp = true; // first
    float slideEnemyInterval = 0.1f, maxHurtCount = 3;
    bool showEffect = false;
    float curHeight = 0, speed = 0, preHeight = 0;
    bool moveUp = false;
    int32_t curLoopCount = 0, hurtCount = 0;
    float curTime = 0; // of the last hit

    void StartEffect();
    void StopEffect();
    // On each hit.
    void Refresh();
    // One frame; true when a cycle is complete.
    bool PlayOnce();
    void Update();
};

}
