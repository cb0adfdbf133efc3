#pragma once

#include <cstdint>

namespace game {

// A record whose levels bring bonuses.
class IPropertyData {
public:
    virtual ~IPropertyData() = default;
    // Row of "additionCfg". Levels count from 1.
    virtual int32_t getPropertyDataByLevel(int32_t level) const = 0;
};

}
