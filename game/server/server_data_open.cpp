/*
 * Bodies for the static reads of ServerData that ask no IServerData. Each reports its name through
 * engine::notBuilt and returns an empty value.
 */
#include "game/server/server_data.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool ServerData::GetBoolParam(const std::string&, bool) { engine::notBuilt("ServerData::GetBoolParam"); return {}; }
// Gives 0, not deaultVal.
int32_t ServerData::GetIntParam(const std::string&, int32_t) { engine::notBuilt("ServerData::GetIntParam"); return {}; }
float ServerData::GetFloatParam(const std::string&, float) { engine::notBuilt("ServerData::GetFloatParam"); return {}; }
std::string ServerData::GetStringParam(const std::string&, const std::string&) { engine::notBuilt("ServerData::GetStringParam"); return {}; }

}
