#include "game/enemies/npc_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Its level begins.
void NPCControl::EndScoff() { engine::notBuilt("CharacterManager::endNpcScoff"); }

}
