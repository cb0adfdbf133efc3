#pragma once

#include "engine/base/json.h"

namespace game {

struct JsonHelper {
    // Null for all that is no JSON object.
    static engine::Json ParseToJson(const std::string& s);
};

// Members of a JSON object, or the default for what is missing or of another kind.
struct JsonExtension {
    using Json = engine::Json;
    static int32_t optInt(const Json& dict, std::string_view key, int32_t def) {
        return dict.getInt(key, def);
    }
    static int64_t optLong(const Json& dict, std::string_view key, int64_t def) {
        return dict.getLong(key, def);
    }
    static float optFloat(const Json& dict, std::string_view key, float def) {
        return dict.getFloat(key, def);
    }
    static std::string optString(const Json& dict, std::string_view key, std::string_view def) {
        return dict.getText(key, def);
    }
    // Null when it is something else.
    static Json optJson(const Json& dict, std::string_view key) {
        return dict[key].isObject() ? dict[key] : Json();
    }
    static Json optArray(const Json& dict, std::string_view key) {
        return dict[key].isArray() ? dict[key] : Json();
    }
};

}
