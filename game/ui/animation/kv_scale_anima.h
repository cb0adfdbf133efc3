#pragma once

#include "game/ui/animation/kv_animation.h"

namespace game {

// Grows or shrinks its target. Speeds count per step.
class KVScaleAnima : public KVAnimation {
    DESCRIBED(KVScaleAnima)
public:
    Vector3 startScale, endScale;
    float startSpeed = 0, accelerate = 0; // each step is this much of the last one longer
    int32_t limitRate = 1000;
    Vector3 mCurScale, oriScale, destScale, direct;
    float mCurSpeed = 0;
    float limit = 0; // so near, squared, is there

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void init(Vector3 startScale, Vector3 endScale, float startSpeed, float accelerate);

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    void onAnimationEnd() override;
};

// Grows beyond its end scale and settles there in ever smaller swings. Speeds count per step.
class KVScaleBoundAnima : public KVAnimation {
    DESCRIBED(KVScaleBoundAnima)
public:
    Vector3 startScale, endScale;
    float startSpeed = 0.2f, accelerate = 0.1f;
    float BounceFactor = 0.2f; // size of the swings
    bool boundInIntro = true, boundInOutro = true;
    int32_t limitRate = 1000, boundLimitRate = 50, changeRate = 2;
    Vector3 mCurScale, oriScale, destScale, direct;
    float mCurSpeed = 0;
    int32_t power = 0;           // counts the swings
    float limit = 0, limit2 = 0; // so near, squared, is there; so small a swing is the last one
    bool upper = true;           // the next swing goes beyond the end scale, not below
    bool bounding = false;

    AnimaType getAnimaType() const override { return AnimaType::SCALEBOUND; }
    void init(Vector3 startScale, Vector3 endScale, float startSpeed, float accelerate);
    void changeDest(); // to the next swing

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    void onAnimationEnd() override;

private:
    void endLeg();
};

}
