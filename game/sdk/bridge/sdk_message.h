#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace game {

// An answer of the platform, taken apart.
struct SDKMessage {
    int32_t status = -1;
    std::string data;
    std::map<std::string, std::string> values; // all other members

    // Of any text; what is no JSON object leaves the defaults.
    static SDKMessage Parse(const std::string& message);
    std::string tryGet(const std::string& key, const std::string& def) const;
};

}
