#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace game {

// Tables list a value for each level: "10,20,30". Beyond its ends a list goes on with its first or last one.
// 0 for an empty list and for what is no number.
int32_t valueOfLevel(std::string_view list, int32_t level);
int32_t valueOfLevel(const std::vector<int32_t>& list, int32_t level);

// What is no number is left out, and logged as `mistake`.
std::vector<int32_t> readNumbers(std::string_view list, std::string_view mistake);
// Only up to what is no number; then the answer is false.
bool readNumbersUntilMistake(std::string_view list, std::vector<int32_t>& numbers);

}
