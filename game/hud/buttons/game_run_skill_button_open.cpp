#include "game/hud/buttons/game_run_skill_button.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunSkillButton::showOffer() { engine::notBuilt("UIRoleSkill, UIMechSkillPush, UIPetBuy"); offerClosed(false); }

}
