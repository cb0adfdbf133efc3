#pragma once

#include "engine/ui/pointer.h"
#include "game/engine.h"

namespace game {

// A stick that stands wherever the thumb comes down on its rectangle.
class Thumbstick : public Component, public engine::PointerListener {
    DESCRIBED(Thumbstick)
public:
    Ref<SceneObject> ring, knob;
    float reach = 90; // canvas units to full speed

    // Up to length 1; up on the screen is y.
    Vector2 lean() const { return lean_; }

    bool takes(Notice notice, const engine::Pointer&) const override { return notice != Notice::Enter; }
    void pointerDown(const engine::Pointer& pointer) override;
    void drag(const engine::Pointer& pointer) override;
    void pointerUp(const engine::Pointer&) override { release(); }
    void dragEnd(const engine::Pointer&) override { release(); }

protected:
    void onEnabled() override { release(); }
    void onDisabled() override { release(); }

private:
    void release();

    Vector2 lean_, start_;
};

}
