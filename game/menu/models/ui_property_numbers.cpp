/*
 * Writes a record's fighting power, its bonuses and a mech's skill times as pairs of label and
 * number. One row counter runs through all of them, so a missing bonus leaves no gap and whatever
 * exceeds the rows is dropped. Each number is compared with that of the current level to choose
 * its colour.
 */
#include "game/menu/models/ui_property_numbers.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/bonuses/i_property_data.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertyNumbers, UIProperty, FIELDS(m_listText, m_listNumber, m_color, m_colorMore))

namespace {

// The order here is the order on screen.
constexpr std::pair<const char*, std::string AdditionItem::*> bonuses[]{
    {"攻击", &AdditionItem::attack},          {"暴击", &AdditionItem::critAdd},
    {"金币", &AdditionItem::coinAdd},         {"得分", &AdditionItem::scoreAdd},
    {"道具时间", &AdditionItem::propTime},    {"技能时间", &AdditionItem::skillDurationTime},
    {"技能冷却", &AdditionItem::skillCDTime},
};

}

void UIPropertyNumbers::Refresh() {
    if (!m_data) return;
    const auto at = [this](int32_t level) {
        return AdditionManager::instance().GetAddition(m_data->getPropertyDataByLevel(level));
    };
    // With no level to compare both are the same row, so all numbers keep m_color.
    const auto now = at(m_level), shown = m_levelCompare == -1 ? now : at(m_levelCompare);
    size_t row = 0;
    const auto write = [&](const char* label, const std::string& number, const std::string& before) {
        // Only the texts are counted, so m_listNumber needs at least as many entries.
        if (number.empty() || row == m_listText.size()) return;
        m_listText[row]->text = GameHelper::GetStrByCHS(label);
        m_listNumber[row]->text = number;
        // Compared as text, and any difference counts: from "100" to "120" takes m_colorMore, and
        // so does a cooldown that falls.
        m_listNumber[row]->color = number == before ? m_color : m_colorMore;
        ++row;
    };
    write("战斗力", engine::str(shown->fighting), engine::str(now->fighting));
    // Unary * binds tighter than .*, so this reads (*shown).*bonus.
    for (const auto& [label, bonus] : bonuses) write(label, *shown.*bonus, *now.*bonus);
    if (const auto mech = std::dynamic_pointer_cast<MechConfig>(m_data))
        if (const auto skill = SkillConfigManager::getSkill(mech->skillID)) {
            const int32_t level = m_levelCompare == -1 ? m_level : m_levelCompare;
            write("持续时间", engine::str(skill->getDurationByLevel(level)),
                  engine::str(skill->getDurationByLevel(m_level)));
            write("冷却时间", engine::str(skill->getCDTimeByLevel(level)),
                  engine::str(skill->getCDTimeByLevel(m_level)));
        }
    // Blanks the rows that a record with more bonuses may have filled before.
    for (; row < m_listText.size(); ++row) m_listText[row]->text = m_listNumber[row]->text = "";
}

}
