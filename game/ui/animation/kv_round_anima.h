#pragma once

#include "game/ui/animation/kv_animation.h"

namespace game {

// Flies around a point while its distance grows, and back while it shrinks. Speeds count per second.
class KVRoundAnima : public KVAnimation {
    DESCRIBED(KVRoundAnima)
public:
    static constexpr float AngleToRadio = 0.017453292f; // degrees to radians

    Vector2 origon;
    float radio = 1, minRadio = 100, maxRadio = 300, radioAccelerate = 100;
    bool stopBaseOnRadio = false; // ends at the least or largest radius
    float xRate = 1, yRate = 1;   // for ellipses
    float startAngle = 0, angleCount = 360;
    float rotateSpeed = 100, accelerate = 0;
    bool isClockwise = true;
    bool useTag = false; // the circle runs through these two
    Ref<SceneObject> tag1, tag2;
    float mDeltaTime = 0, mCurAngle = 0, rotatedAngle = 0, mCurSpeed = 0, mCurRadio = 0;
    float tempX = 0, tempY = 0, temp = 0;
    Vector3 mCurPos;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    void reset() override;
    void setPosition(); // one step

protected:
    void onAwake() override;
    void onAnimaStart() override;
    void onUpdate(float deltaTime) override;

private:
    void turn();
};

}
