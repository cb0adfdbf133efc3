/*
 * Hands the names of both lifecycle hooks to engine::notBuilt; neither touches a field.
 */
#include "game/run/character_event_receiver.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CharacterEventReceiver::onWake() { engine::notBuilt("CharacterEventReceiver::onWake"); }
void CharacterEventReceiver::onRemoved() { engine::notBuilt("CharacterEventReceiver::onRemoved"); }

}
