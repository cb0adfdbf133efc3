/*
 * Answers false with or without a ride, and reports DriverConfigInfo when driverInfo is set.
 */
#include "game/run/player/player_date.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool PlayerDate::isCanGoOnWhenDied() { if (driverInfo) engine::notBuilt("DriverConfigInfo"); return false; }

}
