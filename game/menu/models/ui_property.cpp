/*
 * Holds a record with its level and turns the matching bonus text into lines for the views derived
 * from it. init stores the data and calls the virtual Refresh, where a view calls readLines and
 * passes the result to the row helpers. These take out single numbers and skip rows that have no
 * widget or no line.
 */
#include "game/menu/models/ui_property.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/bonuses/i_property_data.h"
#include "game/ui/widgets/ui_level_star.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(UIProperty, Component, FIELDS(m_level, m_levelCompare) METHODS(Refresh))

void UIProperty::init(std::shared_ptr<IPropertyData> data, int32_t level, int32_t levelCompare) {
    m_data = std::move(data);
    m_level = level;
    m_levelCompare = levelCompare;
    Refresh();
}

UIProperty::Lines UIProperty::readLines() const {
    const auto* record = dynamic_cast<const IPayData*>(m_data.get());
    // Each rebirth adds a full run of levels: with 10 levels and 2 rebirths, 30 is the last one
    // and 31 gives no lines. A null record fails the cast and ends here too.
    if (!record || m_level > record->getMaxLevel() * (record->getRebornMaxCount() + 1)) return {};
    const auto at = [this](int32_t level) {
        const auto row = AdditionManager::instance().GetAddition(m_data->getPropertyDataByLevel(level));
        return row->desc.empty() ? std::vector<std::string>() : row->descList;
    };
    Lines lines{at(m_level), {}};
    if (!lines || m_levelCompare == -1) return lines;
    lines.compared = at(m_levelCompare);
    // A comparison without words voids the whole result, so a view never shows the current level
    // in its place.
    return lines.compared.empty() ? Lines() : lines;
}

std::string UIProperty::part(const std::vector<std::string>& lines, size_t line, int32_t part) {
    return line < lines.size() ? GameHelper::splitByIndex(lines[line], part, ':') : "";
}

int32_t UIProperty::number(const std::vector<std::string>& lines, size_t line, int32_t part) {
    return engine::parseInt(UIProperty::part(lines, line, part), 0);
}

void UIProperty::showHeader(const Ref<UILevelStar>& stars, const Lines& lines) {
    // A header "3:5" gives init(3, 5); a part that is no number counts as 0.
    stars->init(number(lines.shown(), 0, 0), number(lines.shown(), 0, 1));
}

void UIProperty::showRow(const std::vector<Ref<UILevelStar>>& stars, size_t row, const Lines& lines) {
    if (row < stars.size() && row + 1 < lines.shown().size())
        stars[row]->init(number(lines.shown(), row + 1, 1), 0);
}

}
