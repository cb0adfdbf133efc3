#pragma once

#include "game/engine.h"

namespace game {

// How the runner looks while a slingshot throws him. Its clips call it.
class ThrownPose : public Component {
    DESCRIBED(ThrownPose)
public:
    void Fly();
    void Land();
};

}
