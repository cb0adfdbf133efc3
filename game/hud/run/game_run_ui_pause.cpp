/*
 * Pauses the run, on request or after an absence. OnClose goes through Pause, which checks the
 * display, asks KVUIInterface to stop the game and only then runs the callback that opens PauseUI.
 * onPaused measures the absence and starts pauseSoon, which repeats OnClose until it works or a
 * touch arrives.
 */
#include "game/app/kv_ui_interface.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"

#include <cmath>

namespace game {

void GameRunUI::Pause(CallBack_Void callback) {
    if (PauseBtn && !PauseBtn->activeSelf()) return; // the race is over
    // PauseGame stands last because it acts on the game: it is asked only once the display is
    // ready, and if it refuses, nothing here changes.
    if (!isVisibleForGame() || !m_objectPause || !m_objectPause->activeSelf() ||
        !KVUIInterface::instance->PauseGame())
        return;
    UpdateScore();
    // The hidden object makes a second Pause return early and also ends the loop in pauseSoon.
    m_objectPause->setActive(false);
    callback();
}

// Leaves out the display checks, the score update and the hiding of the pause object.
void GameRunUI::PauseSimple(CallBack_Void callback) {
    if (KVUIInterface::instance->PauseGame()) callback();
}

void GameRunUI::OnClose() {
    Pause({this, [] {
               MusicManager::PauseBGM();
               PauseUI::Show();
           }});
}

// A show or a fall ends first, unless he takes part meanwhile.
static Routine pauseSoon(Ref<GameRunUI> display) {
    // Tries at once, then once a frame while the pause object is still active and no finger is
    // down.
    for (display->OnClose(); display->m_objectPause->activeSelf() && engine::input::touches().empty();
         display->OnClose())
        co_await engine::nextFrame();
}

// Who was away for more than a second comes back to a paused run.
void GameRunUI::onPaused(bool isPaused) {
    constexpr char key[] = "realtimeSinceStartup";
    const auto now = static_cast<float>(engine::frame::realtime());
    // Holds the former state, so a return without a pause before it is ignored.
    const bool wasHere = std::exchange(m_isBack, !isPaused);
    if (isPaused) {
        engine::preferences().setFloat(key, now);
    } else if (!wasHere && std::abs(now - engine::preferences().getFloat(key, 0)) > 1) {
        // Left at 100 and back at 103 gives 3, so the run pauses; back at 100.5 it goes on. An
        // earlier attempt is stopped so that only one runs.
        stopRoutines("pauseSoon");
        startRoutine(pauseSoon(this), "pauseSoon");
    }
}

}
