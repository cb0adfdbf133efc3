#pragma once

#include "game/engine.h"

namespace game {

// For developers: shows what components draw about themselves, such as ways, ranges and grids.
class Gizmos : public Component {
    DESCRIBED(Gizmos)
protected:
    void onEnabled() override;
    void onDisabled() override;
    void onLateFrame() override;
};

}
