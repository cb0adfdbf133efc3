#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Says once a day that nobody has to watch videos. Who closes it is offered them at another pace.
class UINoADS : public Panel<UINoADS> {
    DESCRIBED(UINoADS)
public:
    static constexpr char c_name[] = "UINOADS";

    static void Show(bool isFromButton);
    void OnClose();
};

}
