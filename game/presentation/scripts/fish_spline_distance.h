#pragma once

#include "game/engine.h"

namespace game {

// Marks an object for authors.
class FishSplineDistance : public Component {
    DESCRIBED(FishSplineDistance)
};

}
