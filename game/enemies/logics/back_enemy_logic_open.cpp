/*
 * Gives the public methods of BackEnemyLogic bodies that only report their own name through
 * engine::notBuilt and leave the object as it was. It defines the same functions as
 * back_enemy_logic.cpp, so a program can link just one of the two.
 */
#include "game/enemies/logics/back_enemy_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Each signature has to match the header, so a changed parameter there must be changed here too.
void BackEnemyLogic::Init(std::shared_ptr<EnemyTrackInfo>, Vector3, BackEnemyAttackType, float, float, float, std::vector<float>, float, float, float, float, const EnemyControl&) { engine::notBuilt("BackEnemyLogic::Init"); }
void BackEnemyLogic::InitMovePath() { engine::notBuilt("BackEnemyLogic::InitMovePath"); }
void BackEnemyLogic::MoveStateFinished() { engine::notBuilt("BackEnemyLogic::MoveStateFinished"); }
void BackEnemyLogic::MoveStateLogic() { engine::notBuilt("BackEnemyLogic::MoveStateLogic"); }
void BackEnemyLogic::InitRunState() { engine::notBuilt("BackEnemyLogic::InitRunState"); }
void BackEnemyLogic::RunStateLogic() { engine::notBuilt("BackEnemyLogic::RunStateLogic"); }
void BackEnemyLogic::InitHurtState(float) { engine::notBuilt("BackEnemyLogic::InitHurtState"); }
void BackEnemyLogic::HurtStateLogic(bool, float) { engine::notBuilt("BackEnemyLogic::HurtStateLogic"); }

}
