#pragma once

#include "game/engine.h"

namespace game {

// Grows or shrinks while a finger is on it.
class UITransformChange : public Component {
    DESCRIBED(UITransformChange)
public:
    Vector2 m_vec2Size, m_vec2SizeChange; // at rest, and pressed
    float m_speed = 1;
    bool m_isPoint = false; // pressed

    void OnPointerDown() { m_isPoint = true; }
    void OnPointerUp() { m_isPoint = false; }

protected:
    void onWake() override { m_vec2Size = object().rect().size(); }
    void onFrame() override;
};

}
