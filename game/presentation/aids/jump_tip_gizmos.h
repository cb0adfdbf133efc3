#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace game {

// For authors: marks how far and how high a jump goes from here.
class JumpTipGizmos : public Component {
    DESCRIBED(JumpTipGizmos)
public:
    engine::Curve JumpCurve;
    float JumpHeight = 0, JumpSpeed = 0; // of older jumps
    float MaxJumpTime = 1, speed_Move = 25, speedY = 10, gravity = 20;
    float height = 2.5f; // of the runner
    Vector3 currPos, prevPos;
    float JumpTime = 0;

    void OnDrawGizmos();
};

}
