#pragma once

#include "game/modes/special/tilt_lesson.h"

namespace game {

// Where a snowball begins to roll along, or stays behind. It changes nothing about the runner himself.
class SnowBallTrigger : public TiltLesson {
    DESCRIBED(SnowBallTrigger)
public:
    bool isSnowBall = true;
    float scaleSize = 2; // how large it grows
    float rollSpeed = 1;

    // With all below it.
    void activeChildRender(Ref<SceneObject> trans, bool isActive);

protected:
    void onEnabled() override;
    const char* LogName() const override { return "SnowBallTrigger"; }
    bool IsBegin() const override { return isSnowBall; }
    const char* SavedKey() const override { return "isFirstSnowBall"; }
    void Begin(PlayerControl& player) override;
};

}
