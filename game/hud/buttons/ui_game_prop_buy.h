/*
 * Declares the panel that offers a prop during a run and keeps the item and callback of the
 * current offer. Callers enter through Show; the private paid and answer turn the deal's result
 * into one call of the callback.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace game {

class ButtonPayConfig;
class Item;

// Sells five of a prop in the middle of a run.
class UIGamePropBuy : public Panel<UIGamePropBuy> {
    DESCRIBED(UIGamePropBuy)
public:
    static constexpr char c_name[] = "UIGamePropBuy";

    // Set by init and needed until the payment has come back, since paid reads the item's id from
    // it.
    std::shared_ptr<Item> m_item;
    CallBack_Void_B m_callback; // bought?
    Ref<engine::Image> m_imageItem;
    Ref<engine::Text> m_textName, m_textDescription;
    Ref<ButtonPayConfig> m_button;
    std::string m_stringUnlock;

    static void Show(std::shared_ptr<Item> item, CallBack_Void_B callback);
    void init(std::shared_ptr<Item> item, CallBack_Void_B callback);
    void Refresh();
    void RefreshItem();
    void RefreshButton();
    void OnClickBuy();
    void OnClose();

private:
    void paid(bool isPaid);
    void answer(bool isBought);
};

}
