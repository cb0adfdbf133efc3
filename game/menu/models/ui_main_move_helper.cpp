/*
 * Passes two objects through one place in an endless loop: after each rest the waiting one slides
 * in from m_vec1 while the shown one slides out to m_vec3.
 */
#include "game/menu/models/ui_main_move_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIMainMoveHelper, Component,
         FIELDS(m_vec1, m_vec2, m_vec3, m_transform1, m_transform2, m_FDelay, m_FDuration) METHODS(Alternate))

void UIMainMoveHelper::onEnabled() {
    startRoutine("Alternate");
}

void UIMainMoveHelper::onDisabled() {
    stopRoutines("Alternate");
    coming.cancel();
    going.cancel();
}

Routine UIMainMoveHelper::Alternate() {
    Ref<SceneObject> shown = m_transform2, next = m_transform1;
    shown->setLocalPosition(m_vec2);
    for (;;) {
        next->setLocalPosition(m_vec1);
        co_await engine::seconds(m_FDelay);
        coming = engine::tween::localPosition(*next, m_vec2, m_FDuration);
        going = engine::tween::localPosition(*shown, m_vec3, m_FDuration);
        co_await engine::seconds(m_FDuration);
        // The roles change here, so the one that has just left starts the next pass at m_vec1.
        std::swap(shown, next);
    }
}

}
