#include "game/menu/models/ui_property_numbers.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/bonuses/i_property_data.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIPropertyNumbers, UIProperty, FIELDS(m_listText, m_listNumber, m_color, m_colorMore))

namespace {

constexpr std::pair<const char*, std::string AdditionItem::*> bonuses[]{
    {"攻击", &AdditionItem::attack},          {"射程", &AdditionItem::attackDistance},
    {"攻速", &AdditionItem::attackSpeed},     {"暴击", &AdditionItem::critAdd},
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
    const auto now = at(m_level), shown = m_levelCompare == -1 ? now : at(m_levelCompare);
    size_t row = 0;
    const auto write = [&](const char* label, const std::string& number, const std::string& before) {
        if (number.empty() || row == m_listText.size()) return;
        m_listText[row]->text = GameHelper::GetStrByCHS(label);
        m_listNumber[row]->text = number;
        m_listNumber[row]->color = number == before ? m_color : m_colorMore;
        ++row;
    };
    write("战斗力", engine::str(shown->fighting), engine::str(now->fighting));
    for (const auto& [label, bonus] : bonuses) write(label, *shown.*bonus, *now.*bonus);
    for (; row < m_listText.size(); ++row) m_listText[row]->text = m_listNumber[row]->text = "";
}

}
