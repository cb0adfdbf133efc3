#pragma once

#include "game/engine.h"

namespace game {

// A touch gesture being measured, in screen units.
struct Swipe {
    DESCRIBED(Swipe)
    Vector3 end;
    float endTime = 0;
    Vector3 start;
    float startTime = 0;
};

}
