#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class PlayerControl;

// Leads onto another path when the player swipes that way inside.
class ChangeTrackNodeByTouch : public Component {
    DESCRIBED(ChangeTrackNodeByTouch)
public:
    TurnDir turnInput = TurnDir::None;
    std::vector<Ref<SceneObject>> points; // the lane there depends on how many of them lie behind
    int32_t roadID = 1;                   // the path
    bool changeMapRandom = false;
    Ref<PlayerControl> playerControl;

protected:
    void onTriggerEnter(engine::Collider& other) override;
    void onTriggerStay(engine::Collider& other) override;
};

}
