/*
 * Here RemovePleb only reports the name PlebManager::HidePleb to engine::notBuilt.
 */
#include "game/run/props/obstacle_debuff_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleDebuffInfo::RemovePleb() { engine::notBuilt("PlebManager::HidePleb"); }

}
