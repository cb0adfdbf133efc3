/*
 * Fills a hero's rows from the bonus lines and switches three groups of objects by the counts in
 * the fifth entry. Stars follow the compared level if there is one, while labels and counts stay
 * with the current level.
 */
#include "game/menu/models/ui_property_role.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/heroes/records/role_attr.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertyRole, UIProperty,
         FIELDS(m_listText, m_listLevel, m_listObject1, m_listObject11, m_listObject12, m_listObject2,
                m_listObject21, m_listObject22, m_listObject3, m_listObject31, m_listObject32, star))

namespace {

using Objects = std::vector<Ref<SceneObject>>;

// In single just the object for the exact count is on, in the rows all up to it. Count 2 of 3
// shows single[1], row[0] and row[1]; count 0 hides them all.
void showCount(int32_t count, const Objects& single, const Objects& row, const Objects& otherRow) {
    for (size_t i = 0; i < single.size(); ++i) single[i]->setActive(static_cast<int32_t>(i) + 1 == count);
    for (size_t i = 0; i < row.size(); ++i) {
        const bool isShown = static_cast<int32_t>(i) < count;
        row[i]->setActive(isShown);
        if (i < otherRow.size()) otherRow[i]->setActive(isShown);
    }
}

}

void UIPropertyRole::Refresh() {
    if (!dynamic_cast<RoleAttr*>(m_data.get())) return;
    const Lines lines = readLines();
    if (!lines) return;
    if (star) showHeader(star, lines);
    for (size_t row = 0; row + 2 < lines.now.size() && row < m_listText.size(); ++row) {
        m_listText[row]->text = GameHelper::GetStrByCHS(part(lines.now, row + 1, 0));
        showRow(m_listLevel, row, lines);
    }
    constexpr size_t counts = 4;
    // A layout without the first group, or a text with fewer than five entries, leaves all groups
    // unchanged.
    if (m_listObject1.empty() || lines.now.size() <= counts) return;
    showCount(number(lines.now, counts, 0), m_listObject1, m_listObject11, m_listObject12);
    showCount(number(lines.now, counts, 1), m_listObject2, m_listObject21, m_listObject22);
    showCount(number(lines.now, counts, 2), m_listObject3, m_listObject31, m_listObject32);
}

}
