/*
 * Lists the three fields of CharacterEventReceiver for its description as a Component.
 */
#include "game/run/character_event_receiver.h"

namespace game {

DESCRIBE(CharacterEventReceiver, Component, FIELDS(isNPC, shakeIntensity, shakeTime))

}
