#pragma once

#include "game/engine.h"

namespace game {

// Where a thing lies that a running boss drops, relative to the boss.
struct PlebDropPropVO {
    DESCRIBED(PlebDropPropVO)
    Vector3 pos;
    Quaternion rot;
    Vector3 scale{1, 1, 1};
};

}
