#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>

namespace game {

class Item;

// A reward that is written in a screen's layout.
class SevenDayItem {
    DESCRIBED(SevenDayItem)
public:
    int32_t itemID = 0, Count = 0;

    const std::shared_ptr<Item>& Iitem() const; // for display

private:
    mutable std::shared_ptr<Item> item;
};

}
