#pragma once

#include <cstdint>

namespace game {

// How often the login reward was collected, and when last.
struct LoginRecord {
    int32_t day = -1; // of the month
    int32_t claimed = 0;
    bool isClaimed = false;

    static LoginRecord load();
    void save() const;
};

}
