#pragma once

#include "game/engine.h"
#include "game/pickups/types.h"

namespace game {

// What pickups and props on the road have in common.
class SpawnBase : public Component {
    DESCRIBED(SpawnBase)
public:
    SpawnType type = SpawnType::Shikuai1;
    int32_t spawnID = 1;
    float duration = 0; // of the effect, in seconds
    float showRate = 1;
};

}
