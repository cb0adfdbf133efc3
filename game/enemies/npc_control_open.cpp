#include "game/enemies/npc_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void NPCControl::Init() { engine::notBuilt("NPCControl::Init"); }
void NPCControl::UpdateLate() { engine::notBuilt("NPCControl::UpdateLate"); }
void NPCControl::updateSpeed() { engine::notBuilt("NPCControl::updateSpeed"); }
void NPCControl::UpdateRunTime() { engine::notBuilt("NPCControl::UpdateRunTime"); }
float NPCControl::RandomMaxDis() { engine::notBuilt("NPCControl::RandomMaxDis"); return {}; }
void NPCControl::scoffPlayer(Ref<NpcLevelInfo>) { engine::notBuilt("NPCControl::scoffPlayer"); }
bool NPCControl::CheckStartScoff() { engine::notBuilt("NPCControl::CheckStartScoff"); return {}; }
void NPCControl::startScoff() { engine::notBuilt("NPCControl::startScoff"); }
void NPCControl::startLeave() { engine::notBuilt("NPCControl::startLeave"); }
void NPCControl::scoffOver() { engine::notBuilt("NPCControl::scoffOver"); }
void NPCControl::StartPlayAnim() { engine::notBuilt("NPCControl::StartPlayAnim"); }
void NPCControl::PlayAnimal(const std::string&) { engine::notBuilt("NPCControl::PlayAnimal"); }
void NPCControl::PlayRandomRun(int32_t) { engine::notBuilt("NPCControl::PlayRandomRun"); }
Routine NPCControl::PlayRandomEvent(int32_t) { engine::notBuilt("NPCControl::PlayRandomEvent"); co_return; }
void NPCControl::destroyThis() { engine::notBuilt("NPCControl::destroyThis"); }
void NPCControl::SetActiveFalse() { engine::notBuilt("NPCControl::SetActiveFalse"); }
void NPCControl::OnJump() { engine::notBuilt("NPCControl::OnJump"); }
void NPCControl::OnRoll() { engine::notBuilt("NPCControl::OnRoll"); }
void NPCControl::OnTurnLeft(bool) { engine::notBuilt("NPCControl::OnTurnLeft"); }
void NPCControl::OnTurnRight(bool) { engine::notBuilt("NPCControl::OnTurnRight"); }
void NPCControl::OnBounceJump(int32_t) { engine::notBuilt("NPCControl::OnBounceJump"); }
void NPCControl::OnGround() { engine::notBuilt("NPCControl::OnGround"); }
void NPCControl::OnHurt() { engine::notBuilt("NPCControl::OnHurt"); }
void NPCControl::OnPkHurt() { engine::notBuilt("NPCControl::OnPkHurt"); }
void NPCControl::OnDead(DeathType) { engine::notBuilt("NPCControl::OnDead"); }
void NPCControl::OnDestroyObstacle(bool, bool, int32_t) { engine::notBuilt("NPCControl::OnDestroyObstacle"); }
void NPCControl::onEnabled() { engine::notBuilt("NPCControl::onEnabled"); }
void NPCControl::onFrame() { engine::notBuilt("NPCControl::onFrame"); }

}
