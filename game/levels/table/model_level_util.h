#pragma once

#include "engine/base/date.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class Item;

// Lists in the columns of the level tables. What can't be read is logged and left out.
class ModelLevelUtil {
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    static std::vector<Items> ChangeStringToItemListArray(std::string_view text); // groups with # between
    static Items ChangeStringToItems(std::string_view text);                      // "item_count,…"
    static std::vector<int32_t> ChangeStringToIntList(std::string_view text);

    // Up to this percentage, included: 0 wins once in a hundred.
    static bool Probability(int32_t percent);
    static engine::DateTime GetNowTime(); // in whole seconds
    // How wide a text is, in characters of this size.
    static int32_t countStringLength(std::string_view text, int32_t size);
    static bool isLetter(char32_t c);
};

}
