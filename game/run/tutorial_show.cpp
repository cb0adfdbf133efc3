/*
 * Clears isTriggered on enabling, so the volume starts out untriggered.
 */
#include "game/run/tutorial_show.h"

namespace game {

DESCRIBE(TutorialShow, Component, FIELDS(isTriggered))

void TutorialShow::onEnabled() {
    isTriggered = false;
}

}
