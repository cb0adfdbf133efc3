/*
 * Holds the table rows with their owned counts and levels, and changes them by id. Waking fills
 * the map by id and the lists by tag, which share the same Item objects, so a change shows in
 * both. Adding and using meet in DealAddItem and level changes in UpgradeItem; both change the
 * item, save it and then dispatch an event. Listeners therefore find the new value already in
 * place.
 */
#include "game/core/tables/item_manager.h"

#include "game/core/log/log.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <algorithm>
#include <limits>

namespace game {

// AddItem, UseItem and the others have several overloads, so each is picked by its signature.
DESCRIBE(ItemManager, engine::Component,
         OVERLOAD(AddItem, void(int32_t, int32_t)) OVERLOAD(UseItem, bool(int32_t, int32_t))
             OVERLOAD(UpgradeItemTo, void(int32_t, int32_t)) METHODS(GetItemDataString, UseItemWithoutLog)
                 RECORD_OVERLOAD(GetItem, std::shared_ptr<Item>(int32_t) const)
                     RECORD_OVERLOAD(CloneItem, std::shared_ptr<Item>(int32_t, int32_t) const))

namespace {

// Gifts of any size don't overflow.
int32_t sum(int32_t a, int32_t b) {
    using Limits = std::numeric_limits<int32_t>;
    // Adding in 64 bits keeps the true sum until it is clamped: 2147483000 + 1000 gives 2147483647
    // instead of wrapping to a negative count.
    return static_cast<int32_t>(std::clamp<int64_t>(int64_t{a} + b, Limits::min(), Limits::max()));
}

}

void ItemManager::onWake() {
    object().surviveSceneChange();
    // The first manager stays the instance. A later one returns here with its map empty, so the
    // table isn't loaded twice.
    if (instance) return;
    instance = this;
    Items rows;
    FileUtil::loadConfig("items", rows);
    for (const std::shared_ptr<Item>& item : rows) {
        // The first row of an id wins; a second one is logged and enters neither the map nor a tag
        // list.
        if (ItemDic.contains(item->itemId)) {
            engine::logError(engine::str("The table items has two rows for ", item->itemId));
            continue;
        }
        // Reads the saved count and level into the row, which came from the table.
        item->Init();
        ItemDic[item->itemId] = item;
        if (!item->tag.empty()) itemsByTag[item->tag].push_back(item);
    }
}

// For changes: null for an unknown id, with a warning, so that nothing is saved for an item the
// table doesn't have. GetItem is for reading and is never null.
Item* ItemManager::find(int32_t id) const {
    const std::shared_ptr<Item>* item = ItemDic.find(id);
    if (!item) Log::w(engine::str("Don't have item with id :", id));
    return item ? item->get() : nullptr;
}

std::shared_ptr<Item> ItemManager::GetItem(int32_t id) const {
    const std::shared_ptr<Item>* item = ItemDic.find(id);
    return item ? *item : std::make_shared<Item>(id);
}

void ItemManager::DealAddItem(int32_t id, int32_t num, bool sendLog) {
    Item* item = find(id);
    if (!item) return;
    item->setCount(sum(item->Count(), num));
    item->Save();
    // A negative num marks the event as a use, so spending 3 arrives as -3 and true.
    ItemCountChangeEvent event(static_cast<ItemID>(id), num, num < 0);
    event.needSendLog = sendLog;
    GameEventDispatcher::dispatcherEvent({}, &event);
}

void ItemManager::AddItem(int32_t id, int32_t num) {
    DealAddItem(id, num, true);
}

bool ItemManager::UseItem(int32_t id, int32_t num) {
    // An unknown id counts as 0 owned here, so asking for one or more of it fails.
    if (GetItem(id)->Count() < num) return false;
    DealAddItem(id, -num, true);
    return true;
}

bool ItemManager::UseItemWithoutLog(int32_t id, int32_t num) {
    if (GetItem(id)->Count() < num) return false;
    DealAddItem(id, -num, false);
    return true;
}

bool ItemManager::UseItems(const Items& items) {
    // Everything is checked before anything is taken, so a list with one item too few costs
    // nothing.
    const auto isOwned = [this](const auto& item) { return GetItem(item->itemId)->Count() >= item->Count(); };
    if (!std::all_of(items.begin(), items.end(), isOwned)) return false;
    for (const std::shared_ptr<Item>& item : items) UseItem(item->itemId, item->Count());
    return true;
}

void ItemManager::UpgradeItem(int32_t id, int32_t level) {
    Item* item = find(id);
    if (!item) return;
    item->setLevel(sum(item->Level(), level));
    item->Save();
    const ItemUpgradeEvent event(static_cast<ItemID>(id));
    GameEventDispatcher::dispatcherEvent({}, &event);
}

void ItemManager::UpgradeItemTo(int32_t id, int32_t levelTo) {
    // Turns the target into a difference: from level 3 to 5 it adds 2. A lower target gives a
    // negative difference and lowers the level.
    UpgradeItem(id, levelTo - GetItem(id)->Level());
}

std::shared_ptr<Item> ItemManager::CloneItem(int32_t id, int32_t level, int32_t count) const {
    const std::shared_ptr<Item> source = GetItem(id);
    // A new object outside the map, so the given level and count never reach the owned item.
    auto copy = std::make_shared<Item>(id);
    copy->name = source->name;
    copy->spriteName = source->spriteName;
    copy->price = source->price;
    copy->description = source->description;
    copy->tag = source->tag;
    copy->quality = source->quality;
    copy->setLevel(level);
    copy->setCount(count);
    return copy;
}

const ItemManager::Items& ItemManager::getItemsByTag(std::string_view tag) const {
    // Static, because the returned reference must outlive the call.
    static const Items none;
    const auto found = itemsByTag.find(tag);
    return found == itemsByTag.end() ? none : found->second;
}

std::string ItemManager::GetItemDataString() const {
    std::string text;
    for (const auto& [id, item] : ItemDic)
        if (item->Count() >= 1) text += engine::str(id, "_", item->Count(), "_", item->Level(), ",");
    return text;
}

}
