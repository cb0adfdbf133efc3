/*
 * Gives the boss's entry points, from Init to HPPercent, bodies that only report their own name
 * through engine::notBuilt and change nothing in the boss.
 */
#include "game/bosses/fight/boss_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void BossControl::Init(const BossData&) { engine::notBuilt("BossControl::Init"); }
void BossControl::OnHurt(int32_t) { engine::notBuilt("BossControl::OnHurt"); }
void BossControl::ShowHurtEffect(Vector3) { engine::notBuilt("BossControl::ShowHurtEffect"); }
void BossControl::BreakAttack() { engine::notBuilt("BossControl::BreakAttack"); }
float BossControl::HPPercent() { engine::notBuilt("BossControl::HPPercent"); return {}; }

}
