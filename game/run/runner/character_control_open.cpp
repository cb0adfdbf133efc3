/*
 * Gives three prop methods bodies that do no prop work and only pass a name to engine::notBuilt.
 */
#include "game/run/runner/character_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CharacterControl::useBombBuffProp() { engine::notBuilt("CharacterControl::useBombBuffProp"); }
void CharacterControl::onMarkedBySeekerBomb() { engine::notBuilt("CharacterControl::onMarkedBySeekerBomb"); }
void CharacterControl::ThrowProp(const BuffPropInfo&) { engine::notBuilt("CharacterManager"); }

}
