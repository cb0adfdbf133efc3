#pragma once

#include "engine/base/describe_macros.h"

#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The game's own play events, each a name with a text of JSON.
struct LogUploader {
    DESCRIBED(LogUploader)

    static void sendGameLog(const std::string& eventName, const std::string& action);
};

}
