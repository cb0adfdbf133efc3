/*
 * Plays the opening motion of the guess game from its start each time the panel is enabled, then
 * hands over to the main panel.
 */
#include "game/minigames/guess/guess_begin_panel.h"

#include "game/minigames/guess/ui_guess_main_panel.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/clip_player.h"

#include <cmath>

namespace game {

DESCRIBE(GuessBeginPanel, AutoFitLanguage, METHODS(Show, PlayEnd, OnClose))

namespace {

const DeveloperScreens::Entry guessBeginScreen(GuessBeginPanel::c_name, [] { GuessBeginPanel::Show(); });

}

void GuessBeginPanel::onEnabled() {
    const auto motion = object().get<engine::ClipPlayer>();
    motion->stop(); // it was hidden before its end
    motion->play("guessbegin");
}

void GuessBeginPanel::PlayEnd() {
    const SceneObject* top = UIManager::instance->GetTopPanel();
    // Opens 500 beyond the top panel's distance: a z of -300 gives 800, no panel gives 500.
    // Measured before close() can change what is on top.
    const float depth = top ? std::abs(top->localPosition().z) : 0;
    UIGuessMainPanel::open(static_cast<int32_t>(depth + 500));
    close();
}

}
