#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"
#include "engine/ui/pointer.h"

namespace game {

// True for the previous one, false for the next.
using UISliderHandler = engine::Event<bool>;

// Turns a sideways drag over its object into a step from page to page.
class UISliderListener : public Component, public engine::PointerListener {
    DESCRIBED(UISliderListener)
public:
    UISliderHandler OnSlideEvent;
    Vector2 pos; // where the finger went down, in pixels

    // A step is no tap on what lies there too.
    bool takes(Notice notice, const engine::Pointer&) const override {
        return notice == Notice::Press || notice == Notice::Drag;
    }
    void pointerDown(const engine::Pointer& pointer) override { pos = pointer.position; }
    void pointerUp(const engine::Pointer& pointer) override;
};

}
