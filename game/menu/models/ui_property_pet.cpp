/*
 * Fills a pet's header stars and its labelled rows from the bonus lines, with labels and stars
 * both taken from the compared level if there is one.
 */
#include "game/menu/models/ui_property_pet.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/pets/records/pet_attribute.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertyPet, UIProperty, FIELDS(m_listText, m_listLevelStar, m_star))

void UIPropertyPet::Refresh() {
    if (!dynamic_cast<PetAttribute*>(m_data.get())) return;
    const Lines lines = readLines();
    if (!lines) return;
    showHeader(m_star, lines);
    for (size_t row = 0; row + 1 < lines.now.size() && row < m_listText.size(); ++row) {
        if (row + 1 >= lines.shown().size()) break;
        const std::string label = part(lines.shown(), row + 1, 0);
        // The label is translated without its full-width colon, which is then put back: "攻击：" is
        // looked up as "攻击".
        m_listText[row]->text = GameHelper::GetStrByCHS(label.substr(0, label.find("："))) + "：";
        showRow(m_listLevelStar, row, lines);
    }
}

}
