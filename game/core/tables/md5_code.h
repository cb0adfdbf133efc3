#pragma once

#include <string>
#include <string_view>

namespace game {

// Makes texts unreadable at a glance, and readable again. There is no key: it protects nothing.
struct MD5Code {
    static std::string Encode(std::string_view source);
    // What Encode didn't make gives some other text.
    static std::string Decode(std::string_view source);
};

}
