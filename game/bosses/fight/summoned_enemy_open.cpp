/*
 * Init and OnHurt do nothing here but pass their names to engine::notBuilt.
 */
#include "game/bosses/fight/summoned_enemy.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SummonedEnemy::Init(float, float, float) { engine::notBuilt("SummonedEnemy::Init"); }
void SummonedEnemy::OnHurt(int32_t) { engine::notBuilt("SummonedEnemy::OnHurt"); }

}
