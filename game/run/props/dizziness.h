#pragma once

#include "game/engine.h"

namespace game {

class PlayerControl;

// What poison does to the player: the view sways, and stars go round his head.
class Dizziness : public Component {
    DESCRIBED(Dizziness)
public:
    Ref<PlayerControl> player;
    Ref<SceneObject> stars;
    float sway = 11, pace = 3.5f; // degrees; radians a second

protected:
    void onLateFrame() override;

private:
    float time = 0;
};

}
