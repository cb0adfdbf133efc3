/*
 * Packs bytes into printable characters of 6 bits each, and back. Both ways shift input into bits
 * and take output from its upper end, with count as the number of bits still waiting.
 */
#include "game/core/tables/md5_code.h"

#include "engine/base/text.h"

#include <cstdint>

namespace game {
namespace {

// Value 0; value 63 is 'o'. Saved values and stored tables depend on it.
constexpr uint8_t alphabetBase = '0';

}

std::string MD5Code::Encode(std::string_view source) {
    // Rounded up: 4 bytes are 32 bits and need 6 characters.
    std::string result((source.size() * 4 + 2) / 3, '\0');
    char* out = result.data();
    uint32_t bits = 0;
    int count = 0;
    for (const char c : source) {
        bits = bits << 8 | static_cast<uint8_t>(c);
        for (count += 8; count >= 6; count -= 6)
            *out++ = static_cast<char>(alphabetBase + (bits >> (count - 6) & 63));
    }
    // The last bits are padded with zeros on the right. "1" is 49, which gives 12 and then 16, so
    // "<@".
    if (count > 0) *out = static_cast<char>(alphabetBase + (bits << (6 - count) & 63));
    return result;
}

std::string MD5Code::Decode(std::string_view source) {
    // Rounded down, which drops the padding: 2 characters give 1 byte.
    std::string result(source.size() * 3 / 4, '\0');
    char* out = result.data();
    uint32_t bits = 0;
    int count = 0;
    for (const char c : source) {
        bits = bits << 6 | ((static_cast<uint8_t>(c) - alphabetBase) & 63);
        count += 6;
        if (count < 8) continue;
        count -= 8;
        *out++ = static_cast<char>(bits >> count);
    }
    return engine::cleanUtf8(result);
}

}
