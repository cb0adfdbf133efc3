#pragma once

#include "game/engine.h"

#include "engine/ui/graphic.h"

namespace game {

// Slides a text in and out while it fades.
class KVTextSlideIn : public Component {
    DESCRIBED(KVTextSlideIn)
public:
    enum class STATUS : int32_t { Intro, Outro, Hide, Show };
    enum class SLIDEMODE : int32_t {
        TIME,       // faster from frame to frame; its outro waits, then jumps
        DISTANCE,   // takes exactly timeCount
        ACCELERATE, // as fast as startSpeed
    };

    float startAlpha = 0, endAlpha = 1;
    Vector3 startPos, endPos;
    bool resetOnEnable = true;
    bool startOnEnable = false; // without it the text stays where it is
    float timeToStart = 0, timeCount = 0;
    float startSpeed = 0, maxSpeed = 0; // per second
    SLIDEMODE mSlideMode = SLIDEMODE::TIME;
    STATUS mStatus = STATUS::Hide;
    float startTime = 0; // left to wait
    float deltaTime = 0; // on its way
    float slideAcceleration = 0, distance = 0, speed = 0;
    Vector3 oriPos, destPos;
    float oriAlpha = 0, destAlpha = 0;
    Ref<engine::Graphic> widget;

    void startIntro();
    void startOutro();
    void reset();

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;

private:
    void setWay(bool isIntro);
    void place(float progress);
    float progress();
};

ENUM_NAMES(KVTextSlideIn::STATUS)
ENUM_NAMES(KVTextSlideIn::SLIDEMODE)

}
