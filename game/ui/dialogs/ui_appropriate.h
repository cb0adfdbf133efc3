#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// For which age the game is.
class UIAppropriate : public Panel<UIAppropriate, Component> {
    DESCRIBED(UIAppropriate)
public:
    static constexpr char c_name[] = "UIAppropriate";

    static void Show() { open(); }
    void OnClose();
};

}
