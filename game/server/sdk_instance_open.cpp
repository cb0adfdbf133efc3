/*
 * Bodies for SDKInstance that report their name through engine::notBuilt and touch neither manager
 * nor payment; ShowRank then gives false.
 */
#include "game/server/sdk_instance.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool SDKInstance::ShowRank(const std::string&) { engine::notBuilt("SDKInstance::ShowRank"); return {}; }
void SDKInstance::SubmitScore(int32_t) { engine::notBuilt("SDKInstance::SubmitScore"); }
void SDKInstance::ExitGame() { engine::notBuilt("SDKInstance::ExitGame"); }

}
