#pragma once

#include "game/core/types.h"
#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// A text that shows how many of an item the player has.
class ItemListener : public Component {
    DESCRIBED(ItemListener)
public:
    Ref<engine::Text> m_labelNumber;
    ItemIDCustom m_itmeID = ItemIDCustom::None;

    void init(ItemIDCustom id, const Ref<engine::Text>& label);
    void Refresh();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onCount(int32_t itemId);
};

}
