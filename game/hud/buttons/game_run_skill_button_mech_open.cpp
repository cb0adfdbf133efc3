#include "game/hud/buttons/game_run_skill_button_mech.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunSkillButtonMech::showOffer() { engine::notBuilt("UIMechBuy::Show"); offerClosed(false); }

}
