#pragma once

#include "game/ui/animation/kv_animation.h"

#include "engine/base/delegate.h"

namespace game {

// Turns by an angle; the outro turns the other way. Speeds count in degrees per second.
class KVRotateAnima : public KVAnimation {
    DESCRIBED(KVRotateAnima)
public:
    float rotateAngle = 0;
    Vector3 direct{0, 0, 1};
    float startSpeed = 0, accelerate = 0;
    float mDeltaTime = 0, mCurSpeed = 0, mCurAngle = 0;

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
    virtual void onTurned(float /*degrees*/) {} // before it shows
};

// Turns a card over. Half way its listener changes the face.
class CardAnima : public KVRotateAnima {
    DESCRIBED(CardAnima)
public:
    using OnHalfEvent = engine::Delegate<void(int32_t times)>; // 1: half way, 2: at the end

    OnHalfEvent mHalfEvent;
    bool temp = false; // half way is over
    float tempAngle = 0;

    void SetHalfEvent(const OnHalfEvent& evt) { mHalfEvent = evt; }

protected:
    void onAnimaStart() override;
    void onTurned(float turned) override;
};

// Swings up to one angle and back towards the other.
class KVRotateRevertAnima : public KVAnimation {
    DESCRIBED(KVRotateRevertAnima)
public:
    float startAngle = -20, endAngle = 20;
    bool loop = false; // otherwise it ends below the start angle
    Vector3 direct{0, 0, 1};
    float startSpeed = 50, accelerate = 100;
    float mDeltaTime = 0, mCurSpeed = 0, mCurAngle = 0;

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }
    void startOutro() override {}

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;
};

// Shakes between two angles, with pauses, until its outro.
class KVShakeAnima : public KVAnimation {
    DESCRIBED(KVShakeAnima)
public:
    float startSpeed = 10;
    float minAngle = -20, maxAngle = 20;
    Vector3 direction{0, 1, 0};
    float angleAfterOutro = 0;
    int32_t timeBeteenTimes = 0; // turns between two pauses
    float timeBetween = 0;       // length of a pause
    float mTimeBetween = 0, mTimeBetweenTimes = 0;
    float mCurSpeed = 0, mCurAngle = 0, mDeltaTime = 0;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void startOutro() override;

protected:
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;

private:
    void turnTo(float angle) { mTrans().setLocalRotation(Quaternion::angleAxis(angle, direction)); }
};

}
