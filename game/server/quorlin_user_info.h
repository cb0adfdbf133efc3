#pragma once

#include <cstdint>
#include <string>

namespace game {

// A row of a ranking.
struct QuorlinUserInfo {
    std::string nickName = "--", userId, score = "0";
    int32_t rank = 0;
    bool mySelf = false;

    void LogShow() const;
};

}
