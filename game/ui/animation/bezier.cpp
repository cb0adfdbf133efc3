/*
 * Moves an object along a Bezier curve with any number of control points. Each frame first uses up
 * the delay, then adds to the flown time and places the object for its progress. At the end it
 * raises the event and destroys the object.
 */
#include "game/ui/animation/bezier.h"

#include "game/core/log/tobrin_log.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(Bezier, Component,
         FIELDS(m_duration, m_time, m_event, m_delay)
             METHODS(initWithVec3, setDelay, getProgress, getCurrentPoint, calculate))

void Bezier::initWithVec3(Vector3 start, Vector3 middle, Vector3 end) {
    // The object stands at the start at once, even while a delay is still running.
    object().setLocalPosition(start);
    m_curvePoint = std::make_shared<Points>(Points{start, middle, end});
}

Vector3 Bezier::pointOn(const Points& points, float t) {
    Vector3 result;
    const auto last = static_cast<int32_t>(points.size()) - 1;
    double ways = 1; // last! / (i! × (last - i)!)
    for (int32_t i = 0; i <= last; ++i) {
        result += points[static_cast<size_t>(i)] *
                  static_cast<float>(ways * std::pow(1.0 - t, last - i) * std::pow(double(t), i));
        // Steps to the next binomial factor without factorials: three points give 1, 2, 1, so at t
        // = 0.5 they weigh 0.25, 0.5 and 0.25.
        ways = ways * (last - i) / (i + 1);
    }
    return result;
}

Vector3 Bezier::getCurrentPoint(float t) const {
    return m_curvePoint ? pointOn(*m_curvePoint, t) : Vector3();
}

int32_t Bezier::calculate(int32_t n) {
    if (n < 0) TobrinLog::Error("n<0");
    uint32_t product = 1;
    // Unsigned, so that overflow wraps in a defined way. From 34! on the low 32 bits are all zero,
    // and the loop can stop there.
    for (int32_t i = 2; i <= n && product != 0; ++i) product *= static_cast<uint32_t>(i);
    return static_cast<int32_t>(product);
}

void Bezier::onFrame() {
    if (m_delay > 0) {
        m_delay -= engine::frame::delta();
        return;
    }
    if (!m_curvePoint || m_curvePoint->empty()) return;
    m_time += engine::frame::delta();
    const float t = getProgress();
    object().setLocalPosition(getCurrentPoint(t));
    if (t < 1) return;
    // Listeners run while the object still exists and has its last place. Without a positive
    // duration this comes in the first frame after the delay.
    m_event();
    engine::destroy(&object());
}

}
