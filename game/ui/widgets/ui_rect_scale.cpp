/*
 * On waking, sets its own rectangle to the interface's size along each axis whose switch is on;
 * the other axis keeps its size.
 */
#include "game/ui/widgets/ui_rect_scale.h"

#include "game/core/helper/game_helper_panels.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIRectScale, Component, FIELDS(m_height, m_width))

void UIRectScale::onWake() {
    if (!object().hasRect()) return;
    const Vector2 whole = GameHelper::s_rect(), own = object().rect().size();
    object().setSize({m_width ? whole.x : own.x, m_height ? whole.y : own.y});
}

}
