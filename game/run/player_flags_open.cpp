/*
 * These PlayerFlags methods report their names to engine::notBuilt and change no field;
 * PlayGameNum then returns 0, whatever was set before.
 */
#include "game/run/player_flags.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerFlags::Init() { engine::notBuilt("PlayerFlags::Init"); }
int32_t PlayerFlags::PlayGameNum() const { engine::notBuilt("PlayerFlags::PlayGameNum"); return {}; }
void PlayerFlags::setPlayGameNum(int32_t) { engine::notBuilt("PlayerFlags::setPlayGameNum"); }
void PlayerFlags::AddCostItem(int32_t, int32_t) { engine::notBuilt("PlayerFlags::AddCostItem"); }

}
