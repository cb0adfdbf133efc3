#include "game/hud/buttons/game_run_skill_button_mech.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(GameRunSkillButtonMech, GameRunSkillButton, )

}
