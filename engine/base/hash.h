#pragma once

#include <cstdint>
#include <string_view>

namespace engine {

// The same on every machine and in every version, so it may be stored.
constexpr uint64_t hash(std::string_view bytes, uint64_t before = 14695981039346656037u) {
    for (const char byte : bytes) before = (before ^ static_cast<unsigned char>(byte)) * 1099511628211u;
    return before;
}

}
