#pragma once

#include "game/engine.h"

#include "engine/physics/physics.h"

namespace game {

class Running;

// Makes a rival dodge what lies ahead. It reacts to each obstacle once, and may choose wrong.
class NPCRunning : public Component {
    DESCRIBED(NPCRunning)
public:
    int32_t Player_NPC_id = 0;
    Ref<Running> _running;
    engine::physics::Hit hit; // the last one
    float distace = 0;        // that it looks ahead
    Vector3 startpos;
    std::vector<int32_t> operationList;
    float testTime = 0.1f; // until it looks for signs again

protected:
    void onWake() override;
    void onLateFrame() override;

private:
    void Dodge(SceneObject& seen);
    void FollowSigns(SceneObject& seen);
};

}
