#pragma once

#include "game/engine.h"

namespace game {

// Whoever runs on its collider runs on that path of the road piece.
class BuildPathSelect : public Component {
    DESCRIBED(BuildPathSelect)
public:
    int32_t pathId = 0; // 0: the piece's own
};

}
