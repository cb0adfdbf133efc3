#pragma once

#include "game/engine.h"

namespace game {

// A button that leads straight into one level.
class UIReadyPSHelper : public Component {
    DESCRIBED(UIReadyPSHelper)
public:
    int32_t m_level = 1;

    void OnClickStartGame();
};

}
