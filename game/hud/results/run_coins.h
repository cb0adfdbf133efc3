#pragma once

#include <cstdint>

namespace game {

// Pays the coins of the run in progress, once, whichever screen ends it.
void creditRunCoins(int32_t coins);

}
