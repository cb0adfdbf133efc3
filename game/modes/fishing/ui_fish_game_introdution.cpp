/*
 * Opens the fishing introduction with a callback and runs that callback after the player closes
 * the panel.
 */
#include "game/modes/fishing/ui_fish_game_introdution.h"

#include "game/ui/panels/developer_screens.h"

#include <utility>

namespace game {

DESCRIBE(UIFishGameIntrodution, AutoFitLanguage, METHODS(OnClose))

static const DeveloperScreens::Entry fishGameIntrodutionScreen("UIFishGameIntrodution",
                                                               [] { UIFishGameIntrodution::Show({}); });

void UIFishGameIntrodution::Show(CallBack_Void callback) {
    open();
    instance->init(std::move(callback));
}

void UIFishGameIntrodution::OnClose() {
    // Emptied before close(), so a second OnClose finds nothing to run, and the callback may show
    // this panel again without its new callback being lost.
    const CallBack_Void callback = std::exchange(m_callback, {});
    close();
    if (callback) callback();
}

}
