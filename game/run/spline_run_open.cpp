/*
 * Each SplineRun method here passes its own name to engine::notBuilt and changes no state. Those
 * with a result return a value-initialized one. BounceToPosition and UpdateLate have their bodies
 * in spline_run.cpp and must not be defined again here.
 */
#include "game/run/spline_run.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SplineRun::Init() { engine::notBuilt("SplineRun::Init"); }
void SplineRun::Move() { engine::notBuilt("SplineRun::Move"); }
void SplineRun::Dead() { engine::notBuilt("SplineRun::Dead"); }
void SplineRun::MechaEndJump() { engine::notBuilt("SplineRun::MechaEndJump"); }
void SplineRun::StartAcc(float, Ref<CameraParameterRecorder>, bool, bool) { engine::notBuilt("SplineRun::StartAcc"); }
void SplineRun::StopAcc() { engine::notBuilt("SplineRun::StopAcc"); }
void SplineRun::HandleSwipe(SwipeDir) { engine::notBuilt("SplineRun::HandleSwipe"); }
Vector3 SplineRun::GetMoveDirect() { engine::notBuilt("SplineRun::GetMoveDirect"); return {}; }
void SplineRun::UpdateSpeedMultiper(float) { engine::notBuilt("SplineRun::UpdateSpeedMultiper"); }
// Takes a Spline, where SplineRun11::Reset takes a SplineController, so the two are not
// interchangeable.
void SplineRun::Reset(Ref<Spline>) { engine::notBuilt("SplineRun::Reset"); }
void SplineRun::MoveForward() { engine::notBuilt("SplineRun::MoveForward"); }
void SplineRun::Jump() { engine::notBuilt("SplineRun::Jump"); }
void SplineRun::Roll() { engine::notBuilt("SplineRun::Roll"); }
// Answers false, as canRoll does, which a caller reads as a refusal.
bool SplineRun::canJump() const { engine::notBuilt("SplineRun::canJump"); return {}; }
bool SplineRun::canRoll() const { engine::notBuilt("SplineRun::canRoll"); return {}; }

}
