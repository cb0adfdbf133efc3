#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

#include <memory>
#include <vector>

namespace game {

// Flies its object along a curve, once, and ends it there.
class Bezier : public Component {
    DESCRIBED(Bezier)
public:
    using Points = std::vector<Vector3>;

    std::shared_ptr<Points> m_curvePoint; // places in the parent, from the start to the end
    float m_duration = 0;
    float m_time = 0; // flown
    engine::Event<> m_event;
    float m_delay = -0.1f; // left to wait

    void initWithVec3(Vector3 start, Vector3 middle, Vector3 end);
    // The caller may go on changing the list.
    void initWithList(std::shared_ptr<Points> list) { m_curvePoint = std::move(list); }
    void setDelay(float delay) { m_delay = delay; }
    float getProgress() const { return m_duration > 0 ? m_time / m_duration : 1; }
    Vector3 getCurrentPoint(float t) const;
    // n!, as far as 32 bits hold it.
    static int32_t calculate(int32_t n);

    static Vector3 pointOn(const Points& points, float t);

protected:
    void onFrame() override;
};

}
