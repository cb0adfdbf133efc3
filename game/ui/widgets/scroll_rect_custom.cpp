/*
 * Adds a tap to a scrolling list: dragBegin stores the starting point, and dragEnd clicks the
 * button under the pressed object if the pointer ended near it.
 */
#include "game/ui/widgets/scroll_rect_custom.h"

#include "game/core/helper/game_helper_panels.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(ScrollRectCustom, engine::ScrollView, FIELD_AS("startPos", startPos, engine::NotStored))

float ScrollRectCustom::m_pointScreenMove() {
    // A y of 1920 gives a limit of 192.
    return 0.1f * GameHelper::s_rect().y;
}

void ScrollRectCustom::dragBegin(const engine::Pointer& pointer) {
    ScrollView::dragBegin(pointer);
    startPos = pointer.position;
}

void ScrollRectCustom::dragEnd(const engine::Pointer& pointer) {
    ScrollView::dragEnd(pointer);
    // A distance equal to the limit already counts as scrolling.
    if ((pointer.position - startPos).length() >= m_pointScreenMove() || !pointer.pressed) return;
    if (const auto button = pointer.pressed->getInParents<engine::Button>()) button->click();
}

}
