#pragma once

#include "game/scenes/player_model_controller.h"

namespace game {

// On the root of a running boss's model.
class PlebModelControl : public PlayerModelController {
    DESCRIBED(PlebModelControl)
};

}
