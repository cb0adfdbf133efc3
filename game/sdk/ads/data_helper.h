#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace game {

// The advertisements' own small file of numbers, "__sdk_ads.conf".
struct DataHelper {
    static inline bool USE_CUSTOM_SAVER = true; // else the preferences hold them

    static int32_t GetInt(const std::string& key, int32_t defaultValue);
    static void SetInt(const std::string& key, int32_t value);
    // Several at once, written together.
    static void SetInts(const std::map<std::string, int32_t>& values);
    // Once; forgets the counters of the last day.
    static void load();
    static void save(bool force = false);
    static std::map<std::string, std::string>& getMap();
    static const std::string& SAVER_PATH();
};

}
