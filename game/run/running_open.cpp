/*
 * Each Running member defined here passes its own qualified name to engine::notBuilt and touches
 * no state of the runner. Those with a result then return a value-initialized one: 0 for a float,
 * false for a bool. The constructor, StartEnergyAcc and GetMoveDirect are defined in running.cpp.
 * A member may have only one definition in the program, so a body added elsewhere has to replace
 * its line here.
 */
#include "game/run/running.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The name is a plain string that the compiler does not compare with the method, so a rename has
// to change both.
void Running::Init() { engine::notBuilt("Running::Init"); }
void Running::Move() { engine::notBuilt("Running::Move"); }
void Running::Dead() { engine::notBuilt("Running::Dead"); }
void Running::MechaEndJump() { engine::notBuilt("Running::MechaEndJump"); }
// Parameters stay unnamed because they are not read; their types still have to match the
// declaration for this to be the same override.
void Running::StartAcc(float, Ref<CameraParameterRecorder>, bool, bool) { engine::notBuilt("Running::StartAcc"); }
void Running::StopAcc() { engine::notBuilt("Running::StopAcc"); }
void Running::BounceToPosition(Vector3, Vector3, float, float, Ref<CameraParameterRecorder>) { engine::notBuilt("Running::BounceToPosition"); }
void Running::HandleSwipe(SwipeDir) { engine::notBuilt("Running::HandleSwipe"); }
void Running::UpdateLate() { engine::notBuilt("Running::UpdateLate"); }
void Running::Reset() { engine::notBuilt("Running::Reset"); }
void Running::UpdateSpeed(float) { engine::notBuilt("Running::UpdateSpeed"); }
void Running::UpdateFlyHeight(float) { engine::notBuilt("Running::UpdateFlyHeight"); }
void Running::MoveForward(float) { engine::notBuilt("Running::MoveForward"); }
void Running::MovePlayer() { engine::notBuilt("Running::MovePlayer"); }
void Running::MoveNPC() { engine::notBuilt("Running::MoveNPC"); }
void Running::CheckTrack(float) { engine::notBuilt("Running::CheckTrack"); }
void Running::RefreshRoadNode() { engine::notBuilt("Running::RefreshRoadNode"); }
// The return satisfies the signature should notBuilt come back; a caller then sees a distance of
// 0.
float Running::GetDeltaDistance() { engine::notBuilt("Running::GetDeltaDistance"); return {}; }
// Neither the list nor the index is read, so an empty list or an index out of range makes no
// difference here.
float Running::GetGroundDistance(const std::vector<Ref<SceneObject>>&, int32_t) const { engine::notBuilt("Running::GetGroundDistance"); return {}; }
// Returns nothing, unlike GetMoveDirect, which hands out the ground's direction.
void Running::GetMoveDirection() { engine::notBuilt("Running::GetMoveDirection"); }
void Running::GetGroundPoint(Ref<Ground>) { engine::notBuilt("Running::GetGroundPoint"); }
void Running::GetGroundPointNormal(Ref<Ground>) { engine::notBuilt("Running::GetGroundPointNormal"); }
void Running::GetGroundPointReverse(Ref<Ground>) { engine::notBuilt("Running::GetGroundPointReverse"); }
// A caller that goes on after this reads false, which means no balancing to the left;
// canBalanceRight answers the same way.
bool Running::canBalanceLeft() const { engine::notBuilt("Running::canBalanceLeft"); return {}; }
bool Running::canBalanceRight() const { engine::notBuilt("Running::canBalanceRight"); return {}; }
bool Running::isForwardMove() const { engine::notBuilt("Running::isForwardMove"); return {}; }
bool Running::isPlayer() const { engine::notBuilt("Running::isPlayer"); return {}; }
void Running::ShowAccEffectBoss() { engine::notBuilt("Running::ShowAccEffectBoss"); }
void Running::Jump() { engine::notBuilt("Running::Jump"); }
void Running::Roll() { engine::notBuilt("Running::Roll"); }
void Running::TurnLeft() { engine::notBuilt("Running::TurnLeft"); }
void Running::TurnRight() { engine::notBuilt("Running::TurnRight"); }
// False here reads as a refusal, as it does for canRoll, CanTurnLeft, CanTurnRight and canFall.
bool Running::canJump() const { engine::notBuilt("Running::canJump"); return {}; }
bool Running::canRoll() const { engine::notBuilt("Running::canRoll"); return {}; }
Vector3 Running::GetTurnKnockStartPoint() { engine::notBuilt("Running::GetTurnKnockStartPoint"); return {}; }
bool Running::CanTurnLeft(float) { engine::notBuilt("Running::CanTurnLeft"); return {}; }
bool Running::CanTurnRight(float) { engine::notBuilt("Running::CanTurnRight"); return {}; }
void Running::HandleSwipeAuto() { engine::notBuilt("Running::HandleSwipeAuto"); }
bool Running::canFall(float) { engine::notBuilt("Running::canFall"); return {}; }
// Gives 0 whatever points and numbers are passed in.
float Running::GetBounceSpeedY(Vector3, Vector3, float, float) { engine::notBuilt("Running::GetBounceSpeedY"); return {}; }
void Running::Bounce(float) { engine::notBuilt("Running::Bounce"); }
void Running::EndBounce() { engine::notBuilt("Running::EndBounce"); }
void Running::UpdateClimpWall(float) { engine::notBuilt("Running::UpdateClimpWall"); }
bool Running::CheckClimpWall() { engine::notBuilt("Running::CheckClimpWall"); return {}; }
void Running::ForceTargetPoint() { engine::notBuilt("Running::ForceTargetPoint"); }

}
