#include "game/run/rules/tutorial_show.h"

#include "game/run/types.h"

namespace game {

DESCRIBE(TutorialShow, Component, FIELDS(gesture, isTriggered))

void TutorialShow::onEnabled() {
    isTriggered = false;
}

}
