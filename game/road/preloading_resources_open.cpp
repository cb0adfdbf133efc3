/*
 * Defines AddMapRandomInfoOneKey as a call that hands its name to engine::notBuilt and leaves
 * mapRandomList as it is.
 */
#include "game/road/preloading_resources.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PreloadingResources::AddMapRandomInfoOneKey() { engine::notBuilt("PreloadingResources::AddMapRandomInfoOneKey"); }

}
