#pragma once

#include <string>

namespace platform {

// "1_2_100": kind, item and number; several with commas between. To the game's account receiver.
void giveReward(const std::string& rewards);
void sendPackageList();

}
