#pragma once

#include "game/engine.h"

namespace game {

class PlayerControl;
class PlayerModelController;

// Lets the hero's skills land in a fight in turns, at the moments that his model names for each of their
// states.
class TurnSkillBlows : public Component {
    DESCRIBED(TurnSkillBlows)
protected:
    void onFrame() override;

private:
    static void Land(PlayerModelController& hero, PlayerControl& player);
};

}
