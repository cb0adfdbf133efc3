#pragma once

#include "game/sdk/ads/types.h"

#include "engine/base/describe_macros.h"

#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// For developers.
struct LogHelper {
    DESCRIBED(LogHelper)

    static inline bool openLog = false, useSDKLog = false;

    static void logI(const std::string& message);
    static void logE(const std::string& message);
    // Also while the log is closed.
    static void logAlways(const std::string& message);
};

// Tells the statistics about every third, sixth … advertisement that was watched.
struct VideoEvents {
    static void sendEventLogs(const std::string& channel, AdType type);
    static bool isFirstDay();
};

}
