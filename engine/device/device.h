#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

enum class Platform : int32_t { Android, IOS, Other };
enum class Network : int32_t { None, Carrier, Local };
// Numbered like the platforms' own list; what the game has no texts for is Other.
enum class Language : int32_t {
    Chinese = 6,
    English = 10,
    Indonesian = 20,
    Japanese = 22,
    Portuguese = 28,
    Russian = 30,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
    Other = 42,
};

// What the game asks of the machine it runs on. Every field may be set, at any time; readers ask at each use.
struct Device {
    // The flavour of the build.
    bool editor = false;
    Platform platform = Platform::Android;
    std::string channel = "gp"; // "gp", "ios", anything else is domestic
    bool isDomesticIos = false;
    bool isDomestic() const { return isDomesticIos || (channel != "gp" && channel != "ios"); }
    std::string channelId = "9999999";

    int32_t memory = -1; // in megabytes, negative when unknown
    std::string model;
    std::string graphics; // set by the renderer
    Language language = Language::English;
    std::string languageCode = "en", countryCode = "US";
    // All three, from "zh" and "TW".
    void setLanguage(std::string_view code, std::string_view country);
    std::string simCarrier; // "CM", "CU", "CT" or none
    std::string version = "1.0";
    std::string applicationId; // set by the program

    std::optional<Network> networkOverride;
    Network network() const;

    // Differs from machine to machine and stays the same from start to start. Kept in the persistent folder.
    std::string idOverride;
    std::string id() const;

    int32_t sleepTimeout = -1; // seconds until an idle screen may go dark, negative as the system likes
    bool isQuitWanted = false; // set to end the program after this frame
};

// Read from the machine at first use.
Device& device();

// "gp", "domestic" or "ios". False for any other.
bool useProfile(std::string_view name);

}
