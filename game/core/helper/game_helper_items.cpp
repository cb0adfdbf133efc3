/*
 * Keeps two static callback lists, one for item levels and one for item counts, and feeds them
 * from the game's event dispatcher. An event reaches hearLevel or hearCount, which passes on just
 * the item's id; the two dispatch functions call the same lists directly, without an event. Adding
 * a callback also registers both hearers, so no call of initListener has to come first. Labels
 * take another path and get an ItemListener component.
 */
#include "game/core/helper/game_helper_items.h"

#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/ui/widgets/item_listener.h"

#include "engine/ui/text.h"

namespace game {

namespace {

CallBack_Void_I s_callbackItemLevel, s_callbackItemCount;

void hearLevel(const engine::Value&, const GameEvent& evt) {
    // The cast is unchecked, so this may be registered under the upgrade event's tag alone.
    s_callbackItemLevel(static_cast<int32_t>(static_cast<const ItemUpgradeEvent&>(evt).itemId));
}
void hearCount(const engine::Value&, const GameEvent& evt) {
    s_callbackItemCount(static_cast<int32_t>(static_cast<const ItemCountChangeEvent&>(evt).itemId));
}

void addLast(CallBack_Void_I& list, const CallBack_Void_I& callback) {
    GameHelper::initListener();
    // Taking it out first keeps a callback that is added again from being called twice for one
    // change.
    list -= callback;
    list += callback;
}

}

void GameHelper::initListener() {
    GameEventDispatcher::addListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG, hearLevel);
    GameEventDispatcher::addListener(ItemCountChangeEvent::ITEM_COUNT_CHAGE_EVENT_TAG, hearCount);
}

void GameHelper::addListenerLevel(const CallBack_Void_I& callback) {
    addLast(s_callbackItemLevel, callback);
}
void GameHelper::removeListenerLevel(const CallBack_Void_I& callback) {
    s_callbackItemLevel -= callback;
}
void GameHelper::addListenerCount(const CallBack_Void_I& callback) {
    addLast(s_callbackItemCount, callback);
}
void GameHelper::removeListenerCount(const CallBack_Void_I& callback) {
    s_callbackItemCount -= callback;
}
void GameHelper::dispatcherListenerLevel(int32_t itemID) {
    s_callbackItemLevel(itemID);
}
void GameHelper::dispatherListenerCount(int32_t itemID) {
    s_callbackItemCount(itemID);
}

void GameHelper::addItemListener(ItemIDCustom id, const Ref<engine::Text>& label) {
    // A label that already has an ItemListener is initialised again with the new id instead of
    // getting a second one.
    label->object().getOrAdd<ItemListener>().init(id, label);
}
void GameHelper::addItemListener(ItemID id, const Ref<engine::Text>& label) {
    addItemListener(static_cast<ItemIDCustom>(id), label);
}
void GameHelper::addItemListener(int32_t id, const Ref<engine::Text>& label) {
    addItemListener(static_cast<ItemIDCustom>(id), label);
}

}
