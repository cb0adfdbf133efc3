/*
 * Reads comma-separated lists of numbers and picks the value for a level from them. Levels count
 * from 1 and places in a list from 0, so both pickers take one off before they clamp. The two
 * readers differ at a bad part: one skips it and reads on, the other stops there and keeps what it
 * had.
 */
#include "game/heroes/level_values.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/text.h"

#include <algorithm>

namespace game {

int32_t valueOfLevel(std::string_view list, int32_t level) {
    const std::vector<std::string> values = engine::split(list, ",");
    const auto last = static_cast<int32_t>(values.size()) - 1;
    // For "10,20,30" last is 2: level 2 takes place 1, so 20, and level 9 is clamped to place 2,
    // so 30.
    return engine::parseInt(values[static_cast<size_t>(std::clamp(level - 1, 0, last))], 0);
}

int32_t valueOfLevel(const std::vector<int32_t>& list, int32_t level) {
    // An empty list would make the upper bound -1, below the lower one, which std::clamp doesn't
    // allow.
    if (list.empty()) return 0;
    return list[static_cast<size_t>(std::clamp(level - 1, 0, static_cast<int32_t>(list.size()) - 1))];
}

std::vector<int32_t> readNumbers(std::string_view list, std::string_view mistake) {
    std::vector<int32_t> numbers;
    if (list.empty()) return numbers;
    for (const std::string& part : engine::split(list, ","))
        if (const auto number = engine::parseInt(part))
            numbers.push_back(*number);
        else
            TobrinLog::Error(mistake);
    return numbers;
}

bool readNumbersUntilMistake(std::string_view list, std::vector<int32_t>& numbers) {
    numbers.clear();
    // An empty text counts as read in full.
    if (list.empty()) return true;
    for (const std::string& part : engine::split(list, ",")) {
        const auto number = engine::parseInt(part);
        if (!number) return false;
        numbers.push_back(*number);
    }
    return true;
}

}
