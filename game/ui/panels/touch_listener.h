#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace game {

// True for a slide to the next one (the finger moves left, or D), false for one back (right, or A).
using OnSliderEvent = engine::Delegate<void(bool isRight)>;

// Tells of sideways swipes while its panel is the top one. A touch makes one swipe at most.
class TouchListener : public Component {
    DESCRIBED(TouchListener)
public:
    Vector2 mouseUp{0, 1};
    float angleValue = 0.6f; // how far from level a swipe may be: the sine of the angle
    float length = 20;       // in pixels
    OnSliderEvent mOnSliderListener;
    Ref<SceneObject> ownerContainer; // the panel; none: this object

    void RegisterOwnerContainer(SceneObject* container) { ownerContainer = container; }

protected:
    void onWake() override;
    void onEnabled() override { lockPos = true; } // the touch that opened the panel is none for it
    void onFrame() override;

private:
    bool isOnTop() const;

    Vector2 mouse; // where the touch began; zero: nowhere yet
    bool activeT = false, startTouch = false, lockPos = false;
};

}
