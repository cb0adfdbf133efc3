/*
 * Evaluates a curve by cubic Hermite interpolation between the two keys around a time. A time
 * outside the keys is first folded into their range if that end loops or swings back. The pair is
 * then found by binary search, which needs the keys sorted by time, as add() keeps them.
 */
#include "engine/base/curve.h"

#include "engine/base/math.h"

#include <algorithm>

namespace engine {
namespace {

float fold(float time, const Curve& curve) {
    const float first = curve.keys.front().time, length = curve.lastTime() - first;
    const CurveEnd end = time < first ? curve.before : curve.after;
    // A clamped time passes unchanged, and evaluate() then answers with the first or last key's
    // value.
    if (length <= 0 || end == CurveEnd::Clamp || (time >= first && time <= curve.lastTime())) return time;
    return first + (end == CurveEnd::Loop ? repeat(time - first, length) : pingPong(time - first, length));
}

}

Curve Curve::constant(float value) {
    return {{{0, value}, {1, value}}};
}

Curve Curve::linear(float fromTime, float fromValue, float toTime, float toValue) {
    const float slope = toTime == fromTime ? 0.0f : (toValue - fromValue) / (toTime - fromTime);
    return {{{fromTime, fromValue, slope, slope}, {toTime, toValue, slope, slope}}};
}

Curve Curve::ease() {
    return {{{0, 0}, {1, 1}}};
}

float Curve::evaluate(float time) const {
    if (keys.empty()) return 0;
    time = fold(time, *this);
    const auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                       [](float t, const CurveKey& key) { return t < key.time; });
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    // upper_bound goes past keys of equal time, so b is later than a and the span isn't 0.
    const CurveKey &a = *(next - 1), &b = *next;
    const float span = b.time - a.time;
    // An infinite tangent makes a step.
    if (!std::isfinite(a.outTangent) || !std::isfinite(b.inTangent)) return a.value;
    // Halfway through linear(0, 0, 2, 6), t is 0.5 and both slopes are 3: the tangent terms, 0.75
    // and -0.75, cancel and leave 3.
    const float t = (time - a.time) / span, t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.outTangent +
           (-2 * t3 + 3 * t2) * b.value + (t3 - t2) * span * b.inTangent;
}

int Curve::add(CurveKey key) {
    const auto place = std::upper_bound(keys.begin(), keys.end(), key.time,
                                        [](float t, const CurveKey& other) { return t < other.time; });
    return static_cast<int>(keys.insert(place, key) - keys.begin());
}

void Curve::remove(int index) {
    keys.erase(keys.begin() + index);
}

}
