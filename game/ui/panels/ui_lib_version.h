/*
 * Holds the version number and description of the UI library as compile-time constants.
 */
#pragma once

#include <cstdint>

namespace game {

struct UILib_Version {
    static constexpr int32_t version = 2;
    static constexpr char desc[] = "界面库，管理界面、图集和多语言";
};

}
