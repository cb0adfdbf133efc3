#pragma once

#include "game/core/types.h"
#include "game/engine.h"

namespace game {

class TobrinMonoRotation : public Component {
    DESCRIBED(TobrinMonoRotation)
public:
    Vector3 rotSpeed; // degrees a second
    Vector3 rotAxis;  // with isAngle: turns around this one instead
    float rotAngle = 0;
    bool isAngle = false;
    Space rotSpace = Space::Self;

protected:
    void onFrame() override;
};

}
