/*
 * Hands the first entry into each kind of volume to TutorialManager, whose instance must exist by
 * then. isTriggered is set before the call, so further entries are ignored until onEnabled clears
 * it.
 */
#include "game/run/rules/tutorial_triggers.h"

#include "game/run/rules/tutorial_manager.h"

namespace game {

DESCRIBE(TutorialShowTip, Component, FIELDS(textString, showTime, isTriggered))
DESCRIBE(TutorialEnd, Component, FIELDS(isTriggered))
DESCRIBE(TutorialEndNotSave, Component, FIELDS(isTriggered))

void TutorialShowTip::onTriggerEnter(engine::Collider&) {
    if (!std::exchange(isTriggered, true)) TutorialManager::instance->ShowTutorialTip(textString, 2);
}
void TutorialEnd::onTriggerEnter(engine::Collider&) {
    if (!std::exchange(isTriggered, true)) TutorialManager::instance->EndTutorial();
}
void TutorialEndNotSave::onTriggerEnter(engine::Collider&) {
    if (!std::exchange(isTriggered, true)) TutorialManager::instance->EndTutorialNotSave();
}

}
