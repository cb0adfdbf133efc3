/*
 * Defines the two path-filling methods so that they only report to engine::notBuilt and leave the
 * interpolator untouched.
 */
#include "game/bosses/running/pleb_obstacle.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlebObstacle::InitSpline(SplineInterpolator&) { engine::notBuilt("PlebObstacle::InitSpline"); }
void PlebObstacle::InitSplineSelf(SplineInterpolator&) { engine::notBuilt("PlebObstacle::InitSplineSelf"); }

}
