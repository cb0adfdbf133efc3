/*
 * Bodies for SDKUtils that read nothing from the Json they are given. Each reports its name
 * through engine::notBuilt, and the reads then return an empty value.
 */
#include "game/server/sdk_utils.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The default isn't used: a call with defaultVal 5 gives 0.
int32_t SDKUtils::GetVal(const Json&, const std::string&, int32_t) { engine::notBuilt("SDKUtils::GetVal"); return {}; }
float SDKUtils::GetVal(const Json&, const std::string&, float) { engine::notBuilt("SDKUtils::GetVal"); return {}; }
std::string SDKUtils::GetVal(const Json&, const std::string&, const std::string&) { engine::notBuilt("SDKUtils::GetVal"); return {}; }
SDKUtils::Json SDKUtils::GetObject(const Json&, const std::string&) { engine::notBuilt("SDKUtils::GetObject"); return {}; }
SDKUtils::Json SDKUtils::GetArray(const Json&, const std::string&) { engine::notBuilt("SDKUtils::GetArray"); return {}; }
void SDKUtils::Print(const Json&) { engine::notBuilt("SDKUtils::Print"); }

}
