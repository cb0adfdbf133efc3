#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

// Saved values: ints, floats and texts by key; any text is a key. A value is safe when the call that sets it
// returns, even if the process is killed then. A key read as another type than it was set gives the default.
class Preferences {
public:
    // Opens or begins the store in this file. A broken one is kept beside it under another name.
    explicit Preferences(const std::string& file);
    ~Preferences();

    int32_t getInt(std::string_view key, int32_t otherwise = 0) const;
    float getFloat(std::string_view key, float otherwise = 0) const;
    std::string getText(std::string_view key, std::string_view otherwise = {}) const;
    void setInt(std::string_view key, int32_t value);
    void setFloat(std::string_view key, float value);
    void setText(std::string_view key, std::string_view value);
    bool has(std::string_view key) const;
    void remove(std::string_view key);
    void removeAll();
    // Makes the values safe against a loss of power as well.
    void flush();

private:
    struct Store;
    std::unique_ptr<Store> store_;
};

// The player's: "preferences.db" in the persistent folder, opened at first use.
Preferences& preferences();

}
