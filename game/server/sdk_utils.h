#pragma once

#include "engine/base/json.h"

#include <optional>
#include <string>

namespace game {

// Members of an answer, with a line in the log for what can't be read.
struct SDKUtils {
    using Json = engine::Json;
    static int32_t GetVal(const Json& data, const std::string& key, int32_t defaultVal);
    static float GetVal(const Json& data, const std::string& key, float defaultVal);
    static std::string GetVal(const Json& data, const std::string& key, const std::string& defaultVal);
    // Null when it is something else.
    static Json GetObject(const Json& data, const std::string& key);
    static Json GetArray(const Json& data, const std::string& key);
    static void Print(const Json& data);
};

}
