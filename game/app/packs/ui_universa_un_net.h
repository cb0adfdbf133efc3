/*
 * A notice panel that is opened without any data.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Says that rankings need a network.
class UIUniversaUnNet : public Panel<UIUniversaUnNet> {
    DESCRIBED(UIUniversaUnNet)
public:
    // Spelled with an l that the class name lacks, so use the constant.
    static constexpr char c_name[] = "UIUniversalUnNet";
    static constexpr const char* cName = c_name;

    static void Show() { open(); }
};

}
