/*
 * Gives the shake methods and frame hooks bodies that only pass their name to engine::notBuilt.
 * The light, medium and heavy shakes don't go through ShakeCamera here, so each shows up under its
 * own name.
 */
#include "game/presentation/camera_shake_effects.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CameraShakeEffects::ShakeCamera(float, float, bool) { engine::notBuilt("CameraShakeEffects::ShakeCamera"); }
void CameraShakeEffects::LightCameraShake(float) { engine::notBuilt("CameraShakeEffects::LightCameraShake"); }
void CameraShakeEffects::MediumCameraShake(float) { engine::notBuilt("CameraShakeEffects::MediumCameraShake"); }
void CameraShakeEffects::HeavyCameraShake(float) { engine::notBuilt("CameraShakeEffects::HeavyCameraShake"); }
void CameraShakeEffects::ShakeCameraByDistance(Vector3, float, float, float) { engine::notBuilt("CameraShakeEffects::ShakeCameraByDistance"); }
void CameraShakeEffects::LightCameraShakeTurnBased(float) { engine::notBuilt("CameraShakeEffects::LightCameraShakeTurnBased"); }
// The flag is not stored, so a call changes nothing for the shakes that follow.
void CameraShakeEffects::SetToTurnBased(bool) { engine::notBuilt("CameraShakeEffects::SetToTurnBased"); }
void CameraShakeEffects::onFirstFrame() { engine::notBuilt("CameraShakeEffects::onFirstFrame"); }
void CameraShakeEffects::onFrame() { engine::notBuilt("CameraShakeEffects::onFrame"); }

}
