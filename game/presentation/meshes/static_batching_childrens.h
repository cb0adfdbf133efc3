#pragma once

#include "game/engine.h"

namespace game {

// Says that all below it stands still. Drawing needs no such hint.
class StaticBatchingChildrens : public Component {
    DESCRIBED(StaticBatchingChildrens)
public:
    bool isBatched = false; // by somebody else
};

}
