#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

class CharacterControl;

// Who touches a battle prop: the player or a rival, else none.
Ref<CharacterControl> touchingRunner(const engine::Collider& other);

}
