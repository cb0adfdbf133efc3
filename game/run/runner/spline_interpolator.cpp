/*
 * Describes SplineInterpolator as a SplineObstacleInterpolator, listing no fields or methods.
 */
#include "game/run/runner/spline_interpolator.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(SplineInterpolator, SplineObstacleInterpolator, )

}
