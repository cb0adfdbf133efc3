#pragma once

#include "game/engine.h"

namespace game {

// For who builds roads: a grid on the ground, ahead of its object.
class SquareGridding : public Component {
    DESCRIBED(SquareGridding)
public:
    int32_t row = 0, column = 0;
    float size = 0; // of a cell
    bool showGizmos = false;

    void OnDrawGizmos() const;
};

}
