/*
 * Reports a drag on release: from 200 to 215 sends true, exactly 10 sends nothing.
 */
#include "game/menu/models/ui_slider_listener.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UISliderListener, Component, FIELDS(OnSlideEvent, pos))

void UISliderListener::pointerUp(const engine::Pointer& pointer) {
    const float way = pointer.position.x - pos.x;
    if (std::abs(way) > 10) OnSlideEvent(way > 0);
}

}
