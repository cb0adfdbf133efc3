/*
 * Keeps a running total and its text, a panel that tweens in and out, the drift of the sea and the
 * mute of the music. Closing takes two steps, since the panel must stay active while its tweens
 * play backwards; a delayed call to HidePanel then switches it off.
 */
#include "game/playground/playground.h"

#include "engine/audio/audio_source.h"
#include "engine/input/input.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(Playground, Component,
         FIELDS(found, counter, panel, music, sea)
             METHODS(Collect, OpenPanel, ClosePanel, HidePanel, SetMusic))

Ref<Playground> Playground::instance;

void Playground::onFrame() {
    if (engine::input::isDown(engine::Key::Escape)) ClosePanel();
    if (!sea) return;
    const float time = static_cast<float>(engine::frame::now());
    sea->material()->setVector("_WaveOffset", {time * 0.013f, time * 0.021f, 0, 0});
}

void Playground::Collect(int worth) {
    found += worth;
    if (!counter) return;
    counter->text = std::to_string(found);
    // The hop is optional; restarting lets quick finds each set it off anew.
    if (auto hop = counter->object().get<engine::TweenAnimation>()) hop->restart();
}

void Playground::OpenPanel() {
    // If opened again within the 0.3 s of closing, the waiting call would otherwise switch the
    // panel off.
    cancelCalls("HidePanel");
    panel->setActive(true);
    panel->get<engine::CanvasGroup>()->isInteractable = true;
    for (auto* tween : panel->getAllBelow<engine::TweenAnimation>()) tween->play();
}

void Playground::ClosePanel() {
    // The pending call marks a panel on its way out, so a second Escape doesn't start the closing
    // over.
    if (!panel || !panel->isActive() || isCallPending("HidePanel")) return;
    panel->get<engine::CanvasGroup>()->isInteractable = false;
    for (auto* tween : panel->getAllBelow<engine::TweenAnimation>()) tween->playBackwards();
    callLater("HidePanel", 0.3f);
}

void Playground::HidePanel() {
    panel->setActive(false);
}
void Playground::SetMusic(bool isOn) {
    music->isMuted = !isOn;
}

}
