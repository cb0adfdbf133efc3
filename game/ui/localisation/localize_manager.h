#pragma once

#include "engine/base/describe_macros.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

struct LocalizeItem {
    DESCRIBED(LocalizeItem)
    std::string key, value;
};

// The texts of one shop that sells the game.
struct Localize {
    DESCRIBED(Localize)
    std::string channel;
    std::vector<LocalizeItem> items;
};

// Texts that differ from shop to shop, from the table "localize". They don't depend on the language.
class LocalizeManager {
public:
    static constexpr char DefaultChannel[] = "9999999"; // for all that have no text of their own

    static std::string GetString(const std::string& key, const std::string& defaultVal);

    // For developers: a table to begin with, and a source file "Res" with a constant for each key.
    static void CreateDefault();
    static void CreateResCls(const std::string& clsPath);

private:
    using Texts = std::map<std::string, std::string, std::less<>>;
    static void load();

    static inline bool isLoaded = false;
    static inline Texts mLocalizeMap, mDefaultLocalizeMap;
};

}
