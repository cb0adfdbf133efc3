/*
 * Reports each VexPing call by name to engine::notBuilt, keeps no callback and sends no ping.
 */
#include "game/sdk/vex_ping.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void VexPing::StartPing(const CallBack_Void_S&) { engine::notBuilt("VexPing::StartPing"); }
void VexPing::onFrame() { engine::notBuilt("VexPing::onFrame"); }
int32_t VexPing::Poll(const std::string&, float&) { engine::notBuilt("VexPing::Poll"); return {}; }

}
