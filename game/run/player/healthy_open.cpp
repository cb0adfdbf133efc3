/*
 * Gives a fixed 5 turn-based points, whatever the bonus flag says.
 */
#include "game/run/player/healthy.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t Healthy::TurnBasedPoints(bool) const { engine::notBuilt("GameRunTurnBased::c_blood"); return 5; }

}
