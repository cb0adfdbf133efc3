#include "game/economy/packs/pack_panels.h"

#include "game/menu/hub/closed_place.h"

#include "engine/base/text.h"

#include <map>

namespace game {

namespace {

std::map<int32_t, PackPanels::Open>& panels() {
    static std::map<int32_t, PackPanels::Open> list;
    return list;
}

}

void PackPanels::add(int32_t itemID, const Open& open) {
    panels()[itemID] = open;
}

void PackPanels::open(int32_t itemID, const CallBack_Void& closed) {
    const auto panel = panels().find(itemID);
    if (panel == panels().end()) return ClosedPlace::Skip(engine::str("the screen of pack ", itemID), closed);
    panel->second(closed);
}

}
