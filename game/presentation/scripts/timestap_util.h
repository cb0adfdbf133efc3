#pragma once

#include "engine/base/describe.h"

#include <string>

namespace game {

// Texts of a moment, which is given as a text of seconds since 1970. What is no number gives no text.
class TimestapUtil {
    DESCRIBED(TimestapUtil)
public:
    static std::string getTime(const std::string& time);         // "03月07日 12时05分"
    static std::string DateStringFromNow(const std::string& dt); // "2周前"
};

}
