#pragma once

#include "game/engine.h"

namespace game {

// Faces its target, or the main camera when none is given.
class TobrinLookAt : public Component {
    DESCRIBED(TobrinLookAt)
public:
    Ref<SceneObject> target;

    void SetLook();

protected:
    void onWake() override;
    void onFrame() override;
};

}
