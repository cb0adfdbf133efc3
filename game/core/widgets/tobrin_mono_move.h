/*
 * Declares a component that shifts its object steadily, along its own axes unless moveSpace says
 * otherwise.
 */
#pragma once

#include "game/core/types.h"
#include "game/engine.h"

namespace game {

class TobrinMonoMove : public Component {
    DESCRIBED(TobrinMonoMove)
public:
    Vector3 moveSpeed; // units a second
    Space moveSpace = Space::Self;

protected:
    void onFrame() override;
};

}
