/*
 * Answers these Character methods by passing each one's name to engine::notBuilt, leaving jump and
 * track state as it was.
 */
#include "game/run/character.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Character::setIsJump(bool) { engine::notBuilt("Character::setIsJump"); }
void Character::Reset() { engine::notBuilt("Character::Reset"); }
void Character::ChangeTrack(int32_t) { engine::notBuilt("Character::ChangeTrack"); }
// The result is an empty shared_ptr, so a caller must test it before reading a direction from it.
std::shared_ptr<TrackInfo> Character::GetMoveDirection(Vector3) { engine::notBuilt("Character::GetMoveDirection"); return {}; }
std::shared_ptr<TrackInfo> Character::GetMoveDirectionNPC(Ref<PlebControl>, Ref<Ground>, Vector3) { engine::notBuilt("Character::GetMoveDirectionNPC"); return {}; }
void Character::CheckTrack() { engine::notBuilt("Character::CheckTrack"); }
void Character::JumpSeccond() { engine::notBuilt("Character::JumpSeccond"); }
void Character::onFirstFrame() { engine::notBuilt("Character::onFirstFrame"); }

}
