/*
 * Holds how long and how hard the camera shakes, and whether this volume has done so.
 */
#pragma once

#include "game/engine.h"

namespace game {

// Shakes the camera once.
class ShakeCameraTrigger : public Component {
    DESCRIBED(ShakeCameraTrigger)
public:
    float shakeTime = 0, shakeIntensity = 0;
    bool isTriggered = false;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
