#pragma once

#include "game/engine.h"

namespace game {

// On the block figure of an obstacle: shows one more object when the figure's clip tells that it is over.
class LegoMessage : public Component {
    DESCRIBED(LegoMessage)
public:
    Ref<SceneObject> showTrans;

    void onAnimationOver();

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
