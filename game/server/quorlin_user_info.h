/*
 * A plain record whose defaults mark an unfilled row: name "--", score the text "0", rank the
 * number 0.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// A row of a ranking.
struct QuorlinUserInfo {
    DESCRIBED(QuorlinUserInfo)

    std::string nickName = "--", userId, score = "0";
    int32_t rank = 0;
    bool mySelf = false;

    void LogShow() const;
};

}
