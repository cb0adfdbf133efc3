/*
 * Turns the text columns of the level tables into items and numbers, with small helpers for
 * chance, time and text width. A column of groups is cut at #, and each group then goes through
 * the same reader as a plain item list. The readers never stop at a bad entry, so a result can be
 * shorter than its text. No state is kept between calls.
 */
#include "game/levels/table/model_level_util.h"

#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

namespace game {

// A group without a readable entry still adds an empty list, so the groups after it keep their
// positions. Empty text gives no groups at all.
std::vector<ModelLevelUtil::Items> ModelLevelUtil::ChangeStringToItemListArray(std::string_view text) {
    std::vector<Items> groups;
    if (!text.empty())
        for (const std::string& group : engine::split(text, "#"))
            groups.push_back(ChangeStringToItems(group));
    return groups;
}

// Both numbers are required: "5_10,7" gives item 5 with a count of 10, while "7" is logged for
// want of a count.
ModelLevelUtil::Items ModelLevelUtil::ChangeStringToItems(std::string_view text) {
    Items items;
    for (const std::string& entry : engine::split(text, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto id = engine::parseInt(parts[0]);
        const auto count = parts.size() > 1 ? engine::parseInt(parts[1]) : std::nullopt;
        if (id && count)
            items.push_back(ItemManager::instance->CloneItem(*id, *count));
        else
            engine::logError("No item and count in a reward: " + entry);
    }
    return items;
}

std::vector<int32_t> ModelLevelUtil::ChangeStringToIntList(std::string_view text) {
    std::vector<int32_t> numbers;
    for (const std::string& part : engine::split(text, ","))
        if (const auto number = engine::parseInt(part))
            numbers.push_back(*number);
        else
            engine::logError("No number in a list: " + part);
    return numbers;
}

// A negative percentage never wins and 100 always does, as the draw stays within 0 to 100.
bool ModelLevelUtil::Probability(int32_t percent) {
    return engine::random::range(0, 100) <= percent;
}

// Taking off the remainder of a second rounds down, never up.
engine::DateTime ModelLevelUtil::GetNowTime() {
    const engine::DateTime now = engine::DateTime::now();
    return {now.ticks - now.ticks % engine::DateTime::second};
}

// Letters count 0.7, digits 0.5 and anything else a full character. Two digits and one Chinese
// character at size 20 give (0.5 + 0.5 + 1) * 20 = 40. A fraction in the result is cut off.
int32_t ModelLevelUtil::countStringLength(std::string_view text, int32_t size) {
    float width = 0;
    // The loop has no step of its own; nextCharacter moves the position past each character, which
    // may take several bytes.
    for (size_t at = 0; at < text.size();) {
        const char32_t c = engine::nextCharacter(text, at);
        width += isLetter(c) ? 0.7f : c >= '0' && c <= '9' ? 0.5f : 1;
    }
    return static_cast<int32_t>(width * static_cast<float>(size));
}

bool ModelLevelUtil::isLetter(char32_t c) {
    return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
}

}
