#pragma once

#include "game/core/values/callbacks.h"
#include "game/economy/types.h"
#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}

namespace game {

class Item;
class PayConfigItem;

// What a button that unlocks, improves or buys will cost. The screen reacts to the tap, and calls init again.
class ButtonPayConfig : public Component {
    DESCRIBED(ButtonPayConfig)
public:
    Ref<engine::Text> m_labelButton;
    std::vector<Ref<engine::Text>> m_labelBtnCopy; // say the same
    Ref<SceneObject> m_objectPay;                  // currency and amount
    Ref<engine::Image> m_spritePay;
    Ref<engine::Text> m_labelPay;
    Ref<SceneObject> m_objectNumber; // a badge
    Ref<engine::Text> m_labelNumber;
    Ref<SceneObject> m_objectFragment;
    Ref<engine::Image> m_spriteFragment;
    Ref<engine::Text> m_labelFragment; // "3/10"
    CallBack_Bool_V m_callback;        // show the price, or the other label?
    std::shared_ptr<PayConfigItem> m_payConfig;
    std::string m_stringPrice, m_stringPriceNot;
    int32_t m_number = 0;
    TypeButtonPay m_type = TypeButtonPay::None;
    std::string m_stringFreeUnlock = "免费解锁", m_stringFreeReborn = "免费进化",
                m_stringFreeQuickReborn = "免费一键进化", m_stringFreeUpgrade = "免费升级",
                m_stringFreeQuickUpgrade = "免费一键升级";

    void init(int32_t id, const CallBack_Bool_V& callbackPrice, const std::string& stringPrice,
              const std::string& stringPriceNot, TypeButtonPay type, int32_t number);
    void init(const std::shared_ptr<PayConfigItem>& payItem, const CallBack_Bool_V& callbackPrice,
              const std::string& stringPrice, const std::string& stringPriceNot, TypeButtonPay type,
              int32_t number);
    void init(const ButtonPayConfig& button); // as another one
    void Refresh();
    void RefreshPay(const std::string& payKind, const std::string& price, const std::string& button);
    void RefreshFragment(const std::string& label, const std::string& spriteName, bool isShow);
    void RefreshNumber(int32_t number);
    // In the words that the server wants.
    void switchButtonText(const Ref<engine::Text>& txt, const std::string& stringText);

    // For display: the currencies with the sprites of buttons.
    static const std::shared_ptr<Item>& s_itemCoin();
    static const std::shared_ptr<Item>& s_itemDiamond();
    // Switches of the server.
    static bool s_isGlobalOpen();
    static int32_t s_typeShowSpecialText();
    static bool s_isRMBSmall();
    static bool s_isBuyWing();
    static bool s_isBuyQuickUpgrade();

private:
    void showPrice();
    const std::string& freeLabel() const;
};

}
