#pragma once

#include <cstdint>

namespace game {

class PayConfigItem;

// So many of one item; none of item 0 is free.
struct Cost {
    int32_t itemId = 0, count = 0;

    // The one currency that a price asks for: coins, else diamonds.
    static Cost inCurrency(const PayConfigItem& price);
    static Cost ofRow(int32_t payConfigId); // none when there's no such price
    static Cost inFragments(const PayConfigItem& price);

    explicit operator bool() const { return itemId > 0; }
    bool canPay() const;
    bool take() const; // false, and nothing taken, when the player has fewer
    void giveBack() const;
    int32_t missingPack() const; // how much the store's smallest pack that helps has
    // Videos that help out; at home a word, and the store.
    void offerMore() const;
    bool takeOrOfferMore() const;
    // For the log of what is spent on what.
    void log(int32_t page, int32_t objectItem, int32_t levelId) const;
};

}
