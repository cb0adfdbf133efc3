/*
 * Turns the first entry into a volume into a hint, or into the end of the guided run if its
 * gesture is End. The flag is set before anything else, so later entries do nothing until the
 * volume is enabled again.
 */
#include "game/run/rules/tutorial_show.h"

#include "game/app/data_controller.h"
#include "game/core/values/player_utils.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(TutorialShow, Component, FIELDS(gesture, isTriggered))

namespace {

constexpr int32_t firstLesson = 12001;
constexpr char wasCounted[] = "LogTutorialId1";

}

void TutorialShow::onEnabled() {
    isTriggered = false;
}

void TutorialShow::onTriggerEnter(engine::Collider&) {
    if (std::exchange(isTriggered, true)) return;
    TutorialManager& lessons = *TutorialManager::instance;
    if (gesture == Gesture::End) {
        DataController::instance->SendTutorialLog(firstLesson, 1);
        // Set before EndTutorial, which goes on to start missions and the level.
        DataController::setIsForceTutorialEnd(true);
        lessons.EndTutorial();
        DataController::SendGuideLog(20013);
        return;
    }
    // The start is logged once per saved record, at the first Up.
    if (gesture == Gesture::Up && PlayerUtils::GetInt(wasCounted, 0) == 0) {
        PlayerUtils::Save(wasCounted, 1);
        DataController::instance->SendTutorialLog(firstLesson, 0);
    }
    lessons.ShowTutorial(gesture, {});
}

}
