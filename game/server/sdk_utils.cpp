/*
 * Typed reads from a JSON answer that fall back instead of failing. Numbers are taken as text and
 * parsed, so a number written as a string can be read too. Objects and arrays share valueIf, which
 * gives an empty Json for a value of the wrong kind.
 */
#include "game/server/sdk_utils.h"

#include "game/core/log/log.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

namespace {

void logFailure(const std::string& key, const char* kind) {
    Log::d(engine::str("从字典中获取", key, "键值(", kind, ")失败"));
}

// None for another kind too.
engine::Json valueIf(const engine::Json& data, const std::string& key, bool (engine::Json::*isKind)() const) {
    const engine::Json& value = data[key];
    // Null passes without a log line; just a value of another kind is reported.
    if (value.isNull() || (value.*isKind)()) return value;
    logFailure(key, "object");
    return {};
}

}

int32_t SDKUtils::GetVal(const Json& data, const std::string& key, int32_t defaultVal) {
    // An absent key is no failure: the default comes back unlogged. With default 5, a text that
    // doesn't parse also gives 5, but leaves a line in the log.
    if (!data.has(key)) return defaultVal;
    const auto value = engine::parseInt(data.getText(key));
    if (!value) logFailure(key, "int");
    return value.value_or(defaultVal);
}

float SDKUtils::GetVal(const Json& data, const std::string& key, float defaultVal) {
    if (!data.has(key)) return defaultVal;
    const auto value = engine::parseFloat(data.getText(key));
    if (!value) logFailure(key, "float");
    return value.value_or(defaultVal);
}

std::string SDKUtils::GetVal(const Json& data, const std::string& key, const std::string& defaultVal) {
    // Logs a key that is there but null; an absent one goes quietly to getText with the default.
    if (data.has(key) && data[key].isNull()) logFailure(key, "string");
    return data.getText(key, defaultVal);
}

SDKUtils::Json SDKUtils::GetObject(const Json& data, const std::string& key) {
    return valueIf(data, key, &Json::isObject);
}
SDKUtils::Json SDKUtils::GetArray(const Json& data, const std::string& key) {
    return valueIf(data, key, &Json::isArray);
}

void SDKUtils::Print(const Json& data) {
    for (const auto& [key, value] : data.members()) engine::logInfo(engine::str(key, " => ", value.toText()));
}

}
