#pragma once

#include "game/modes/special/tilt_lesson.h"

namespace game {

// Into the water, or out of it. Who swims moves as in the boat.
class SwimingTrigger : public TiltLesson {
    DESCRIBED(SwimingTrigger)
public:
    bool isSwiming = true;

protected:
    const char* LogName() const override { return "SwimingTrigger"; }
    bool IsBegin() const override { return isSwiming; }
    const char* SavedKey() const override { return "isFirstSwim"; }
    void Begin(PlayerControl& player) override;
};

}
