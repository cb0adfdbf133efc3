/*
 * Maps item ids to the delegates that open their screens; an id without an entry is ignored.
 */
#include "game/economy/packs/pack_panels.h"

#include <map>

namespace game {

namespace {

// The map is created at the first call, so an Entry built during static initialisation in another
// source file finds it ready whatever the order.
std::map<int32_t, PackPanels::Open>& panels() {
    static std::map<int32_t, PackPanels::Open> list;
    return list;
}

}

PackPanels::Entry::Entry(int32_t itemID, const Open& open) {
    panels()[itemID] = open;
}

void PackPanels::open(int32_t itemID) {
    if (const auto panel = panels().find(itemID); panel != panels().end()) panel->second();
}

}
