#pragma once

#include "game/core/tables/file_util.h"

#include <string_view>
#include <vector>

namespace game::GameHelper {

// For developers: a sample table with the record so many times.
template <class T> bool writeFile(const T& c, std::string_view path, int32_t count) {
    return FileUtil::writeConfigToFile(path, std::vector<T>(static_cast<size_t>(count), c), false);
}

}
