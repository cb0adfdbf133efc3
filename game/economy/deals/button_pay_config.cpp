/*
 * Fills a pay button from a price record. init stores its inputs and calls Refresh, which asks
 * m_callback whether the price is to be shown and then sets the label, the currency, the fragments
 * and the badge. RefreshPay has to run before RefreshFragment and RefreshNumber, because it
 * switches the object on or off and they read that state. Labels pass through switchButtonText,
 * which changes words according to server parameters.
 */
#include "game/economy/deals/button_pay_config.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ButtonPayConfig, Component,
         FIELDS(m_labelButton, m_labelBtnCopy, m_objectPay, m_spritePay, m_labelPay, m_objectNumber,
                m_labelNumber, m_objectFragment, m_spriteFragment, m_labelFragment, m_stringFreeUnlock,
                m_stringFreeReborn, m_stringFreeQuickReborn, m_stringFreeUpgrade, m_stringFreeQuickUpgrade)
             FIELDS(m_stringPrice, m_stringPriceNot, m_number)
                 FIELD_AS("m_payConfig", m_payConfig, engine::NotStored)
                     FIELD_AS("m_type", m_type, engine::NotStored)
                         METHODS(Refresh, RefreshPay, RefreshFragment, RefreshNumber, s_isGlobalOpen,
                                 s_typeShowSpecialText, s_isRMBSmall, s_isBuyWing, s_isBuyQuickUpgrade)
                             RECORDS(s_itemCoin, s_itemDiamond))

namespace {

void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label) label->text = text;
}

std::shared_ptr<Item> forButtons(ItemID id, const char* sprite) {
    const std::shared_ptr<Item> item = ItemManager::instance->CloneItem(static_cast<int32_t>(id), 0, 0);
    item->spriteName = sprite;
    return item;
}

// Looks for the two characters separately, so labels with a space between them match as well.
bool hasBoth(const std::string& text, const char* one, const char* other) {
    return engine::contains(text, one) && engine::contains(text, other);
}

}

void ButtonPayConfig::init(int32_t id, const CallBack_Bool_V& callbackPrice, const std::string& stringPrice,
                           const std::string& stringPriceNot, TypeButtonPay type, int32_t number) {
    init(PayConfigManager::getPayConfig(id), callbackPrice, stringPrice, stringPriceNot, type, number);
}

void ButtonPayConfig::init(const std::shared_ptr<PayConfigItem>& payItem,
                           const CallBack_Bool_V& callbackPrice, const std::string& stringPrice,
                           const std::string& stringPriceNot, TypeButtonPay type, int32_t number) {
    m_payConfig = payItem;
    m_callback = callbackPrice;
    m_stringPrice = stringPrice;
    m_stringPriceNot = stringPriceNot;
    m_type = type;
    m_number = number;
    Refresh();
}

// The active state is copied last, since the Refresh inside init sets it from the label.
void ButtonPayConfig::init(const ButtonPayConfig& button) {
    init(button.m_payConfig, button.m_callback, button.m_stringPrice, button.m_stringPriceNot, button.m_type,
         button.m_number);
    object().setActive(button.object().activeSelf());
}

void ButtonPayConfig::Refresh() {
    // Until init has supplied a callback, the button stays as it is.
    if (!m_callback) return;
    const bool isPriceShown = m_callback();
    // Without a price record the button still shows m_stringPrice, but no currency. When the
    // callback says no, m_stringPriceNot is used, and if that is empty the button disappears.
    if (isPriceShown && m_payConfig)
        showPrice();
    else
        RefreshPay("", "", isPriceShown ? m_stringPrice : m_stringPriceNot);

    // An id of -1 marks a record that has no price in fragments.
    if (isPriceShown && m_payConfig && m_payConfig->buyInFragmentId != -1) {
        const std::shared_ptr<Item> fragment = ItemManager::instance->GetItem(m_payConfig->buyInFragmentId);
        RefreshFragment(engine::str(fragment->Count(), "/", m_payConfig->priceInFragment),
                        fragment->spriteName, true);
    } else {
        RefreshFragment("", "", false);
    }
    RefreshNumber(m_number);
}

void ButtonPayConfig::showPrice() {
    const PayConfigItem& price = *m_payConfig;
    const Cost cost = Cost::inCurrency(price);
    // Fragments come first: if they suffice, or are the sole way to pay, no currency is shown even
    // where the record has a cost. The fragment part is filled by Refresh afterwards.
    if (GameHelper::isFragmentEnough(price) || GameHelper::isOnlyFragment(price)) {
        RefreshPay("", "", m_stringPrice);
    } else if (cost) {
        // A cost in something other than coins gets the diamond sprite.
        const auto& item = cost.itemId == static_cast<int32_t>(ItemID::Coin) ? s_itemCoin() : s_itemDiamond();
        // A cost of 50 coins is written as "X50" beside the coin sprite.
        RefreshPay(item->spriteName, engine::str("X", cost.count), m_stringPrice);
    } else if (m_type == TypeButtonPay::None) {
        // With no cost, a button without a type shows "X0" in coins, while the typed ones below
        // say in words that they are free.
        RefreshPay(s_itemCoin()->spriteName, "X0", m_stringPrice);
    } else {
        RefreshPay("", "", freeLabel());
    }
}

// There is no default branch, so a compiler can warn when a new type lacks a label. None falls
// through to m_stringPrice.
const std::string& ButtonPayConfig::freeLabel() const {
    switch (m_type) {
    case TypeButtonPay::Unlock:
        return m_stringFreeUnlock;
    case TypeButtonPay::Upgrade:
        return m_stringFreeUpgrade;
    case TypeButtonPay::Reborn:
        return m_stringFreeReborn;
    case TypeButtonPay::QuickUpgrade:
        return m_stringFreeQuickUpgrade;
    case TypeButtonPay::QuickReborn:
        return m_stringFreeQuickReborn;
    case TypeButtonPay::None:
        break;
    }
    return m_stringPrice;
}

void ButtonPayConfig::RefreshPay(const std::string& payKind, const std::string& price,
                                 const std::string& button) {
    // An empty label hides the whole button, and the parts inside keep their former content until
    // the next call with a label.
    object().setActive(!button.empty());
    if (button.empty()) return;
    // Either a sprite or an amount is enough to show the currency part.
    show(m_objectPay, !payKind.empty() || !price.empty());
    if (m_spritePay) GameHelper::SetSpriteCustom(m_spritePay, payKind);
    write(m_labelPay, price);
    switchButtonText(m_labelButton, button);
}

void ButtonPayConfig::RefreshFragment(const std::string& label, const std::string& spriteName, bool isShow) {
    write(m_labelFragment, label);
    if (m_spriteFragment) GameHelper::SetSpriteCustom(m_spriteFragment, spriteName);
    show(m_objectFragment, isShow && object().activeSelf());
}

void ButtonPayConfig::RefreshNumber(int32_t number) {
    write(m_labelNumber, engine::str(number));
    // Zero and negative numbers hide the badge, though the text is written all the same. A hidden
    // button keeps its badge off too.
    show(m_objectNumber, number >= 1 && object().activeSelf());
}

void ButtonPayConfig::switchButtonText(const Ref<engine::Text>& txt, const std::string& stringText) {
    if (stringText.empty() || GameHelper::isOPPO()) return write(txt, stringText);
    std::string label = stringText;
    if (hasBoth(label, "购", "买")) {
        const int32_t words = s_typeShowSpecialText();
        if (words == 1 || words == 2) {
            // For 1, "购买" turns into "领取", for 2 into "解锁". Each character is replaced on its own,
            // so "购 买" becomes "领 取" with its space kept.
            label = engine::replaceAll(label, "购", words == 1 ? "领" : "解");
            label = engine::replaceAll(label, "买", words == 1 ? "取" : "锁");
        }
    }
    // The test reads the text as passed in, so "觉醒" becomes "购买觉醒" and skips GetStrByCHS. This
    // case needs the global switch closed and the replacement above needs it open, so one label
    // doesn't get both.
    label = s_isBuyWing() && hasBoth(stringText, "觉", "醒") ? "购买" + stringText
                                                             : GameHelper::GetStrByCHS(label);
    write(txt, label);
    for (const Ref<engine::Text>& copy : m_labelBtnCopy) write(copy, label);
}

// Built at the first call and kept until the program ends, so ItemManager::instance must exist by
// then. The diamond below works the same way.
const std::shared_ptr<Item>& ButtonPayConfig::s_itemCoin() {
    static const std::shared_ptr<Item> item = forButtons(ItemID::Coin, "coin");
    return item;
}
const std::shared_ptr<Item>& ButtonPayConfig::s_itemDiamond() {
    static const std::shared_ptr<Item> item = forButtons(ItemID::Diamond, "diamond");
    return item;
}

bool ButtonPayConfig::s_isGlobalOpen() {
    return GameHelper::GetIntParamNet("GeneralControl", 0) == 1;
}
// 0 leaves the wording alone, and it is the answer whenever IsGP holds or the global switch is
// closed, whatever ShowBtUI says.
int32_t ButtonPayConfig::s_typeShowSpecialText() {
    return GameHelper::IsGP() || !s_isGlobalOpen() ? 0 : GameHelper::GetIntParamNet("ShowBtUI", 0);
}
bool ButtonPayConfig::s_isRMBSmall() {
    return s_isGlobalOpen() && GameHelper::GetIntParamNet("ShowBtUI", 0) == 1;
}
// Needs the global switch closed, as s_isBuyQuickUpgrade does, whereas s_isRMBSmall needs it open.
// Opening that switch therefore turns both of these off at once.
bool ButtonPayConfig::s_isBuyWing() {
    return !s_isGlobalOpen() && GameHelper::GetIntParamNet("buttonBuyWing", 1) == 1;
}
bool ButtonPayConfig::s_isBuyQuickUpgrade() {
    return !s_isGlobalOpen() && GameHelper::GetIntParamNet("buttonBuyQuickUpgrade", 1) == 1;
}

}
