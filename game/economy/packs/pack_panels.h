#pragma once

#include "game/core/values/callbacks.h"

#include <cstdint>

namespace game {

// How the screens of packs and VIP levels are opened, by item id; each screen says it itself.
class PackPanels {
public:
    using Open = engine::Delegate<void(const CallBack_Void& closed)>;

    static void add(int32_t itemID, const Open& open);
    // A missing screen counts as closed again at once.
    static void open(int32_t itemID, const CallBack_Void& closed = {});
};

}
