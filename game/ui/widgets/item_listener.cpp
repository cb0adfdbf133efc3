/*
 * Keeps item counters current: an enabled counter listens for count changes and rewrites its text
 * when its own item is meant. The amounts in unseen are shared by the counters and subtracted from
 * what they show, until showAll clears them.
 */
#include "game/ui/widgets/item_listener.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <map>
#include <utility>

namespace game {

DESCRIBE(ItemListener, Component, FIELDS(m_labelNumber, m_itmeID) METHODS(Refresh))

namespace {

std::map<int32_t, int32_t> unseen; // by item

}

void ItemListener::addUnseen(int32_t itemId, int32_t count) {
    // Noted before the item is added, so a refresh during AddItem already holds the amount back.
    unseen[itemId] += count;
    ItemManager::instance->AddItem(itemId, count);
}

void ItemListener::showAll() {
    // The map is emptied before the counters refresh, or they would subtract the amounts again.
    if (std::exchange(unseen, {}).empty()) return;
    for (ItemListener* counter : SceneObject::findComponents<ItemListener>()) counter->Refresh();
}

void ItemListener::init(ItemIDCustom id, const Ref<engine::Text>& label) {
    m_itmeID = id;
    m_labelNumber = label;
    Refresh();
}

void ItemListener::Refresh() {
    if (!m_labelNumber) return;
    const auto id = static_cast<int32_t>(m_itmeID);
    const auto hidden = unseen.find(id);
    // With 12 owned and 5 of them unseen, the text says 7.
    m_labelNumber->text = engine::str(ItemManager::instance->GetItem(id)->Count() -
                                      (hidden == unseen.end() ? 0 : hidden->second));
}

void ItemListener::onEnabled() {
    GameHelper::addListenerCount({this, &ItemListener::onCount});
    // The count may have changed while nothing was listening.
    Refresh();
}

void ItemListener::onDisabled() {
    GameHelper::removeListenerCount({this, &ItemListener::onCount});
}

void ItemListener::onCount(int32_t itemId) {
    if (itemId == static_cast<int32_t>(m_itmeID)) Refresh();
}

}
