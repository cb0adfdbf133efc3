#include "game/ui/widgets/item_listener.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ItemListener, Component, FIELDS(m_labelNumber, m_itmeID) METHODS(Refresh))

void ItemListener::init(ItemIDCustom id, const Ref<engine::Text>& label) {
    m_itmeID = id;
    m_labelNumber = label;
    Refresh();
}

void ItemListener::Refresh() {
    if (!m_labelNumber) return;
    m_labelNumber->text =
        engine::str(ItemManager::instance->GetItem(static_cast<int32_t>(m_itmeID))->Count());
}

void ItemListener::onEnabled() {
    GameHelper::addListenerCount({this, &ItemListener::onCount});
    Refresh();
}

void ItemListener::onDisabled() {
    GameHelper::removeListenerCount({this, &ItemListener::onCount});
}

void ItemListener::onCount(int32_t itemId) {
    if (itemId == static_cast<int32_t>(m_itmeID)) Refresh();
}

}
