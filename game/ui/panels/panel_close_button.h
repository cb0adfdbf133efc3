#pragma once

#include "game/engine.h"

namespace game {

// Closes the panel that its button belongs to, as the back key does.
class PanelCloseButton : public Component {
    DESCRIBED(PanelCloseButton)
protected:
    void onWake() override;

private:
    void close();
};

}
