#pragma once

#include <cstdint>

namespace game {

class Item;
enum class DealReason : int32_t;

// For the server's log of what is spent. `pos` is a PayPosCustom.
void recordPurpose(const Item& item, DealReason reason, int32_t level, int32_t pos);

}
