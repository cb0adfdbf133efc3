#pragma once

#include "game/engine.h"

namespace game {

// Stands at another place than its template says whenever it is shown.
class UIMMButton : public Component {
    DESCRIBED(UIMMButton)
public:
    Vector3 m_vec3Positon, m_vec3Start;

    static bool s_isButtonMove() { return true; }

protected:
    void onWake() override { m_vec3Start = object().localPosition(); }
    void onEnabled() override { object().setLocalPosition(m_vec3Positon); }
};

}
