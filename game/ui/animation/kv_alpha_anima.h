#pragma once

#include "game/ui/animation/kv_animation.h"

#include "engine/ui/graphic.h"

namespace game {

// Fades a graphic. Each step counts from the alpha of the graphic's colour, not from the last step: a graphic
// of full colour appears smoothly with a speed that rises from -1 / step to 0, as startSpeed="-50"
// accelerate="50".
class KVAlphaAnima : public KVAnimation {
    DESCRIBED(KVAlphaAnima)
public:
    float startAlpha = 0, endAlpha = 0;
    float startSpeed = 0, accelerate = 0; // per second
    bool revert = false;                  // swings between the two until it is stopped
    float mCurAlpha = 0, speed = 0;
    float oriAlpha = 0, destAlpha = 0, minAlpha = 0, maxAlpha = 0;
    Ref<engine::Graphic> widget; // the target's

    AnimaType getAnimaType() const override { return AnimaType::ALPHA; }
    void setAlpha(float alpha);
    void reset() override;

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

// Fades in and out some times.
class KVFlickerAnima : public KVAlphaAnima {
    DESCRIBED(KVFlickerAnima)
public:
    int32_t times = 3;
    bool startAtIntro = false; // ends hidden instead of shown
    int32_t curTimes = 0;

protected:
    void onAnimationEnd() override;
};

}
