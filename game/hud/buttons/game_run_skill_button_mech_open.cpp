#include "game/hud/buttons/game_run_skill_button_mech.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool GameRunSkillButtonMech::isGet() { engine::notBuilt("GameRunSkillButtonMech::isGet"); return {}; }
void GameRunSkillButtonMech::RefreshSpecailModel() { engine::notBuilt("GameRunSkillButtonMech::RefreshSpecailModel"); }
void GameRunSkillButtonMech::OnClickSkill() { engine::notBuilt("GameRunSkillButtonMech::OnClickSkill"); }

}
