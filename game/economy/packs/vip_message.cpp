/*
 * Turns a row of the VIP table into something that can be bought and, once paid for, hands out
 * what belongs to it. A finished deal grants the bound item, then the day's rewards, marks the day
 * as collected, shows a tip that lists it all and adds the card itself at the end. Owning the
 * level means having that card, which is what isGet looks at.
 */
#include "game/economy/packs/vip_message.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/types.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DESCRIBE(VipMessage, IPayData,
         FIELDS(itemID, rewards, additionId, bindItemId, bindItemLevel, timeToRefresh, unlock)
             RECORDS(getRewards))

std::vector<std::shared_ptr<Item>> VipMessage::getRewards() const {
    std::vector<std::shared_ptr<Item>> items;
    // The text "1_2,5_3" gives item 1 with count 2 and item 5 with count 3. A part that is missing
    // counts as 0, so "7" alone asks for item 7 with count 0.
    for (const std::string& entry : engine::split(rewards, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto number = [&](size_t i) { return i < parts.size() ? engine::parseInt(parts[i], 0) : 0; };
        items.push_back(ItemManager::instance->CloneItem(number(0), number(1)));
    }
    return items;
}

void VipMessage::dealSuccess(DealReason reason, int32_t) {
    if (reason != DealReason::Unlock) return TobrinLog::Error("VIP 支付失败! ");
    // Held until the method returns, so the grants and the daily mark below all fall within one
    // preferences group.
    const auto saved = engine::preferences().group();
    ItemManager& items = *ItemManager::instance;

    const std::shared_ptr<Item> bound = items.GetItem(bindItemId);
    // An item the player already has is not added again. Its level never drops either: at level 5
    // with bindItemLevel 1 it stays at 5.
    if (bound->Count() < 1) items.AddItem(bindItemId, 1);
    items.UpgradeItemTo(bindItemId, std::max(bound->Level(), bindItemLevel));

    const std::string boundName =
        bound->tag == "equipment" ? stageName(*bound) : GameHelper::splitByIndex(bound->name, 0, '|');
    std::string tip = engine::str(
        engine::format(GameHelper::GetStrByKey("KeyVIPGetTips"), GameHelper::GetStrByCHS(Iitem()->name)),
        "\n ", GameHelper::GetStrByCHS(boundName), "\n");
    for (const std::shared_ptr<Item>& reward : getRewards()) {
        items.AddItem(reward->itemId, reward->Count());
        tip += engine::str(GameHelper::GetStrByCHS(reward->name), "X", reward->Count(), "\n");
    }
    // The rewards of the day of purchase were just given, so the day is marked as collected to
    // keep them from being due a second time.
    VIPManager::setTodayHasCollected(itemID, true);
    GameHelper::ShowAlertTipStright(tip);
    // Last: open screens show how things stand when the card comes.
    items.AddItem(itemID, 1);
}

bool VipMessage::isGet() const {
    return Iitem()->Count() > 0;
}

std::shared_ptr<Item> VipMessage::Iitem() const {
    // Looked up on first use and kept, so itemID has to be filled in before anything asks for the
    // item.
    if (!item) item = ItemManager::instance->GetItem(itemID);
    return item;
}

int32_t VipMessage::getPayConfigIDUpgradeByLevel(int32_t) const {
    throw std::logic_error("a VIP card has no levels");
}
int32_t VipMessage::getPayConfigIDQuickReborn() const {
    throw std::logic_error("a VIP card can't evolve");
}
int32_t VipMessage::getPayConfigIDQuickUpgrade() const {
    throw std::logic_error("a VIP card has no levels");
}

}
