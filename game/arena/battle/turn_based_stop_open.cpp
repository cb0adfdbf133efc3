/*
 * Gives these methods bodies that only pass their own names to engine::notBuilt;
 * turn_based_stop.cpp defines the same functions, so a program can link only one of the two.
 */
#include "game/arena/battle/turn_based_stop.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void TurnBasedStop::ResumeTime() { engine::notBuilt("TurnBasedStop::ResumeTime"); }
void TurnBasedStop::callback_enemyDead(Ref<EnemyTurnBased>) { engine::notBuilt("TurnBasedStop::callback_enemyDead"); }
void TurnBasedStop::continueGame() { engine::notBuilt("TurnBasedStop::continueGame"); }
void TurnBasedStop::onEnabled() { engine::notBuilt("TurnBasedStop::onEnabled"); }
void TurnBasedStop::onFrame() { engine::notBuilt("TurnBasedStop::onFrame"); }

}
