#pragma once

#include "game/engine.h"

namespace game {

class NPCControl;

// Who has to be caught in a level: comes into sight, teases the player and runs from him until he is
// overtaken.
class Runaway : public Component {
    DESCRIBED(Runaway)
public:
    float pace = 0.96f;     // by the road's speed
    float farthest = 20;    // from there on he lets the player come closer
    float dawdling = 0.55f; // his pace then
    Ref<SceneObject> sign;  // over his head
    Ref<SceneObject> caughtLook;
    float caughtTime = 1.5f; // seconds until he is gone

protected:
    void onFrame() override;

private:
    void Appear();
    void Tease(NPCControl& runaway) const;
    void GiveUp(NPCControl& runaway) const;
};

}
