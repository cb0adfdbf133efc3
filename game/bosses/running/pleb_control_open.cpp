/*
 * Gives PlebControl member bodies that do no game work: each passes a name to engine::notBuilt,
 * and those with a result then return an empty value. None reads or changes the boss's state, so
 * they need no order among themselves. Several of these members have working bodies in the health,
 * pickups and shows files of this folder. C++ allows one definition of such a member in a program,
 * so the body here and the working one can't be linked together. The signatures have to match
 * pleb_control.h exactly, odd spellings included.
 */
#include "game/bosses/running/pleb_control.h"

#include "game/run/player/player_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebControl::Init() { engine::notBuilt("PlebControl::Init"); }
void PlebControl::UpdateLate() { engine::notBuilt("PlebControl::UpdateLate"); }
void PlebControl::OnJump() { engine::notBuilt("PlebControl::OnJump"); }
// Parameters stay unnamed where the body doesn't use them, which keeps the compiler from warning;
// the types alone pick the overload.
void PlebControl::OnTurnLeft(bool) { engine::notBuilt("PlebControl::OnTurnLeft"); }
void PlebControl::OnTurnRight(bool) { engine::notBuilt("PlebControl::OnTurnRight"); }
void PlebControl::OnBounceJump(int32_t) { engine::notBuilt("PlebControl::OnBounceJump"); }
void PlebControl::OnGround() { engine::notBuilt("PlebControl::OnGround"); }
// Both OnHurt overloads pass the same text, as do both OnDead overloads, so the name alone doesn't
// tell which of the two was called.
void PlebControl::OnHurt() { engine::notBuilt("PlebControl::OnHurt"); }
void PlebControl::OnHurt(int32_t) { engine::notBuilt("PlebControl::OnHurt"); }
void PlebControl::OnDead(DeathType) { engine::notBuilt("PlebControl::OnDead"); }
void PlebControl::OnDead() { engine::notBuilt("PlebControl::OnDead"); }
// For a Ref, {} is an empty reference, which a caller has to test before using it.
Ref<engine::Collider> PlebControl::colliderSelf() { engine::notBuilt("PlebControl::colliderSelf"); return {}; }
// {} is 0 here, which is neither of the levels that showOpenning tests for: not 1, which goes
// straight to showOpenning1, and not 2, so 0 would take the same branch as a third level.
int32_t PlebControl::m_state() const { engine::notBuilt("PlebControl::m_state"); return {}; }
bool PlebControl::isPauseTutorial() const { engine::notBuilt("PlebControl::isPauseTutorial"); return {}; }
// Gives an empty reference, while callers such as HitFly and FinishLevel use the player without a
// test. Any working body has to give a player whenever those can run.
Ref<PlayerControl> PlebControl::playerControl() const { engine::notBuilt("PlebControl::playerControl"); return {}; }
int32_t PlebControl::trackId() const { engine::notBuilt("PlebControl::trackId"); return {}; }
float PlebControl::DistanceFromPlayer() { engine::notBuilt("PlebControl::DistanceFromPlayer"); return {}; }
void PlebControl::SetSpeed(float) { engine::notBuilt("PlebControl::SetSpeed"); }
void PlebControl::SetPlebRunState(PlebRunState) { engine::notBuilt("PlebControl::SetPlebRunState"); }
void PlebControl::SetHitSpawn(const PlebData&) { engine::notBuilt("PlebControl::SetHitSpawn"); }
void PlebControl::SetSelfSpawn(const PlebData&) { engine::notBuilt("PlebControl::SetSelfSpawn"); }
void PlebControl::SetDropProp(const PlebData&) { engine::notBuilt("PlebControl::SetDropProp"); }
// {} is false, which PlebManager::HitItem reads as "not taken": it goes on to the next boss and
// never reaches AddPickupData for this one.
bool PlebControl::CheckHitSpawn(int32_t, const std::vector<PickupData>&) { engine::notBuilt("PlebControl::CheckHitSpawn"); return {}; }
void PlebControl::AddPickupData(int32_t, const std::vector<PickupData>&) { engine::notBuilt("PlebControl::AddPickupData"); }
void PlebControl::OpenFace() { engine::notBuilt("PlebControl::OpenFace"); }
void PlebControl::UpdateFace() { engine::notBuilt("PlebControl::UpdateFace"); }
void PlebControl::CloseFace() { engine::notBuilt("PlebControl::CloseFace"); }
void PlebControl::initLevel() { engine::notBuilt("PlebControl::initLevel"); }
void PlebControl::UpdatePlayerTrackInfo() { engine::notBuilt("PlebControl::UpdatePlayerTrackInfo"); }
void PlebControl::SetVisible(bool) { engine::notBuilt("PlebControl::SetVisible"); }
void PlebControl::LostCoin() { engine::notBuilt("PlebControl::LostCoin"); }
void PlebControl::OnRecycle() { engine::notBuilt("PlebControl::OnRecycle"); }
void PlebControl::destroyThis() { engine::notBuilt("PlebControl::destroyThis"); }
// FeatureOn and FeatureOff belong together: one pauses the run and notes that it did, the other
// resumes it only on that note. Bodies for them should be changed as a pair.
void PlebControl::FeatureOn() { engine::notBuilt("PlebControl::FeatureOn"); }
void PlebControl::FeatureOff() { engine::notBuilt("PlebControl::FeatureOff"); }
void PlebControl::initAnimatorState() { engine::notBuilt("PlebControl::initAnimatorState"); }
void PlebControl::OnAnimatorRun() { engine::notBuilt("PlebControl::OnAnimatorRun"); }
// The spelling is part of the interface: the declaration and the callers must use the same one.
void PlebControl::OnOnpenningShow() { engine::notBuilt("PlebControl::OnOnpenningShow"); }
void PlebControl::OnAnimatorSkill(int32_t) { engine::notBuilt("PlebControl::OnAnimatorSkill"); }
void PlebControl::OnAnimatorHurtForse() { engine::notBuilt("PlebControl::OnAnimatorHurtForse"); }
void PlebControl::OnAnimatorHurt() { engine::notBuilt("PlebControl::OnAnimatorHurt"); }
void PlebControl::OnAnimatorDead() { engine::notBuilt("PlebControl::OnAnimatorDead"); }
void PlebControl::OnAnimatorRunPlayer() { engine::notBuilt("PlebControl::OnAnimatorRunPlayer"); }
void PlebControl::initOpenning() { engine::notBuilt("PlebControl::initOpenning"); }
void PlebControl::showOpenning() { engine::notBuilt("PlebControl::showOpenning"); }
void PlebControl::showOpenning1() { engine::notBuilt("PlebControl::showOpenning1"); }
// Called on death as well as before a show, so a body for it must not rely on a show being under
// way.
void PlebControl::initCameraOpenningShow() { engine::notBuilt("PlebControl::initCameraOpenningShow"); }
void PlebControl::ResetRoad() { engine::notBuilt("PlebControl::ResetRoad"); }
void PlebControl::RotationNPC() { engine::notBuilt("PlebControl::RotationNPC"); }
void PlebControl::OnHurtByPlayer(int32_t) { engine::notBuilt("PlebControl::OnHurtByPlayer"); }
void PlebControl::SetSlide(Ref<engine::Camera>) { engine::notBuilt("PlebControl::SetSlide"); }
void PlebControl::initSlide() { engine::notBuilt("PlebControl::initSlide"); }
void PlebControl::UpdateSlide() { engine::notBuilt("PlebControl::UpdateSlide"); }
void PlebControl::OnSlideEnd() { engine::notBuilt("PlebControl::OnSlideEnd"); }
bool PlebControl::callback_isSlide() { engine::notBuilt("PlebControl::callback_isSlide"); return {}; }
void PlebControl::callback_slide() { engine::notBuilt("PlebControl::callback_slide"); }
void PlebControl::OnHurtBySlide(int32_t) { engine::notBuilt("PlebControl::OnHurtBySlide"); }
void PlebControl::UpdateSpeed() { engine::notBuilt("PlebControl::UpdateSpeed"); }
void PlebControl::ShowOpenningDelay() { engine::notBuilt("PlebControl::ShowOpenningDelay"); }
void PlebControl::initQTE() { engine::notBuilt("PlebControl::initQTE"); }
void PlebControl::OnQTE(bool, int32_t) { engine::notBuilt("PlebControl::OnQTE"); }
void PlebControl::OnAnimatorQTE() { engine::notBuilt("PlebControl::OnAnimatorQTE"); }
void PlebControl::UpdateQTE() { engine::notBuilt("PlebControl::UpdateQTE"); }
void PlebControl::OnQTEEnd() { engine::notBuilt("PlebControl::OnQTEEnd"); }
void PlebControl::OnHurtNoShow(int32_t) { engine::notBuilt("PlebControl::OnHurtNoShow"); }
void PlebControl::UpdateDropProp() { engine::notBuilt("PlebControl::UpdateDropProp"); }
void PlebControl::DropProp() { engine::notBuilt("PlebControl::DropProp"); }
void PlebControl::HitFly() { engine::notBuilt("PlebControl::HitFly"); }
void PlebControl::MoveHitFly() { engine::notBuilt("PlebControl::MoveHitFly"); }
void PlebControl::onEnabled() { engine::notBuilt("PlebControl::onEnabled"); }
void PlebControl::onFrame() { engine::notBuilt("PlebControl::onFrame"); }
// There is no co_await in this body, so it is a plain function and not a coroutine: it runs in
// full when called and hands back a default Routine. OnDead passes such a result to startRoutine.
Routine PlebControl::DeadShow() { engine::notBuilt("PlebControl::DeadShow"); return {}; }
void PlebControl::callback_deadSpeak(bool) { engine::notBuilt("PlebControl::callback_deadSpeak"); }
void PlebControl::FinishLevel() { engine::notBuilt("PlebControl::FinishLevel"); }
// {} is false, so for OnHurt no show is running and hits are let through.
bool PlebControl::IsShowing() const { engine::notBuilt("PlebControl::IsShowing"); return {}; }
void PlebControl::TakeHurt(int32_t) { engine::notBuilt("PlebControl::TakeHurt"); }
void PlebControl::FlashHurt() { engine::notBuilt("PlebControl::FlashHurt"); }
void PlebControl::ReleasePlayer() { engine::notBuilt("PlebControl::ReleasePlayer"); }

}
