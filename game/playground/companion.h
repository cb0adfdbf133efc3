#pragma once

#include "game/engine.h"

namespace game {

// Flies after somebody and hovers beside them.
class Companion : public Component {
    DESCRIBED(Companion)
public:
    Ref<SceneObject> friendly;
    Vector3 place{0.9f, 1.5f, -0.5f}; // beside them
    float hover = 0.12f;

protected:
    void onLateFrame() override;

private:
    Vector3 speed_;
};

}
