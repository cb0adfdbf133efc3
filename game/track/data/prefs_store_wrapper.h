/*
 * Forwards typed reads and writes to the engine's preferences and keeps no state of its own.
 * Numbers and text pass through unchanged; byte arrays are stored as text that StringUtil encodes
 * and decodes.
 */
#pragma once

#include "game/track/data/string_util.h"

#include "engine/device/preferences.h"

namespace game {

// The player's preferences as they are, without scrambling, and bytes in them.
struct PrefsStoreWrapper {
    static int32_t GetInt(std::string_view key, int32_t otherwise = 0) {
        return store().getInt(key, otherwise);
    }
    static void SetInt(std::string_view key, int32_t value) { store().setInt(key, value); }
    static float GetFloat(std::string_view key, float otherwise = 0) {
        return store().getFloat(key, otherwise);
    }
    static void SetFloat(std::string_view key, float value) { store().setFloat(key, value); }
    static std::string GetString(std::string_view key, std::string_view otherwise = {}) {
        return store().getText(key, otherwise);
    }
    static void SetString(std::string_view key, std::string_view value) { store().setText(key, value); }
    static bool HasKey(std::string_view key) { return store().has(key); }
    static void DeleteKey(std::string_view key) { store().remove(key); }
    // Clears the whole store, including keys that were not written through this wrapper.
    static void DeleteAll() { store().removeAll(); }
    static void Save() { store().flush(); }

    static std::string GetByteArray(std::string_view key, std::string_view otherwise = {}) {
        // Read without a fallback, so a missing key and a stored empty text look alike and both
        // give `otherwise`, which is returned as raw bytes and never decoded.
        const std::string text = GetString(key);
        return text.empty() ? std::string(otherwise) : StringUtil::DecodeFrom64ToByteArray(text);
    }
    static void SetByteArray(std::string_view key, std::string_view bytes) {
        // Read it back with GetByteArray; GetString would return the encoded text.
        SetString(key, StringUtil::EncodeTo64(bytes));
    }

private:
    static engine::Preferences& store() { return engine::preferences(); }
};

}
