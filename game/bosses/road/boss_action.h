#pragma once

#include "engine/base/describe.h"

#include <string>

namespace game {

// One attack cycle of the robot, as in "3_2.5_3".
struct BossAction {
    DESCRIBED(BossAction)
public:
    int32_t attackNum = 0;
    float attackCD = 0, recoverTime = 0;

    BossAction() = default;
    explicit BossAction(const std::string& text);
};

}
