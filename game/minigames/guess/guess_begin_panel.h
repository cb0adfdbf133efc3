#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Leads into the guess game.
class GuessBeginPanel : public Panel<GuessBeginPanel> {
    DESCRIBED(GuessBeginPanel)
public:
    static constexpr char c_name[] = "GuessBeginPanel";
    static constexpr const char* Name = c_name;

    static void Show() { openOnTop(); }
    void PlayEnd(); // of its motion

protected:
    void onEnabled() override;
};

}
