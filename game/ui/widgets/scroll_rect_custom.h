#pragma once

#include "game/engine.h"

#include "engine/ui/scroll_view.h"

namespace game {

// A list in which a short drag still presses the button under the finger.
class ScrollRectCustom : public engine::ScrollView {
    DESCRIBED(ScrollRectCustom)
public:
    Vector2 startPos; // of the drag, on the screen

    // From here on a drag only scrolls.
    static float m_pointScreenMove();

    void dragBegin(const engine::Pointer& pointer) override;
    void dragEnd(const engine::Pointer& pointer) override;
};

}
