/*
 * Rewrites the numbers in a picture's settings file, line by line, and leaves other lines as they
 * are. setScale reads the whole file, multiplies positions, sizes and borders by the scale for
 * their axis, and writes it back to the same path. Each call starts from the stored numbers, so
 * scaling by 2 twice gives 4.
 */
#include "game/ui/widgets/sprite_scale.h"

#include "game/core/tables/path_config.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

#include <algorithm>
#include <vector>

namespace game {

namespace {

float number(std::string_view text) {
    // Text that is not a number counts as 0.
    return engine::parseFloat(engine::trim(text)).value_or(0);
}

// "{x: 1, y: 2, z: 3, w: 4}"
std::string scaledBorder(std::string text, engine::Vector2 scale) {
    std::erase_if(text, [](char c) { return c == '{' || c == '}'; });
    std::vector<std::string> parts = engine::split(text, ",");
    // Guarantees four sides to read; a missing one is empty and becomes 0.
    parts.resize(4);
    const auto side = [&](size_t i) {
        // Sides 0 and 2 take the x scale, 1 and 3 the y scale. Without a colon, find gives npos,
        // and adding 1 wraps to 0, so the whole part is read.
        return number(std::string_view(parts[i]).substr(parts[i].find(':') + 1)) *
               (i % 2 ? scale.y : scale.x);
    };
    std::string line = engine::format(SpriteScale::c_metaBorderFormat, side(0), side(1), side(2), side(3));
    // The format holds square brackets because braces mark its placeholders; they are turned back
    // here.
    std::replace(line.begin(), line.end(), '[', '{');
    std::replace(line.begin(), line.end(), ']', '}');
    return line;
}

}

std::string SpriteScale::c_path() {
    const std::string& folder = engine::files::contentFolder();
    return engine::device().editor ? folder + "/" : "jar:file://" + folder + "!/assets/";
}

void SpriteScale::setScale(const std::string& path, engine::Vector2 scale) {
    const std::string file = c_path() + path + c_metaFile;
    const auto text = engine::files::read(file);
    if (!text) return engine::logError("There is no file " + file);
    std::vector<std::string> lines = engine::split(*text, "\n");
    for (std::string& line : lines) {
        const auto scaled = [&](std::string_view prefix, float by) {
            // The prefix includes the indentation, so the same key at another depth is not
            // touched.
            if (!line.starts_with(prefix)) return false;
            line = engine::str(prefix, number(std::string_view(line).substr(prefix.size())) * by);
            return true;
        };
        if (scaled(c_metaX, scale.x) || scaled(c_metaWidth, scale.x) || scaled(c_metaY, scale.y) ||
            scaled(c_metaHeight, scale.y))
            continue;
        if (line.starts_with(c_metaBorder))
            line = scaledBorder(line.substr(std::string_view(c_metaBorder).size()), scale);
    }
    engine::files::write(file, engine::join(lines, "\n"));
}

}
