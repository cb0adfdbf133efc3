#pragma once

#include "game/engine.h"

#include "engine/tween/tween.h"

namespace engine {
class Mask;
}

namespace game {

enum class Axis : int32_t { Horizontal, Vertical };
ENUM_NAMES(Axis)

// Opens and closes a mask along one axis, so that what it holds rolls out.
class UIMaskHide : public Component {
    DESCRIBED(UIMaskHide)
public:
    Axis m_type = Axis::Horizontal;
    float m_delay = 0, m_duration = 0; // only opening waits
    float m_start = 0, m_final = 0;    // sizes, at least 1
    bool m_auto = false;               // opens whenever it is shown
    bool m_isAdd = true;
    engine::TweenHandle m_tween;

    engine::TweenHandle init(bool isForward);
    void initStart() { jumpTo(m_start); }
    void initFinal() { jumpTo(m_final); }
    Ref<engine::Mask> _mask() const;

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void jumpTo(float size);
    void setSize(float size);
};

}
