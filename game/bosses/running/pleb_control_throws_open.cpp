/*
 * Holds the throwing, enemy and road-checking members of PlebControl as bodies that only pass
 * their name to engine::notBuilt. Those with a result then return an empty one, and no state is
 * touched. Elsewhere RemoveAllEnemy is called on death and around shows, and initThrow1 when a
 * show starts.
 */
#include "game/bosses/running/pleb_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebControl::initThrow1() { engine::notBuilt("PlebControl::initThrow1"); }
void PlebControl::initThrow() { engine::notBuilt("PlebControl::initThrow"); }
void PlebControl::UpdateEnemyThrowBoss() { engine::notBuilt("PlebControl::UpdateEnemyThrowBoss"); }
void PlebControl::CreateObstacle() { engine::notBuilt("PlebControl::CreateObstacle"); }
// Gives an empty reference, so a caller has to test the result before using it as an enemy.
Ref<EnemyThrowFromBoss> PlebControl::CreateObstacle1(const CommonBossThrowTrackData&) { engine::notBuilt("PlebControl::CreateObstacle1"); return {}; }
// The track info comes by reference that isn't const, so a body may change the caller's copy; this
// one leaves it as it was.
Vector3 PlebControl::GetThrowEndPoint(const CommonBossThrowTrackData&, EnemyTrackInfo&, int32_t) { engine::notBuilt("PlebControl::GetThrowEndPoint"); return {}; }
Vector3 PlebControl::MoveForward(EnemyTrackInfo&, float) { engine::notBuilt("PlebControl::MoveForward"); return {}; }
Vector3 PlebControl::MoveBack(EnemyTrackInfo&, float) { engine::notBuilt("PlebControl::MoveBack"); return {}; }
void PlebControl::RefreshGroundNode(EnemyTrackInfo&) { engine::notBuilt("PlebControl::RefreshGroundNode"); }
void PlebControl::RemoveAllEnemy() { engine::notBuilt("PlebControl::RemoveAllEnemy"); }
void PlebControl::removeEnemy(Ref<EnemyThrowFromBoss>) { engine::notBuilt("PlebControl::removeEnemy"); }
void PlebControl::StartRoadChecker() { engine::notBuilt("PlebControl::StartRoadChecker"); }
void PlebControl::CheckRoadObstacle() { engine::notBuilt("PlebControl::CheckRoadObstacle"); }
void PlebControl::EndRoadChecker() { engine::notBuilt("PlebControl::EndRoadChecker"); }

}
