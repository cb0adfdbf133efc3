/*
 * Hides its look when taken, adds its worth to the playground's total and shows the look again by
 * a delayed call.
 */
#include "game/playground/treat.h"

#include "engine/audio/audio_source.h"
#include "engine/render/particles.h"
#include "game/playground/playground.h"

namespace game {

DESCRIBE(Treat, Component, FIELDS(worth, absence, look) METHODS(Take, Return))

void Treat::Take() {
    // The look's own switch is the record of being taken, so a second touch during the absence
    // earns nothing.
    if (!look || !look->activeSelf()) return;
    look->setActive(false);
    if (auto sparks = object().getBelow<engine::ParticleSystem>()) sparks->Play();
    if (auto sound = object().get<engine::AudioSource>()) sound->play();
    if (Playground::instance) Playground::instance->Collect(worth);
    callLater("Return", absence);
}

void Treat::Return() {
    if (look) look->setActive(true);
}

}
