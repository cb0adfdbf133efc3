#pragma once

#include "game/engine.h"

namespace game {

// A band between two places: its model is one unit long, ahead.
class Stretched : public Component {
    DESCRIBED(Stretched)
public:
    Ref<SceneObject> to;

protected:
    void onLateFrame() override;
};

}
