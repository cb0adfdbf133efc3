/*
 * Passes the name of each of the seven methods to engine::notBuilt and touches no state;
 * PlayStands then returns false. These are the same functions that static_enemy_logic.cpp defines,
 * so a program can link only one of the two, and a new signature belongs in both.
 */
#include "game/enemies/logics/static_enemy_logic.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void StaticEnemyLogic::Init(Vector3, std::vector<float>, float, float, std::vector<int32_t>, const EnemyControl&) { engine::notBuilt("StaticEnemyLogic::Init"); }
bool StaticEnemyLogic::PlayStands() { engine::notBuilt("StaticEnemyLogic::PlayStands"); return {}; }
void StaticEnemyLogic::InitMovePath() { engine::notBuilt("StaticEnemyLogic::InitMovePath"); }
void StaticEnemyLogic::InitRunState() { engine::notBuilt("StaticEnemyLogic::InitRunState"); }
void StaticEnemyLogic::RunStateLogic() { engine::notBuilt("StaticEnemyLogic::RunStateLogic"); }
void StaticEnemyLogic::InitHurtState(float) { engine::notBuilt("StaticEnemyLogic::InitHurtState"); }
void StaticEnemyLogic::HurtStateLogic(bool, float) { engine::notBuilt("StaticEnemyLogic::HurtStateLogic"); }

}
