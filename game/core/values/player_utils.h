#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace game {

// The player's saved values. Keys and values are scrambled, and the keys bound to this installation. A value
// is safe when Save returns.
class PlayerUtils {
public:
    static void Save(std::string_view key, int32_t value);
    static void Save(std::string_view key, float value);
    static void Save(std::string_view key, std::string_view value);

    // A value that is no number reads as 0, not as the default.
    static int32_t GetInt(std::string_view key, int32_t defaultValue);
    static float GetFloat(std::string_view key, float defaultValue);
    static std::string GetString(std::string_view key, std::string_view defaultValue);
    static bool HasKey(std::string_view key);

private:
    static const std::string& imei();
    static std::string GetKey(std::string_view key);
};

}
