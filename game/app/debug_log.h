#pragma once

#include <cstdint>
#include <string>

namespace game {

// Counts taps on buttons in the world's app store.
class DebugLog {
public:
    static void SendButtonLog(int32_t pageId, int32_t btnId, const std::string& param);
    static void SendPageLog(int32_t, int32_t, const std::string&) {}
};

}
