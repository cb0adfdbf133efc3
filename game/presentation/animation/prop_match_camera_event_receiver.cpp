/*
 * Turns the main camera's background black for 0.3 seconds by changing its clear mode and colour,
 * then puts both back. The old values are kept in the component while the flash lasts, and
 * flashed_ tells whether there is something to restore. Disabling the component restores them as
 * well.
 */
#include "game/presentation/animation/prop_match_camera_event_receiver.h"

namespace game {

using engine::Camera;

DESCRIBE(PropMatchCameraEventReceiver, Component, FIELDS(camFlags) METHODS(playScreenFlash, doScreenFlash))

constexpr float flashTime = 0.3f; // seconds

void PropMatchCameraEventReceiver::playScreenFlash() {
    stopRoutines("doScreenFlash");
    // Has to run before the new flash starts, or the routine would save the black of the stopped
    // flash as the camera's own look.
    Restore();
    startRoutine("doScreenFlash");
}

Routine PropMatchCameraEventReceiver::doScreenFlash() {
    flashed_ = Camera::main();
    camFlags = flashed_->clearMode;
    background_ = flashed_->background;
    flashed_->clearMode = engine::ClearMode::Color;
    flashed_->background = Color::black();
    co_await engine::seconds(flashTime);
    Restore();
}

void PropMatchCameraEventReceiver::Restore() {
    if (!flashed_) return;
    flashed_->clearMode = camFlags;
    flashed_->background = background_;
    // Marks the flash as undone, so a later call, such as the one from onDisabled, can't write old
    // values over newer ones.
    flashed_ = nullptr;
}

}
