/*
 * Shows a base number and what is added to it, and starts the animation over on each call.
 */
#include "game/heroes/companions/companion_up_down.h"

#include "game/ui/widgets/ui_number.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(CompanionUpDown, Component,
         FIELDS(m_animator, m_numberAdd, m_numberBase, m_objectLeft, m_vec3Offset) METHODS(init))

void CompanionUpDown::init(int32_t base, int32_t add) {
    m_numberBase->init(engine::str(base));
    m_numberAdd->init(engine::str(add));
    // The sign goes one width to the left of the base, so the base must be set first. With the
    // base at x 100, a width of 60 and no offset it lands at 40.
    m_objectLeft->setLocalPosition(m_numberBase->object().localPosition() -
                                   Vector3{m_numberBase->width(), 0, 0} + m_vec3Offset);
    m_animator->playAgain();
}

}
