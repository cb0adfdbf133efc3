/*
 * Folds values one after another into 64 bits, so that a caller can keep and compare one number
 * instead of all the values. Order counts, and a pointer that isn't text counts by its address,
 * not by what it points to.
 */
#pragma once

#include "engine/base/math.h"

#include <cstring>
#include <string_view>
#include <type_traits>

namespace engine {

// One number for a set of values: another number means that something has changed.
class Signature {
public:
    template <class T> Signature& operator<<(const T& value) {
        if constexpr (std::is_convertible_v<T, std::string_view>)
            return add(std::string_view(value));
        else if constexpr (std::is_same_v<T, Rect> || std::is_same_v<T, Color> ||
                           std::is_same_v<T, Vector2> || std::is_same_v<T, Vector4>)
            return add({reinterpret_cast<const char*>(&value), sizeof value});
        else {
            static_assert(std::is_scalar_v<T>);
            // Narrow values fill only some of the bytes, so the others must be zero.
            uint64_t bits = 0;
            std::memcpy(&bits, &value, sizeof value);
            return mix(bits);
        }
    }
    uint64_t value() const { return value_; }

private:
    Signature& add(std::string_view bytes) {
        // The length keeps neighbours apart: "ab", "c" and "a", "bc" mix different numbers.
        mix(bytes.size());
        for (; bytes.size() >= 8; bytes.remove_prefix(8)) {
            uint64_t part;
            std::memcpy(&part, bytes.data(), 8);
            mix(part);
        }
        uint64_t rest = 0;
        std::memcpy(&rest, bytes.data(), bytes.size());
        return mix(rest);
    }
    Signature& mix(uint64_t bits) {
        value_ = (value_ ^ bits) * 0x9E3779B97F4A7C15u;
        value_ ^= value_ >> 32;
        return *this;
    }

    // Not 0, since 0 mixed into 0 stays 0 and leading zeros would leave no trace.
    uint64_t value_ = 0x243F6A8885A308D3u;
};

}
