/*
 * Gives a body to a long row of PlayerControl's methods, from movement and damage to the mech
 * form, flight and death. Each body passes the method's own name to engine::notBuilt and does
 * nothing more. Arguments are left unnamed and unread, and no member is changed. Where a result is
 * due, an empty value is returned: false, 0, an empty string or an empty Routine. The methods
 * don't call one another, so no order of calls matters here.
 */
#include "game/run/player_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerControl::Init() { engine::notBuilt("PlayerControl::Init"); }
// The prop is taken by value and not kept, so this share of it is released on return.
void PlayerControl::onGotBuffProp(std::shared_ptr<BuffPropInfo>) { engine::notBuilt("PlayerControl::onGotBuffProp"); }
void PlayerControl::UpdateLate() { engine::notBuilt("PlayerControl::UpdateLate"); }
void PlayerControl::HandleSwipe(SwipeDir) { engine::notBuilt("PlayerControl::HandleSwipe"); }
// The track asked for isn't stored, here or in MoveToTargetTrack.
void PlayerControl::changeTargetTrackId(int32_t) { engine::notBuilt("PlayerControl::changeTargetTrackId"); }
void PlayerControl::MoveToTargetTrack(int32_t, float) { engine::notBuilt("PlayerControl::MoveToTargetTrack"); }
void PlayerControl::OnJump() { engine::notBuilt("PlayerControl::OnJump"); }
void PlayerControl::OnRoll() { engine::notBuilt("PlayerControl::OnRoll"); }
void PlayerControl::OnTurnLeft(bool) { engine::notBuilt("PlayerControl::OnTurnLeft"); }
void PlayerControl::OnTurnRight(bool) { engine::notBuilt("PlayerControl::OnTurnRight"); }
void PlayerControl::OnBounceJump(int32_t) { engine::notBuilt("PlayerControl::OnBounceJump"); }
void PlayerControl::OnGround() { engine::notBuilt("PlayerControl::OnGround"); }
void PlayerControl::OnHurt() { engine::notBuilt("PlayerControl::OnHurt"); }
void PlayerControl::OnPkHurt() { engine::notBuilt("PlayerControl::OnPkHurt"); }
void PlayerControl::OnFall() { engine::notBuilt("PlayerControl::OnFall"); }
// The kind of death is not looked at, so each one gives the same report.
void PlayerControl::OnDead(DeathType) { engine::notBuilt("PlayerControl::OnDead"); }
void PlayerControl::OnResurrect() { engine::notBuilt("PlayerControl::OnResurrect"); }
// Neither flag nor number changes the outcome.
void PlayerControl::OnDestroyObstacle(bool, bool, int32_t) { engine::notBuilt("PlayerControl::OnDestroyObstacle"); }
void PlayerControl::Reset() { engine::notBuilt("PlayerControl::Reset"); }
void PlayerControl::PauseAnimator() { engine::notBuilt("PlayerControl::PauseAnimator"); }
void PlayerControl::ResumeAnimator() { engine::notBuilt("PlayerControl::ResumeAnimator"); }
void PlayerControl::UpdateAnimatorSpeed() { engine::notBuilt("PlayerControl::UpdateAnimatorSpeed"); }
// Calls none of the other update methods in this row; each reports for itself.
void PlayerControl::UpdateControl() { engine::notBuilt("PlayerControl::UpdateControl"); }
void PlayerControl::UpdatePlayerTrackInfo() { engine::notBuilt("PlayerControl::UpdatePlayerTrackInfo"); }
void PlayerControl::UpdatePlayerRunning() { engine::notBuilt("PlayerControl::UpdatePlayerRunning"); }
void PlayerControl::UpdateRunTime() { engine::notBuilt("PlayerControl::UpdateRunTime"); }
void PlayerControl::UpdateFlyThroughBack() { engine::notBuilt("PlayerControl::UpdateFlyThroughBack"); }
void PlayerControl::AddRunDistance(float) { engine::notBuilt("PlayerControl::AddRunDistance"); }
// The amount isn't added to anything, and DynamicData's run score stays as it is.
void PlayerControl::AddRunScore(float) { engine::notBuilt("PlayerControl::AddRunScore"); }
// The empty braces give false here, as in the other bool methods below.
bool PlayerControl::HasScoreMultiple() const { engine::notBuilt("PlayerControl::HasScoreMultiple"); return {}; }
// The result is 0, the empty value of an int32_t.
int32_t PlayerControl::GetRunTypeId() const { engine::notBuilt("PlayerControl::GetRunTypeId"); return {}; }
// False whatever object is passed, a null one included, as the reference isn't followed.
bool PlayerControl::IsTransformInEffectiveRange(Ref<SceneObject>) const { engine::notBuilt("PlayerControl::IsTransformInEffectiveRange"); return {}; }
// The position passed is not applied to the transform.
void PlayerControl::ResetPosition(Vector3) { engine::notBuilt("PlayerControl::ResetPosition"); }
bool PlayerControl::IsPetFollowPlayer() const { engine::notBuilt("PlayerControl::IsPetFollowPlayer"); return {}; }
// The reference isn't stored, so the call doesn't prolong any ownership.
void PlayerControl::SetPleb(Ref<PlebControl>, int32_t, Vector3) { engine::notBuilt("PlayerControl::SetPleb"); }
void PlayerControl::SetPlebControl(Ref<PlebControl>) { engine::notBuilt("PlayerControl::SetPlebControl"); }
void PlayerControl::UpdateSprintToPleb() { engine::notBuilt("PlayerControl::UpdateSprintToPleb"); }
void PlayerControl::OnResumePlebTutorial() { engine::notBuilt("PlayerControl::OnResumePlebTutorial"); }
void PlayerControl::OnAttackTurnBased(int32_t) { engine::notBuilt("PlayerControl::OnAttackTurnBased"); }
void PlayerControl::OnAttackBox() { engine::notBuilt("PlayerControl::OnAttackBox"); }
void PlayerControl::OnHurtTurnBased(int32_t) { engine::notBuilt("PlayerControl::OnHurtTurnBased"); }
// The result is false for either value of the argument.
bool PlayerControl::PlayerRelay(bool) { engine::notBuilt("PlayerControl::PlayerRelay"); return {}; }
void PlayerControl::ShowMech(bool) { engine::notBuilt("PlayerControl::ShowMech"); }
void PlayerControl::ShowMechEffect(bool) { engine::notBuilt("PlayerControl::ShowMechEffect"); }
// Returns an empty string, which is not "OK", so a caller that compares with "OK" takes it as a
// refusal.
std::string PlayerControl::StartChangeToMecha(float) { engine::notBuilt("PlayerControl::StartChangeToMecha"); return {}; }
// This and the next two all return false, so a caller sees neither robot nor car nor any mech
// form.
bool PlayerControl::IsMechaPerson() const { engine::notBuilt("PlayerControl::IsMechaPerson"); return {}; }
bool PlayerControl::ISMechaState() const { engine::notBuilt("PlayerControl::ISMechaState"); return {}; }
bool PlayerControl::IsMechaCar() const { engine::notBuilt("PlayerControl::IsMechaCar"); return {}; }
// False, as is ChangeMechaToCar: to a caller, no change took place.
bool PlayerControl::ChangeCarToMecha() { engine::notBuilt("PlayerControl::ChangeCarToMecha"); return {}; }
bool PlayerControl::ChangeMechaToCar() { engine::notBuilt("PlayerControl::ChangeMechaToCar"); return {}; }
// Leaves isChangeToMecha as it is, and so does ForceEndMecha.
void PlayerControl::EndChangeToMecha() { engine::notBuilt("PlayerControl::EndChangeToMecha"); }
void PlayerControl::ForceEndMecha() { engine::notBuilt("PlayerControl::ForceEndMecha"); }
// Both lesson clocks keep their values.
void PlayerControl::SetMechaSkillTutorialTime() { engine::notBuilt("PlayerControl::SetMechaSkillTutorialTime"); }
// False for any time, without a sweep: targetColliders and its length stay as they were.
bool PlayerControl::CheckNearestColliders(float) { engine::notBuilt("PlayerControl::CheckNearestColliders"); return {}; }
void PlayerControl::CheckMechaAttack() { engine::notBuilt("PlayerControl::CheckMechaAttack"); }
void PlayerControl::StartFly2() { engine::notBuilt("PlayerControl::StartFly2"); }
void PlayerControl::OnFlyComplete() { engine::notBuilt("PlayerControl::OnFlyComplete"); }
// The object passed is not read, so null does no harm here.
void PlayerControl::DestroyObstacles(Ref<SceneObject>, float, bool, bool) { engine::notBuilt("PlayerControl::DestroyObstacles"); }
void PlayerControl::SetFlyParticle() { engine::notBuilt("PlayerControl::SetFlyParticle"); }
void PlayerControl::SetFlyEndParticle() { engine::notBuilt("PlayerControl::SetFlyEndParticle"); }
void PlayerControl::ShowYiJiBiSha() { engine::notBuilt("PlayerControl::ShowYiJiBiSha"); }
void PlayerControl::HideYiJiBiSha() { engine::notBuilt("PlayerControl::HideYiJiBiSha"); }
void PlayerControl::ShowYiJiBiShaEffect() { engine::notBuilt("PlayerControl::ShowYiJiBiShaEffect"); }
void PlayerControl::HideYiJiBiShaEffect() { engine::notBuilt("PlayerControl::HideYiJiBiShaEffect"); }
void PlayerControl::characterMoveToCamera() { engine::notBuilt("PlayerControl::characterMoveToCamera"); }
void PlayerControl::characterMoveOutCamera() { engine::notBuilt("PlayerControl::characterMoveOutCamera"); }
// Returns an empty Routine, so there are no steps in it to run. The same holds for waitGameState.
Routine PlayerControl::doMoveToTargetTrack(float) { engine::notBuilt("PlayerControl::doMoveToTargetTrack"); return {}; }
void PlayerControl::IfDeath(bool) { engine::notBuilt("PlayerControl::IfDeath"); }
void PlayerControl::GameOver() { engine::notBuilt("PlayerControl::GameOver"); }
// Calls neither resurrectResetPosition nor ResumeDieCamera; both report only when called
// themselves.
void PlayerControl::Resurrection(bool, bool) { engine::notBuilt("PlayerControl::Resurrection"); }
void PlayerControl::resurrectResetPosition() { engine::notBuilt("PlayerControl::resurrectResetPosition"); }
// The two overloads differ in the type of reference but report the same name, so the message
// doesn't tell which was called.
void PlayerControl::SetResurrectDistance(Ref<DeadTrigger>) { engine::notBuilt("PlayerControl::SetResurrectDistance"); }
void PlayerControl::SetResurrectDistance(Ref<SceneObject>) { engine::notBuilt("PlayerControl::SetResurrectDistance"); }
void PlayerControl::StartDieCamera() { engine::notBuilt("PlayerControl::StartDieCamera"); }
void PlayerControl::ResumeDieCamera() { engine::notBuilt("PlayerControl::ResumeDieCamera"); }
// False, so a caller that asks whether the run may go on hears no.
bool PlayerControl::isCanGoOn() { engine::notBuilt("PlayerControl::isCanGoOn"); return {}; }
void PlayerControl::fixOutRoad() { engine::notBuilt("PlayerControl::fixOutRoad"); }
Routine PlayerControl::waitGameState() { engine::notBuilt("PlayerControl::waitGameState"); return {}; }
// The base class's version isn't called from here, nor from the three after it.
void PlayerControl::onEnabled() { engine::notBuilt("PlayerControl::onEnabled"); }
void PlayerControl::onDisabled() { engine::notBuilt("PlayerControl::onDisabled"); }
void PlayerControl::onFrame() { engine::notBuilt("PlayerControl::onFrame"); }
void PlayerControl::onRemoved() { engine::notBuilt("PlayerControl::onRemoved"); }

}
