#pragma once

#include <string>

namespace game::pkNames {

// On two lines, and in the player's language: "Player" above "12345". For names that were made up.
std::string lines(std::string name);
// The player's, as screens show it.
std::string own();

}
