/*
 * Declares a mode volume whose isDrevan serves both as the value for the player and as the answer
 * to IsBegin.
 */
#pragma once

#include "game/modes/special/mode_volume.h"

namespace game {

// Into the boat, or out of it.
class DrevanChanger : public ModeVolume {
    DESCRIBED(DrevanChanger)
public:
    bool isDrevan = true;

protected:
    const char* LogName() const override { return "DrevanChangerTrigger"; }
    bool IsBegin() const override { return isDrevan; }
    void Change(PlayerControl& player) override;
};

}
