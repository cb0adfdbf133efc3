#pragma once

#include "game/core/types.h"

#include <string>
#include <string_view>

namespace game {

// Where tables and other downloaded files lie, by kind.
struct PathConfig {
    static std::string PATH_DIR_LOCAL();  // ships with the game, is never written
    static std::string PATH_DIR_EXTERN(); // the player's data
    static std::string PATH_DIR_TEMP();   // downloads that aren't installed yet

    static std::string getFilePath(ConfigType type, std::string_view fileName, bool external);
    static std::string getTmpFilePath(ConfigType type, std::string_view fileName);
    static std::string getDirPath(ConfigType type);
    static std::string getTmpDirPath(ConfigType type);
};

}
