/*
 * Constants that state the version and description of the core library.
 */
#pragma once

#include <cstdint>

namespace game {

struct CommLib_Version {
    static constexpr int32_t version = 3;
    static constexpr char channel[] = "";
    static constexpr char desc[] = "核心库，配合界面库、服务器库和玩法模块使用";
    static constexpr int32_t vex = 4;
};

}
