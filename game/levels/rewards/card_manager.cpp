/*
 * Loads the card table and draws cards from it, either one by rate or several different ones with
 * equal chances. Initilize has to fill items first, since both draws return nothing from an empty
 * table.
 */
#include "game/levels/rewards/card_manager.h"

#include "game/core/helper/game_helper_files.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/random.h"

#include <algorithm>

namespace game {

DESCRIBE(CardItem, void, FIELDS(id, itemId, count, rate))
DESCRIBE(CardManager, void, STATICS(items) METHODS(Initilize, CreateDefaultCfg))

void CardManager::Initilize() {
    if (items.empty()) load();
}

void CardManager::load() {
    // Built aside and swapped in at the end, so an empty result keeps the cards already loaded.
    Cards rows;
    FileUtil::loadConfig(CFG_NAME, rows, &CardManager::OnCfgUpdateResult);
    if (rows.empty()) return;
    for (const auto& card : rows) card->item = ItemManager::instance->CloneItem(card->itemId, card->count);
    items = std::move(rows);
}

void CardManager::OnCfgUpdateResult(const std::string& name) {
    if (name == CFG_NAME) load();
}

std::shared_ptr<CardItem> CardManager::GetRandomCard() {
    // Rates are added up in table order: with rates 30 and 50, a draw of 42 picks the second card,
    // and 90 picks none.
    const float draw = engine::random::range(0.0f, 100.0f);
    float sum = 0;
    for (const auto& card : items)
        if (draw <= (sum += card->rate)) return card;
    return {};
}

CardManager::Cards CardManager::GetRandomCard(int32_t nums, const std::vector<int32_t>& exceptIds) {
    // Works on a copy of the list, so erasing drawn cards prevents repeats without touching items.
    // Rates play no part here.
    Cards left = items, drawn;
    std::erase_if(left, [&](const auto& card) {
        return std::find(exceptIds.begin(), exceptIds.end(), card->id) != exceptIds.end();
    });
    while (static_cast<int32_t>(drawn.size()) < nums && !left.empty()) {
        const auto card = left.begin() + engine::random::place(left);
        drawn.push_back(*card);
        left.erase(card);
    }
    return drawn;
}

void CardManager::CreateDefaultCfg() {
    GameHelper::writeFile(CardItem(), CFG_NAME, 3);
}

}
