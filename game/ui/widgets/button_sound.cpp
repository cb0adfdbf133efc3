/*
 * Hooks clickSound to the click event of the Button on its object at waking; without a Button
 * nothing is hooked.
 */
#include "game/ui/widgets/button_sound.h"

#include "game/presentation/sound/music_manager.h"

#include "engine/ui/control.h"

namespace game {

DESCRIBE(ButtonSound, Component, METHODS(clickSound))

void ButtonSound::onWake() {
    if (const auto button = object().get<engine::Button>())
        button->onClick += {this, &ButtonSound::clickSound};
}

void ButtonSound::clickSound() {
    MusicManager::PlayButtonClick();
}

}
