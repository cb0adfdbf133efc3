#pragma once

#include <cstdint>

namespace game {

struct AssignmentSceneUI {
    // The delivery of the next run: a task's id.
    static inline int32_t cityId = 0;
};

}
