#pragma once

#include "game/engine.h"

#include "engine/input/input.h"

namespace game {

// Reads swipes, each of them once until the finger lifts.
class Scroll : public Component {
    DESCRIBED(Scroll)
public:
    Vector2 mouse; // where the swipe began; 0 0: not yet
    bool touchActive = false;
    float angleValue = 0.7f; // how steep it may be and still lead aside
    int32_t touchCount = 0;
    engine::Touch touch;
    float point = 0; // how steep it is: from -1, down, to 1
    Vector2 v;
    float length = 15; // pixels

    // 1 left, -1 right, 2 up, -2 down, 0 none.
    int32_t GetScrollResult();
    // No swipes for a moment.
    Routine doSlide();

private:
    int32_t Direction();
};

}
