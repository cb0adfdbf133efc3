#pragma once

#include "game/engine.h"

namespace game {

// Does to runners what the event bus tells. Each receiver handles every event, whichever runner it names: a
// scene needs exactly one.
class CharacterEventReceiver : public Component {
    DESCRIBED(CharacterEventReceiver)
public:
    bool isNPC = false; // doesn't listen to the player's death
    float shakeIntensity = 0.2f, shakeTime = 0.5f;

protected:
    void onWake() override;
    void onRemoved() override;
};

}
