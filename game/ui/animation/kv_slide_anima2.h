#pragma once

#include "game/ui/animation/kv_animation.h"

namespace game {

// Slides along a line, measured in seconds. It moves with the curve LINE only.
class KVSlideAnima2 : public KVAnimation {
    DESCRIBED(KVSlideAnima2)
public:
    Vector3 startPos, endPos;
    float startSpeed = 0, accelerate = 0;
    bool horizon = false; // stays at its object's height
    float distance = 0;   // squared
    Vector3 mCurPos, speed, oriPos, destPos, direct;
    float mDeltaTime = 0;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void init(Vector3 startPos, Vector3 endPos, float startSpeed, float accelerate);

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    float progress() const; // squared as well
};

// Changes its scale on the way.
class KVSlideScaleAnima : public KVSlideAnima2 {
    DESCRIBED(KVSlideScaleAnima)
public:
    Vector3 startScale{1, 1, 1}, endScale{1, 1, 1};
    float revertProgress = 0; // above 0: the first part of the way to the other scale, the last one back
    Vector3 oriScale, destScale;
    float rate = 0;

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    void onAnimationEnd() override;
};

// Turns on the way, too.
class KVSlideScaleRotAnima : public KVSlideScaleAnima {
    DESCRIBED(KVSlideScaleRotAnima)
public:
    float rotaTotal = 0; // degrees
    Vector3 rotaDiect{0, 1, 0};
    float curRotate = 0;

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    void onAnimationEnd() override;
};

}
