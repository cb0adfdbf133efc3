/*
 * Bodies for DefendEnemyStop that only report their names. They share definitions with
 * defend_enemy_stop.cpp, so the two can't be linked together.
 */
#include "game/enemies/defend/defend_enemy_stop.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DefendEnemyStop::RemoveEnemyEvt(Ref<EnemyBase>) { engine::notBuilt("DefendEnemyStop::RemoveEnemyEvt"); }
int32_t DefendEnemyStop::ComparisonAppearTime(Ref<EnemyControl>, Ref<EnemyControl>) { engine::notBuilt("DefendEnemyStop::ComparisonAppearTime"); return {}; }
void DefendEnemyStop::onEnabled() { engine::notBuilt("DefendEnemyStop::onEnabled"); }
void DefendEnemyStop::onFrame() { engine::notBuilt("DefendEnemyStop::onFrame"); }

}
