#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

class ObstacleComponent;

// What skills do to those they hit.
namespace skillHits {

// It flies off, and counts where a level asks for it.
void knockAway(ObstacleComponent& obstacle, Vector3 forward, Vector3 up);
// Knocks it away if skills may. False: it is no obstacle.
bool clear(const engine::Collider& other, Vector3 forward, Vector3 up);
// An enemy, a boss or what it throws.
void hurt(SceneObject& target, int32_t attack);

}

}
