/*
 * While pressed, eases the size towards the pressed one; after release, sets the resting size at
 * once.
 */
#include "game/ui/widgets/ui_transform_change.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(UITransformChange, Component,
         FIELDS(m_vec2Size, m_vec2SizeChange, m_speed, m_isPoint) METHODS(OnPointerDown, OnPointerUp))

void UITransformChange::onFrame() {
    const Vector2 size = object().rect().size();
    // At speed 5, a frame of 0.1 seconds covers half the rest; the clamp prevents overshooting.
    if (m_isPoint)
        object().setSize(size +
                         (m_vec2SizeChange - size) * engine::clamp01(engine::frame::delta() * m_speed));
    else if (size != m_vec2Size)
        object().setSize(m_vec2Size);
}

}
