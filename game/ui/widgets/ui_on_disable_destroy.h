#pragma once

#include "game/engine.h"

namespace game {

// Ends its object after a while, or as soon as it is switched off.
class UIOnDisableDestroy : public Component {
    DESCRIBED(UIOnDisableDestroy)
public:
    void init(float seconds) { callLater("invoke_destroy", seconds); }

protected:
    void onDisabled() override { invoke_destroy(); }

private:
    void invoke_destroy() { engine::destroy(&object()); }
};

}
