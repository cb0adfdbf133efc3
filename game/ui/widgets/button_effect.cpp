/*
 * Polls the control's pressed state and, when it changes, tweens the scale.
 */
#include "game/ui/widgets/button_effect.h"

#include "engine/tween/tween.h"
#include "engine/ui/control.h"

namespace game {

DESCRIBE(ButtonEffect, Component, FIELDS(PressScale, scaleTime))

void ButtonEffect::onFrame() {
    const auto button = object().get<engine::Control>();
    if (!button || button->isPressed() == isPressed) return;
    isPressed = !isPressed;
    // The tween started earlier under this id is stopped first, so two don't pull at the scale.
    engine::tween::pause(this);
    engine::tween::scale(object(), isPressed ? PressScale : 1, scaleTime).id(this);
}

}
