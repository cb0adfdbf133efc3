/*
 * Gives the obstacle's life cycle, movement, animation, sound and recycling methods bodies that
 * pass their own name to engine::notBuilt. None of them reads its arguments or changes a field,
 * and those with a result return an empty or zero value. The name is written out as text in each
 * body, so renaming a method means changing its string too.
 */
#include "game/obstacles/obstacle_component.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The field info is taken by const reference and left unread, so the obstacle keeps the values its
// constructor gave it.
void ObstacleComponent::Deserialize(const ObstacleComponentFieldInfo&, bool) { engine::notBuilt("ObstacleComponent::Deserialize"); }
void ObstacleComponent::Init() { engine::notBuilt("ObstacleComponent::Init"); }
// The pointer is empty, so the result must be tested before it is dereferenced.
std::shared_ptr<ObstacleComponentFieldInfo> ObstacleComponent::Serialized() { engine::notBuilt("ObstacleComponent::Serialized"); return {}; }
// Returns 0, which a caller can't tell from an obstacle that stands still.
float ObstacleComponent::GetMoveSpeed() const { engine::notBuilt("ObstacleComponent::GetMoveSpeed"); return {}; }
int32_t ObstacleComponent::GetMoveDir() const { engine::notBuilt("ObstacleComponent::GetMoveDir"); return {}; }
// HurtOrLift and LiftPlayer rely on this call to open and close the collider around a lift; this
// body leaves the collider as it was.
void ObstacleComponent::SetObstacleColider(bool) { engine::notBuilt("ObstacleComponent::SetObstacleColider"); }
void ObstacleComponent::EnableObstacleTrans() { engine::notBuilt("ObstacleComponent::EnableObstacleTrans"); }
void ObstacleComponent::checkTargetEffectShow() { engine::notBuilt("ObstacleComponent::checkTargetEffectShow"); }
void ObstacleComponent::activeChildRender(Ref<SceneObject>, bool) { engine::notBuilt("ObstacleComponent::activeChildRender"); }
void ObstacleComponent::ActiveTriggerResult() { engine::notBuilt("ObstacleComponent::ActiveTriggerResult"); }
void ObstacleComponent::UpdateLate(float) { engine::notBuilt("ObstacleComponent::UpdateLate"); }
void ObstacleComponent::UpdateMove(float) { engine::notBuilt("ObstacleComponent::UpdateMove"); }
// The runner is not stored here, so characterCtrl keeps its earlier value.
void ObstacleComponent::GetObstacle(Ref<CharacterControl>) { engine::notBuilt("ObstacleComponent::GetObstacle"); }
void ObstacleComponent::ExitObstacle(Ref<CharacterControl>) { engine::notBuilt("ObstacleComponent::ExitObstacle"); }
void ObstacleComponent::EndAutoMove() { engine::notBuilt("ObstacleComponent::EndAutoMove"); }
void ObstacleComponent::OnDebuffTrigger() { engine::notBuilt("ObstacleComponent::OnDebuffTrigger"); }
void ObstacleComponent::OnCurvedTrigger() { engine::notBuilt("ObstacleComponent::OnCurvedTrigger"); }
void ObstacleComponent::OnHitFly(Vector3, Vector3) { engine::notBuilt("ObstacleComponent::OnHitFly"); }
void ObstacleComponent::OnMechaHitFly(Ref<engine::Collider>) { engine::notBuilt("ObstacleComponent::OnMechaHitFly"); }
void ObstacleComponent::UpdatePreviewMechaHitFly() { engine::notBuilt("ObstacleComponent::UpdatePreviewMechaHitFly"); }
void ObstacleComponent::SetFlyDirection(Vector3, Vector3) { engine::notBuilt("ObstacleComponent::SetFlyDirection"); }
// TakeEffect hands this method to the player's resurrect event, so its signature with one float
// has to keep fitting that event.
void ObstacleComponent::RecurrentClearObstacleEvent(float) { engine::notBuilt("ObstacleComponent::RecurrentClearObstacleEvent"); }
void ObstacleComponent::RecycleObstalce(Ref<ObstacleComponent>, std::vector<Ref<ObstacleComponent>>*) { engine::notBuilt("ObstacleComponent::RecycleObstalce"); }
void ObstacleComponent::RecycleObstacleAtTime(float) { engine::notBuilt("ObstacleComponent::RecycleObstacleAtTime"); }
// Returns an empty Routine, which holds no steps to run.
Routine ObstacleComponent::Recycle(float) { engine::notBuilt("ObstacleComponent::Recycle"); return {}; }
void ObstacleComponent::InitAnim() { engine::notBuilt("ObstacleComponent::InitAnim"); }
void ObstacleComponent::EnableAnim() { engine::notBuilt("ObstacleComponent::EnableAnim"); }
void ObstacleComponent::UpdateAnimation() { engine::notBuilt("ObstacleComponent::UpdateAnimation"); }
Routine ObstacleComponent::PlayActive2Idle() { engine::notBuilt("ObstacleComponent::PlayActive2Idle"); return {}; }
void ObstacleComponent::PlayMultiAnim() { engine::notBuilt("ObstacleComponent::PlayMultiAnim"); }
void ObstacleComponent::activeTotemsAniModels(bool) { engine::notBuilt("ObstacleComponent::activeTotemsAniModels"); }
void ObstacleComponent::UpdateParticle() { engine::notBuilt("ObstacleComponent::UpdateParticle"); }
// ShowContact calls this both for the obstacle's own particle and for a copy of it, so the
// argument need not be the particle field.
void ObstacleComponent::PlayEffect(Ref<SceneObject>) { engine::notBuilt("ObstacleComponent::PlayEffect"); }
void ObstacleComponent::InitAudio() { engine::notBuilt("ObstacleComponent::InitAudio"); }
void ObstacleComponent::EnableAudio() { engine::notBuilt("ObstacleComponent::EnableAudio"); }
void ObstacleComponent::UpdateAudio() { engine::notBuilt("ObstacleComponent::UpdateAudio"); }
void ObstacleComponent::PlaySound() { engine::notBuilt("ObstacleComponent::PlaySound"); }
// The list is empty, so a loop over it runs zero times, but taking its first element would be
// invalid.
std::vector<std::string> ObstacleComponent::GetMultiAnimName(int32_t) { engine::notBuilt("ObstacleComponent::GetMultiAnimName"); return {}; }
void ObstacleComponent::CheckMultAnim() { engine::notBuilt("ObstacleComponent::CheckMultAnim"); }
void ObstacleComponent::AddMultiAnimListAnim() { engine::notBuilt("ObstacleComponent::AddMultiAnimListAnim"); }
// The vertical speed is 0 whatever place and speeds are passed in.
float ObstacleComponent::GetBounceSpeedY(Vector3, float, float) const { engine::notBuilt("ObstacleComponent::GetBounceSpeedY"); return {}; }
void ObstacleComponent::onWake() { engine::notBuilt("ObstacleComponent::onWake"); }
void ObstacleComponent::onEnabled() { engine::notBuilt("ObstacleComponent::onEnabled"); }
void ObstacleComponent::onDisabled() { engine::notBuilt("ObstacleComponent::onDisabled"); }
void ObstacleComponent::onFirstFrame() { engine::notBuilt("ObstacleComponent::onFirstFrame"); }
// Reports on each call, so an active obstacle repeats the message for as long as frames are
// delivered to it.
void ObstacleComponent::onFrame() { engine::notBuilt("ObstacleComponent::onFrame"); }
void ObstacleComponent::onTriggerEnter(engine::Collider&) { engine::notBuilt("ObstacleComponent::onTriggerEnter"); }
void ObstacleComponent::onSeen() { engine::notBuilt("ObstacleComponent::onSeen"); }
void ObstacleComponent::onUnseen() { engine::notBuilt("ObstacleComponent::onUnseen"); }

}
