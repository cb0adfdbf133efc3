#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

// An entry of the store: a row of "shopCfg".
class StoreItemModel {
    DESCRIBED(StoreItemModel)
public:
    static constexpr char forVideo[] = "免费钻石"; // the price of diamonds that a video pays

    std::string iconName, price; // price is the key of a text
    int32_t count = 100, itemId = 1;
    bool discounts = false;
    std::string desc;
    bool fish = false;      // offered while fishing
    bool isConfirm = false; // its picture stands for the item in offers

    const std::string& iconConfirm() const; // the picture of its item

private:
    mutable std::string icon;
};

// What the store has.
class StoreManager {
    DESCRIBED(StoreManager)
public:
    static constexpr char m_stringFileName[] = "shopCfg";
    using Entry = std::shared_ptr<StoreItemModel>;

    static StoreManager& instance();

    void init() { LoadConfig(); }
    void LoadConfig();
    void OnConfigUpdateResult(const std::string& cfgName);

    int32_t getCount() const { return static_cast<int32_t>(items.size()); }
    // None where there is none.
    Entry getStoreItemByIndex(int32_t index) const;
    Entry getStoreItemByFish() const;
    Entry getStoreItemByItemIDCount(int32_t itemID, int32_t count) const;
    std::string getStoreConfirmByItemID(int32_t itemID) const; // a picture

    // Is the privilege pack taken out?
    static bool isSpecial();
    void removeSpecailItem();

private:
    StoreManager() { LoadConfig(); }
    template <class Condition> Entry first(Condition condition) const;
    template <class Condition> void removeFirst(Condition condition);

    std::vector<Entry> items;
};

}
