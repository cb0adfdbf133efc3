#pragma once

#include "game/engine.h"

namespace game {

struct ShuttleFly;

// Keeps the shuttle with what belongs to it, beside the runner. Developers launch it.
class ShuttlePad : public Component {
    DESCRIBED(ShuttlePad)
public:
    std::shared_ptr<ShuttleFly> fly;

    void Launch();
};

}
