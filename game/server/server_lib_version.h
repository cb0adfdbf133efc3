/*
 * Constants that label the server library and the ranking module with version number, channel and
 * a description in Chinese; nothing here compares them.
 */
#pragma once

#include <cstdint>

namespace game {

struct ServerLib_Version {
    static constexpr int32_t version = 18;
    static constexpr char channel[] = "GP";
    static constexpr char desc[] = "服务器库，负责开关参数、奖励、日志和排行榜";
};

struct URankModule_Version {
    static constexpr int32_t version = 17;
    static constexpr char channel[] = "GP";
    static constexpr int32_t vex = 4;
    static constexpr char desc[] = "通用排行榜、通用PVP排行榜的独立模块， GP/IOS/国内均有实现";
};

}
