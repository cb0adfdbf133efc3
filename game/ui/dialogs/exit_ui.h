/*
 * Declares the panel that confirms leaving the game; a static Show opens it, and cancelling equals
 * closing.
 */
#pragma once

#include "game/core/helper/panel_names.h"
#include "game/ui/panels/panel.h"

namespace game {

// Asks before the game ends.
class ExitUI : public Panel<ExitUI> {
    DESCRIBED(ExitUI)
public:
    static constexpr const char* c_name = PanelNames::ExitGame;

    static void Show();
    void OnSure();
    void OnCancel() { OnClose(); }
};

}
