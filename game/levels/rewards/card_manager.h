#pragma once

#include "engine/base/describe.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

// A row of "cardCfg".
struct CardItem {
    DESCRIBED(CardItem)
    int32_t id = 0, itemId = 0, count = 0;
    float rate = 0; // percent

    std::shared_ptr<Item> item;
};

class CardManager {
    DESCRIBED(CardManager)
public:
    using Cards = std::vector<std::shared_ptr<CardItem>>;
    static constexpr char CFG_NAME[] = "cardCfg";

    static inline Cards items;

    static void Initilize();
    // By their rates; none when these don't reach the draw.
    static std::shared_ptr<CardItem> GetRandomCard();
    // So many different ones, or fewer if there are no more.
    static Cards GetRandomCard(int32_t nums, const std::vector<int32_t>& exceptIds);
    static void CreateDefaultCfg(); // writes a sample table

private:
    static void load();
    static void OnCfgUpdateResult(const std::string& name);
};

}
