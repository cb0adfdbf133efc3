/*
 * Plays a value along a curve and passes it to OnUpdate each frame while m_bPlaying is set. Play
 * starts the count and the time afresh, onFrame evaluates the curve, and endPass decides whether
 * to repeat, ask OnComplete or finish. The time is added after the evaluation, so a pass begins
 * exactly at 0.
 */
#include "game/ui/animation/tween.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(Tween, Component,
         FIELDS(m_pCurve, m_bPlaying, Duration, m_fLastTime, m_bAutoManager, m_fMinValue, m_fMaxValue,
                RepeatTimes, m_iHadRepeatTimes, Revert) METHODS(Play, SetDuration))

Tween& Tween::AutoManagerTween(SceneObject& object, float duration, const engine::Curve& curve) {
    auto& tween = object.add<Tween>();
    tween.Duration = duration;
    tween.m_bAutoManager = true;
    tween.m_pCurve = curve;
    return tween;
}

void Tween::Play() {
    m_iHadRepeatTimes = 0;
    m_fLastTime = 0;
    m_bPlaying = true;
}

void Tween::SetCurve(const engine::Curve& curve, float duration) {
    // A duration of 0 or less keeps the present one, and a curve without keys keeps the present
    // curve.
    if (duration > 0) Duration = duration;
    if (curve.keys.empty()) return;
    const auto span = [&](float engine::CurveKey::*side) {
        const auto [low, high] =
            std::minmax_element(curve.keys.begin(), curve.keys.end(),
                                [&](const auto& a, const auto& b) { return a.*side < b.*side; });
        const float range = (*high).*side - (*low).*side;
        // A flat curve counts as having a range of 1, so the divisions below don't meet zero.
        return std::pair{(*low).*side, range == 0 ? 1 : range};
    };
    const auto [firstTime, timeRange] = span(&engine::CurveKey::time);
    const auto [lowest, valueRange] = span(&engine::CurveKey::value);
    const float slope = Duration > 0 ? valueRange / timeRange / Duration : 0;
    engine::Curve made = curve;
    // With times from 2 to 4, values from 10 to 30 and a Duration of 0.5, a key at time 3 and
    // value 20 moves to 0.25 and 0.5.
    for (engine::CurveKey& key : made.keys)
        key = {(key.time - firstTime) * Duration / timeRange, (key.value - lowest) / valueRange,
               key.inTangent * slope, key.outTangent * slope};
    m_pCurve = std::move(made);
}

void Tween::onFrame() {
    // Made once and then kept, so Duration and both limits should be set before the first frame.
    if (m_pCurve.keys.empty())
        m_pCurve = engine::Curve::linear(0, m_fMinValue, std::max(Duration, 0.0f), m_fMaxValue);
    if (!m_bPlaying) return;
    if (Duration > m_fLastTime)
        OnUpdate(m_pCurve.evaluate(Revert ? Duration - m_fLastTime : m_fLastTime));
    else if (!endPass())
        return;
    m_fLastTime += engine::frame::delta();
}

bool Tween::endPass() {
    m_bPlaying = false;
    OnUpdate(Revert ? m_fMinValue : m_fMaxValue);
    ++m_iHadRepeatTimes;
    // Endless passes restart here and never get to OnComplete.
    if (RepeatTimes == 0) {
        Play();
        return false;
    }
    // With RepeatTimes 3, the first two passes lead straight into another; only the third asks
    // OnComplete.
    if (m_iHadRepeatTimes < RepeatTimes) {
        m_fLastTime = 0;
        m_bPlaying = true;
    } else if (OnComplete()) {
        Play();
    } else if (m_bAutoManager) {
        engine::destroy(this);
    }
    return true;
}

}
