/*
 * Gives the methods of DefendEnemyObstacle bodies that only report their own names through
 * engine::notBuilt. They define the same members as defend_enemy_obstacle.cpp, so a program can
 * link one of the two but not both, and a signature changed in the header has to change in each.
 */
#include "game/enemies/defend/defend_enemy_obstacle.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DefendEnemyObstacle::Init() { engine::notBuilt("DefendEnemyObstacle::Init"); }
void DefendEnemyObstacle::OnStart() { engine::notBuilt("DefendEnemyObstacle::OnStart"); }
void DefendEnemyObstacle::SetState(int32_t) { engine::notBuilt("DefendEnemyObstacle::SetState"); }
void DefendEnemyObstacle::OnHurt() { engine::notBuilt("DefendEnemyObstacle::OnHurt"); }
// The empty row keeps the caller going; BezierUtil::Init makes a way without places from it.
std::vector<Ref<SceneObject>> DefendEnemyObstacle::TransformBezierPoints(Ref<SceneObject>, Ref<SceneObject>, const std::vector<Ref<SceneObject>>&) { engine::notBuilt("DefendEnemyObstacle::TransformBezierPoints"); return {}; }
void DefendEnemyObstacle::OnRunBezierFinished(float) { engine::notBuilt("DefendEnemyObstacle::OnRunBezierFinished"); }
void DefendEnemyObstacle::OnExitBezierFinished(float) { engine::notBuilt("DefendEnemyObstacle::OnExitBezierFinished"); }
void DefendEnemyObstacle::OnHitBezierFinished(float) { engine::notBuilt("DefendEnemyObstacle::OnHitBezierFinished"); }
void DefendEnemyObstacle::OnDrawGizmosSelected() { engine::notBuilt("DefendEnemyObstacle::OnDrawGizmosSelected"); }
void DefendEnemyObstacle::onFrame() { engine::notBuilt("DefendEnemyObstacle::onFrame"); }

}
