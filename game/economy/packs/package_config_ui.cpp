/*
 * Turns a row of the pack table into rewards, ownership and claims. The reward text is parsed on
 * first use, and the purchase, the daily claim and the ownership test share that list.
 * dealSuccess() grants the rewards of a finished purchase and then counts the pack itself as an
 * item; for the two month cards it also books the first claim. getUnlockGift() grants the same
 * rewards again on a later day. Claims and today's mark are saved under keys that contain the
 * pack's item count, so that count has to rise before the first claim is written.
 */
#include "game/economy/packs/package_config_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/stage_name.h"
#include "game/economy/types.h"
#include "game/ui/localisation/unescape.h"

#include "engine/base/date.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DESCRIBE(PackageConfigUI, IPayData,
         FIELDS(itemID, GiftItem, unlockPayID)
             METHODS(specailCount, setSpecailCount, getSpecailMonthCount, isTodayHasCollected,
                     setTodayHasCollected, isGetFinish, getUnlockGift, getRebornOffset, s_isShowSpecialText,
                     s_isBigButton) RECORDS(listItemReward))

namespace {

constexpr int32_t heroPack = 120, petPack = 122, monthCardCU = 127, monthCardCT = 131;
constexpr char bought[] = "购买成功";

using Rewards = std::vector<std::shared_ptr<Item>>;

// The player's own item, whose count and level give() raises. The reward passed in only says how
// many to grant and at which level.
std::shared_ptr<Item> owned(const Item& reward) {
    return ItemManager::instance->GetItem(reward.itemId);
}

bool isOwned(const std::shared_ptr<Item>& reward) {
    return owned(*reward)->Count() >= 1;
}

// Things to keep, at the reward's level or above; what is used up doesn't count.
bool isOwnedForGood(const std::shared_ptr<Item>& reward) {
    const std::shared_ptr<Item> item = owned(*reward);
    const std::string& tag = item->tag;
    // Items with other tags pass as owned, so a pack of a hero and some coins is judged by the
    // hero alone.
    const bool isKept = tag == "role" || tag == "pet" || tag == "equipment" || tag == "Wing" || tag == "Mech";
    return !isKept || (item->Count() >= 1 && item->Level() >= reward->Level());
}

void give(const Item& reward) {
    ItemManager::instance->AddItem(reward.itemId, reward.Count());
    // The larger level wins, so a pack never lowers what the player has: an item at level 5 stays
    // there when the reward is level 3.
    ItemManager::instance->UpgradeItemTo(reward.itemId, std::max(owned(reward)->Level(), reward.Level()));
}

// "name", count, "name", count …
std::string boughtText(std::vector<std::string> arguments) {
    // Each reward brings two arguments, so the three texts serve packs of 3, 4 and 5 rewards. Any
    // other number gives an empty message.
    const char* key = arguments.size() == 6    ? "KeyGetPackage1"
                      : arguments.size() == 8  ? "KeyGetPackage2"
                      : arguments.size() == 10 ? "KeyGetPackage3"
                                               : nullptr;
    if (!key) return "";
    // The call below reads a[0] to a[9] whichever text was chosen. Padding with empty strings
    // keeps those reads inside the vector when there are only 6 or 8 arguments.
    arguments.resize(10);
    const auto& a = arguments;
    return unescape(engine::format(GameHelper::GetStrByKey(key), a[0], a[1], a[2], a[3], a[4], a[5], a[6],
                                   a[7], a[8], a[9]));
}

}

int32_t PackageConfigUI::s_isShowSpecialText() {
    return ButtonPayConfig::s_isGlobalOpen() ? GameHelper::GetIntParamNet("ShowBtUI", 0) : 0;
}

bool PackageConfigUI::s_isBigButton() {
    return ButtonPayConfig::s_isGlobalOpen() || GameHelper::GetIntParamNet("PackageBigButton", 0) == 1;
}

const Rewards& PackageConfigUI::listItemReward() const {
    // The parsed list is kept in a mutable member, so later calls return the same Item objects. A
    // list that stayed empty is parsed again at the next call.
    if (!rewards.empty() || GiftItem.empty()) return rewards;
    for (const std::string& entry : engine::split(GiftItem, "#")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto number = [&](size_t i) {
            return i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt;
        };
        // The text has the count before the level, while CloneItem() takes the level first:
        // "7_20_3" is item 7, 20 of them, at level 3.
        const auto id = number(0), count = number(1), level = number(2);
        // An entry with a missing or unreadable number is logged and left out; the other entries
        // still count.
        if (id && count && level)
            rewards.push_back(ItemManager::instance->CloneItem(*id, *level, *count));
        else
            engine::logError(engine::str("Pack ", itemID, " can't hold \"", entry, '"'));
    }
    return rewards;
}

std::shared_ptr<Item> PackageConfigUI::Iitem() const {
    if (!item) item = ItemManager::instance->GetItem(itemID);
    return item;
}

// Tells whether the pack counts as owned, by a rule that depends on its id: its own purchase
// count, the rewards the player holds, or the claims left on a month card.
bool PackageConfigUI::isGet() const {
    const int32_t count = Iitem()->Count();
    const Rewards& gifts = listItemReward();
    switch (itemID) {
    case heroPack:
    case 133:
    case 135:
        // Having each reward at any level is enough here. The check for an empty list is needed
        // because all_of is true for one, which would make a pack without rewards look owned.
        return count > 0 || (!gifts.empty() && std::all_of(gifts.begin(), gifts.end(), isOwned));
    case 121:
    case 123:
    case 128:
    case 129:
    case 130:
        return count > 0;
    case monthCardCU:
        // A card counts as owned only while claims are left: after 29 claims it still does, after
        // 30 it doesn't, even though its item count stays at 1 or more.
        return count >= 1 && specailCount() < 30;
    case monthCardCT:
        return count >= 1 && specailCount() < 31;
    default:
        // Kept rewards must also have reached the level in the pack, so a hero at level 1 doesn't
        // cover a reward at level 3.
        return std::all_of(gifts.begin(), gifts.end(), isOwnedForGood);
    }
}

void PackageConfigUI::dealSuccess(DealReason reason, int32_t) {
    TobrinLog::Log("PackageConfigUI", reason);
    // Only an unlock grants anything. A pack whose rewards can't be read ends here too, before its
    // own item count changes.
    if (reason != DealReason::Unlock || listItemReward().empty()) return;
    const auto saved = engine::preferences().group();
    std::vector<std::string> arguments;
    for (const std::shared_ptr<Item>& reward : listItemReward()) {
        give(*reward);
        // Read after give(), so the name is that of the stage the item has now reached.
        arguments.push_back(GameHelper::GetStrByCHS(stageName(*owned(*reward))));
        arguments.push_back(engine::str(reward->Count()));
    }
    GameHelper::ShowAlertTip(itemID == petPack ? bought : boughtText(std::move(arguments)));
    // This must come before the claim is booked below. claimsKey() and todayKey() contain the
    // count, so a second purchase moves from the keys ending in 1 to those ending in 2, where no
    // claims are stored yet.
    ItemManager::instance->AddItem(itemID, 1);
    ItemManager::instance->UpgradeItemTo(itemID, std::max(Iitem()->Level(), 1)); // 1600 is a mech as well
    if (itemID != monthCardCU && itemID != monthCardCT) return;
    // The day of purchase is the first claim: the new key reads 0 and becomes 1, and today's mark
    // stops a second claim from being offered as open.
    setSpecailCount(specailCount() + 1);
    setTodayHasCollected(true);
}

// Books the claim first and then grants the rewards. Neither isTodayHasCollected() nor
// isGetFinish() is asked here, so each call grants once more and adds one to the claims.
void PackageConfigUI::getUnlockGift() {
    const auto saved = engine::preferences().group();
    setSpecailCount(specailCount() + 1);
    setTodayHasCollected(true);
    std::string message = "恭喜您";
    for (const std::shared_ptr<Item>& reward : listItemReward()) {
        // Has to be read before give(), which raises the count and would make a new item look
        // known. Only heroes, weapons and pets can be known; other rewards are named in the
        // message each time.
        const bool isKnown = isOwned(reward) && hasStages(*owned(*reward));
        give(*reward);
        if (!isKnown) message += engine::str("获得 ", stageName(*owned(*reward)), "X", reward->Count(), "\n");
    }
    GameHelper::ShowAlertTip(itemID == petPack || itemID == monthCardCT ? bought : message);
}

// --- month cards: each purchase begins anew

int32_t PackageConfigUI::specailCount() const {
    return PlayerUtils::GetInt(claimsKey(), 0);
}
void PackageConfigUI::setSpecailCount(int32_t count) {
    PlayerUtils::Save(claimsKey(), count);
}
// The second purchase of card 127 gives "packconfig_specail_count_127_2". The claims of the first
// stay under the key ending in 1 and are no longer read.
std::string PackageConfigUI::claimsKey() const {
    return engine::str("packconfig_specail_count_", itemID, "_", Iitem()->Count());
}

bool PackageConfigUI::isTodayHasCollected() const {
    return PlayerUtils::GetInt(todayKey(), 0) > 0;
}
void PackageConfigUI::setTodayHasCollected(bool isCollected) {
    PlayerUtils::Save(todayKey(), isCollected ? 1 : 0);
}
// The date is part of the key, so the mark lapses by itself the next day and nothing has to clear
// it.
std::string PackageConfigUI::todayKey() const {
    return engine::str("PackageConfig_count", engine::DateTime::today().text("y_M_d"), "_", Iitem()->Count());
}

bool PackageConfigUI::isGetFinish() const {
    return Iitem()->Count() >= 1 && specailCount() > 30;
}

int32_t PackageConfigUI::getPayConfigIDUpgradeByLevel(int32_t) const {
    throw std::logic_error("a pack has no levels");
}
int32_t PackageConfigUI::getPayConfigIDQuickReborn() const {
    throw std::logic_error("a pack can't evolve");
}
int32_t PackageConfigUI::getPayConfigIDQuickUpgrade() const {
    throw std::logic_error("a pack has no levels");
}

}
