/*
 * Gives StartCG a body that reports itself as not built and starts no show.
 */
#include "game/scenes/openning_base.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void OpenningBase::StartCG(int32_t, engine::Delegate<void()>) { engine::notBuilt("OpenningBase::StartCG"); }

}
