#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

// Saved values: ints, floats and texts by key; any text is a key. A value is safe when the call that sets it
// returns, even if the process is killed then. A key read as another type than it was set gives the default.
class Preferences {
    struct Store;

public:
    // Opens or begins the store in this file. At a clean end it leaves a good copy, "FILE.copy". A broken
    // store is kept beside it under another name; what can be read of it goes on, and the copy gives the
    // rest. Where nothing can be written, this run keeps its changes for itself; where the disk fills up
    // later, they are saved once there is room.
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

    // What is changed while one lives is saved as a whole, at its end: a process killed before that leaves
    // all as it was, and so does an error thrown meanwhile. Groups may lie in each other; the outermost
    // counts.
    //     const auto saved = preferences().group();
    class Group {
    public:
        explicit Group(Preferences& preferences);
        ~Group();
        Group(const Group&) = delete;
        Group& operator=(const Group&) = delete;

    private:
        Store& store_;
        int errors_; // that were under way when it began
    };
    Group group() { return Group(*this); }

private:
    std::unique_ptr<Store> store_;
};

// The player's: "preferences.db" in the persistent folder, opened at first use.
Preferences& preferences();

}
