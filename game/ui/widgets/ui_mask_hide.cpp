/*
 * Animates the size of a mask between m_start and m_final along one axis. init jumps to one end
 * and starts a tween towards the other, which feeds setSize; the jump also pauses an earlier
 * tween. With m_auto, enabling starts the opening and disabling puts the mask back to its start
 * size.
 */
#include "game/ui/widgets/ui_mask_hide.h"

#include "engine/base/describe.h"
#include "engine/ui/canvas.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(Axis, Horizontal, Vertical)
DESCRIBE(UIMaskHide, Component,
         FIELDS(m_type, m_delay, m_duration, m_start, m_final, m_auto) METHODS(initStart, initFinal)
             FIELD_AS("m_isAdd", m_isAdd, engine::NotStored))

void UIMaskHide::onWake() {
    m_start = std::max(m_start, 1.0f);
    m_final = std::max(m_final, 1.0f);
}

void UIMaskHide::onEnabled() {
    if (m_auto) init(true);
}

void UIMaskHide::onDisabled() {
    if (m_auto) initStart();
}

Ref<engine::Mask> UIMaskHide::_mask() const {
    return object().get<engine::Mask>();
}

engine::TweenHandle UIMaskHide::init(bool isForward) {
    // The mask takes its first size at once, so it already stands there during the delay.
    isForward ? initStart() : initFinal();
    m_tween = engine::tween::value(isForward ? m_start : m_final, isForward ? m_final : m_start, m_duration,
                                   {this, &UIMaskHide::setSize});
    if (isForward) m_tween.delay(m_delay);
    return m_tween;
}

void UIMaskHide::jumpTo(float size) {
    // A tween left running would overwrite the size set next.
    m_tween.pause();
    setSize(size);
}

// The depth changes each time, so that what stands on the mask is laid out anew.
void UIMaskHide::setSize(float size) {
    Vector2 now = object().rect().size();
    (m_type == Axis::Horizontal ? now.x : now.y) = size;
    object().setSize(now);
    const Vector3 place = object().localPosition();
    // The step alternates between +1 and -1, so a depth of 0 goes to 1 and back to 0 and never
    // drifts away.
    object().setLocalPosition({place.x, place.y, place.z + (m_isAdd ? 1.0f : -1.0f)});
    m_isAdd = !m_isAdd;
}

}
