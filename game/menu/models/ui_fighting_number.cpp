/*
 * Shows a number for as long as its animation lasts, then hides itself. init restarts all motions,
 * so it may be called while a number is still up.
 */
#include "game/menu/models/ui_fighting_number.h"

#include "game/ui/widgets/ui_text_add.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(UIFightingNumber, Component, FIELDS(m_textNumber, m_animation) METHODS(init, hide))

void UIFightingNumber::init(int32_t number) {
    m_animation->rewind();
    object().setActive(true);
    m_textNumber->init(number, ResultType::None, 0);
    m_animation->play();
    for (engine::TweenAnimation* motion : m_textNumber->object().getAllBelow<engine::TweenAnimation>())
        motion->restart();
    // An earlier timer would hide the new number too soon.
    cancelCalls("hide");
    callLater("hide", m_animation->delay + m_animation->duration);
}

}
