#pragma once

#include "game/ui/animation/kv_animation.h"

namespace game {

// Lets a star grow to its size. An outro only ends what the intro began.
class KVStarAnima : public KVAnimation {
    DESCRIBED(KVStarAnima)
public:
    Vector3 startScale{1, 1, 1}, endScale{1, 1, 1};
    float startSpeed = 0, accelerate = 0; // per second
    float mCurSpeed = 0;
    Vector3 mCurScale, oriScale, destScale, direct, tmpScale;
    float distance = 0;

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

// Grows while it rises to its place; both arrive together.
class KVPopUpAnimation : public KVAnimation {
    DESCRIBED(KVPopUpAnimation)
public:
    Vector3 startScale, endScale{1, 1, 1};
    Vector3 startPos{0, -350, 0}, endPos;
    Ref<SceneObject> mTarget; // comes from there
    bool useTarget = false;
    float speed = 2, accelerata = 10; // of the scale, per second
    bool outroSpeedAtEnd = true;      // leaves as fast as it has become
    float mCurSpeed = 0;
    Vector3 mCurScale, mCurPos, tmpScale;
    Vector3 oriScale, destScale, oriPos, destPos;
    Vector3 direct, posDirect;
    float distance = 0, posDistance = 0;

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

}
