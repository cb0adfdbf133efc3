/*
 * Turns the server's reward texts into changes of the player's items. giveUserReward splits a
 * reply into entries, give picks the kind of change by the first number, and each helper changes
 * ItemManager, tells mEvents if it is set, and returns a tip. The tips are collected and shown
 * together at the end. reduceUserItems takes items away by a shorter text without a type.
 */
#include "game/core/log/log.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/stage_name.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/server/language_inf.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <limits>

// What the server gives and takes. The player is told of what has changed.
namespace game {

namespace {

// These values are the first number of an entry as the server sends it, so they can't be
// renumbered here alone.
enum RewardType : int32_t { AddCount = 1, AddLevel = 2, OpenLevels = 3 };
constexpr int32_t allLevels = 1000;

void showTip(const std::string& text) {
    if (!text.empty()) QuorlinManager::instance->mUIInf().ShowAlertTip(text);
}

// Decides only whether a tip is shown; the change itself is made without asking it.
bool isKnown(int32_t id) {
    return ItemManager::instance->getItems().contains(id);
}

// The id selects the mode: -1 adds allLevels, 0 adds num more, and 1 fills up to num. With 30
// levels open, "3_1_50" adds 20, "3_0_50" adds 50, and "3_1_20" adds none.
std::string openLevels(int32_t id, int32_t num) {
    LanguageInf& texts = *QuorlinManager::mLanguageInf;
    const auto items = ItemManager::instance;
    const int32_t count = items->GetItem(ItemID::GameLevel)->Count();
    std::string tip;
    if (id == -1) {
        items->AddItem(ItemID::GameLevel, allLevels);
        tip = texts.getOpenAllLevelTip();
    } else if (id == 0 || (id == 1 && count < num)) {
        const int32_t opened = id == 0 ? num : num - count;
        items->AddItem(ItemID::GameLevel, opened);
        if (opened > 0) tip = texts.getOpenLevelTip(opened);
    }
    // Gets the number as sent, 50 and not the 20 added, and is raised even when no level was
    // opened.
    if (QuorlinManager::mEvents) QuorlinManager::mEvents->OnLevelOpend(num);
    return isKnown(static_cast<int32_t>(ItemID::GameLevel)) ? tip : "";
}

std::string addLevels(int32_t id, int32_t num) {
    const auto item = ItemManager::instance->GetItem(id);
    ItemManager::instance->UpgradeItem(id, num);
    if (QuorlinManager::mEvents) QuorlinManager::mEvents->OnItemLevelChanged(id, num);
    // isKnown is asked before *item is read. A num below 1 has been passed on by now but gets no
    // tip.
    return num >= 1 && isKnown(id) ? QuorlinManager::mLanguageInf->getUpgradeTip(id, stageName(*item), num)
                                   : "";
}

std::string addCount(int32_t id, int32_t num) {
    const auto item = ItemManager::instance->GetItem(id);
    ItemManager::instance->AddItem(id, num);
    if (QuorlinManager::mEvents) QuorlinManager::mEvents->OnItemCountChanged(id, num);
    const auto isOf = [&](const char* tag) { return engine::equalIgnoringCase(item->tag, tag); };
    // The first copy of such an item also brings it to level 1: "1_5_1" for a weapon at level 0
    // adds one and lifts it, while one at level 3 keeps its level. This step raises no
    // OnItemLevelChanged.
    if ((isOf("role") || isOf("pet") || isOf("rider") || isOf("weapon")) && item->Level() < 1)
        ItemManager::instance->UpgradeItem(id, 1);
    return num >= 1 && isKnown(id) ? QuorlinManager::mLanguageInf->getAddItemTip(id, stageName(*item), num)
                                   : "";
}

// A list, or a text with commas.
std::vector<std::string> entriesOf(const engine::Json& data) {
    if (data.isText()) return engine::split(data.toText(), ",");
    std::vector<std::string> entries;
    for (const engine::Json& entry : data.items()) entries.push_back(entry.toText());
    return entries;
}

// An unknown type changes nothing and gives no tip, so the entries around it still count.
std::string give(int32_t type, int32_t id, int32_t num) {
    switch (type) {
    case AddCount:
        return addCount(id, num);
    case AddLevel:
        return addLevels(id, num);
    case OpenLevels:
        return openLevels(id, num);
    default:
        return {};
    }
}

}

void QuorlinSDK::giveUserReward(const std::string& data) {
    Log::d("giveUserReward:" + data);
    const engine::Json reply = JsonHelper::ParseToJson(data);
    // Empty data or status "0" shows the invalid tip. A reply without a status ends silently, and
    // any status other than "0" goes on to the rewards.
    if (data.empty() || (reply.has("status") && reply.getText("status") == "0")) {
        showTip(getLangugae()->getInvalidTip());
        return;
    }
    if (!reply.has("status")) return;
    std::string tips;
    for (const std::string& entry : entriesOf(reply["data"])) {
        const auto parts = engine::split(entry, "_");
        // A short entry ends the whole reply: rewards before it stay given, and those after it
        // aren't looked at.
        if (parts.size() < 3) {
            engine::logWarning("giveUserReward: no reward: " + entry);
            return;
        }
        const auto number = [&](size_t i) { return engine::parseInt(parts[i], 0); };
        // An error at one reward doesn't keep the others back.
        engine::guarded("giveUserReward", [&] {
            if (const std::string tip = give(number(0), number(1), number(2)); !tip.empty())
                tips += tip + "\n";
        });
    }
    showTip(tips);
}

// Expects the full reply with its status, just like giveUserReward, not a bare entry.
void QuorlinSDK::addUserItem(const std::string& data) {
    giveUserReward(data);
}
void QuorlinSDK::AddItem(const std::string& data) {
    giveUserReward(data);
}

void QuorlinSDK::reduceUserItems(const std::string& value) {
    Log::d("reduceUserItems:" + value);
    const auto parts = engine::split(value, "_");
    if (parts.size() < 2) return;
    const auto id = engine::parseInt(parts[0]), num = engine::parseInt(parts[1]);
    // The smallest int32_t is refused because its absolute value doesn't fit the type, and the tip
    // below needs std::abs.
    if (!id || !num || *id < 1 || *num == std::numeric_limits<int32_t>::min()) return;
    // UseItem runs first, even for 0; the tip needs its success. "2_-30" passes on -30, while the
    // tip says 30.
    if (ItemManager::instance->UseItem(*id, *num) && *num != 0 && isKnown(*id))
        showTip(getLangugae()->getCostItemTip(*id, stageName(*ItemManager::instance->GetItem(*id)),
                                              std::abs(*num)));
}

}
