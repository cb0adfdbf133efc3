#pragma once

#include "engine/base/date.h"
#include "engine/base/describe.h"

#include <cstdint>
#include <memory>

namespace game {

class Item;

// Stamina: an entry to a level costs some, and a point comes back every five minutes. With the VIP card, or
// once it was bought for ever, it's always full.
class PhysicalSystem {
    DESCRIBED(PhysicalSystem)
public:
    static constexpr int32_t Recover_Interval = 300, Physical_Limit = 100;

    static PhysicalSystem& instance();

    // These count what came back up to now.
    int32_t getPhysicalPoint();
    int32_t getPhysicalRecoverRemainTime(); // seconds until the next point
    void changeThePhysicalMessage();
    bool costPhysicalPoint(int32_t value);
    void addPhysicalNumber(int32_t value);

    int32_t getPhysicalLimit() const { return Physical_Limit; }
    int32_t getPhysicalLimitUpdate() const { return 0; }
    bool isPermanent() const;
    bool buyPhysicalByPoint(int32_t value);
    void returnPhysicalForFailed(int32_t value);
    bool buyPermanent();
    void physicalFull();
    void Read();
    void Save() const;

private:
    PhysicalSystem() { Read(); }
    void add(int32_t points) const;

    std::shared_ptr<Item> physicalPoint;
    int32_t remainTime = 0;
    engine::DateTime Last_Change_Time;
    bool isPermanentPhysical = false;
};

}
