#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// What the game is about and how to get help.
class UIHelp : public Panel<UIHelp> {
    DESCRIBED(UIHelp)
public:
    static constexpr char c_name[] = "UIHelp";

    Ref<engine::Text> m_uid; // the player's number, for those who help
    Ref<engine::Text> help;

    static void Show() { open(); }

protected:
    void onWake() override;
    void onFirstFrame() override;
};

}
