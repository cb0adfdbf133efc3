#include "game/road/triggers/story_control.h"

#include "game/core/helper/game_helper_build.h"
#include "game/road/triggers/player_touch.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(StoryControl, Component, FIELDS(storyID, openTimeTrigger, time) METHODS(ShowStory))

void StoryControl::ShowStory() {
    if (GameHelper::isFromLoading()) engine::notBuilt("UISpeak::Show");
}

void StoryControl::onTriggerEnter(engine::Collider& other) {
    if (!openTimeTrigger && isPlayerHimself(other)) engine::notBuilt("UISpeak::Show");
}

}
