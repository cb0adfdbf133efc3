#pragma once

#include "engine/base/math.h"

#include <string>

namespace game {

// For developers: after a picture was scaled, does the same to its sprites in the settings file beside it.
class SpriteScale {
public:
    static constexpr char c_metaX[] = "        x: ", c_metaY[] = "        y: ",
                          c_metaBorder[] = "      border: ", c_metaWidth[] = "        width: ",
                          c_metaHeight[] = "        height: ",
                          c_metaBorderFormat[] = "      border: [x: {0}, y: {1}, z: {2}, w: {3}]",
                          c_metaFile[] = ".meta";

    static std::string c_path(); // of the game's files
    static void setScale(const std::string& path, engine::Vector2 scale);
};

}
