#pragma once

#include "game/engine.h"

#include <optional>

namespace game {

// The way down through a portal. The camera swings above the falling runner, a shaft of light rushes past
// him, and below it the other world opens. Part of the player.
class PortalFall : public Component {
    DESCRIBED(PortalFall)
public:
    static inline Ref<PortalFall> instance;

    Ref<SceneObject> shaft, streaks; // the shaft stays at its height, and goes along with him
    float shaftDepth = 42;           // of its middle, below the entrance
    float height = 7, widening = 16; // of the camera above him, and of its view in degrees
    float clearance = 5;             // before the lens, where rims and coins would hide him
    float turnTime = 0.3f;           // seconds until it looks down
    float turnHeight = 50;           // above the landing it begins to look ahead again

    void Begin();
    void End();
    bool hasCamera() const { return isFalling; }
    // Of the road that he falls to, and until that is known somewhere deep below.
    std::optional<float> Bottom() const;

protected:
    void onWake() override;
    void onLateFrame() override;

private:
    void Look(float down);

    bool isFalling = false;
    float time = 0, entrance = 0; // its height
    Vector3 before;               // where the camera stood, seen from where the fall has it
};

}
