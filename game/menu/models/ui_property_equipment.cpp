/*
 * Fills the star widgets of a mech's header and rows from its bonus lines. Other records, or a
 * level without words, leave the display as it was.
 */
#include "game/menu/models/ui_property_equipment.h"

#include "game/heroes/mechs/mech_config.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertyEquipment, UIProperty, FIELDS(m_levelStart, m_listText, m_levelStar))

void UIPropertyEquipment::Refresh() {
    if (!dynamic_cast<MechConfig*>(m_data.get())) return;
    const Lines lines = readLines();
    if (!lines) return;
    showHeader(m_levelStar, lines);
    for (size_t row = 0; row < m_listText.size(); ++row) showRow(m_levelStart, row, lines);
}

}
