/*
 * Gives the methods of DefendEnemyLogic that the header leaves without a body ones that only
 * report their name through engine::notBuilt. They are the same functions as in
 * defend_enemy_logic.cpp, so a program can link just one of the two.
 */
#include "game/enemies/logics/defend_enemy_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DefendEnemyLogic::Init(std::shared_ptr<BezierUtil>, std::shared_ptr<DefendEnemyData>, bool) { engine::notBuilt("DefendEnemyLogic::Init"); }
void DefendEnemyLogic::WaitAfterShowStateLogic() { engine::notBuilt("DefendEnemyLogic::WaitAfterShowStateLogic"); }
// Returns false after the report, the same answer a logic without data gives.
bool DefendEnemyLogic::isHitObstacale() const { engine::notBuilt("DefendEnemyLogic::isHitObstacale"); return {}; }
bool DefendEnemyLogic::IsSkillProtected() const { engine::notBuilt("DefendEnemyLogic::IsSkillProtected"); return {}; }
void DefendEnemyLogic::MoveStateFinished() { engine::notBuilt("DefendEnemyLogic::MoveStateFinished"); }
void DefendEnemyLogic::MoveStateLogic() { engine::notBuilt("DefendEnemyLogic::MoveStateLogic"); }
void DefendEnemyLogic::InitRunState() { engine::notBuilt("DefendEnemyLogic::InitRunState"); }
void DefendEnemyLogic::RunStateLogic() { engine::notBuilt("DefendEnemyLogic::RunStateLogic"); }
void DefendEnemyLogic::InitHurtState(float) { engine::notBuilt("DefendEnemyLogic::InitHurtState"); }
void DefendEnemyLogic::HurtStateLogic(bool, float) { engine::notBuilt("DefendEnemyLogic::HurtStateLogic"); }

}
