/*
 * Gives CameraUpDownEffect's methods bodies that only pass their name to engine::notBuilt, leaving
 * its counters and height alone.
 */
#include "game/presentation/camera_up_down_effect.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CameraUpDownEffect::StartEffect() { engine::notBuilt("CameraUpDownEffect::StartEffect"); }
void CameraUpDownEffect::StopEffect() { engine::notBuilt("CameraUpDownEffect::StopEffect"); }
void CameraUpDownEffect::Refresh() { engine::notBuilt("CameraUpDownEffect::Refresh"); }
// The result is the value-initialised false, whatever loop and curLoopCount hold.
bool CameraUpDownEffect::PlayOnce() { engine::notBuilt("CameraUpDownEffect::PlayOnce"); return {}; }
void CameraUpDownEffect::Update() { engine::notBuilt("CameraUpDownEffect::Update"); }

}
