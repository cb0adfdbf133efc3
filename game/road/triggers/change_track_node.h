#pragma once

#include "game/engine.h"

namespace game {

// Leads onto another path of the road piece.
class ChangeTrackNode : public Component {
    DESCRIBED(ChangeTrackNode)
public:
    int32_t roadID = 1; // the path
    bool changeMapRandom = false;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
