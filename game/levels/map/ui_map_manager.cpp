/*
 * Chooses a page of the level map by the player's progress, or turns to the one before or after
 * it, going round at both ends. Each way ends in ShowMap with an index, which hides the old page,
 * shows the new one and remembers it for the next turn.
 */
#include "game/levels/map/ui_map_manager.h"

#include "game/core/tables/item.h"
#include "game/levels/map/level_map_ui.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(MapInfo, void, FIELDS(Name, fromLevel, index))
DESCRIBE(UIMapManager, Component,
         FIELDS(maps, curMapIndex) OVERLOAD(ShowMap, void(bool)) METHODS(ShowPre, ShowNext))

// It stands with the panels, which stay for the whole game.
void UIMapManager::onWake() {
    if (!instance) instance = this;
}

void UIMapManager::ShowMap(bool isPushPackage) {
    const int32_t progress = LevelMapUI::s_itemGameLevel()->Count();
    int32_t page = 0;
    // With pages from 0, 20 and 40, a progress of 20 gives page 1. The last page has no upper
    // bound and takes the rest.
    while (page < last() && !(maps[static_cast<size_t>(page)].fromLevel <= progress &&
                              progress < maps[static_cast<size_t>(page) + 1].fromLevel))
        ++page;
    ShowMap(page, isPushPackage);
    LevelMapUI::instance->DropBox();
}

void UIMapManager::ShowMap(int32_t mapIndex, bool isPushPackage) {
    MapInfo& page = maps.at(static_cast<size_t>(mapIndex));
    if (mapIndex != curMapIndex) LevelMapUI::Hide();
    // isMaxLevel relies on this index, which stays 0 until a page is shown.
    page.index = mapIndex;
    LevelMapUI::Show(page, isPushPackage);
    curMapIndex = mapIndex;
}

void UIMapManager::ShowPre() {
    ShowMap(curMapIndex == 0 ? last() : curMapIndex - 1, false);
}

void UIMapManager::ShowNext() {
    ShowMap(curMapIndex >= last() ? 0 : curMapIndex + 1, false);
}

bool UIMapManager::isMaxLevel(const MapInfo& mi) const {
    return mi.index >= last();
}

}
