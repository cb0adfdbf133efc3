/*
 * Passes a shake on to the guess panel and the wheel panel, each only if it exists at that moment.
 */
#include "game/minigames/guess/ui_guess_get_star.h"

#include "game/minigames/guess/ui_guess_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"

namespace game {

DESCRIBE(UIGuessGetStar, Component, METHODS(CallShakeScreen))

void UIGuessGetStar::CallShakeScreen() {
    if (UIGuessMainPanel::instance) UIGuessMainPanel::instance->ShakeScreen();
    if (UIBigWheelMainPanel::instance) UIBigWheelMainPanel::instance->ShakeScreen();
}

}
