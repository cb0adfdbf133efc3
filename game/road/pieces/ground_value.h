#pragma once

#include "game/engine.h"

namespace game {

class Ground;

// Names a road piece and its place for others.
class GroundValue : public Component {
    DESCRIBED(GroundValue)
public:
    Ref<Ground> ground;
    Ref<SceneObject> groundObj;
};

}
