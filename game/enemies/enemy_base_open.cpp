/*
 * Gives members of EnemyBase bodies that do none of their work: each passes its own name to
 * engine::notBuilt, and those with a result then return an empty one. A non-inline member may have
 * one definition in a program, so these bodies and the working ones of the same members can't be
 * linked together.
 */
#include "game/enemies/enemy_base.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The parameters have no names because none is read; the delegates passed in are neither kept nor
// called here.
void EnemyBase::Reset(int32_t, int32_t, float, bool, bool, Records<EnemyDeadBackData>, OnEnemyInit, RemoveEnemyEvent) { engine::notBuilt("EnemyBase::Reset"); }
void EnemyBase::SetEnemyLogic(int32_t) { engine::notBuilt("EnemyBase::SetEnemyLogic"); }
void EnemyBase::SetRecycleDistance(bool, float) { engine::notBuilt("EnemyBase::SetRecycleDistance"); }
void EnemyBase::SetBeAttackDistance(bool, float) { engine::notBuilt("EnemyBase::SetBeAttackDistance"); }
void EnemyBase::SetDropToGroundWhenDie(bool) { engine::notBuilt("EnemyBase::SetDropToGroundWhenDie"); }
void EnemyBase::HandleMessage(int32_t) { engine::notBuilt("EnemyBase::HandleMessage"); }
// The empty result is false, so whoever asks is told that the enemy lives.
bool EnemyBase::CheckEnemyDead() const { engine::notBuilt("EnemyBase::CheckEnemyDead"); return {}; }
// False is also what the runner gets for a hit that wasn't taken.
bool EnemyBase::OnHurt(float, bool) { engine::notBuilt("EnemyBase::OnHurt"); return {}; }
void EnemyBase::OnSkillHurt(float, bool) { engine::notBuilt("EnemyBase::OnSkillHurt"); }
void EnemyBase::EnemyHurt(float, bool) { engine::notBuilt("EnemyBase::EnemyHurt"); }
void EnemyBase::Recycle() { engine::notBuilt("EnemyBase::Recycle"); }
void EnemyBase::RemoveEnemyList() { engine::notBuilt("EnemyBase::RemoveEnemyList"); }
void EnemyBase::AttackPlayer() { engine::notBuilt("EnemyBase::AttackPlayer"); }
// False tells HandleMessage that there are no standing clips, which makes it fade to the run clip.
bool EnemyBase::PlayStandStatic() { engine::notBuilt("EnemyBase::PlayStandStatic"); return {}; }
// The result is 0, the same as for an effect without particles.
float EnemyBase::PlayEffect(Ref<SceneObject>) { engine::notBuilt("EnemyBase::PlayEffect"); return {}; }
void EnemyBase::StopEffect(Ref<SceneObject>) { engine::notBuilt("EnemyBase::StopEffect"); }
bool EnemyBase::IsPlayingEffect(const std::vector<Ref<engine::ParticleSystem>>&) { engine::notBuilt("EnemyBase::IsPlayingEffect"); return {}; }
bool EnemyBase::IsStaticEnemyDontCheckGround() const { engine::notBuilt("EnemyBase::IsStaticEnemyDontCheckGround"); return {}; }
bool EnemyBase::IsRunAfterLevel() { engine::notBuilt("EnemyBase::IsRunAfterLevel"); return {}; }
void EnemyBase::LostCoin(Vector3, Quaternion) { engine::notBuilt("EnemyBase::LostCoin"); }
void EnemyBase::onWake() { engine::notBuilt("EnemyBase::onWake"); }
void EnemyBase::onFrame() { engine::notBuilt("EnemyBase::onFrame"); }
void EnemyBase::onTriggerEnter(engine::Collider&) { engine::notBuilt("EnemyBase::onTriggerEnter"); }
void EnemyBase::BeginTutorial() { engine::notBuilt("EnemyBase::BeginTutorial"); }
void EnemyBase::EndTutorial() { engine::notBuilt("EnemyBase::EndTutorial"); }
void EnemyBase::EnterDead() { engine::notBuilt("EnemyBase::EnterDead"); }
void EnemyBase::EnterHurt() { engine::notBuilt("EnemyBase::EnterHurt"); }
void EnemyBase::EnterRun() { engine::notBuilt("EnemyBase::EnterRun"); }
void EnemyBase::EnterMove() { engine::notBuilt("EnemyBase::EnterMove"); }
void EnemyBase::UpdateState() { engine::notBuilt("EnemyBase::UpdateState"); }
void EnemyBase::UpdatePause() { engine::notBuilt("EnemyBase::UpdatePause"); }
// False keeps the enemy on the road, whatever its distance.
bool EnemyBase::CheckRecycle() const { engine::notBuilt("EnemyBase::CheckRecycle"); return {}; }
void EnemyBase::UpdateDead() { engine::notBuilt("EnemyBase::UpdateDead"); }
// False means that the death is still playing, so UpdateDead would return each time without
// reaching the fade.
bool EnemyBase::IsDeadClipOver() { engine::notBuilt("EnemyBase::IsDeadClipOver"); return {}; }
void EnemyBase::BackStep() { engine::notBuilt("EnemyBase::BackStep"); }
void EnemyBase::UpdateSlideCollider() { engine::notBuilt("EnemyBase::UpdateSlideCollider"); }
void EnemyBase::UpdateScale() { engine::notBuilt("EnemyBase::UpdateScale"); }
void EnemyBase::UpdateFallToGround() { engine::notBuilt("EnemyBase::UpdateFallToGround"); }
// The point stays as the caller had it, and false tells the caller not to read it.
bool EnemyBase::FindGround(Vector3&) const { engine::notBuilt("EnemyBase::FindGround"); return {}; }

}
