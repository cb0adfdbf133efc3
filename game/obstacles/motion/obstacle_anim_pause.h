#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// Stops the clip below it while the game is paused, for clips with a speed of their own.
class ObstacleAnimPause : public Component {
    DESCRIBED(ObstacleAnimPause)
public:
    Ref<engine::ClipPlayer> anim;
    float speed = 0;   // remembered
    std::string state; // the clip that was stopped

protected:
    void onWake() override;
    void onFrame() override;
};

}
