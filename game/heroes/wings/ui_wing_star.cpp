/*
 * Dresses one star for its level: init keeps the four flags and sets picture, arrows, size and
 * animation from them in one go.
 */
#include "game/heroes/wings/ui_wing_star.h"

#include "engine/base/describe.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIWingStar, Component,
         FIELDS(m_isCurrent, m_isShowArrow, m_isScale, m_isNext, m_spriteCurrent, m_spriteCurrentNot,
                m_animtion, m_objectScale, m_vec3Scale, m_imageBackground, m_objectArrow, m_objectArrowNot)
             METHODS(init))

void UIWingStar::init(bool isCurrent, bool showArrow, bool isScale, bool isNext) {
    m_isCurrent = isCurrent;
    m_isShowArrow = showArrow;
    m_isScale = isScale;
    m_isNext = isNext;
    m_imageBackground->sprite = isNext ? m_spriteCurrent : m_spriteCurrentNot;
    // With showArrow just one of the two arrows is seen, without it neither.
    m_objectArrow->setActive(showArrow && isCurrent);
    m_objectArrowNot->setActive(showArrow && !isCurrent);
    m_objectScale->setLocalScale(isScale ? m_vec3Scale : Vector3::one());
    // A star that is no longer the next one goes back to its animation's start.
    isNext ? m_animtion->restart() : m_animtion->rewind();
}

}
