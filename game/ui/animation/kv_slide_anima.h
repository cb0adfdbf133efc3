#pragma once

#include "game/ui/animation/kv_animation.h"

namespace game {

// Slides along a line. Speeds count per step.
class KVSlideAnima : public KVAnimation {
    DESCRIBED(KVSlideAnima)
public:
    Vector3 startPos, endPos;
    float startSpeed = 0, accelerate = 0; // each step is this much of the last one longer
    float distance = 0;                   // squared
    Vector3 mCurPos, oriPos, destPos, direct;
    float mCurSpeed = 0;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void init(Vector3 startPos, Vector3 endPos, float startSpeed, float accelerate);

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

// Slides along a line and bounces back from its end until it has become slow.
class KVSlideBoundAnima : public KVAnimation {
    DESCRIBED(KVSlideBoundAnima)
public:
    Vector3 startPos, endPos;
    float startSpeed = 0.2f, accelerate = 0.1f; // per second; an outro starts from rest
    bool boundIntro = false, boundOutro = false;
    float boundFactory = -0.2f; // of its speed, after a bounce
    Vector3 direction, oriPos, destPos, speed, mCurPos;
    float mDeltaTime = 0;
    bool moved = true; // since the last bounce

    AnimaType getAnimaType() const override { return AnimaType::SLIDEBOUNCE; }
    void calc(); // one step

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

}
