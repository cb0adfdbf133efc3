#pragma once

#include <string>

namespace game {

// The game's own play events, each a name with a text of JSON.
struct LogUploader {
    static void sendGameLog(const std::string& eventName, const std::string& action);
};

}
