/*
 * Registers a developer screen that opens a panel, binds its signs to the levels in order and
 * scrolls it to its starting place.
 */
#include "game/core/helper/game_helper_panels.h"
#include "game/levels/map/map_scroller.h"
#include "game/levels/page/level_symbol_item.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/ui_manager.h"

namespace game {

static constexpr char c_name[] = "MapGallery";

// The first levels as signs in the world.
static const DeveloperScreens::Entry mapGalleryScreen(c_name, [] {
    GameHelper::ShowPanelPoor(UIManager::instance, c_name, 0);
    const SceneObject& panel = *UIManager::instance->GetPanel(c_name);
    // Raised before each lookup, so the first sign gets level 1. A sign whose level has no row
    // stays unbound but still uses up its number.
    int32_t level = 0;
    for (LevelSymbolItem* sign : panel.getAllBelow<LevelSymbolItem>())
        if (const LevelRow row = ModelLevelManager::instance().getModelLevelMessage(++level))
            sign->bindMessage(std::make_shared<ModelLevelSimpleMessage>(row, row->star()));
    const auto scroller = panel.getBelow<MapScroller>();
    // The flag keeps the routine from being started again when the scroller has its height
    // already.
    if (!scroller->isRegisterHeight) scroller->startRoutine(scroller->generalCollider(0, 2400));
    scroller->Reset({});
    scroller->ScrollTo({0, -600, 0});
});

}
