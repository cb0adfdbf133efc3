/*
 * Moves a text between two positions and fades its graphic by the same progress. onWake works out
 * the acceleration, startIntro or startOutro sets the direction, and onFrame first waits out
 * startTime, then places the text until progress reaches 1 in size. After that the component
 * switches itself off. Only reset fills startTime again, so a start without it doesn't wait a
 * second time.
 */
#include "game/ui/animation/kv_text_slide_in.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE_ENUM(KVTextSlideIn::STATUS, Intro, Outro, Hide, Show)
DESCRIBE_ENUM(KVTextSlideIn::SLIDEMODE, TIME, DISTANCE, ACCELERATE)

DESCRIBE(KVTextSlideIn, Component,
         FIELDS(startAlpha, endAlpha, startPos, endPos, resetOnEnable, startOnEnable, timeToStart, timeCount,
                startSpeed, maxSpeed, mSlideMode)
             FIELDS(mStatus, startTime, deltaTime, slideAcceleration, distance, speed, oriPos, destPos,
                    oriAlpha, destAlpha, widget) METHODS(startIntro, startOutro, reset))

void KVTextSlideIn::onWake() {
    startTime = timeToStart;
    distance = engine::distance(endPos, startPos);
    widget = object().get<engine::Graphic>();
    if (timeCount <= 0) return;
    // Solves distance = startSpeed * t + a * t * t / 2 for a: with distance 100, startSpeed 10 and
    // timeCount 4 it is 2 * 60 / 16 = 7.5.
    if (mSlideMode == SLIDEMODE::DISTANCE)
        slideAcceleration = 2 * (distance - startSpeed * timeCount) / (timeCount * timeCount);
    else if (mSlideMode == SLIDEMODE::TIME)
        slideAcceleration = (maxSpeed - startSpeed) / timeCount;
}

void KVTextSlideIn::onEnabled() {
    if (resetOnEnable) reset();
    if (startOnEnable)
        startIntro();
    else
        setEnabled(false);
}

void KVTextSlideIn::setWay(bool isIntro) {
    oriPos = isIntro ? startPos : endPos;
    destPos = isIntro ? endPos : startPos;
    oriAlpha = isIntro ? startAlpha : endAlpha;
    destAlpha = isIntro ? endAlpha : startAlpha;
    deltaTime = 0;
}

void KVTextSlideIn::reset() {
    mStatus = STATUS::Hide;
    speed = startSpeed;
    startTime = timeToStart;
    setWay(true);
}

void KVTextSlideIn::startIntro() {
    setEnabled(true);
    setWay(true);
    speed = startSpeed;
    mStatus = STATUS::Intro;
    place(0);
}

void KVTextSlideIn::startOutro() {
    setEnabled(true);
    setWay(false);
    speed = -maxSpeed;
    mStatus = STATUS::Outro;
    place(0);
}

void KVTextSlideIn::place(float progress) {
    object().setLocalPosition(lerp(oriPos, destPos, progress));
    if (widget) widget->fade = engine::lerp(oriAlpha, destAlpha, progress);
}

float KVTextSlideIn::progress() {
    if (mSlideMode == SLIDEMODE::TIME) {
        // Changes speed on each call, so this must run just once a frame.
        speed *= 1 + slideAcceleration;
        return timeCount > 0 ? deltaTime * speed / timeCount : 1;
    }
    const float way = 0.5f * slideAcceleration * deltaTime * deltaTime + startSpeed * deltaTime;
    return distance > 0 ? way / distance : 1;
}

void KVTextSlideIn::onFrame() {
    if (mStatus != STATUS::Intro && mStatus != STATUS::Outro) return;
    // The frame that uses up the wait still returns; the movement begins with the next one.
    if (startTime > 0) {
        startTime -= engine::frame::delta();
        return;
    }
    deltaTime += engine::frame::delta();
    const float done = progress();
    // In TIME an outro with a positive maxSpeed has a negative speed, so its progress runs from 0
    // towards -1; the absolute value lets it end as well.
    if (std::abs(done) < 1) {
        place(done);
        return;
    }
    place(1);
    mStatus = mStatus == STATUS::Intro ? STATUS::Show : STATUS::Hide;
    setEnabled(false);
}

}
