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

    // Owned and saved from now on, but no counter shows it before `showAll`: a prize that a wheel still turns
    // for.
    static void addUnseen(int32_t itemId, int32_t count);
    static void showAll();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onCount(int32_t itemId);
};

}
