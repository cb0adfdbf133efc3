#pragma once

#include <string>
#include <string_view>

namespace game {

// Tables write a line break as \n, a tab as \t and a backslash as two.
std::string unescape(std::string_view text);

}
