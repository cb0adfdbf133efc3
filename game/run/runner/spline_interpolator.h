#pragma once

#include "game/obstacles/motion/spline_obstacle_interpolator.h"

namespace game {

// The same under the name by which runners and the road's splines find theirs.
class SplineInterpolator : public SplineObstacleInterpolator {
    DESCRIBED(SplineInterpolator)
};

}
