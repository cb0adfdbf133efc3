/*
 * Shows a payment as a copy of the price's picture, placed where the price stands. When the flight
 * ends, FlyAniEnd swaps the picture for a flash and then removes the object.
 */
#include "game/minigames/wheels/fly_dai_bi.h"

#include "engine/render/particles.h"
#include "engine/resources/resources.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(FlyDaiBi, Component, METHODS(FlyAniEnd))

void FlyDaiBi::Fly(const std::string& path, SceneObject& layer, const Ref<engine::Image>& price) {
    const auto token = engine::resources::loadTemplate(path);
    if (!token) return;
    SceneObject& copy = clone(*token, &layer);
    copy.setPosition(price->object().position());
    copy.child("daibi_sprite")->get<engine::Image>()->sprite = price->sprite;
}

void FlyDaiBi::FlyAniEnd() {
    startRoutine(burst());
}

Routine FlyDaiBi::burst() {
    object().child("daibi_sprite")->setActive(false);
    const auto light = object().child("flashlight")->get<engine::ParticleSystem>();
    light->Play();
    const float duration = light->duration;
    // Destroying the object takes the flash with it, so it has to play out first.
    co_await engine::seconds(duration);
    engine::destroy(&object());
}

}
