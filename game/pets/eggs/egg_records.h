#pragma once

#include "game/pets/types.h"

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// What a draw is for: the item being collected, and the fragments that it can be had for.
struct OpenEggParam {
    OpenEggFrom from{};
    int32_t requireItemId = 0, fragmentId = 0, fragmentCout = 0;
    EnterPetFrom mFromPage{};
};

// The table "openEggConfig". Prices are two rows of "pay_config", for one and for ten; items are
// "item_count_weight,…".
struct OpenEggConfig {
    DESCRIBED(OpenEggConfig)
    std::string roleEggPrice = "20_2000,21_10", roleEggItems = "20_100_25,101_1_25,102_1_25,103_1_25";
    std::string petEggPrice = "20_2000,21_10", petEggItems = "21_10_25,101_1_25,102_1_25,103_1_25";
    std::string evolveEggPrice = "20_2000,21_10", evolveEggItems = "21_10_25,101_1_25,102_1_25,103_1_25";
    std::string weaponEggPrice = "20_2000,21_10", weaponEggItems = "21_10_25,101_1_25,102_1_25,103_1_25";
};

// An egg. Without price rows it isn't offered.
struct OpenEggInfo {
    int32_t configNormalId = -1, configSuperId = -1;
    std::vector<std::shared_ptr<Item>> EggItems;
    std::vector<int32_t> EggRate; // of 100

    static OpenEggInfo parse(const std::string& price, const std::string& items);
    bool isOffered() const { return configNormalId >= 0 && configSuperId >= 0 && !EggItems.empty(); }
};

// What ten draws give together.
struct EggRewardPack {
    DESCRIBED(EggRewardPack)
    int32_t itemId = 0;  // for whom
    std::string content; // "item_count_level,…"

    std::vector<std::shared_ptr<Item>> items;

    void Parse();
    // In another order each time.
    const std::vector<std::shared_ptr<Item>>& getItems();
};

}
