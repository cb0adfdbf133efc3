/*
 * Defines ResetTrackIDNPC as a call that hands its name to engine::notBuilt and uses none of its
 * arguments.
 */
#include "game/road/pieces/ground.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Ground::ResetTrackIDNPC(Vector3, const TrackInfo&, Ref<PlebControl>) { engine::notBuilt("Ground::ResetTrackIDNPC"); }

}
