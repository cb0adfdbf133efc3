#include "game/enemies/movement_behaviour.h"

namespace game {

DESCRIBE(MovementBehaviour, Component, )

}
