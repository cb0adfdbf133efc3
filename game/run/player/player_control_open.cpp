/*
 * Two attack handlers of PlayerControl, each of which reports its own name to engine::notBuilt and
 * changes nothing else.
 */
#include "game/run/player/player_control.h"

#include "game/run/runner/character.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerControl::OnAttackTurnBased(int32_t) { engine::notBuilt("PlayerControl::OnAttackTurnBased"); }
void PlayerControl::OnAttackBox() { engine::notBuilt("PlayerControl::OnAttackBox"); }

}
