/*
 * Draws a row of images in three states from two counts, and keeps the counts for later queries.
 */
#include "game/ui/widgets/ui_level_star.h"

#include "game/core/helper/game_helper_objects.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UILevelStar, Component,
         FIELDS(m_listBlood, m_stringBlood, m_stringEmpty, m_stringOther, m_bloodNumber, m_bloodOther)
             METHODS(init, GetBloodNumber, GetBloodCount))

void UILevelStar::init(int32_t filled, int32_t other) {
    m_bloodOther = other;
    m_bloodNumber = engine::clamp(filled, 0, GetBloodCount());
    // Filled wins over other where both apply. With five images, init(2, 4) gives two filled, two
    // other and one empty.
    for (int32_t i = 0; i < GetBloodCount(); ++i)
        GameHelper::SetSpriteCustom(m_listBlood[static_cast<size_t>(i)], i < m_bloodNumber  ? m_stringBlood
                                                                         : i < m_bloodOther ? m_stringOther
                                                                                            : m_stringEmpty);
}

}
