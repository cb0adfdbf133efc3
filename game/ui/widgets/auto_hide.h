#pragma once

#include "game/engine.h"

namespace game {

// Hides its object some time after it was shown.
class AutoHide : public Component {
    DESCRIBED(AutoHide)
public:
    float hideTime = 2; // seconds
    bool isDestroy = false;

    // This time after `time` seconds, and for good.
    void setVal(float time);

protected:
    void onEnabled() override { _time = hideTime; }
    void onFrame() override;

private:
    float _time = 0; // left
};

}
