/*
 * Stores values in the engine's preferences under encoded keys. Every Save turns its value into
 * text, encodes it and writes it; the getters go the same way back through GetString, which
 * decodes before GetInt or GetFloat parses. The device id goes into each key, so imei() must give
 * the same text for as long as saved values are to be found.
 */
#include "game/core/values/player_utils.h"

#include "game/core/tables/md5_code.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"

namespace game {

using engine::exactText;

// The device may report another id one day; the first one stays part of every key.
const std::string& PlayerUtils::imei() {
    static std::string id;
    // Only an id that isn't empty is kept; otherwise the next call asks again.
    if (!id.empty()) return id;
    engine::Preferences& store = engine::preferences();
    const std::string current = engine::device().id();
    const std::string stored = store.getText("imei");
    id = stored.empty() ? current : stored;
    if (stored.empty()) store.setText("imei", id);
    store.setText("old_imei", id);
    store.setText("new_imei", current);
    // Last, as those who hear of it may read saved values themselves.
    engine::logInfo("device id: " + current);
    engine::logGame("imei: " + id);
    return id;
}

std::string PlayerUtils::GetKey(std::string_view key) {
    return MD5Code::Encode(std::string(key) + imei());
}

void PlayerUtils::Save(std::string_view key, int32_t value) {
    Save(key, std::to_string(value));
}

void PlayerUtils::Save(std::string_view key, float value) {
    Save(key, exactText(value));
}

void PlayerUtils::Save(std::string_view key, std::string_view value) {
    engine::preferences().setText(GetKey(key), MD5Code::Encode(value));
}

int32_t PlayerUtils::GetInt(std::string_view key, int32_t defaultValue) {
    return engine::parseInt(GetString(key, std::to_string(defaultValue)), 0);
}

float PlayerUtils::GetFloat(std::string_view key, float defaultValue) {
    return engine::parseFloat(GetString(key, exactText(defaultValue)), 0);
}

std::string PlayerUtils::GetString(std::string_view key, std::string_view defaultValue) {
    // The default is encoded as well, since what getText returns is decoded in either case.
    return MD5Code::Decode(engine::preferences().getText(GetKey(key), MD5Code::Encode(defaultValue)));
}

bool PlayerUtils::HasKey(std::string_view key) {
    return engine::preferences().has(GetKey(key));
}

}
