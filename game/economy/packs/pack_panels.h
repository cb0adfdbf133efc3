#pragma once

#include "engine/base/delegate.h"

#include <cstdint>

namespace game {

// How the screens of packs and VIP levels are opened, by item id. Each screen puts itself here:
//     static const PackPanels::Entry pack(120, [] { UIPackageRole::Show(); });
class PackPanels {
public:
    using Open = engine::Delegate<void()>;
    struct Entry {
        Entry(int32_t itemID, const Open& open);
    };

    static void open(int32_t itemID); // nothing for an item without a screen
};

}
