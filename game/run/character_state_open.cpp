/*
 * Passes the names of the ground, path and speed methods of CharacterState to engine::notBuilt. No
 * path id or speed is stored, and the two int32_t queries return 0.
 */
#include "game/run/character_state.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CharacterState::UpdateLate() { engine::notBuilt("CharacterState::UpdateLate"); }
void CharacterState::UpdateSpeedMultiper(float) { engine::notBuilt("CharacterState::UpdateSpeedMultiper"); }
// Zero comes back whichever collider is given, so the result can't tell one path from another.
int32_t CharacterState::GetPathId(Ref<CharacterControl>, Ref<engine::Collider>) { engine::notBuilt("CharacterState::GetPathId"); return {}; }
void CharacterState::CheckGroundPath(Ref<CharacterControl>, bool) { engine::notBuilt("CharacterState::CheckGroundPath"); }
void CharacterState::CheckGourdPathNPC(Ref<CharacterControl>, bool) { engine::notBuilt("CharacterState::CheckGourdPathNPC"); }
void CharacterState::ResetTrackId(Vector3) { engine::notBuilt("CharacterState::ResetTrackId"); }
int32_t CharacterState::GetTurnChangePathState(Ref<CharacterControl>, bool) { engine::notBuilt("CharacterState::GetTurnChangePathState"); return {}; }
void CharacterState::onWake() { engine::notBuilt("CharacterState::onWake"); }

}
