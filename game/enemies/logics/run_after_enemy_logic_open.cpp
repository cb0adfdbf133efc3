/*
 * Answers each of the eight public methods that the class declares without a body by passing the
 * method's own qualified name to engine::notBuilt. The bodies read no argument, so the parameters
 * are unnamed, and they write no field: enemyTrackInfo, the run state and the distances keep their
 * initial values. A changed signature in the header has to be repeated here.
 */
#include "game/enemies/logics/run_after_enemy_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void RunAfterEnemyLogic::Init(std::shared_ptr<EnemyTrackInfo>, float, float, float, float, float, float, std::vector<float>, float, float, bool, const EnemyControl&) { engine::notBuilt("RunAfterEnemyLogic::Init"); }
void RunAfterEnemyLogic::InitMovePath() { engine::notBuilt("RunAfterEnemyLogic::InitMovePath"); }
void RunAfterEnemyLogic::MoveStateFinished() { engine::notBuilt("RunAfterEnemyLogic::MoveStateFinished"); }
void RunAfterEnemyLogic::MoveStateLogic() { engine::notBuilt("RunAfterEnemyLogic::MoveStateLogic"); }
void RunAfterEnemyLogic::InitRunState() { engine::notBuilt("RunAfterEnemyLogic::InitRunState"); }
void RunAfterEnemyLogic::RunStateLogic() { engine::notBuilt("RunAfterEnemyLogic::RunStateLogic"); }
void RunAfterEnemyLogic::InitHurtState(float) { engine::notBuilt("RunAfterEnemyLogic::InitHurtState"); }
void RunAfterEnemyLogic::HurtStateLogic(bool, float) { engine::notBuilt("RunAfterEnemyLogic::HurtStateLogic"); }

}
