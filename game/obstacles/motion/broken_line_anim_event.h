#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace game {

// One animation on the way along a broken line.
struct BrokenLineAnimEvent {
    DESCRIBED(BrokenLineAnimEvent)
    BrokenLineType type = BrokenLineType::动画播放完触发;
    std::string animName;
    float animSpeed = 0;
    bool loop = false;
    float moveSpeed = 0;
    bool isExpend = false;
};

}
