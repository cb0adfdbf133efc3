/*
 * Opens the dialogue storyID, either through ShowStory, which asks isFromLoading first, or at the
 * player's touch, which openTimeTrigger shuts off.
 */
#include "game/road/triggers/story_control.h"

#include "game/core/helper/game_helper_build.h"
#include "game/road/pieces/ground.h"
#include "game/road/triggers/player_touch.h"
#include "game/scenes/stories/ui_speak.h"

namespace game {

DESCRIBE(StoryControl, Component, FIELDS(storyID, openTimeTrigger, time) METHODS(ShowStory))

void StoryControl::ShowStory() {
    if (GameHelper::isFromLoading()) UISpeak::Show(storyID);
}

void StoryControl::onTriggerEnter(engine::Collider& other) {
    if (openTimeTrigger || !isPlayerHimself(other)) return;
    const Ground* road = object().getInParents<Ground>();
    // The dialogue also gets the piece's key, or an empty one outside a Ground.
    UISpeak::Show(storyID, {}, road ? road->key : std::string());
}

}
