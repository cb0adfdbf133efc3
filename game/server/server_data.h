#pragma once

#include <functional>
#include <map>
#include <string>

namespace game {

// What the server tells the game about itself.
struct ServerData {
    // Its parameters by name. Empty until it has answered.
    static inline std::map<std::string, std::string, std::less<>> Dynamicparams;
};

}
