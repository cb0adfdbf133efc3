#pragma once

#include <string>

namespace game {

// Words for buttons that sell, as the channel wants them.
struct UIUtil {
    static std::string getBuyBtnText();
    static std::string getPushBuyBtnText();
    static std::string getUnlockBtnText();
};

}
