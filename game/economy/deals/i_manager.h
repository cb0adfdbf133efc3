#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

class IPayData;

// The manager of one family: heroes, pets, weapons …
class IManager {
    DESCRIBED(IManager)
public:
    using Records = std::vector<std::shared_ptr<IPayData>>;

    virtual ~IManager() = default;
    virtual const Records& IData() = 0; // in the order of the table
    // Item id of the one in use, -1 for none.
    virtual int32_t ICurrentID() = 0;
    virtual void setICurrentID(int32_t id) = 0;
    // Of families with several places; -1 is an empty one.
    virtual std::vector<int32_t> ICurrentIDs() = 0;
    virtual void setICurrentIDs(std::vector<int32_t> ids) = 0;
};

}
