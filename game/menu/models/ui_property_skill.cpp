/*
 * Shows a skill's translated description lines and its picture, both read from the skill's item.
 * The skill is stored by its own init, and Refresh draws from it alone, so the record, level and
 * comparison of the base class have no effect here.
 */
#include "game/menu/models/ui_property_skill.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/skills/skill_v2.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertySkill, UIProperty, FIELDS(m_listText, m_imageSkill))

void UIPropertySkill::init(std::shared_ptr<SkillV2> shown) {
    skill = std::move(shown);
    Refresh();
}

void UIPropertySkill::Refresh() {
    if (!skill) return;
    const std::shared_ptr<Item> item = skill->Iitem();
    for (size_t i = 0; i < m_listText.size(); ++i) {
        // The description holds one line per text: of "a;b" the first text gets "a", the second
        // "b".
        const std::string line = GameHelper::splitByIndex(item->description, static_cast<int32_t>(i), ';');
        m_listText[i]->text = GameHelper::GetStrByCHS(line);
    }
    GameHelper::SetSpriteCustom(m_imageSkill, item->spriteName);
}

}
