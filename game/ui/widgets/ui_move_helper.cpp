/*
 * Follows a target at a fraction of its movement. Both resting places are noted on waking, and
 * each late frame sets the position from them.
 */
#include "game/ui/widgets/ui_move_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIMoveHelper, Component, FIELDS(m_vec3Postion, m_objectTarget, m_vec3TargetPosition, m_Fspeed))

void UIMoveHelper::onWake() {
    m_vec3TargetPosition = m_objectTarget->localPosition();
    m_vec3Postion = object().localPosition();
}

void UIMoveHelper::onLateFrame() {
    if (!m_objectTarget) return;
    // A target 100 away from rest with a speed of 0.5 moves this object by 50.
    object().setLocalPosition(m_vec3Postion +
                              (m_objectTarget->localPosition() - m_vec3TargetPosition) * m_Fspeed);
}

}
