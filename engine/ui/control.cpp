#include "engine/ui/control.h"

#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

namespace engine {

DESCRIBE(Control, Component, FIELDS(isInteractable, target, pressedColor, disabledColor))
DESCRIBE(Button, Control, FIELDS(onClick) METHODS(click))

bool Control::isUsable() const {
    if (!isInteractable || !isOn()) return false;
    for (const SceneObject* up = &object(); up; up = up->parent())
        if (const auto* group = up->get<CanvasGroup>(); group && group->isOn() && !group->isInteractable) return false;
    return true;
}

bool Control::takes(Notice notice, const Pointer&) const { return notice == Notice::Press || notice == Notice::Click; }

void Control::onWake() {
    if (!target) target = object().get<Graphic>();
}

void Control::onDisabled() { isPressed_ = false; }

void Control::onLateFrame() {
    const Color wanted = !isInteractable ? disabledColor : isPressed_ ? pressedColor : Color::white();
    if (!target || state_ == wanted) return;
    state_ = lerp(state_, wanted, frame::unscaledDelta() * 20);
    target->stateColor = state_;
}

void Button::click() {
    if (isUsable()) onClick();
}

}
