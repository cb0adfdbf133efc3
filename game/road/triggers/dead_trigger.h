#pragma once

#include "game/engine.h"

namespace game {

// A fall into it is deadly.
class DeadTrigger : public Component {
    DESCRIBED(DeadTrigger)
public:
    Vector3 resurrectPosition; // where the player comes back, from here

    Vector3 GetResurrectPosition() const;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
