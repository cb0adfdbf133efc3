#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <map>
#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The advertisements' own small file of numbers, "__sdk_ads.conf".
struct DataHelper {
    DESCRIBED(DataHelper)

    static inline bool USE_CUSTOM_SAVER = true; // else the preferences hold them

    static int32_t GetInt(const std::string& key, int32_t defaultValue);
    // In the file with this frame's end.
    static void SetInt(const std::string& key, int32_t value);
    // Once; forgets the counters of the last day.
    static void load();
    static void save(bool force = false);
    static void saveChanges();
    static std::map<std::string, std::string>& getMap();
    static const std::string& SAVER_PATH();
};

}
