#pragma once

#include "game/engine.h"

namespace game {

// Lets a figure on the map appear and vanish.
class MapRoleScaleController : public Component {
    DESCRIBED(MapRoleScaleController)
public:
    void StartScaleTweenSmall() { object().setLocalScale({}); }
    void StartScaleTweenBig() { object().setLocalScale({25, 25, 25}); }
};

}
