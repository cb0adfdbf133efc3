/*
 * Gives EnemyControl's methods bodies that do no work: each passes its own name to
 * engine::notBuilt and, where a result is due, returns an empty one. No field is read or changed,
 * so the order of calls doesn't matter here. Several of these methods also have bodies in
 * enemy_control_authoring.cpp, and a program can link only one definition of each.
 */
#include "game/enemies/enemy_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void EnemyControl::Init() { engine::notBuilt("EnemyControl::Init"); }
std::shared_ptr<EnemyTrackInfo> EnemyControl::GetEnemyTrackInfo() { engine::notBuilt("EnemyControl::GetEnemyTrackInfo"); return {}; }
bool EnemyControl::IsEnemyActive() { engine::notBuilt("EnemyControl::IsEnemyActive"); return {}; }
// The event is neither kept nor called, and the Ref comes back empty, so a caller has to test it
// before use.
Ref<EnemyBase> EnemyControl::CreateEnemy(EnemyBase::RemoveEnemyEvent) { engine::notBuilt("EnemyControl::CreateEnemy"); return {}; }
void EnemyControl::EnemyInitEvent(Ref<EnemyBase>) { engine::notBuilt("EnemyControl::EnemyInitEvent"); }
std::vector<Ref<SceneObject>> EnemyControl::TransformBezierPoints() const { engine::notBuilt("EnemyControl::TransformBezierPoints"); return {}; }
float EnemyControl::GetEnemyDeadBackData(const Records<EnemyDeadBackData>&, const std::string&) { engine::notBuilt("EnemyControl::GetEnemyDeadBackData"); return {}; }
// False means that no place was found; the caller's position isn't written.
bool EnemyControl::GetActivePosition(Vector3&) { engine::notBuilt("EnemyControl::GetActivePosition"); return {}; }
std::vector<Vector3> EnemyControl::GetWayPoints() const { engine::notBuilt("EnemyControl::GetWayPoints"); return {}; }
void EnemyControl::UpdateTrackIndexAndOffset(const std::vector<Vector3>&) { engine::notBuilt("EnemyControl::UpdateTrackIndexAndOffset"); }
void EnemyControl::UpdateBezierPoints() { engine::notBuilt("EnemyControl::UpdateBezierPoints"); }
void EnemyControl::UpdateEnemyDeadBack() { engine::notBuilt("EnemyControl::UpdateEnemyDeadBack"); }
Vector3 EnemyControl::GetPoint(const std::vector<Vector3>&, float) const { engine::notBuilt("EnemyControl::GetPoint"); return {}; }
void EnemyControl::ShowEnemy() { engine::notBuilt("EnemyControl::ShowEnemy"); }
void EnemyControl::HideEnemy() { engine::notBuilt("EnemyControl::HideEnemy"); }
void EnemyControl::OnDrawGizmos() const { engine::notBuilt("EnemyControl::OnDrawGizmos"); }
// This and the next two are virtual overrides, so they need bodies even if nobody calls them by
// name: the class can't be linked without them.
void EnemyControl::onWake() { engine::notBuilt("EnemyControl::onWake"); }
void EnemyControl::onDisabled() { engine::notBuilt("EnemyControl::onDisabled"); }
void EnemyControl::onLateFrame() { engine::notBuilt("EnemyControl::onLateFrame"); }
float EnemyControl::ChooseHP() const { engine::notBuilt("EnemyControl::ChooseHP"); return {}; }
void EnemyControl::SetApproach(EnemyLogicBase&) const { engine::notBuilt("EnemyControl::SetApproach"); }

}
