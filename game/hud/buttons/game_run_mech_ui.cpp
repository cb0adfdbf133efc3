#include "game/hud/buttons/game_run_mech_ui.h"

#include "game/hud/buttons/game_run_skill_button.h"

namespace game {

DESCRIBE(GameRunMechUI, Component, FIELDS(m_skillButton) METHODS(Show, init, Hide))

}
