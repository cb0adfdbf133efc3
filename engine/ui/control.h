#pragma once

#include "engine/ui/graphic.h"
#include "engine/ui/pointer.h"

namespace engine {

// What a player can press. Its target takes on a colour for each state.
class Control : public Component, public PointerListener {
    DESCRIBED(Control)
public:
    bool isInteractable = true;
    Ref<Graphic> target; // the graphic on its object when none is given
    Color pressedColor{0.8f, 0.8f, 0.84f, 1}, disabledColor{0.65f, 0.65f, 0.7f, 0.8f};

    bool isPressed() const { return isPressed_; }
    // Also false in a panel that is barred as a whole.
    bool isUsable() const;

    bool takes(Notice notice, const Pointer& pointer) const override;
    void pointerDown(const Pointer&) override { isPressed_ = true; }
    void pointerUp(const Pointer&) override { isPressed_ = false; }

protected:
    void onWake() override;
    void onDisabled() override;
    void onLateFrame() override;

private:
    Color state_ = Color::white();
    bool isPressed_ = false;
};

class Button : public Control {
    DESCRIBED(Button)
public:
    Event<> onClick;

    // As if the player had clicked.
    void click();
    void pointerClick(const Pointer&) override { click(); }
};

}
