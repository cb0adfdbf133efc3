#pragma once

#include "game/engine.h"

namespace game {

// Makes its rectangle as wide and high as the whole interface.
class UIRectScale : public Component {
    DESCRIBED(UIRectScale)
public:
    bool m_height = true, m_width = true;

protected:
    void onWake() override;
};

}
