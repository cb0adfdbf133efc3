/*
 * Turns a jigsaw's table row into lists of pieces and amounts, and works out from the player's
 * items how far the jigsaw has come. Init has to run once after the row's strings are filled in,
 * because the checks read the parsed lists, and a second run would append everything again.
 * Nothing about ownership is stored: the counts come from the items at every call. dealSuccess
 * goes the other way and pays out what ItemReward reads from exchange.
 */
#include "game/minigames/puzzle/puzzle_config.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(PuzzleType, role, mecha, pet)
DESCRIBE(PuzzleConfig, void,
         FIELDS(id, groupItemIds, showIndex, giftID, boxID, exchange, maxAmounts, groupItems, ItemMaxs,
                puzzleTypeValue) METHODS(Init, isGet, isComplete, dealSuccess)
             RECORDS(Iitem, ItemReward, UnacquiredPuzzlePieceList))

void PuzzleConfig::Init() {
    if (!groupItemIds.empty())
        for (const std::string& part : engine::split(groupItemIds, "|")) {
            if (const auto piece = engine::parseInt(part))
                groupItems.push_back(*piece);
            else
                TobrinLog::Error("解析装扮信息出错");
        }
    // Amounts pair with pieces by position: ItemMaxs[i] belongs to groupItems[i].
    if (!maxAmounts.empty())
        for (const std::string& part : engine::split(maxAmounts, "|"))
            if (const auto amount = engine::parseInt(part)) ItemMaxs.push_back(*amount);
}

const std::shared_ptr<Item>& PuzzleConfig::Iitem() const {
    // Looked up once and kept, so giftID must be set before the first call.
    if (!item) item = ItemManager::instance->GetItem(giftID);
    return item;
}

bool PuzzleConfig::isGet() const {
    return Iitem()->Count() > 0;
}

std::vector<std::shared_ptr<Item>> PuzzleConfig::UnacquiredPuzzlePieceList() const {
    std::vector<std::shared_ptr<Item>> missing;
    // Amounts don't matter here: with one held of two needed, a piece is not in this list, though
    // isComplete is still false.
    for (const int32_t piece : groupItems)
        if (const auto owned = ItemManager::instance->GetItem(piece); owned->Count() == 0)
            missing.push_back(owned);
    return missing;
}

bool PuzzleConfig::isComplete() const {
    const size_t count = std::min(groupItems.size(), ItemMaxs.size());
    for (size_t i = 0; i < count; ++i)
        if (ItemManager::instance->GetItem(groupItems[i])->Count() < ItemMaxs[i]) return false;
    // Without any pair the loop has nothing to refuse, so an empty jigsaw is ruled out here.
    return count > 0;
}

std::shared_ptr<Item> PuzzleConfig::ItemReward() {
    if (exchange.empty()) return reward;
    const std::vector<std::string> parts = engine::split(exchange, "_");
    if (parts.size() < 3) {
        engine::logError("A jigsaw's exchange isn't item_count_level: " + exchange);
        return reward;
    }
    // "5_10_3" gives ten of item 5 at level 3.
    reward = ItemManager::instance->CloneItem(engine::parseInt(parts[0], 0), engine::parseInt(parts[1], 0));
    reward->setLevel(engine::parseInt(parts[2], 0));
    return reward;
}

void PuzzleConfig::dealSuccess(int32_t itemId, int32_t count, const CallBack_Void& callBack) {
    const std::shared_ptr<Item> given = ItemReward();
    // Without a reward nothing is used up, and callBack isn't called.
    if (!given) return;
    ItemManager& items = *ItemManager::instance;
    const std::shared_ptr<Item> owned = items.GetItem(given->itemId);
    {
        const auto saved = engine::preferences().group();
        for (int32_t i = 0; i < count; ++i) {
            items.AddItem(given->itemId, given->Count());
            // The higher level wins, so a reward never lowers what the player has already reached.
            items.UpgradeItemTo(given->itemId, std::max(owned->Level(), given->Level()));
            items.UseItem(itemId, 1);
        }
    }
    GameHelper::ShowAlertTip(engine::str("恭喜您", "获得 ", owned->name, "X", count * given->Count(), "\n"));
    callBack();
}

}
