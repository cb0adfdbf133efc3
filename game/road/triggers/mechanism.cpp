/*
 * Switches a hidden model on, plays its animation from the start if there is a clip, and then
 * plays the collection sound.
 */
#include "game/road/triggers/mechanism.h"

#include "game/presentation/sound/music_manager.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(Mechanism, Component, FIELDS(model, ani) METHODS(Wake))

void Mechanism::Wake() {
    if (!model || model->activeSelf()) return;
    model->setActive(true);
    if (ani && (ani->defaultClip || !ani->clips.empty())) {
        ani->rewind();
        ani->play();
    }
    MusicManager::PlayCollection();
}

}
