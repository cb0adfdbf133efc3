/*
 * Gives each method of BuildComponent a body that only passes its own name to engine::notBuilt.
 */
#include "game/obstacles/build_component.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The record is neither filled here nor read in Deserialize, so both sides keep the values they
// had before the call.
void BuildComponent::Serialize(BuildComponentInfo&) const { engine::notBuilt("BuildComponent::Serialize"); }
void BuildComponent::Deserialize(const BuildComponentInfo&) { engine::notBuilt("BuildComponent::Deserialize"); }
void BuildComponent::Init() { engine::notBuilt("BuildComponent::Init"); }
void BuildComponent::InitAnim() { engine::notBuilt("BuildComponent::InitAnim"); }
void BuildComponent::UpdateMoveTowards() { engine::notBuilt("BuildComponent::UpdateMoveTowards"); }
void BuildComponent::UpdateRotation() { engine::notBuilt("BuildComponent::UpdateRotation"); }
void BuildComponent::UpdateAnim() { engine::notBuilt("BuildComponent::UpdateAnim"); }
// The engine hooks do not call Init, InitAnim or the Update methods, so enabling the component or
// passing a frame changes none of its fields.
void BuildComponent::onWake() { engine::notBuilt("BuildComponent::onWake"); }
void BuildComponent::onEnabled() { engine::notBuilt("BuildComponent::onEnabled"); }
void BuildComponent::onDisabled() { engine::notBuilt("BuildComponent::onDisabled"); }
void BuildComponent::onFrame() { engine::notBuilt("BuildComponent::onFrame"); }

}
