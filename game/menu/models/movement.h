#pragma once

#include "game/engine.h"

namespace game {

// Goes ahead, by so much a frame.
class Movement : public Component {
    DESCRIBED(Movement)
public:
    float m_translateSpeed = 10;

protected:
    void onFrame() override;
};

}
