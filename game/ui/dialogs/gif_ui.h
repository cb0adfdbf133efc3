#pragma once

#include "game/core/helper/panel_names.h"
#include "game/ui/panels/panel.h"

namespace game {

// A gift; nothing opens it yet.
class GifUI : public Panel<GifUI, Component> {
    DESCRIBED(GifUI)
public:
    static constexpr const char* c_name = PanelNames::GifPanel;
};

}
